/*
 * Checks what a copy of a scene object or an asset owns, what it shares with its template, and how
 * a used instance is put back. The scene cases start from Drill.Build, copy or reset the result,
 * and let ShouldBeAsBuilt compare the whole tree.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Tests.Content;

public sealed class CopyingTests
{
    [Fact]
    public void An_instance_refers_into_itself_shares_assets_and_wakes_where_it_was_put()
    {
        using var app = new TestApplication();
        var template = Drill.Build(new Tuning());
        var parent = app.Create();
        parent.Transform.Position = new Vector3(10, 0, 0);

        // The parent stands at x = 10, yet the position read in Awake is one on each axis: the
        // pose is not shifted by the parent and is in place before waking. The callback runs
        // earlier still, while the instance sleeps.
        var drill = template.Instantiate(
            parent,
            new Pose(Vector3.One, Quaternion.Identity),
            sleeping => sleeping.IsAwake.ShouldBeFalse()
        );

        drill.ShouldBeAsBuilt();
        (drill.Name, drill.PositionAtWake, template.IsAwake).ShouldBe(("Drill(Clone)", Vector3.One, false));
        // Assets are shared by reference, whereas arrays inside the component are copied.
        drill._tuning.ShouldBeSameAs(template._tuning);
        drill._paths["in"].ShouldNotBeSameAs(template._paths["in"]);
    }

    [Fact]
    public void A_used_instance_is_reset_to_its_template_unless_it_has_lost_a_piece()
    {
        using var app = new TestApplication();
        var template = Drill.Build(new Tuning()).SceneObject;
        var used = template.Instantiate();
        var drill = used.Require<Drill>();
        (drill._power, drill._label, drill._spares[0].Enabled, used.Children[2].IsActive) = (null, null, true, true);
        used.Transform.Position += Vector3.One;
        used.Transform.Position.ShouldBe(Vector3.One);
        used.AddChild("Sticker");
        used.IsActive = false;

        // An added child does not prevent a reset, but a missing piece of the template does, as
        // the second attempt shows.
        used.TryResetTo(template).ShouldBeTrue();

        drill.ShouldBeAsBuilt();
        used.Transform.Position.ShouldBe(Vector3.Zero);
        used.Children[0].DestroyImmediate();
        used.TryResetTo(template).ShouldBeFalse();
    }

    [Fact]
    public void A_copy_of_an_asset_has_values_of_its_own_and_refers_to_itself()
    {
        var asset = new Tuning { Name = "Fast", _values = [1] };
        asset._next = asset;

        var copy = asset.Clone();
        // Writing into the copy's array must leave the asset's at 1, and the copy's reference to
        // itself must not lead back to the asset.
        copy._values[0] = 2;

        (copy.Name, copy._next, asset._values[0]).ShouldBe(("Fast", copy, 1f));
    }

    [Fact]
    public void A_value_that_would_be_lost_is_refused_by_name()
    {
        var drill = Drill.Build(new Tuning());
        // The field is of type object and takes the value without complaint; the refusal comes
        // only when the tree is cloned.
        drill._anything = new Unmarked(1);

        Should
            .Throw<ContentException>(() => drill.SceneObject.Clone())
            .Message.ShouldContain("Unmarked cannot be stored");
    }

    private sealed record Unmarked(int Value);
}
