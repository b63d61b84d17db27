/*
 * Plays arcade matches between a server and its guests, all in one process over lines in memory.
 * Peer 0 is the server, and guests are numbered from 1 in the order of their arrival. Code passed
 * to _peers.On runs as that peer, and _peers.Pass lets time go by for all of them. Do makes a
 * guest act, Guest shows what that guest knows, and Player shows the server's view. Every packet
 * also passes NoteEvent, and the long test ends by demanding that each event type was seen, so a
 * step removed from it may leave an event without its moment.
 */
using Engine;
using Engine.Net;
using Engine.Scenes;
using Legacy.Arcade.Match;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Network;
using Legacy.Online.Web;
using Legacy.Schema;
using Legacy.Server;
using Legacy.Tests.Network;
using Legacy.Tests.Online;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Tests.Arcade;

public sealed class ArcadeMatchTests : IDisposable
{
    /// <summary>
    /// Peer numbers, which hold because the constructor lets exactly two in, one after the other.
    /// </summary>
    private const int Ann = 1;
    private const int Bob = 2;

    private static readonly string[] Names = ["ann", "bob", "cid"];

    private readonly Office _matchmaking = new(OfficeLine.Key, TimeProvider.System);
    /// <summary>
    /// Numbers of the event types seen on any line so far, in either direction.
    /// </summary>
    private readonly HashSet<int> _raised = [];
    /// <summary>
    /// In order of arrival, so peer n is at n - 1.
    /// </summary>
    private readonly List<ArcadeGuest> _guests = [];
    private readonly TestPeers _peers;

    public ArcadeMatchTests()
    {
        // Begins without clients, so that the roster can be filled before anybody arrives. The
        // number of guests so far picks the next name, which is why they must come one at a time.
        _peers = new(
            line => OfficeLine.OpenServer(_matchmaking, line),
            (line, _) => Travel(line, Names[_guests.Count]),
            clients: 0
        );
        // The order counts, since guests choose by index: 1 is Oskel for the heisters and 3 is
        // Corvane for the enforcers.
        _peers.On(
            0,
            _ =>
            {
                Roster.Offer(
                    ArcadeSide.Heisters,
                    PlayerCharacter.Tavrin,
                    PlayerCharacter.Oskel,
                    PlayerCharacter.Ludrik,
                    PlayerCharacter.Benvar
                );
                Roster.Offer(
                    ArcadeSide.Enforcers,
                    PlayerCharacter.Harrick,
                    PlayerCharacter.Brundt,
                    PlayerCharacter.Isolde,
                    PlayerCharacter.Corvane
                );
            }
        );
        Arrive();
        Arrive();
    }

    public void Dispose() => _peers.Dispose();

