/*
 * Tests loading baked content back from a folder: whole object graphs, lifetimes, reading ahead,
 * and errors. The constructor bakes a workshop into a temporary folder, and Store points the
 * content store of a test's application at it. Most tests end by checking the reference counts of
 * the packages, since a handle or a scene that lets go too late, or a failed load that keeps
 * something, shows up there.
 */
using System.Text;
using Engine.Content;
using Engine.Content.Serialization;
using Engine.Scenes;
using Engine.Tests.Content;

namespace Content.Tests.Baking;

public sealed class LoadingTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Workshop _workshop = new(noise: 100_000);

    public LoadingTests() => _workshop.BakeInto(_folder.Path);

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void What_was_authored_comes_back_whole_and_what_is_shared_comes_once()
    {
        using var app = new TestApplication();
        var store = Store(app);

        // Both loads begin before either is awaited, so they overlap and must still end up with
        // the same shared objects.
        var (roomLoad, drillLoad) = (store.LoadAsync<Drill>("Levels/Room"), store.LoadAsync(_workshop.Drill.Reference));
        var (room, drill) = (app.Await(roomLoad).Value, app.Await(drillLoad).Value);

        drill.ShouldBeAsBuilt();
        room._power.ShouldBeSameAs(drill._power);
        ((Tuning)room._tuning!._next!)._next.ShouldBeSameAs(room._tuning);
        ((Tuning)drill._tuning!._next!)._values.ShouldBe(_workshop.Fast.Value._values);
        // Two entries loaded on their own must lead to one shared object, not to a copy each.
        store.Load<Tuning>("Tools/First").Value._next.ShouldBeSameAs(store.Load<Tuning>("Levels/Second").Value._next);
        // Letters outside ASCII show that the text keeps its encoding.
        store.Load<TextAsset>((AssetReference<TextAsset>)room._anything!).Value.Text.ShouldBe("Grüße");
    }

    [Fact]
    public void Content_lives_as_long_as_a_handle_or_a_scene_needs_it()
    {
        using var app = new TestApplication();
        // This object exists before the scene is loaded; SceneLoadMode.Single must destroy it.
        var (store, old) = (Store(app), app.Create());
        var handle = store.Load<Tuning>("Tunings/Fast");
        var fast = handle.Value;

        var scene = app.Await(store.LoadSceneAsync("Levels/Room", SceneLoadMode.Single)).Value;
        handle.Dispose();
        // A second Dispose must not count again, or it would take away the hold that the scene has
        // on the same content.
        handle.Dispose();

        (old.IsAlive(), fast.IsAlive(), scene.Roots[0].Require<Drill>().IsAwake).ShouldBe((false, true, true));
        app.Application.Scenes.Unload(scene);
        fast.IsAlive().ShouldBeFalse();
        ShouldHoldNothing(store);
        // Content that was let go can be loaded afresh.
        store.Load<Tuning>("Tunings/Fast").Value.IsAlive().ShouldBeTrue();
    }

    [Fact]
    public void What_was_read_ahead_is_loaded_as_ever_and_held_no_longer_than_wanted()
    {
        using var app = new TestApplication();
        var store = Store(app);
        app.Await(store.InitialiseAsync());

        // Tools/Saw is not in the catalogue, so reading ahead has to pass over an unknown address
        // without failing the loads that follow.
        var ahead = store.ReadAhead([_workshop.Drill.Reference, "Levels/Room", "Tools/Saw"]);
        var room = app.Await(store.LoadAsync<Drill>("Levels/Room"));
        var drill = app.Await(store.LoadAsync(_workshop.Drill.Reference));
        // Gives up what was read ahead while the two handles still hold their content, which must
        // stay whole after some further steps.
        ahead.Dispose();
        app.Step(10);

        drill.Value.ShouldBeAsBuilt();
        room.Dispose();
        drill.Dispose();
        ShouldHoldNothing(store);
    }

    [Theory]
    [InlineData("Tools/Drill", "flip", "is damaged: its hash is not the catalogue's")]
    [InlineData("Tools/Drill", "delete", ".bundle' is missing from")]
    [InlineData("Tools/Saw", "", "The catalogue has no content 'Tools/Saw'")]
    [InlineData("Tools/First", "", "a Battery was expected, and it is a Tuning")]
    [InlineData("Tools/Drill", "", "a Battery was expected, and it is a template that has none on its root")]
    public void A_load_that_cannot_succeed_says_why_and_holds_nothing(string address, string harm, string reason)
    {
        using var app = new TestApplication();
        var store = Store(app);
        // The harm is done to the package of the tunings, not to that of the address, so a fault
        // in a dependency must be reported as well.
        var path = Directory.GetFiles(_folder.Path, "Tunings_*").Single();
        var bytes = File.ReadAllBytes(path);
        // Flips the lowest bit of the ninth byte from the end; 65 would become 64. In the other
        // cases the XOR with 0 leaves the file as it was.
        bytes[^9] ^= (byte)(harm == "flip" ? 1 : 0);
        File.WriteAllBytes(path, bytes);
        if (harm == "delete")
        {
            File.Delete(path);
        }

        Should
            .Throw<ContentException>(() => app.Await(store.LoadAsync<Battery>(address)))
            .Message.ShouldContain(reason);

        // A failed load must also release the packages that it had already taken.
        ShouldHoldNothing(store);
    }

    [Theory]
    [InlineData("System.Diagnostics.Process, System.Diagnostics.Process#0", "cannot be stored")]
    [InlineData("Support.TemporaryFolder, Support#0", "cannot be stored")]
    [InlineData("Engine.Content.TextAsset, Engine#0", "have changed since it was baked")]
    [InlineData("Engine.Content.Gone, Engine#0", "has no type")]
    public void A_package_cannot_have_just_any_type_made(string type, string reason)
    {
        // The type's name follows its length, which must fit into one byte: Engine.Content.Gone,
        // Engine#0 has 29 characters.
        byte[] unit = [0, 0, (byte)type.Length, .. Encoding.UTF8.GetBytes(type)];

        // The constructor itself must refuse the type, before any object is read.
        Should.Throw<ContentException>(() => new UnitReader(unit)).Message.ShouldContain(reason);
    }

    private static void ShouldHoldNothing(ContentStore store) =>
        store.Catalogue.Packages.ShouldAllBe(package => store.ReferenceCount(package.Name) == 0);

    private ContentStore Store(TestApplication app)
    {
        app.Application.Content.Local = new FolderSource(_folder.Path);
        return app.Application.Content;
    }
}
