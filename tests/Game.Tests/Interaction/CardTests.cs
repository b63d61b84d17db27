using Content.Heist;
using Content.Ui;
using Engine.Input;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Interactions;

public sealed class CardTests
{
    [Fact]
    public void Cards_show_in_turn_and_a_pausing_one_holds_the_match_until_it_has_been_read()
    {
        var hall = new SceneObject("Hall");
        hall.Add<NetworkObject>();
        hall.AddCard(new("FIRST", Icons.Mask) { Pauses = true });
        hall.AddCard(new("SECOND", Icons.Mask) { RemindsAfter = 5 });
        using var room = new Room(hall);
        var cards = room.On<NetworkObject>(room.Peer).SceneObject.GetAllInChildren<DisplayInterstitialOnTrigger>();
        var (first, second, runner) = (cards[0], cards[1], room.Peer.Runner);

        first.Trigger();
        second.Trigger();
        second.Trigger();
        first.OnButtonPress();
        var tick = runner.Tick;
        room.Session.Pass(20);
        Assert.Equal((true, false, tick), (first.IsShown, second.IsShown, runner.Tick));

        room.Peer.Application.Input.Feed.Tap(Key.Return);
        room.Session.Pass(1);
        Assert.Equal((false, true), (first.IsShown, second.IsShown));
        Assert.False(room.Arena.ScopeOf(room.Peer).Resolve<FreezeInput>().IsFrozen);

        room.Session.Pass(6);
        Assert.False(second.IsShown);
        room.Session.Pass(5);
        Assert.Equal((false, true), (first.IsShown, second.IsShown));
    }

    [Fact]
    public void A_card_waits_unseen_while_a_menu_lies_over_it()
    {
        var hall = new SceneObject("Hall");
        hall.Add<NetworkObject>();
        hall.AddCard(new("FIRST", Icons.Mask));
        using var room = new Room(hall);
        var card = room.On<NetworkObject>(room.Peer).SceneObject.GetInChildren<DisplayInterstitialOnTrigger>()!;
        card.Trigger();
        room.Session.Pass(1);

        room.Arena.ScopeOf(room.Peer).Resolve<FreezeInput>().FreezeAndPauseGame(true);
        room.Session.Pass(20);
        Assert.Equal((true, false), (card.IsShown, card._canvas.Enabled));

        room.Arena.ScopeOf(room.Peer).Resolve<FreezeInput>().FreezeAndPauseGame(false);
        room.Session.Pass(1);
        Assert.Equal((true, true), (card.IsShown, card._canvas.Enabled));
        room.Session.Pass(6);
        Assert.False(card.IsShown);
    }

    [Fact]
    public void A_volume_fires_once_and_only_for_its_team()
    {
        var volume = new SceneObject("Volume");
        volume.Add<NetworkObject>();
        volume.Add(new BoxCollider { Size = new(2, 4, 2), IsTrigger = true });
        volume.Add<TriggerBehaviour>();
        volume.Add(
            new TriggerOnTriggerEnter
            {
                _teamOwner = new SceneObject("Team").Add(new StaticTeamOwner { TeamId = 3 }),
                _triggerTeamType = TeamType.Heisters,
            }
        );
        volume.Add<Tally>();
        using var room = new Room(volume, isRemote: true, z: -3);

        room.Arena.Spawn(null, new(0.8f, 0, 0));
        room.Session.Pass(0.5f);
        Assert.Equal(0, room.On<Tally>(room.Peer).Count);
        room.Walk(2);
        room.Arena.Spawn(room.Session.Host, new(-0.8f, 0, 0));
        room.Session.Pass(0.5f);

        Assert.All(room.Session.Peers, peer => Assert.Equal(1, room.On<Tally>(peer).Count));
    }
}