    /// <summary>The whole match, from the list of its content to its end; each event of the schema has its moment.</summary>
    [Fact]
    public void Two_players_rob_and_guard_the_arcade_and_change_sides()
    {
        _peers.On(0, _ => Application.Current.Scenes.FindFirst<Round>()!.AllowsCheats = true);
        // Must come first, because it compares the whole of Ann's news and not just a part.
        Talk();
        ChooseCharacters();
        (Guest(Ann).Side, Guest(Bob).Side).ShouldBe((ArcadeSide.Heisters, ArcadeSide.Enforcers));
        Guest(Ann).News.ShouldContain("The round begins: the safe is in the cash office.");

        // Ann drills; her call for help is heard once.
        Walk(Ann, new(7, 10), new(9, 10), new(20, 3.6f), new(23, 3.6f), new(27.5f, 2.5f));
        Do(Ann, guest => guest.Avatar!.IsUsing = true);
        Do(Ann, guest => guest.CallForHelp());
        Do(Ann, guest => guest.CallForHelp());
        Guest(Ann).News.ShouldContain("You have just called.");
        Walk(Bob, new(23, 13.7f), new(20, 13.7f), new(20, 3.6f), new(23.5f, 3.6f));
        _peers.Pass(13);
        Guest(Ann).News.ShouldContain("The safe is open.");
        Player(Ann).State.IsCarryingBag.ShouldBeTrue();
        Do(Ann, guest => guest.Avatar!.IsUsing = false);
        Guest(Bob).Drilled.ShouldBe(1, "He has heard it, too.");

        // Each character has an ability of their own. Bob comes upon her, and tries them all.
        UseOwn(Bob, PlayerCharacter.Benvar, AbilityType.Jammer).ShouldBe(true);
        UseOwn(Ann, PlayerCharacter.Oskel, AbilityType.TripMine).ShouldBe(false);
        UseOwn(Bob, PlayerCharacter.Harrick, AbilityType.ThreatSense).ShouldBe(true);
        UseOwn(Bob, PlayerCharacter.Ithel, AbilityType.AmmoDrop).ShouldBe(true);
        UseOwn(Bob, PlayerCharacter.Corvane, AbilityType.Feedback).ShouldBe(true);
        UseOwn(Bob, PlayerCharacter.Brundt, AbilityType.ArmorShredding).ShouldBe(true);
        // UseOwn has left Brundt's abilities with Bob. The 2.3 seconds it waited are too short for
        // this one to recover.
        Use(Bob, AbilityType.ArmorShredding).ShouldBe(false, "It has to recover.");
        Guest(Bob).ReadinessOf(0).ShouldBeLessThan(0.2f);
        Do(Bob, guest => guest.Avatar!.Turn(1));
        // Read from Ann's copy of Bob, found by his entity number, so the turn must have come over
        // the network.
        _peers
            .On(Ann, session => session.Find(Player(Bob).Entity.Number)!.SceneObject.Require<ArcadePlayer>().Turned)
            .ShouldBeGreaterThan(0);

        // Others see how fast she walks.
        Guest(Ann).Avatar!.Walk = new(0, -1);
        _peers.Pass(0.2f);
        _peers
            .On(Bob, session => ((IB_PlayerState)session.Find(Player(Ann).Entity.Number)!.State).Speed)
            .ShouldBe(ArcadePlayer.Speed * 0.9f, 0.3, "Her armour is heavy.");
        // The same time in the other direction brings her back to about where she stood.
        Guest(Ann).Avatar!.Walk = new(0, 1);
        _peers.Pass(0.2f);
        Guest(Ann).Avatar!.Walk = default;

        // A knife into the floor and one into her, and then his rifle.
        Do(Bob, guest => guest.SwitchTo(WeaponDefs.WeaponID.ThrowingKnife));
        _peers.Pass(0.5f);
        // The first knife is aimed straight down and cannot hurt her. The 1.6 seconds after it let
        // him throw again.
        Do(Bob, guest => guest.Shoot(-Vector3.UnitY));
        _peers.Pass(1.6f);
        Do(Bob, guest => guest.Shoot(AimAt(Ann)));
        Player(Ann).State.HPNormalized.ShouldBeLessThan(0.8f, "He still shoots through her armour.");
        Do(Bob, guest => guest.SwitchTo(WeaponDefs.WeaponID.Cedar));
        _peers.Pass(0.5f);
        Do(Ann, guest => guest.SwitchTo(WeaponDefs.WeaponSlot.Small));
        for (var shots = 1; !Player(Ann).State.IsDeath; shots++)
        {
            // At most 19 shots are fired, one less than the 20 his rifle holds, so he cannot run
            // dry before she falls.
            shots.ShouldBeLessThan(20);
            Do(Bob, guest => guest.Shoot(AimAt(Ann)));
            _peers.Pass(0.1f);
        }

        Player(Ann).State.IsCarryingBag.ShouldBeFalse();
        Guest(Bob).News.ShouldContain("bob × ann   Cedar");
        Guest(Bob).Avatar!.AmmoInGun.ShouldBeLessThan(20);
        Do(Bob, guest => guest.Avatar!.Reload());
        _peers.Pass(3);
        Guest(Bob).Avatar!.AmmoInGun.ShouldBe(20);

        // Her weapon is left, and she begins again at the van. The safe stays open, with all four bags.
        Walk(Bob, new Vector2(27, 2.8f));
        Do(Bob, guest => guest.PickUp(guest.FindPickup()!));
        // Nothing else lies within his reach, so a weapon still found here would be the one he has
        // just taken.
        _peers.On(Bob, _ => Guest(Bob).FindPickup()).ShouldBeNull();
        // Time enough for her to come back. Her place is then compared with the start of the plan.
        _peers.Pass(5);
        Vector3.Distance(Player(Ann).Feet, Legacy.Arcade.ArcadePlan.Start).ShouldBeLessThan(1.5f);
        Player(Ann).Weapon!.WeaponID.ShouldBe(Guest(Ann).Avatar!.Weapon!.WeaponID);
        Do(Bob, guest => guest.SwitchTo(WeaponDefs.WeaponID.Nightjar));
        Walk(Ann, new(7, 10), new(9, 10), new(20, 3.6f), new(23, 3.6f), new(27.5f, 2.5f));
        Do(Ann, guest => guest.Avatar!.IsUsing = true);
        // The smallest count among all containers, as Ann sees them: 0 means that one has been
        // emptied.
        _peers
            .On(
                Ann,
                session =>
                    session.Entities.Select(one => one.State).OfType<IB_ContentState>().Min(one => one.ContentCount)
            )
            .ShouldBe(0);
        // The same way back, and on to the van. She keeps using until the bag has been counted
        // there, and Bob's count shows that others learn of it.
        Walk(Ann, new(23, 3.6f), new(20, 3.6f), new(9, 10), new(7, 10), new(2, 10));
        _peers.Pass(0.2f);
        Guest(Bob).BagsInVan.ShouldBe(1);
        Do(Ann, guest => guest.Avatar!.IsUsing = false);

        // A flash blinds whoever looks.
        _peers
            .On(
                0,
                _ =>
                    Roster
                        .Of(Ann)!
                        .Avatar!.Data.CharacterInventory.GetWeaponSlot(WeaponDefs.WeaponSlot.Explosive)!
                        .Weapon!.WeaponID
            )
            .ShouldBe(WeaponDefs.WeaponID.FlashGrenade);
        Do(Ann, guest => guest.SwitchTo(WeaponDefs.WeaponSlot.Explosive));
        _peers.Pass(0.5f);
        Do(Ann, guest => guest.Shoot(Vector3.UnitX));
        // The grenade needs this time to go off. She is near enough to be blinded by her own.
        _peers.Pass(2.2f);
        Guest(Ann).BlindUntil.ShouldBeGreaterThan(0);

        // Bob's machine hangs for a moment.
        _peers.Pass(3, except: Bob);
        _peers.Pass(1);
        Do(Ann, guest => guest.ShowEmoji(1));
        Do(Ann, guest => guest.EndRound(win: true));
        Guest(Bob).News.TakeLast(3).ShouldBe(["ann :)", "ann 3", "The heisters have won."]);
        // He felled Ann once, so the deed is counted once.
        Guest(Bob).Deeds!.Entries.ShouldContain(("Arcade_Felled", 1));

        // Both want more, Bob's brain by itself, and change sides; a third drops in.
        Do(Ann, guest => guest.Vote(playAgain: true));
        // The rival plays for Bob from here on, so no vote is cast for him by the test.
        Do(Bob, guest => guest.SceneObject.Add<ArcadeRival>());
        _peers.Pass(1.4f);
        // Full health shows that a new round has begun, as she was hurt by nothing since but keeps
        // no old wounds either.
        Player(Ann).State.HPNormalized.ShouldBe(1);
        (Guest(Ann).Side, Guest(Bob).Side).ShouldBe((ArcadeSide.Enforcers, ArcadeSide.Heisters));
        var cid = Arrive();
        Do(cid, guest => guest.Choose(2));
        Do(cid, guest => guest.MakeReady());
        _peers.On(cid, _ => Guest(cid).Avatar!.Entity.HasControl).ShouldBeTrue();

        var all = _peers.On(0, _ => Factory.Current.Types).Where(type => type is IEventType).ToList();
        // Comparing names makes a failure tell which events are missing.
        all.Where(type => !_raised.Contains(type.Id)).Select(type => type.Name).ShouldBeEmpty();
        // Without a fixed number the check above would also pass on an empty list.
        all.Count.ShouldBe(64);
    }

