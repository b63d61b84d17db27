/*
 * Checks small helpers around scene objects: finding parents and children, tracing a broken pose,
 * a button tied to a task, a timeline inside a tween sequence and the lock on cosmetic items. Most
 * tests build a short hierarchy in a TestApplication of their own, call one helper and look at the
 * scene or at the errors logged. The cosmetic test needs no scene and listens to an observable.
 */
using Engine.Animation;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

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

        // Destroying the arm takes the hand with it. The lookup must work from the record alone,
        // where the hand leads to the dead arm and the arm to the living body.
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

        // The hand's own values are sound, but its world pose is spoilt by the arm. The search
        // climbs from here and stops at the transform whose local values hold the NaN.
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
        // The button is given back once the frame has run what waits on the task; the failure
        // itself ends up in the log.
        game.Step();

        button.Interactable.ShouldBeTrue();
        game.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void The_search_by_name_goes_deep_first_and_passes_over_its_start()
    {
        using var game = new TestApplication();
        var root = game.Create("Hand");
        var deep = root.AddChild("Arm").AddChild("Hand");
        // A direct child of the same name, added after the arm. A search level by level would find
        // this one first, so the expected result proves that it goes deep first.
        root.AddChild("Hand");

        root.Transform.AssertFindInChildren("Hand").ShouldBe(deep.Transform);
        // This hand has no children, so returning the start itself would be wrong, and a failed
        // search throws.
        Should.Throw<InvalidOperationException>(() => deep.Transform.AssertFindInChildren("Hand"));
    }

    [Fact]
    public void A_timeline_in_a_sequence_waits_for_its_turn_and_is_left_at_its_end()
    {
        using var game = new TestApplication();
        var flash = game.Create("Flash");
        // The flash starts switched off, so that whatever lights it up must be the track.
        flash.IsActive = false;
        var player = game.Create("Reward")
            .Add(
                new TimelinePlayer
                {
                    _tracks =
                    [
                        new ActivationTrack
                        {
                            _target = flash,
                            _start = 0.5f,
                            _duration = 1,
                        },
                    ],
                }
            );
        // The call takes 1 second and the track starts 0.5 into the timeline for 1 second, so the
        // flash is on from 1.5 to 2.5. The samples fall at 0.75, 1.25, 2 and 2.75, and just the
        // third lies inside.
        var sequence = Tween.Sequence().Append(Tween.Call(1, () => { })).Append(player.ToTween());
        List<bool> seen = [];

        foreach (var seconds in (float[])[0.75f, 0.5f, 0.75f, 0.75f])
        {
            game.Pass(seconds);
            seen.Add(flash.IsActive);
        }

        seen.ShouldBe([false, false, true, false]);
        player.IsPlaying.ShouldBeFalse();
    }

    [Theory]
    [InlineData("Oskel", "Oskel_Mask", CosmeticCategory.Masks, false)]
    [InlineData("Oskel", "Oskel_Gloves", CosmeticCategory.Gloves, false)]
    [InlineData("Shaw", "Oskel_Mask", CosmeticCategory.Masks, true)]
    public void A_heister_s_own_looks_are_never_locked_for_him(
        string heister,
        string id,
        CosmeticCategory category,
        bool isLocked
    )
    {
        var look = new InventoryInstance(new CosmeticInventoryConfig { Id = id, CosmeticCategory = category }, new());
        // The item is locked in every row, so a false can come only from the rule that the start
        // of the id names the heister.
        look.IsLocked.Value = true;
        List<bool> told = [];

        CosmeticUtils.GetIsLockedObservable(heister, look).Subscribe(told.Add);

        // Subscribing must deliver the current state at once, and a single time.
        told.ShouldBe([isLocked]);
    }
}
