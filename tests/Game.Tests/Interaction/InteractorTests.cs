using Engine.Net;
using Engine.Scenes;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Interactions;

public sealed class InteractorTests
{
    [Theory]
    [InlineData(false, -1, 3)]
    [InlineData(false, 2, 2)]
    [InlineData(true, -1, 3)]
    [InlineData(true, 1, 1)]
    public void A_held_button_completes_once_for_each_hold_until_the_thing_is_used_up(
        bool isRemote,
        sbyte limit,
        int expected
    )
    {
        using var room = new Room(Pile(limit, "TAKE"), isRemote);
        var flourishes = 0;
        room.Model.Completed.Subscribe(_ => flourishes++);

        room.Hold(0, 0.5f);
        Assert.Equal(("TAKING", CharacterState.Interacting), (room.Prompt, room.Body.CurrentState));
        Assert.InRange(room.Model.InteractionProgressFraction.Value, 0.4f, 0.55f);
        Assert.True(room.On<Interactable>(room.Session.Host).InteractionInProgress);
        room.Hold(0, 3);
        room.Hold(-1, 1);

        Assert.Equal((expected, expected), (room.On<Tally>(room.Session.Host).Count, flourishes));
        Assert.Equal(limit < 0 ? "TAKE" : "", room.Prompt);
        Assert.False(room.On<Interactable>(room.Session.Host).InteractionInProgress);
    }

    [Theory]
    [InlineData("released", 0)]
    [InlineData("switched", 0)]
    [InlineData("disabled", 0)]
    [InlineData("out of reach", 0)]
    [InlineData("match over", 0)]
    [InlineData("looked away", 1)]
    public void A_hold_is_broken_off_by_all_but_looking_away(string what, int expected)
    {
        using var room = new Room(Pile(-1, "TAKE"));
        var pile = room.On<Interactable>(room.Peer);
        room.Hold(0, 0.4f);

        switch (what)
        {
            case "released":
                room.Hold(-1, 0);
                break;
            case "switched":
                room.Hold(1, 0);
                break;
            case "disabled":
                pile.Enabled = false;
                break;
            case "out of reach":
                pile.SceneObject.Require<HitboxRoot>().IsRootActive = false;
                break;
            case "match over":
                room.Arena.Match.CurrentState = MatchMode.State.DisplayingResults;
                break;
            default:
                room.LookAt(new(9, 1, -9));
                break;
        }

        room.Session.Pass(0.8f);
        Assert.Equal(expected, room.On<Tally>(room.Peer).Count);
        Assert.Equal(expected > 0, pile.InteractionInProgress);
    }

    [Fact]
    public void Who_does_not_stand_still_for_it_opens_nothing()
    {
        using var room = new Room(Pile(-1, "TAKE"), isRemote: true);
        room.Player.Puppet.Input.InteractionIndex = 0;
        room.Player.Puppet.Input.DesiredCharacterState = CharacterState.Ready;
        room.Player.Puppet.Input.DesiredMovementFraction = new(0, -1);

        room.Session.Pass(3);

        Assert.Equal(0, room.On<Tally>(room.Session.Host).Count);
    }

    [Fact]
    public void With_a_choice_each_button_works_its_own_interaction()
    {
        using var room = new Room(Pile(-1, "TAKE", "BURN"));
        Assert.Equal("CHOOSE_INTERACTION", room.Prompt);
        Assert.Equal(
            (InteractActionType.Loot, InteractActionType.None),
            (room.Model.InteractLeftActionType.Value, room.Model.InteractRightActionType.Value)
        );

        room.Hold(1, 1.2f);

        Assert.Equal([0, 1], room.On<Tally>(room.Peer).SceneObject.GetAll<Tally>().Select(tally => tally.Count));
    }

    [Fact]
    public void Nothing_is_offered_out_of_reach_or_through_a_wall()
    {
        using var room = new Room(Pile(-1, "TAKE"), z: -3.6f);
        Assert.Equal("", room.Prompt);
        room.Walk(0.35f);
        room.LookAt(new(0, 1.2f, 0));
        Assert.True(room.On<Interactable>(room.Peer).Focus);

        Blockout.Block(-2, 0, -0.6f, 2, 3, -0.5f);
        room.Hold(-1, 0.2f);

        Assert.Equal(("", false), (room.Prompt, room.On<Interactable>(room.Peer).Focus));
    }

    private static SceneObject Pile(sbyte limit, params string[] prompts)
    {
        var pile = new SceneObject("Pile");
        pile.Add<NetworkObject>();
        pile.Add<HitboxRoot>();
        pile.Add(Hitbox.Sphere(0.4f, new(0, 1.2f, 0)));
        pile.Add(
            new Interactable
            {
                _maxNumberOfInteractions = limit,
                _interactions =
                [
                    .. prompts.Select(prompt => new Interaction
                    {
                        InteractActionType = InteractActionType.Loot,
                        InteractionCanStartVerifierContainer = new(
                            pile.Add(
                                new DummyInteractionVerifier
                                {
                                    _interactionPermittedText = prompt,
                                    _interactionInProgressText = "TAKING",
                                }
                            )
                        ),
                        InteractionFinishedHandlerContainers = [new(pile.Add<Tally>())],
                    }),
                ],
            }
        );
        return pile;
    }
}

internal sealed class Tally : Component, IInteractionFinishedHandler, ITriggerable
{
    public int Count { get; private set; }

    public void OnInteractionFinish(Interactor? interactor) => Count++;

    public void Trigger() => Count++;
}