    private void Travel(MemoryLine line, string player)
    {
        // Requests to the web are answered by the matchmaking office in this process.
        WebRequests.Current.Handler = new OfficeLine(_matchmaking);
        // Attached before the journey begins, so that no event can pass unheard.
        line.Carrying += NoteEvent;
        Application.Current.Scenes.Persistent.Add(
            new SceneObject(player)
                .Add(
                    new Traveller
                    {
                        Player = player,
                        Arrive = (server, ticket) => _guests.Add(ArcadeSession.Join(line, server, player, ticket)),
                    }
                )
                .SceneObject
        );
    }

    /// <summary>Lets somebody in, who is there when it returns.</summary>
    private int Arrive()
    {
        var peer = _peers.Join();
        // Peer 1 is there once the list has one guest, peer 2 once it has two. The limit of 3600
        // frames is a minute of game time.
        for (var frames = 0; _guests.Count < peer; frames++)
        {
            frames.ShouldBeLessThan(3600, $"{Names[peer - 1]} is still on the way.");
            _peers.Pass(1 / 60f);
        }

        _peers.Pass(0.2f);
        return peer;
    }

    /// <summary>
    /// Belongs to whichever application is current, so the server's is found only inside
    /// _peers.On(0, ...).
    /// </summary>
    private static Roster Roster => Application.Current.Scenes.FindFirst<Roster>()!;

