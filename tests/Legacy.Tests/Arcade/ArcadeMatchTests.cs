using System.Net;
using Engine;
using Engine.Net;
using Engine.Scenes;
using Legacy.Arcade.Match;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Network;
using Legacy.Online;
using Legacy.Online.Web;
using Legacy.Schema;
using Legacy.Tests.Network;
using Legacy.Tests.Online;

namespace Legacy.Tests.Arcade;

public sealed class ArcadeMatchTests : IDisposable
{
    private const int Ann = 1;
    private const int Bob = 2;

    private static readonly string[] Names = ["ann", "bob", "cid"];

    private readonly MatchmakingOffice _matchmaking = new();
    private readonly HashSet<int> _raised = [];
    private readonly List<ArcadeGuest> _guests = [];
    private readonly TestPeers _peers;

    public ArcadeMatchTests()
    {
        _peers = new(Open, (line, _) => Travel(line, Names[_guests.Count]), clients: 0);
        Arrive();
        Arrive();
    }

    public void Dispose() => _peers.Dispose();

    /// <summary>The whole match, from the list of its content to its end; each event of the schema has its moment.</summary>
    [Fact]
    public void Two_players_rob_and_guard_the_arcade_and_change_sides()
    {
        _peers.On(0, _ => Application.Current.Scenes.FindFirst<Round>()!.AllowsCheats = true);
        Talk();
        ChooseCharacters();
        (Guest(Ann).Side, Guest(Bob).Side).ShouldBe((ArcadeSide.Heisters, ArcadeSide.Enforcers));
        Guest(Ann).News.ShouldContain("The round begins: the safe is in the cash office.");

        // Ann drills; her call for help is heard once.
        Walk(Ann, new(7, 10), new(9, 10), new(20, 3.6f), new(23, 3.6f), new(27.5f, 2.5f));
        Do(Ann, guest => guest.Avatar!.IsUsing = true);
        Do(Ann, guest => guest.CallForHelp());
        Do(Ann, guest => guest.CallForHelp());
        Walk(Bob, new(23, 13.7f), new(20, 13.7f), new(20, 3.6f), new(23.5f, 3.6f));
        _peers.Pass(9);
        Guest(Ann).News.ShouldContain("The safe is open.");
        Player(Ann).State.IsCarryingBag.ShouldBeTrue();

        // Bob comes upon her.
        Use(Bob, AbilityType.Jammer).ShouldBe(true);
        Use(Ann, AbilityType.Heal).ShouldBe(false);
        Use(Bob, AbilityType.ArmorShredding).ShouldBe(true);
        Use(Bob, AbilityType.ExplosiveWeapons).ShouldBe(true);
        Guest(Ann).BlindUntil.ShouldBeGreaterThan(0);
        _peers.Pass(6);
        Use(Ann, AbilityType.Feedback).ShouldBe(true);
        Use(Ann, AbilityType.AmmoDrop).ShouldBe(true);
        Use(Ann, AbilityType.ThreatSense).ShouldBe(true);
        Do(Bob, guest => guest.Avatar!.Turn(1));
        _peers
            .On(Ann, session => session.Find(Player(Bob).Entity.Number)!.SceneObject.Require<ArcadePlayer>().Turned)
            .ShouldBe(1);

        // Others see how fast she walks.
        Guest(Ann).Avatar!.Walk = new(0, -1);
        _peers.Pass(0.2f);
        _peers
            .On(Bob, session => ((IB_PlayerState)session.Find(Player(Ann).Entity.Number)!.State).Speed)
            .ShouldBe(ArcadePlayer.Speed, 0.5);
        Guest(Ann).Avatar!.Walk = new(0, 1);
        _peers.Pass(0.2f);
        Guest(Ann).Avatar!.Walk = default;

        Do(Bob, guest => guest.SwitchTo(WeaponDefs.WeaponID.ThrowingKnife));
        Do(Bob, guest => guest.Shoot(-Vector3.UnitY));
        Do(Bob, guest => guest.Shoot(AimAt(Ann)));
        Player(Ann).State.HPNormalized.ShouldBe(0.4f, 0.01);
        Player(Bob).State.HPNormalized.ShouldBe(0.8f, 0.01);
        Do(Bob, guest => guest.Shoot(AimAt(Ann)));
        (Player(Ann).State.IsDeath, Player(Ann).State.IsCarryingBag).ShouldBe((true, false));
        Guest(Bob).News.ShouldContain("bob × ann");
        Player(Bob).State.HPNormalized.ShouldBe(0.85f, 0.01, "Felling somebody heals his character.");
        Guest(Bob).Avatar!.AmmoInGun.ShouldBe(ArcadePlayer.Magazine - 3);
        Do(Bob, guest => guest.Avatar!.Reload());
        Guest(Bob).Avatar!.AmmoInGun.ShouldBe(ArcadePlayer.Magazine);

        // Her weapon is left, and she begins again at the van. The safe stays open.
        Walk(Bob, new Vector2(27, 2.8f));
        var weapon = _peers.On(Bob, session => session.Entities.First(one => one.State is IB_PickupWeaponState));
        Do(Bob, guest => guest.PickUp(weapon));
        weapon.IsAttached.ShouldBeFalse();
        _peers.Pass(3);
        Vector3.Distance(Player(Ann).Transform.Position, Legacy.Arcade.ArcadePlan.Start).ShouldBeLessThan(0.1f);
        Walk(Ann, new(7, 10), new(9, 10), new(20, 3.6f), new(23, 3.6f), new(27.5f, 2.5f));
        _peers.Pass(0.2f);
        Walk(Ann, new(23, 3.6f), new(20, 3.6f), new(9, 10), new(7, 10), new(2, 10));
        _peers.Pass(0.2f);
        _peers
            .On(Bob, session => session.Entities.Select(one => one.State).OfType<IB_VanState>().Single().ContentCount)
            .ShouldBe(1);

        // Bob's machine hangs for a moment.
        _peers.Pass(3, except: Bob);
        _peers.Pass(1);
        Do(Ann, guest => guest.ShowEmoji(1));
        Do(Ann, guest => guest.EndRound(win: true));
        Guest(Bob).News.TakeLast(3).ShouldBe(["ann :)", "ann 3", "The heisters have won."]);

        // Both want more, Bob's brain by itself, and change sides; a third drops in.
        Do(Ann, guest => guest.Vote(playAgain: true));
        Do(Bob, guest => guest.SceneObject.Add<ArcadeRival>());
        _peers.Pass(1.2f);
        Player(Ann).State.HPNormalized.ShouldBe(1);
        (Guest(Ann).Side, Guest(Bob).Side).ShouldBe((ArcadeSide.Enforcers, ArcadeSide.Heisters));
        var cid = Arrive();
        Do(cid, guest => guest.Choose(2));
        Do(cid, guest => guest.MakeReady());
        _peers.On(cid, _ => Guest(cid).Avatar!.Entity.HasControl).ShouldBeTrue();

        var all = _peers.On(0, _ => Factory.Current.Types).Where(type => type is IEventType).ToList();
        all.Where(type => !_raised.Contains(type.Id)).Select(type => type.Name).ShouldBeEmpty();
        all.Count.ShouldBe(64);
    }

