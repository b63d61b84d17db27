using Content.Heist;
using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Mathematics;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Interactions;

public sealed class InTheTutorialTests
{
    [Fact]
    public void In_the_tutorial_a_player_opens_picks_and_shoots_doors()
    {
        using var match = TestMatch.Start("Tutorial");
        var player = match.Host;

        Approach("packing door", "Open").Hold(InputActionId.Action.InteractUp, 0.4f);
        Approach("store back", "Open", side: 1).Hold(InputActionId.Action.InteractUp, 0.4f);
        Approach("store door", "Pick the lock", side: 1).Hold(InputActionId.Action.InteractUp, 4.3f);
        Approach("office door", "Needs a keycard, or a bullet in the lock")
            .LookAt(Find("office door").SceneObject.GetInChildren<Breakable>()!.Transform.Position)
            .Hold(InputActionId.Action.Fire, 0.5f);
        player.WalkTo(Sill("office door").TransformPoint(new(0, 0, 1.5f)));

        Assert.Equal(
            ["office door", "packing door", "store back", "store door"],
            player.All<Door>().Where(door => door.DoorOpenTime > 0).Select(door => door.Name).Order()
        );

        Door Find(string id) => player.All<Door>().Single(door => door.Name == id);

        MatchPlayer Approach(string id, string prompt, int side = -1)
        {
            var sill = Sill(id);
            player.WalkTo(sill.TransformPoint(new(0, 0, side * 1.4f))).LookAt(sill.TransformPoint(new(0, 1.3f, 0)));
            match.Pass(0.2f);
            Assert.Contains(prompt, player.Game.Screen.ShownTexts);
            return player;
        }
    }

    [Fact]
    public void Whoever_crouches_behind_the_counter_can_take_the_card_from_it()
    {
        using var match = TestMatch.Start("Tutorial");
        var card = match.Host.All<ObjectiveItem>().Single().Transform.Position;
        match.Host.WalkTo(card + new Vector3(0, 0, 1.2f));
        match.Pass(8);
        match.Host.Press(InputActionId.Action.Crouch);
        match.Pass(0.6f);

        match.Host.LookAt(card);
        match.Pass(0.4f);

        Assert.Contains("Take the keycard", match.Host.Game.Screen.ShownTexts);
    }

    [Fact]
    public void Hands_hold_what_they_work_with_until_they_let_go()
    {
        using var match = TestMatch.Start("Tutorial");
        var player = match.Host;
        Approach("packing door", side: -1).Hold(InputActionId.Action.InteractUp, 0.4f);
        Approach("store back", side: 1).Hold(InputActionId.Action.InteractUp, 0.4f);
        Approach("store door", side: 1).Application.Input.Feed.Press(Key.E);
        match.Pass(1);

        var hands = player.Hero.Require<CharacterRenderRoot>().CurrentCharacterRenderer!.Hands;
        hands.ShouldAllBe(hand => hand.SceneObject.GetAllInChildren<MeshRenderer>().Single().Name == "Pick");
        hands.ShouldAllBe(hand => hand.LocalPosition.Length() < 0.75f, "They are in sight, before the eye.");

        player.Application.Input.Feed.Release(Key.E);
        match.Pass(0.3f);
        hands.ShouldAllBe(hand => hand.SceneObject.GetInChildren<MeshRenderer>() == null);

        MatchPlayer Approach(string door, int side)
        {
            var sill = Sill(door);
            player.WalkTo(sill.TransformPoint(new(0, 0, side * 1.4f))).LookAt(sill.TransformPoint(new(0, 1.3f, 0)));
            match.Pass(0.3f);
            return player;
        }
    }

    [Fact]
    public void Triggers_and_cards_wait_for_their_objective()
    {
        using var match = TestMatch.Start("Tutorial", options: new() { IsCasing = true });
        var objectives = match.Host.All<LevelObjective>().OrderBy(each => each.LevelObjectiveNumber).ToList();
        var root = new SceneObject("Script").Add<NetworkObject>().SceneObject;
        root.AddCard(new("CARD_CAPTION", Icons.Mask));
        foreach (
            var source in (TriggerOnObjective[])
                [
                    new TriggerOnObjectiveStart { _triggerDelay = 2 },
                    new TriggerOnObjectiveComplete { _triggerDelay = 2 },
                ]
        )
        {
            root.AddChild("Step").Add(source).SceneObject.Add<TriggerBehaviour>().SceneObject.Add<Tally>();
        }

        var script = match.Host.Scope.Instantiate(root.Ensure<SmartInjectionRoot>().SceneObject.FinishEditing());
        var card = script.GetInChildren<DisplayInterstitialOnTrigger>()!;
        card._levelObjective = objectives[1];
        script.GetAllInChildren<TriggerOnObjective>().ForEach(source => source._levelObjective = objectives[1]);
        match.Host.Runner.RegisterSceneObjects([script.Require<NetworkObject>()]);

        card.Trigger();
        Assert.Equal((false, 0, 0), After(3));
        objectives[0].UpdateTimer(1);
        Assert.Equal((true, 0, 0), After(1));
        Assert.Equal((true, 1, 0), After(2));
        objectives[1].UpdateTimer(1);
        Assert.Equal((true, 1, 1), After(0.1f));

        (bool, int, int) After(float seconds)
        {
            match.Pass(seconds);
            var tallies = script.GetAllInChildren<Tally>();
            return (card.IsShown, tallies[0].Count, tallies[1].Count);
        }
    }

    private static Pose Sill(string id) => Content.Levels.Tutorial.Plan.Opening(id).Sill;
}
