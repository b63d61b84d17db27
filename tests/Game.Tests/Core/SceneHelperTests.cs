using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using Support;

namespace Game.Tests.Core;

public sealed class SceneHelperTests
{
    [Fact]
    public void A_record_of_parents_leads_past_those_that_were_destroyed()
    {
        using var game = new TestApplication();
        var body = game.Create("Body");
        var arm = body.AddChild("Arm");
        var hand = arm.AddChild("Hand");
        Dictionary<Transform, Transform> parents = [];
        body.Transform.RecordTransformHierarchy(parents);

        arm.DestroyImmediate();

        hand.Transform.TryGetParent(parents, out var parent).ShouldBeTrue();
        parent.ShouldBe(body.Transform);
    }

    [Fact]
    public void The_transform_that_broke_a_pose_is_named()
    {
        using var game = new TestApplication();
        var arm = game.Create("Body").AddChild("Arm");
        arm.Transform.LocalPosition = new Vector3(0, float.NaN, 0);

        arm.AddChild("Hand").Transform.FindNaNInHierarchy();

        game.TakeErrors().ShouldBe(["Hand.IsWorldNan() == true, Arm.IsLocalNan()!"]);
    }

    [Fact]
    public void A_button_comes_back_after_its_task_has_failed()
    {
        using var game = new TestApplication();
        var button = new TestCanvas(game).Root.AddRect("Buy").Add<Button>();
        var purchase = new TaskCompletionSource();

        button.DisableUntilTaskComplete(purchase.Task);
        button.Interactable.ShouldBeFalse();
        purchase.SetException(new IOException());
        game.Step();

        button.Interactable.ShouldBeTrue();
        game.TakeErrors().ShouldHaveSingleItem();
    }
}