    /// <summary>A dedicated server on the network's first machine, which tells the matchmaking service where it is.</summary>
    private IPEndPoint Open(MemoryLine line)
    {
        WebRequests.Current.Handler = _matchmaking;
        var settings = new ServerSettingsData
        {
            TitleId = "T1",
            TitleSecretKey = "golden",
            ServerIPv4 = "10.0.0.1",
            ServerHostPort = 7777,
        };
        var scene = Application.Current.Scenes.Active.Add(ArcadeServerPackage.BuildScene(settings, line));
        while (settings.LobbyId.Length == 0)
        {
            Application.Current.Step(1 / 60f);
        }

        return scene.Require<ArcadeServerPackage>().Address!;
    }

    private void Travel(MemoryLine line, string player)
    {
        WebRequests.Current.Handler = _matchmaking;
        line.Carrying += NoteEvent;
        Application.Current.Scenes.Persistent.Add(
            new SceneObject(player)
                .Add(
                    new Traveller(
                        player,
                        (server, ticket) => _guests.Add(ArcadeSession.Join(line, server, player, ticket))
                    )
                )
                .SceneObject
        );
    }

    /// <summary>Lets somebody in, who is there when it returns.</summary>
    private int Arrive()
    {
        var peer = _peers.Join();
        for (var frames = 0; _guests.Count < peer; frames++)
        {
            frames.ShouldBeLessThan(3600, $"{Names[peer - 1]} is still on the way.");
            _peers.Pass(1 / 60f);
        }

        _peers.Pass(0.2f);
        return peer;
    }

    private static Roster Roster => Application.Current.Scenes.FindFirst<Roster>()!;

    private ArcadeGuest Guest(int peer) => _guests[peer - 1];

    /// <summary>As the server has it.</summary>
    private ArcadePlayer Player(int peer) => _peers.On(0, _ => Roster.Of(peer)!.Avatar!);

    private void Do(int peer, Action<ArcadeGuest> wish)
    {
        _peers.On(peer, _ => wish(Guest(peer)));
        _peers.Pass(0.1f);
    }

    private bool? Use(int peer, AbilityType ability)
    {
        Do(peer, guest => guest.Avatar!.UseAbility(ability));
        return Guest(peer).Avatar!.CouldUseAbility;
    }

    private Vector3 AimAt(int peer) => Player(peer).Transform.Position + new Vector3(0, 1, 0) - Player(Bob).Eyes;

    private void Walk(int peer, params Vector2[] way)
    {
        foreach (var place in way)
        {
            var avatar = Guest(peer).Avatar!;
            avatar.Yaw = 0;
            for (var frames = 0; ; frames++)
            {
                var position = avatar.Transform.Position;
                avatar.Walk = place - new Vector2(position.X, position.Z);
                if (avatar.Walk.Length() < 0.15f)
                {
                    break;
                }

                frames.ShouldBeLessThan(1200, $"Peer {peer} is stuck at {position} on the way to {place}.");
                _peers.Pass(1 / 60f);
            }

            avatar.Walk = default;
        }
    }

    private void Talk()
    {
        var channel = Guid.NewGuid();
        Do(Ann, guest => guest.OpenChannel(channel));
        Do(Bob, guest => guest.Say("Nobody hears this."));
        Do(Bob, guest => guest.JoinChannel(channel));
        Do(Bob, guest => guest.Say("Ready?"));
        Do(Bob, guest => guest.LeaveChannel());
        Guest(Ann).News.ShouldBe(["bob: Ready?"]);
    }

    private void ChooseCharacters()
    {
        Do(Bob, guest => guest.Choose(0));
        Guest(Bob).HasChosen.ShouldBeFalse();
        Do(Ann, guest => guest.Choose(1));
        Do(Bob, guest => guest.Choose(3));
        (Guest(Ann).HasChosen, Guest(Bob).HasChosen).ShouldBe((true, true));
        Do(Ann, guest => guest.MakeReady());
        Do(Bob, guest => guest.MakeReady());
        _peers.Pass(0.2f);
    }

    private void NoteEvent(Direction direction, ReadOnlySpan<byte> packet)
    {
        var reader = new BitReader(packet);
        if (reader.Read(4) == (int)Message.Event)
        {
            _raised.Add((int)reader.Read(7));
        }
    }
}