    private ArcadeGuest Guest(int peer) => _guests[peer - 1];

    /// <summary>As the server has it.</summary>
    private ArcadePlayer Player(int peer) => _peers.On(0, _ => Roster.Of(peer)!.Avatar!);

    /// <summary>
    /// Carries out the wish as that peer, then lets 0.1 seconds pass so that it can reach the
    /// server and its effects can come back.
    /// </summary>
    private void Do(int peer, Action<ArcadeGuest> wish)
    {
        _peers.On(peer, _ => wish(Guest(peer)));
        _peers.Pass(0.1f);
    }

    private bool? Use(int peer, AbilityType ability)
    {
        Do(peer, guest => guest.Avatar!.UseAbility(ability));
        // Read only after the wait in Do, as the answer comes later than the call. A null fits
        // neither expectation, true or false.
        return Guest(peer).Avatar!.CouldUseAbility;
    }

    /// <summary>As if they played that character.</summary>
    private bool? UseOwn(int peer, PlayerCharacter character, AbilityType ability)
    {
        _peers.On(
            0,
            _ =>
            {
                // The other character is worn only while the abilities are handed out. They stay
                // after the real one is back, until the next call.
                var one = Roster.Of(peer)!;
                var real = one.Character;
                one.Character = character;
                Application.Current.Scenes.FindFirst<Abilities>()!.Equip(one);
                one.Character = real;
            }
        );
        _peers.Pass(0.1f);
        var could = Use(peer, ability);
        // Lets the ability take its course before the next one. The answer has already been read.
        _peers.Pass(2.3f);
        return could;
    }

    /// <summary>
    /// Points from Bob's eyes to one unit above the other's position, so it serves only for Bob's
    /// shots.
    /// </summary>
    private Vector3 AimAt(int peer) => Player(peer).Transform.Position + new Vector3(0, 1, 0) - Player(Bob).Eyes;

    private void Walk(int peer, params Vector2[] way)
    {
        foreach (var place in way)
        {
            var avatar = Guest(peer).Avatar!;
            // With no turn, the direction of Walk agrees with the axes of the world. The Y of each
            // place stands for Z.
            avatar.Yaw = 0;
            for (var frames = 0; ; frames++)
            {
                var position = avatar.Transform.Position;
                var missing = place - new Vector2(position.X, position.Z);
                // Full speed from afar and slower within one unit: 3 units away gives length 1,
                // 0.5 away gives 0.5. This keeps him from running past the place.
                avatar.Walk = missing / Math.Max(1, missing.Length());
                if (missing.Length() < 0.15f)
                {
                    break;
                }

                // 1200 frames are 20 seconds for each stretch, so a wall in the way fails the test
                // instead of hanging it.
                frames.ShouldBeLessThan(1200, $"Peer {peer} is stuck at {position} on the way to {place}.");
                _peers.Pass(1 / 60f);
            }

            avatar.Walk = default;
        }
    }

