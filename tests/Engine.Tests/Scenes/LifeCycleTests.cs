/*
 * Checks when components wake, start, update and die, and how objects hang together in a scene.
 * Witnesses write words into the shared list _story, and a Trap makes one act at a chosen moment,
 * such as throwing in the middle of an update. Told returns the words since the last call and
 * empties the list, so each check covers only the latest steps.
 */
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Tests.Scenes;

public sealed class LifeCycleTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly List<string> _story = [];

    [Fact]
    public void A_component_sleeps_until_it_is_active_in_a_scene_and_wakes_and_starts_once()
    {
        var root = new SceneObject("Root");
        var child = root.AddChild("Child");
        child.Add(new Witness(_story));
        // The objects belong to no scene yet, so even a whole frame must not wake the component.
        _test.Step();
        Told().ShouldBe("");

        _test.Application.Scenes.Active.Add(root);
        _test.Step();
        Told().ShouldBe("awake enable start update late");

        root.IsActive = false;
        _test.Step();
        // Coming back brings neither "awake" nor "start" again, since both happen once in a
        // component's life.
        root.IsActive = true;
        _test.Step();
        Told().ShouldBe("disable enable update late");
        // The child's own flag must stay as it was while its parent was switched off.
        child.IsActive.ShouldBeTrue();
    }

    [Fact]
    public void What_is_destroyed_is_missing_and_takes_its_belongings_along()
    {
        var root = _test.Create();
        var witness = root.AddChild("Child").Add(new Witness(_story));
        // Taken while the witness is alive, so that its cancellation can be seen afterwards.
        var token = witness.DestroyToken;
        System.Reactive.Disposables.Disposable.Create(() => _story.Add("disposed")).AddTo(root);

        // Destroy only marks the object. It lives through the next frame's updates and goes at the
        // end, which is why "late" still comes before "disable".
        root.Destroy();
        witness.IsAlive().ShouldBeTrue();
        _test.Step();

        Told().ShouldEndWith("late disable destroy disposed");
        witness.IsAlive().ShouldBeFalse();
        token.IsCancellationRequested.ShouldBeTrue();
        _test.Application.Scenes.Active.Roots.ShouldBeEmpty();
    }

    [Fact]
    public void Updates_keep_their_order_whatever_components_do_in_them()
    {
        var root = _test.Create();
        var thrower = root.Add(new Witness(_story, "a:") { Trap = ("update", () => throw new IOException("Jammed")) });
        var killer = root.Add(new Witness(_story, "b:"));
        var victim = root.Add(new Witness(_story, "c:"));
        // Added last, but its frame order of -1 must put it before the others.
        root.Add(new Early(_story));
        // The victim is next in line when it is destroyed, so its update must not run even in the
        // frame already under way.
        killer.Trap = ("update", victim.DestroyImmediate);

        _test.Step();

        _story.Where(word => word.EndsWith("update")).ShouldBe(["early:update", "a:update", "b:update"]);
        // The exception is reported once and stops neither the frame nor the component that threw
        // it.
        _test.TakeErrors().ShouldHaveSingleItem().ShouldContain("Jammed");
        root.GetAll<Witness>().ShouldNotContain(victim);
        thrower.IsActiveAndEnabled.ShouldBeTrue();
    }

    [Fact]
    public void Who_pauses_his_updates_gets_none_until_he_resumes_them_or_is_enabled_again()
    {
        Witness[] all = [.. "abc".Select(name => _test.Create().Add(new Witness(_story, $"{name}-")))];
        // Gets waking and starting out of the way, so that later frames hold only updates.
        _test.Step();
        // One pauses in the middle of the updates and the other in the late ones, so both kinds of
        // loop must bear a change while they run.
        all[0].Trap = ("update", all[0].PauseUpdates);
        all[1].Trap = ("late", all[1].PauseUpdates);
        _test.Step();

        _story.Clear();
        _test.Step();
        _story.ShouldBe(["c-update", "c-late"]);

        _story.Clear();
        (all[0].Trap, all[1].Trap) = (null, null);
        // The traps are cleared first, or both would pause again. One comes back by resuming and
        // the other by being disabled and enabled, which the tuple does from left to right. Both
        // line up behind "c", and two frames show that this order lasts.
        all[0].ResumeUpdates();
        (all[1].Enabled, all[1].Enabled) = (false, true);
        _test.Step(2);
        string[] frame = ["c-update", "a-update", "b-update", "c-late", "a-late", "b-late"];
        _story.ShouldBe(["b-disable", "b-enable", .. frame, .. frame]);
    }

    [Fact]
    public void An_object_that_switches_itself_off_while_waking_leaves_its_children_asleep()
    {
        var root = new SceneObject("Root");
        root.Add(new Witness(_story) { Trap = ("awake", () => root.IsActive = false) });
        root.AddChild("Child").Add(new Witness(_story, "child:"));

        // Waking happens within this call, without a step. Having switched itself off, the root is
        // not enabled and its child does not even wake.
        _test.Application.Scenes.Active.Add(root);
        Told().ShouldBe("awake");

        // The root is not woken a second time, but the child now wakes for the first. No "start"
        // follows, because no frame has run.
        root.IsActive = true;
        Told().ShouldBe("enable child:awake child:enable");
    }

    [Fact]
    public void Unloading_spares_what_is_kept_across_scenes()
    {
        var (kept, lost) = (_test.Create("Kept"), _test.Create("Lost"));
        kept.KeepAcrossScenes();

        _test.Application.Scenes.UnloadAll();

        (kept.IsAlive(), lost.IsAlive()).ShouldBe((true, false));
    }

    [Fact]
    public void A_child_follows_its_parent_and_can_leave_it_without_moving()
    {
        var van = _test.Create("Van");
        var bag = van.AddChild("Bag");
        bag.Transform.LocalPosition = Vector3.UnitZ;
        bag.Transform.Position.ShouldBe(Vector3.UnitZ);

        van.Transform.Pose = new Pose(new Vector3(10, 0, 0), Quaternion.Euler(0, 90));
        van.Transform.LocalScale = new Vector3(2);
        // A parent cannot be put under its own child, as that would close a circle.
        Should.Throw<InvalidOperationException>(() => van.SetParent(bag));
        // The child's offset of 1 along z, doubled by the scale and turned to x, puts it at 10 + 2
        // = 12. Leaving must keep that place, and the parent's scale of 2 becomes the child's own.
        bag.SetParent(null);
        // Moves the parent away afterwards, which would drag the child along if it still followed.
        van.Transform.ResetLocal();

        Vector3.Distance(bag.Transform.Position, new Vector3(12, 0, 0)).ShouldBeLessThan(1e-5f);
        bag.Transform.Forward.AngleTo(Vector3.UnitX).ShouldBeLessThan(0.01f);
        bag.Transform.LocalScale.ShouldBe(new Vector3(2));
    }

    public void Dispose() => _test.Dispose();

    private string Told()
    {
        var told = string.Join(' ', _story);
        _story.Clear();
        return told;
    }

    [FrameOrder(-1)]
    private sealed class Early(List<string> story) : Witness(story, "early:");
}
