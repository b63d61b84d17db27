/*
 * Plays the "Tutorial" level through simulated players and checks what they are asked, shown, made
 * to hear and paid. A test drives a MatchPlayer directly, or through a LanternLoans that is built
 * from the match and the player whose view it checks. The order of calls matters: a ShouldBeAsked
 * between two actions pins the objective to which the steps so far must have led. Where several
 * play, Seat opens the single-player level to three and Join brings in a client after the host has
 * been launched, so the host must come first.
 */
using Content.Levels;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using Game.Tests.Launch;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

public sealed class TutorialStoryTests
{
    /// <summary>
    /// Walks the whole heist in its intended order, from casing without a mask to the van, and
    /// checks the objective after nearly every step. The other tests leave this order or start in
    /// the middle of it.
    /// </summary>
    [Fact]
    public void A_newcomer_is_taught_and_led_through_the_whole_heist_and_is_paid_for_it_and_for_the_jewels()
    {
        using var match = TestMatch.Gather("Tutorial", options: new() { IsCasing = true });
        // These amounts are given before the launch. The counts read at the end must be 60 and 1,
        // so nothing given here may be mixed into them.
        match.Give(match.Host, ("Crew_Haul", 200), ("Crew_Officers", 60), ("Crew_Win", 2));
        match.Launch();
        var (player, shop) = (match.Host, new LanternLoans(match, match.Host));
        // Read after the gifts and the launch, so that the difference at the end holds only what
        // this match has paid.
        var cashBefore = match.CashOf(player);
        shop.ShouldBeAsked("OBJECTIVE_LOOK_AT_STRONGROOM");
        shop.ShouldRead("W A S D");

        player.WalkTo(LanternLoans.Plan.Thing("look").At);
        shop.ShouldBeAsked("OBJECTIVE_GO_BEHIND_CURTAIN");
        // The hint belongs to the place behind the curtain. He has only been asked to go there, so
        // it must not show yet.
        player.Game.Screen.ShownTexts.ShouldNotContain("Put on your mask");
        player.WalkTo(new Vector3(-4.4f, 0.3f, 3.4f));
        shop.ShouldBeAsked("OBJECTIVE_PUT_ON_MASK");
        match.Until(() => player.Game.Screen.ShownTexts.Contains("Put on your mask"), seconds: 4);
        player.PutOnMask();
        shop.ShouldBeAsked("OBJECTIVE_GET_BEHIND_COUNTER");
        shop.ShouldRead("Crouch to stay low and quiet.");
        // Using the crouch is what clears the hint, which has to be gone three seconds later.
        player.Press(Crouch).Press(Crouch);
        match.Pass(3);
        player.Game.Screen.ShownTexts.ShouldNotContain("Crouch to stay low and quiet.");

        shop.TieUpTheBroker();
        // He stands before the office door and looks at it without a card, since only then does
        // the prompt name the two ways in.
        player.WalkTo(new Vector3(8.8f, 0.3f, 7.1f)).LookAt(new Vector3(10, 1.6f, 7.1f));
        shop.ShouldBeAsked("OBJECTIVE_TAKE_KEYCARD");
        shop.ShouldRead("Needs a keycard, or a bullet in the lock");
        shop.TakeTheCard();
        shop.ShouldBeAsked("OBJECTIVE_OPEN_OFFICE");
        shop.OpenTheOffice();
        // Opening the door uses the card up, so the inventory is empty again.
        player.Hero.Require<ObjectiveInventory>().ObjectiveItemLookup.ShouldBeEmpty();

        shop.ShouldBeAsked("OBJECTIVE_SET_DRILL");
        shop.SetTheDrill();
        shop.ShouldBeAsked("OBJECTIVE_OPEN_STRONGROOM");
        shop.ShouldRead("Aim while you wait. A shot tells everybody that you are here.");
        shop.ShouldHear("DrillLoop", from: LanternLoans.BeforeTheStrongroom);
        match.Until(() => shop.Drill.IsJammed, seconds: 27);
        // A jammed drill must stand still. Forty seconds are longer than the 15 that may at most
        // remain after the repair, so a drill that ran on would have opened the strongroom by now.
        match.Pass(40);
        shop.ShouldBeAsked("OBJECTIVE_OPEN_STRONGROOM");
        shop.ShouldHear("DrillJamLoop", from: LanternLoans.BeforeTheStrongroom);
        shop.FixTheDrill();
        shop.Drill.DrillTimeRemaining.ShouldBeInRange(2, 15);
        shop.AwaitTheStrongroom();

        shop.ShouldBeAsked("OBJECTIVE_TAKE_CASH");
        // Without a count all six bundles are taken. At ten thousand each they make the $60,000
        // and the ×6 that are read below, and the last of them sets off the alarm.
        shop.TakeTheCash();
        shop.ShouldBeAsked("OBJECTIVE_REACH_BACK_ROOMS");
        shop.ShouldRead("$60,000");
        shop.ShouldRead("×6");
        shop.Hears("LoudModeAlarm").ShouldBeTrue();
        shop.GoToThePackingRoom();
        shop.ShouldBeAsked("OBJECTIVE_OPEN_YARD");
        // The jewels are found by their value of 400, the same 400 that is added to the pay at the
        // end. Single fails if no item or more than one has that value.
        var rings = player.All<BonusLootItem>().Single(each => each._cashValue == 400).Transform.Position;
        // Keeps only the X of the jewels. Height and depth are set to a spot on the floor from
        // which he can reach them.
        player.WalkTo(rings with { Y = 0.3f, Z = 10.8f });
        shop.Use(rings, "Pocket the jewels", 1.5f);
        shop.OpenTheYard();

        shop.ShouldBeAsked("OBJECTIVE_CLEAR_YARD");
        player.WalkTo(new Vector3(4.6f, 0.15f, 16.8f)).ShootOfficers(3);
        // Entering the yard must have switched on whatever its triggers hold.
        player.All<EnableOnTrigger>().SelectMany(each => each._enableOnTrigger).ShouldAllBe(car => car.IsActive);
        shop.ShouldBeAsked("OBJECTIVE_BRING_TO_VAN");
        player.WalkTo(LanternLoans.AtTheVan);
        // Victory pays 3000 for the full haul, and the 400 for the jewels come on top.
        match.AwaitEnd()[0].LocalPlayerMatchOutcome.ShouldBe(MatchOutcome.Victory);
        (match.CashOf(player) - cashBefore).ShouldBe(3000 + 400);
        var counts = match.CountsOf(player).ToList();
        (counts[0], counts[2]).ShouldBe((60, 1));
        // Only a lower bound can be given: three officers are shot in the yard, but more may have
        // come before he reaches the van.
        counts[1].ShouldBeGreaterThanOrEqualTo(3, "the first squad may be there before he has left");
    }