    private void Talk()
    {
        var channel = Guid.NewGuid();
        Do(Bob, guest => guest.Say("All hear this."));
        // He begins in a channel that Ann hears. Once he has left it, his words must not reach
        // her.
        Do(Bob, guest => guest.LeaveChannel());
        Do(Bob, guest => guest.Say("Nobody hears this."));
        Do(
            Bob,
            guest =>
            {
                // Built by hand under Ann's name instead of through Say. It must not show up in
                // her news.
                var forged = PF_ChatMessageEvent.Raise();
                (forged.SenderPlayFabID, forged.SenderUserName, forged.Message) = ("bob", "ann", "I give up.");
                forged.Send();
            }
        );
        Do(Ann, guest => guest.OpenChannel(channel));
        Do(Bob, guest => guest.JoinChannel(channel));
        Do(Bob, guest => guest.Say("Ready?"));
        Do(Bob, guest => guest.LeaveChannel());
        // The exact list also proves that the two messages sent outside any channel did not
        // arrive.
        Guest(Ann).News.ShouldBe(["bob: All hear this.", "bob: Ready?"]);
    }

    [Theory]
    [InlineData(PassiveAbilityType.None, false, 0.9f)]
    [InlineData(PassiveAbilityType.FixerContact, true, 0.9f)]
    [InlineData(PassiveAbilityType.Afterburn, false, 1.35f)]
    public void A_title_may_give_its_heister_a_head_start_at_the_safe_or_haste_when_hurt(
        PassiveAbilityType talent,
        bool isSafeOpen,
        float pace
    )
    {
        ChooseCharacters();
        Walk(Ann, new(7, 10), new(9, 10), new(20, 3.6f), new(23, 3.6f), new(27.5f, 2.5f));
        // Both the server and Ann's own peer get the talent. It goes to Oskel, whom she plays, and
        // the old ones are cleared so that each row tests one alone.
        foreach (var peer in (int[])[0, Ann])
        {
            _peers.On(
                peer,
                _ =>
                {
                    AbilityDefs.ClearPassiveAbilities();
                    AbilityDefs.AddPassiveAbilityInfo(PlayerCharacter.Oskel, new() { m_Type = talent, m_Value = 0.5f });
                }
            );
        }

        Do(Ann, guest => guest.Avatar!.IsUsing = true);
        // Too short for the drill by itself, but enough with the head start.
        _peers.Pass(7);
        Guest(Ann).News.Contains("The safe is open.").ShouldBe(isSafeOpen);

        Do(Ann, guest => guest.Avatar!.IsUsing = false);
        // Wounds her on the server, where health is decided, to a level at which the haste sets
        // in.
        _peers.On(0, _ => Player(Ann).State.HPNormalized = 0.3f);
        Guest(Ann).Avatar!.Walk = new(0, -1);
        _peers.Pass(0.2f);
        Player(Ann).State.Speed.ShouldBe(ArcadePlayer.Speed * pace, 0.3);
    }

    private void ChooseCharacters()
    {
        _peers.Pass(8);
        // Comes before Ann has chosen and so does not count. After her choice the same wish is
        // accepted.
        Do(Bob, guest => guest.Choose(0));
        Guest(Bob).HasChosen.ShouldBeFalse();
        Do(Ann, guest => guest.Choose(1));
        Do(Bob, guest => guest.Choose(3));
        (Guest(Ann).Cast[Ann].Character, Guest(Ann).Cast[Bob].Character).ShouldBe(
            (PlayerCharacter.Oskel, PlayerCharacter.Corvane)
        );
        Do(Ann, guest => guest.MakeReady());
        Do(Bob, guest => guest.MakeReady());
        _peers.Pass(0.2f);
    }

    private void NoteEvent(Direction direction, ReadOnlySpan<byte> packet)
    {
        // A packet begins with 4 bits for the kind of message, and an event goes on with 7 bits
        // for its type. The reader moves forward, so the order of the reads matters.
        var reader = new BitReader(packet);
        if (reader.Read(4) == (int)Message.Event)
        {
            _raised.Add((int)reader.Read(7));
        }
    }
}
