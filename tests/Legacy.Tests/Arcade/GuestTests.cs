using Engine;
using Engine.Net;
using Legacy.Arcade.Match;
using Legacy.Network;
using Legacy.Schema;
using Legacy.Tests.Network;

namespace Legacy.Tests.Arcade;

/// <summary>Guests who leave, dawdle or do too much of something do not spoil the match for the others.</summary>
public sealed class GuestTests : IDisposable
{
    private readonly List<ArcadeGuest> _guests = [];
    private readonly TestPeers _peers;

    public GuestTests() =>
        _peers = new(
            line => ArcadeSession.Open(line),
            (line, server) => _guests.Add(ArcadeSession.Join(line, server, NameOf(_guests.Count + 1), "ticket")),
            clients: 3
        );

    public void Dispose() => _peers.Dispose();

    [Fact]
    public void Whoever_never_chooses_plays_whom_the_server_chooses()
    {
        _peers.Pass(60);
        PhaseOf(1).ShouldBe(MatchPhase.Playing);
        _guests[0].Cast.Values.Select(role => role.Character).Distinct().Count().ShouldBe(3);

        // Nor do they have to say that they want to go on.
        _peers.Pass(200);
        PhaseOf(1).ShouldBe(MatchPhase.Playing);
        _guests[0].SecondsLeft.ShouldBeGreaterThan(140);
    }

    [Fact]
    public void The_turn_passes_on_from_who_leaves_and_their_body_goes_with_them()
    {
        _peers.Pass(7);
        _guests[1].Chooser.ShouldBe("p1");
        Leave(1);
        _guests[1].Chooser.ShouldBe("p2");
        Do(2, guest => guest.Choose(0));
        Do(3, guest => guest.Choose(0));
        Do(2, guest => guest.MakeReady());
        Do(3, guest => guest.MakeReady());
        Bodies().ShouldBe(2);

        // Asking again to be let in changes nothing.
        var side = _guests[2].Side;
        Do(3, _ => OnClientReadyGlobalEvent.Raise(To.Server).Send());
        _guests[2].Side.ShouldBe(side);

        Leave(2);
        Bodies().ShouldBe(1);
    }

    [Fact]
    public void Two_at_the_drill_share_the_work_and_one_of_them_the_drill()
    {
        _peers.Pass(60);
        var changes = 0;
        _peers.LineOf(1).Carrying += (_, packet) =>
            changes += new BitReader(packet).Read(4) == (int)Message.Control ? 1 : 0;
        var heisters = _guests.Where(guest => guest.Side == ArcadeSide.Heisters).ToList();
        heisters.Count.ShouldBe(2);
        _peers.On(
            0,
            _ =>
            {
                foreach (var one in Application.Current.Scenes.FindFirst<Roster>()!.All)
                {
                    one.Avatar!.Transform.Position = one.Side == ArcadeSide.Heisters ? Round.Safe : default;
                }
            }
        );
        heisters.ForEach(guest => guest.Avatar!.IsUsing = true);
        _peers.Pass(3);
        Enumerable.Range(1, 3).Max(peer => _peers.On(peer, _ => _guests[peer - 1].Drilled)).ShouldBeInRange(0.4f, 0.7f);
        changes.ShouldBeLessThan(3);
    }

    [Fact]
    public void Whoever_is_not_let_in_is_told_why_and_sent_away()
    {
        var impostor = _peers.Join();
        _peers.Pass(1);
        PhaseOf(impostor).ShouldBe(MatchPhase.Gone);
        _guests[impostor - 1].Outcome.ShouldBe("Somebody of your name is playing already.");
        _peers.On(0, _ => Application.Current.Scenes.FindFirst<Roster>()!.All.Count).ShouldBe(3);
    }

    [Fact]
    public void Whoever_shows_no_ticket_is_sent_away_and_whoever_is_never_ready_holds_up_nobody()
    {
        var (onlooker, dawdler) = (JoinSilently(), JoinSilently());
        _peers.On(
            dawdler,
            _ =>
            {
                var request = PF_RequestAuthorizationEvent.Raise(To.Server);
                (request.PlayFabId, request.AuthTicket) = ("dawdler", "ticket");
                request.Send();
            }
        );
        _peers.Pass(12);
        _peers.On(onlooker, session => session.IsRunning).ShouldBeFalse();
        _peers.On(dawdler, session => session.IsRunning).ShouldBeTrue();
        _peers.Pass(50);
        PhaseOf(1).ShouldBe(MatchPhase.Playing);
    }

    [Fact]
    public void Whoever_leaves_the_lobby_leaves_nobody_without_opponents()
    {
        _guests[2].Side.ShouldBe(_guests[0].Side);
        Leave(2);
        _peers.Pass(8);
        _guests[2].Side.ShouldNotBe(_guests[0].Side);
    }

    [Fact]
    public void Whoever_comes_into_an_empty_house_waits_for_others_to_play_with()
    {
        _peers.Pass(60);
        PhaseOf(1).ShouldBe(MatchPhase.Playing);
        foreach (var peer in (int[])[1, 2, 3])
        {
            Leave(peer);
        }

        var first = _peers.Join();
        _peers.Pass(20);
        PhaseOf(first).ShouldBe(MatchPhase.Lobby);
        var second = _peers.Join();
        _peers.Pass(60);
        (PhaseOf(first), PhaseOf(second)).ShouldBe((MatchPhase.Playing, MatchPhase.Playing));
        _guests[first - 1].Side.ShouldNotBe(_guests[second - 1].Side);
    }

    [Fact]
    public void Whose_program_has_died_comes_back_under_the_same_name()
    {
        _peers.Pass(3, except: 1);
        var again = _peers.Join();
        _peers.Pass(1, except: 1);
        PhaseOf(again).ShouldBe(MatchPhase.Lobby);
    }

    /// <summary>The fourth calls itself like the first.</summary>
    private static string NameOf(int peer) => $"p{(peer - 1) % 3 + 1}";

    private MatchPhase PhaseOf(int peer) => _peers.On(peer, _ => _guests[peer - 1].Phase);

    private int Bodies() => _peers.On(3, session => session.Entities.Count(entity => entity.State is IB_PlayerState));

    /// <summary>Connects, and has nobody who speaks.</summary>
    private int JoinSilently()
    {
        var peer = _peers.Join();
        _peers.On(peer, _ => _guests[peer - 1].SceneObject.DestroyImmediate());
        _peers.Pass(0.2f);
        return peer;
    }

    private void Do(int peer, Action<ArcadeGuest> wish)
    {
        _peers.On(peer, _ => wish(_guests[peer - 1]));
        _peers.Pass(0.2f);
    }

    private void Leave(int peer)
    {
        _peers.On(peer, session => session.Shutdown());
        _peers.Pass(0.3f);
    }
}