    /// <summary>
    /// Opens the way out first and robs the strongroom last, in two goes. An objective that is
    /// already met when its turn comes has to be skipped, and the calm music must last until the
    /// sixth bundle.
    /// </summary>
    [Fact]
    public void Who_does_it_all_out_of_order_hears_the_alarm_at_the_last_bundle_and_is_asked_for_nothing_that_he_has_done()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, shop) = (match.Host, new LanternLoans(match, match.Host).AfterHours());
        shop.Open("packing door", from: new(1.6f, 0.3f, 7.4f));
        shop.OpenTheYard();
        shop.TakeTheCard();
        shop.ShouldBeAsked("OBJECTIVE_OPEN_OFFICE");
        shop.OpenTheOffice();
        shop.SetTheDrill();
        match.Until(() => shop.Drill.IsJammed, seconds: 27);
        shop.FixTheDrill();
        shop.AwaitTheStrongroom();
        // Four of six bundles leave two behind, so the heist is neither loud nor finished when he
        // reaches the van.
        shop.TakeTheCash(bundles: 4);
        var loadout = player.Hero.Require<Loadout>();
        loadout.RestoreOrRemoveAmmo(-1000);
        GoRoundTheDoor().WalkTo(LanternLoans.AtTheVan);
        loadout.AmmoInInventory.ShouldBeGreaterThan(100, "the van has brought some");
        // Emptied a second time while he stands at the van, which shows that it supplies him again
        // and not just once.
        loadout.RestoreOrRemoveAmmo(-1000);
        match.Until(() => loadout.AmmoInInventory > 100, seconds: 1);
        // With two bundles left he is sent back for them, although the yard is open and he is
        // already at the van.
        shop.ShouldBeAsked("OBJECTIVE_TAKE_CASH");
        (shop.Hears("StealthLoop"), shop.Hears("Anticipation")).ShouldBe((true, false));

        player.WalkTo(LanternLoans.BesideTheDesk).WalkTo(LanternLoans.BeforeTheStrongroom);
        // Takes the remaining two. The sixth bundle raises the alarm, and because the yard door
        // was opened at the start, the next thing asked is to clear the yard.
        shop.TakeTheCash();
        shop.ShouldRead("Clear the yard");
        (shop.Hears("LoudModeAlarm"), shop.Hears("Anticipation"), shop.Hears("Stealth")).ShouldBe((true, true, false));
        // The alarm sounds for a while and then ends, within 15 seconds.
        match.Until(() => !shop.Hears("LoudModeAlarm"), seconds: 15);

        GoRoundTheDoor().WalkTo(LanternLoans.AtTheVan).WalkTo(new Vector3(4.6f, 0.15f, 16.8f)).ShootOfficers(3);
        match.Until(() => shop.Hears("TutorialEnd"), seconds: 3);
        // The alarm has gone off, so the victory must not count as a stealthy one.
        var summary = match.AwaitEnd()[0];
        (summary.LocalPlayerMatchOutcome, summary.MatchResults.StealthCompletion).ShouldBe(
            (MatchOutcome.Victory, false)
        );

        // The way out of the strongroom leads past the desk. The same two points in reverse order
        // lead back in, and the player is returned so that the walk can go on.
        MatchPlayer GoRoundTheDoor() =>
            player.WalkTo(LanternLoans.BeforeTheStrongroom).WalkTo(LanternLoans.BesideTheDesk);
    }

    [Fact]
    public void The_broker_stops_calling_the_police_before_a_gun_and_need_not_be_tied_once_he_is_dead()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, shop) = (match.Host, new LanternLoans(match, match.Host));
        // Removes the only other person who can be tied up, so that whatever call or alert follows
        // can come from the broker alone.
        player.Runner.Despawn(player.All<NPCTieDown>().Single(each => each != shop.Broker).Object);
        // A shot away from the broker frightens him into calling the police without hurting him.
        player.WalkTo(new Vector3(6.4f, 0.3f, 3.8f)).LookAt(new Vector3(5.5f, 3.3f, 8.4f)).Press(Fire);
        shop.ShouldRead("Somebody is calling the police! Keep your gun on him.");

        // Aims 1.3 above his position while he stands. Being held at gunpoint must bring him to
        // the floor before his call gets through, so nobody may be alerted afterwards.
        player.LookAt(shop.Broker.Transform.Position + new Vector3(0, 1.3f, 0));
        match.Until(
            () => shop.Broker.SceneObject.Require<CharacterStateMachine>().CurrentState == CharacterState.Prone,
            seconds: 12
        );
        match.Rule<GlobalHeistAlertness>().Alerted.ShouldBeFalse();

        player.WalkTo(new Vector3(2, 0.3f, 6.4f)).WalkTo(shop.Broker.Transform.Position, within: 2);
        shop.ShouldBeAsked("OBJECTIVE_TIE_UP_BROKER");
        // Teleport takes a transform as its target, so an empty scene object serves as the place
        // to go.
        var refuge = new SceneObject("Refuge").Transform;
        refuge.Position = shop.Broker.Transform.Position - new Vector3(1.5f, 0, 0);
        shop.Broker.SceneObject.Require<CharacterMovement>().Teleport(refuge);
        // The broker was moved by 1.5. After 0.3 seconds the marker must be within 1.3 of him,
        // which it can only be if it has followed.
        match.Pass(0.3f);
        Vector3
            .Distance(player.All<FollowPerson>().Single().Transform.Position, shop.Broker.Transform.Position)
            .ShouldBeLessThan(1.3f);
        // He is lying down now, so the aim is only 0.2 above his position. His death has to
        // complete the objective of tying him up.
        player.LookAt(shop.Broker.Transform.Position + new Vector3(0, 0.2f, 0)).Hold(Fire, 1);
        shop.ShouldBeAsked("OBJECTIVE_TAKE_KEYCARD");
    }

    [Fact]
    public void The_office_door_asks_for_no_card_while_one_is_being_used()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, shop) = (match.Host, new LanternLoans(match, match.Host).AfterHours());
        shop.TakeTheCard();
        player.WalkTo(new Vector3(8.8f, 0.3f, 7.1f)).LookAt(new Vector3(10.4f, 1.5f, 7.2f));
        shop.ShouldRead("Use the keycard");

        // The key goes straight into the input feed, and the match is then stepped by hand. This
        // way each tick of the next three seconds is looked at, and a prompt that flashes up for a
        // single tick fails the test.
        player.Application.Input.Feed.Press(Key.E);
        for (var tick = 0; tick < 3 * TickLoop.Rate; tick++)
        {
            match.Step();
            player.Game.Screen.ShownTexts.ShouldNotContain(text => text.StartsWith("Needs a keycard"), $"tick {tick}");
        }

        // Proves that the card was really used within those three seconds, without which the loop
        // would have shown nothing.
        player.All<Door>().Single(door => door.Name == "office door").DoorOpen.ShouldBeTrue();
    }

    [Fact]
    public void Who_falls_in_the_yard_starts_again_before_it()
    {
        using var match = TestMatch.Start("Tutorial");
        // The index of ClearYard is also the number of objectives before it. At an index of 3,
        // Take would yield the first three by number and stop short of the yard.
        var (player, inTheYard) = (match.Host, TutorialStory.Objectives.IndexOf("ClearYard"));
        foreach (var done in player.All<LevelObjective>().OrderBy(each => each.LevelObjectiveNumber).Take(inTheYard))
        {
            // Each objective has to become the current one before its timer is pushed to
            // completion, so they are finished strictly one after another.
            match.Until(() => done.IsCurrentObjective.Value, seconds: 5);
            done.UpdateTimer(100);
        }

        new LanternLoans(match, player).ShouldBeAsked("OBJECTIVE_CLEAR_YARD");
        // Far more damage than he can survive. The match must go on all the same, with him on his
        // feet within 1 of the point before the yard.
        player.TakeDamage(100_000);
        match.Pass(5);

        match.Mode.CurrentState.ShouldBe(MatchMode.State.InProgress);
        player.Hero.Require<CharacterStateMachine>().CurrentState.ShouldBe(CharacterState.Ready);
        Vector3.Distance(player.Position, TutorialStory.BeforeTheYard.Position).ShouldBeLessThan(1);
    }

    [Fact]
    public void Who_has_fired_his_last_round_at_a_wall_gets_more()
    {
        using var match = TestMatch.Start("Tutorial");
        var loadout = match.Host.Hero.Require<Loadout>();
        loadout.RestoreOrRemoveAmmo(-1000);

        // The condition also does the work: each time it is asked, it fires once. It ends on an
        // empty gun or on new ammunition, because supplies that arrive right after the last shot
        // could hide the empty state.
        match.Until(
            () =>
            {
                match.Host.Press(Fire);
                return loadout.IsCompletelyOutOfAmmo() || loadout.AmmoInInventory > 0;
            },
            seconds: 10
        );

        // New rounds in the inventory are not enough. They have to reach the magazine too.
        match.Until(() => loadout.AmmoInMagazine > 0, seconds: 5);
    }

    [Fact]
    public void Who_shoots_his_way_into_the_office_is_not_sent_back_for_the_card()
    {
        using var match = TestMatch.Start("Tutorial");
        var player = match.Host.WalkTo(new Vector3(16.2f, 0, -1.5f));
        var door = player.All<Door>().Single(each => each.Name == "office street");

        // Two bursts at the breakable part of the street door open the office without a card.
        player
            .LookAt(door.SceneObject.GetInChildren<Breakable>()!.Transform.Position)
            .Hold(Fire, 0.4f)
            .Hold(Fire, 0.4f);

        // The broker, the card and the office door are all passed over, since the way to the drill
        // is already open.
        new LanternLoans(match, player).ShouldBeAsked("OBJECTIVE_SET_DRILL");
    }

    [Fact]
    public void Who_has_been_heard_already_is_told_no_more_to_stay_unheard()
    {
        using var match = TestMatch.Start("Tutorial");
        var shop = new LanternLoans(match, match.Host).AfterHours();
        shop.TakeTheCard();
        shop.OpenTheOffice();
        // Raises the alert directly, before the drill is set, so that the hints during the
        // drilling are chosen for a crew that has been heard.
        match.Rule<GlobalHeistAlertness>().AlertEveryone(null!, default(Vector3));
        shop.SetTheDrill();
        shop.ShouldBeAsked("OBJECTIVE_OPEN_STRONGROOM");

        match.Pass(3);

        // This hint warns that a shot gives him away, which is pointless by now. The one about
        // jams must take its place.
        match.Host.Game.Screen.ShownTexts.ShouldNotContain(text => text.StartsWith("Aim while you wait"));
        shop.ShouldRead("Drills jam. When it turns red, hold to fix it.");
    }

    [Fact]
    public void Whoever_is_told_to_shoot_the_camera_that_has_seen_him_keeps_the_police_away_by_it()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, shop) = (match.Host, new LanternLoans(match, match.Host));
        // With nobody left who could call the police, the camera is the only witness.
        player.All<NPCTieDown>().ForEach(person => player.Runner.Despawn(person.Object));
        var packingRoom = new SceneObject("Packing room").Transform;
        packingRoom.Position = TutorialStory.BeforeTheYard.Position;
        player.Hero.Require<CharacterMovement>().Teleport(packingRoom);
        shop.ShouldRead("A camera has seen you! Shoot it before it alerts the police.");
        player.Game.Screen.ShownTexts.ShouldNotContain("Somebody is calling the police! Keep your gun on him.");

        player.LookAt(player.All<SecurityCamera>().Single()._forwardDirectionTransform.Position).Hold(Fire, 0.5f);
        // Ten seconds give the camera time to raise the alert if the shots had not stopped it.
        match.Pass(10);
        match.Rule<GlobalHeistAlertness>().Alerted.ShouldBeFalse();
    }

    [Fact]
    public void Two_share_the_work_on_a_poor_line_unseen_until_the_last_bundle_and_each_is_paid_for_both_halves()
    {
        // The line delays messages and loses one in twenty, so the shared state has to survive
        // both.
        using var match = TestMatch.Gather(
            "Tutorial",
            options: new() { Line = new(Delay: 0.05, Loss: 0.05), IsCasing = true }
        );
        var host = Seat(match.Host, GameMode.Host);
        match.Launch();
        var guest = Join(match);
        var (hosts, guests) = (new LanternLoans(match, host), new LanternLoans(match, guest));
        var house = match.Rule<GlobalHeistAlertness>();
        // Kept in the order of match.Players, because the pay is compared by index at the end.
        var cashBefore = match.Players.Select(match.CashOf).ToList();
        foreach (var player in match.Players)
        {
            player.WalkTo(LanternLoans.Plan.Thing("look").At).WalkTo(new Vector3(-4.4f, 0.3f, 3.4f)).PutOnMask();
        }

        hosts.TieUpTheBroker();
        guests.TakeTheCard();
        guests.OpenTheOffice();
        guests.SetTheDrill();
        host.WalkTo(new Vector3(8.8f, 0.3f, 7.1f));
        hosts.HackTheComputer();
        match.Until(() => guests.Drill.IsJammed, seconds: 28);
        guests.FixTheDrill();
        // The camera has to be blind on the host before anybody carries cash, or the heist would
        // not stay unseen.
        match.Until(() => !host.All<SecurityCamera>().Single()._perceiver!.CanSee, seconds: 15);
        guests.AwaitTheStrongroom();
        guests.TakeTheCash(bundles: 3);
        // The guest leaves the strongroom before the host goes in to take his share.
        guest.WalkTo(LanternLoans.BeforeTheStrongroom).WalkTo(LanternLoans.BesideTheDesk);
        host.WalkTo(LanternLoans.BeforeTheStrongroom);
        // Three and two make five of six bundles, and the house must still be quiet. The sixth,
        // taken below, turns it loud.
        hosts.TakeTheCash(bundles: 2);
        (house.Alerted, house.LoudMode).ShouldBe((false, false));

        hosts.TakeTheCash(bundles: 1);
        match.Until(() => house.LoudMode, seconds: 20);
        hosts.GoToThePackingRoom();
        hosts.OpenTheYard();
        host.WalkTo(new Vector3(4.6f, 0.15f, 16.8f)).ShootOfficers(3);
        host.WalkTo(LanternLoans.AtTheVan).WalkTo(new Vector3(4, 0.15f, 16.4f));
        guest.WalkTo(LanternLoans.AtTheVan);

        var summaries = match.AwaitEnd();
        summaries
            .Select(summary => (summary.LocalPlayerMatchOutcome, summary.MatchResults.StealthCompletion))
            .ShouldBe([(MatchOutcome.Victory, false), (MatchOutcome.Victory, false)]);
        // Each has carried three bundles, or 30 thousand, yet each gets the 3000 that one player
        // earns for all six. The haul is shared and not split.
        match.Players.Select((player, index) => match.CashOf(player) - cashBefore[index]).ShouldBe([3000, 3000]);
    }

    /// <summary>
    /// Checks each change on every player's own copy of the match: the guest acts, the host and the
    /// late joiner must see the same.
    /// </summary>
    [Fact]
    public void A_crew_agrees_on_card_drill_and_bag_and_so_does_one_who_joins_late()
    {
        using var match = TestMatch.Gather("Tutorial", options: new() { Line = new(Delay: 0.05) });
        var host = Seat(match.Host, GameMode.Host);
        match.Launch();
        var guest = Join(match);
        var (shop, hostsShop) = (new LanternLoans(match, guest).AfterHours(), new LanternLoans(match, host));

        shop.TakeTheCard();
        host.Sees(guest)
            .Require<ObjectiveInventory>()
            .GetModel()
            .ObjectiveItemEntries.ShouldBe([new(ObjectiveItemType.Keycard, 1)]);
        shop.OpenTheOffice();
        shop.SetTheDrill();
        match.Until(() => shop.Drill.IsJammed, seconds: 28);
        // Joins while the drill is jammed, so he has not witnessed the jam and must learn of it
        // from the state he receives.
        var late = Join(match);
        foreach (var peer in match.Players)
        {
            var drill = peer.All<Drill>().Single();
            (drill.GetModel().Jammed.Value, drill._drillObject.IsActive).ShouldBe((true, true));
            drill.GetModel().ProgressFraction.Value.ShouldBe(hostsShop.Drill.GetModel().ProgressFraction.Value, 0.02);
            peer.All<ObjectiveItem>().ShouldBeEmpty();
        }

        shop.FixTheDrill();
        shop.AwaitTheStrongroom();
        shop.TakeTheCash(bundles: 4);
        ShouldCarry(guest, 40);
        guest.WalkTo(new Vector3(14.7f, 0.3f, 10.2f));
        // Given on the host's copy of the guest, just before the guest dies, to see that what he
        // holds passes to somebody alive.
        host.Sees(guest).Require<ObjectiveInventory>().AddObjectiveItem(ObjectiveItemType.File, 2, false);
        guest.Die();
        hostsShop.ShouldRead("Received: FILE ×2");
        match.Pass(3);
        guest.Hero.Require<ObjectiveInventory>().ObjectiveItemLookup.ShouldBeEmpty();
        foreach (var peer in match.Players)
        {
            // The four bundles he carried lie in one bag, and the two he left in the strongroom
            // are still there, six in all.
            peer.All<LootBag>().Single().LootItemLookup.ShouldBe([new(LootItemType.Cash, 4)]);
            peer.All<LootItem>().Count.ShouldBe(2);
        }

        var bag = late.All<LootBag>().Single().Transform.Position;
        late.WalkTo(new Vector3(8.8f, 0.3f, 7.1f))
            .WalkTo(LanternLoans.BesideTheDesk)
            .WalkTo(LanternLoans.BeforeTheStrongroom)
            .WalkTo(bag, within: 1.1f);
        var latesShop = new LanternLoans(match, late);
        latesShop.Use(bag, "Pick up the loot", 1);
        ShouldCarry(late, 40);
        guest.All<LootBag>().ShouldBeEmpty();

        latesShop.GoToThePackingRoom();
        latesShop.OpenTheYard();
        late.WalkTo(LanternLoans.AtTheVan).WalkTo(new Vector3(4, 0.15f, 16.4f));
        latesShop.ShouldRead("Cash: $40,000");
        late.WalkTo(LanternLoans.AtTheVan);
        ShouldCarry(late, 0);
        // The 40 thousand must be secured on all three machines, whoever brought them.
        match
            .Players.Select(peer => peer.Mode.SceneObject.Require<LootStash>().LootSecuredInThousands)
            .ShouldBe([40, 40, 40]);

        // The guest is dead already, so the host's files can only go to the one who joined late.
        host.Die();
        match.Pass(3);
        late.Hero.Require<ObjectiveInventory>()
            .ObjectiveItemLookup.ContainsKey(ObjectiveItemType.File)
            .ShouldBeTrue("the guest is dead");

        // Compares the load of one carrier on every machine. Encumbrance is the load in thousands
        // over 100, so four bundles give 40 and 0.4. The half second lets the change cross the
        // line.
        void ShouldCarry(MatchPlayer carrier, int thousands)
        {
            match.Pass(0.5f);
            foreach (var peer in match.Players)
            {
                var carried = peer.Sees(carrier).Require<LootInventory>().GetModel();
                (carried.LootCarriedInThousands.Value, carried.NormalizedEncumbrance.Value).ShouldBe(
                    (thousands, thousands / 100f)
                );
            }
        }
    }

    [Fact]
    public void Others_see_what_ones_hands_do_and_what_they_hold()
    {
        using var match = TestMatch.Gather("Tutorial", options: new() { Line = new(Delay: 0.05) });
        var host = Seat(match.Host, GameMode.Host);
        match.Launch();
        var guest = Join(match);
        _ = new LanternLoans(match, guest).AfterHours();
        guest.WalkTo(new Vector3(4.4f, 0.3f, 6.6f)).LookAt(guest.All<ObjectiveItem>().Single().Transform.Position);
        match.Pass(1);
        // The guest as the host sees him, since the test is about what reaches others.
        var seen = host.Sees(guest).Require<CharacterRenderRoot>().CurrentCharacterRenderer!;

        // Nothing is drawn here, and what no camera sees is not animated.
        (seen._bodyRenderers, seen.AnimPlayer.CulledWith) = ([], null);
        match.Pass(0.2f);
        var hand = seen.Hands[1];
        var (atRest, card) = (Reach(), (SceneObject?)null);

        guest.Application.Input.Feed.Press(Key.E);
        // The first active child of the hand is the card. It is stored from inside the condition
        // so that its disappearance can be awaited below.
        match.Until(
            () => (card = hand.SceneObject.Children.ToArray().FirstOrDefault(thing => thing.IsActive)) is not null,
            seconds: 2
        );
        match.Until(() => Vector3.Distance(Reach(), atRest) > 0.15f, seconds: 1);
        match.Until(() => !card!.IsActive, seconds: 2);

        // Measured relative to the character, so that only the arm's movement counts and not that
        // of the whole body.
        Vector3 Reach() => seen.Transform.InverseTransformPoint(hand.Position);
    }

    /// <summary>
    /// Boots another player and brings him into the running match as a client. His input has to be
    /// set first, because Seat derives the unlisted session from it.
    /// </summary>
    private static MatchPlayer Join(TestMatch match)
    {
        var player = match.Boot();
        var quick = player.Global.Resolve<QuickMatch>();
        player.Input = match.Await(player.Do(() => quick.Alone("Tutorial", QuickMatch.FirstDifficultyOf("Tutorial"))));
        match.Launch(Seat(player, GameMode.Client));
        return player;
    }

    /// <summary>
    /// The config is changed for this player alone, so everyone who is to share the level has to
    /// pass through here. Host and clients meet because they use the same session name.
    /// </summary>
    private static MatchPlayer Seat(MatchPlayer player, GameMode mode)
    {
        player.ChangeConfig("TutorialMatch", config => config with { MaxHeroes = 3, IsSinglePlayer = false });
        player.Input = player.Input.Unlisted(mode, "Crew", seats: 3);
        return player;
    }
}
