/*
 * Follows officers through Tutorial matches: they arrive, warn, shoot, open doors, are stopped by
 * a hard hit and die. One test compares the games of a host and a client over a delayed line, and
 * the others look at the host's game alone. TutorialForTwo prepares the shared match, Spawn brings
 * officers in through a network spawner, and Hit strikes one of them in the name of the host's
 * hero. All of them work on a match that the calling test owns and disposes.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Game.Tests.Launch;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class OfficerTests
{
    [Fact]
    public void Officers_come_hurt_a_client_and_fall_to_him_and_both_games_see_the_yard_cleared()
    {
        using var match = TutorialForTwo();
        var (host, guest) = (match.Host, match.Player(2));
        match.Put(guest, Yard.InTheOpen);
        // The ear listens in the client's game, so the warnings count only if they reach him over
        // the line.
        var ear = new Ear(guest.Application);
        match.SkipToTheFight();
        match.Until(() => guest.Officers.Count == 1, seconds: 2);
        // Taken as soon as the client sees the first officer, so that the distance below shows
        // movement in his game and not only in the host's.
        var start = guest.Officers[0].Transform.Position;

        match.Pass(8);
        Vector3.Distance(guest.Officers[0].Transform.Position, start).ShouldBeGreaterThan(1.5f);
        match.Until(() => guest.Hero.Require<HitPoints>().LastTookDamageTime > 0, seconds: 10);
        guest.Officers[0].SceneObject.Require<OutlineRoot>().OverrideOutlineType.ShouldBe(OutlineType.SpottedEnemy);

        // The smaller count must be above zero, so both lines are needed: three of Arriving and
        // none of Spotted still fail.
        Math.Min(ear.Count("Arriving"), ear.Count("Spotted")).ShouldBeGreaterThan(0, "he warns before he shoots");

        guest.ShootOfficers(3);
        match.Pass(2);

        guest.State.ShouldNotBe(CharacterState.Dead);
        // Each game keeps an objective of its own, and the client's has to be completed as well as
        // the host's.
        foreach (var game in match.Players)
        {
            game.All<LevelObjective>().Single(each => each.Name.StartsWith("ClearYard")).IsComplete.ShouldBeTrue();
        }

        // Without this the loop would pass with no officer to compare.
        host.Officers.ShouldNotBeEmpty();
        foreach (var officer in host.Officers)
        {
            var seen = guest.Twin(officer);
            seen.SceneObject.Require<OutlineRoot>().OverrideOutlineType.ShouldBe(OutlineType.None);
            seen.SceneObject.Require<CharacterStateMachine>().CurrentState.ShouldBe(CharacterState.Dead);
            // The line is slow, but after two seconds both games must show the body in the same
            // place, to within 0.05.
            Vector3.Distance(seen.Transform.Position, officer.Transform.Position).ShouldBeLessThan(0.05f);
        }

        // The alarm was raised, so nobody has to find them any more.
        match.Pass(4);
        guest.Officers.ShouldBeEmpty();
    }

    [Fact]
    public void Who_stands_in_the_open_and_does_nothing_has_time_to_think_and_then_dies()
    {
        using var match = TestMatch.Start("Tutorial");
        var hero = match.Host.Hero.Require<HitPoints>();
        match.Put(match.Host, Yard.InTheOpen);
        match.SkipToTheFight();

        // As for somebody who is past his first heist, whom nothing spares.
        var mercy = hero.SceneObject.Require<TutorialDamageMitigator>();
        (mercy._reductionFactor, mercy._healthRestorePercentage) = (1, 0);

        // Two bounds on the same fight: after 15 seconds he must still have more than 150 health,
        // and within another 45 he must have gone down.
        match.Pass(15);
        hero.GetModel().CurrentHealth.Value.ShouldBeGreaterThan(150);

        // More than their first magazines hold.
        match.Until(() => hero.GetModel().NumDowns.Value > 0, seconds: 45);
    }

    /// <summary>
    /// The last value stands for two results, the door's state and the hero's wounds. The officer
    /// has to come through the yard door and hurt him, while the strongroom door has to stay shut
    /// and keep him unharmed.
    /// </summary>
    [Theory]
    [InlineData(8, 10.5f, "yard door", true)]
    [InlineData(14.6f, 13, "strongroom door", false)]
    public void An_officer_opens_the_doors_to_whoever_has_shot_him_but_no_vault(
        float x,
        float z,
        string way,
        bool opens
    )
    {
        using var match = TestMatch.Start("Tutorial");
        var hero = match.Host.Hero.Require<HitPoints>();
        match.Put(match.Host, new(x, 0.35f, z));
        var officer = Spawn(match, new(17, 0.2f, 17), "Constable")[0];
        match.Pass(1.3f);
        // A single point of damage tells the officer whom to go for, though a closed door is
        // between them. Whether it stops him does not matter here.
        Hit(match, officer, damage: 1);

        match.Pass(20);

        var door = match.Host.All<Door>().Single(each => each.Name == way);
        (door.DoorOpen, hero.LastTookDamageTime > 0).ShouldBe((opens, opens));
    }

    [Fact]
    public void The_test_spawner_brings_its_templates_in_turn_each_armed_and_among_the_police()
    {
        using var match = TestMatch.Start("Tutorial");

        // The two templates have different magazines, 15 and 32 rounds, so the expected list also
        // proves their order.
        var officers = Spawn(match, new(12, 0.2f, 18), "Constable", "Sergeant");
        match.Pass(0.2f);

        officers
            .Select(each => (each.Require<TeamOwner>().Team, each.Require<Loadout>().AmmoInMagazine))
            .ShouldBe([(NetworkTeamId.Cops, 15), (NetworkTeamId.Cops, 32)]);
    }

    [Fact]
    public void A_hit_that_goes_through_his_armour_stops_an_officer_for_a_second_and_not_soon_again()
    {
        using var match = TestMatch.Start("Tutorial");
        var officer = match.Think(new(14, 0.2f, 17), Trees.Wait(1000)).SceneObject;
        match.Pass(1.5f);

        Hit(match, officer, damage: 5).ShouldBeFalse();
        // Read after the first hit, which has already taken its share. If 40 were left, the next
        // blow would be 45, and 5 of it would get past the armour.
        var armour = officer.Require<HitPoints>().GetModel().CurrentArmour.Value;
        Hit(match, officer, damage: armour + 5).ShouldBeTrue();
        match.Pass(1.1f);
        // This one result shows two things: the stop from the second hit is over after 1.1
        // seconds, and a new hit so soon does not begin another.
        Hit(match, officer, damage: 5).ShouldBeFalse();
    }

    /// <summary>By the host's hero. Tells whether that has stopped the officer's mind.</summary>
    private static bool Hit(TestMatch match, SceneObject officer, int damage)
    {
        var blow = new DealDamageRequest(
            officer.Require<DamageReceiver>(),
            match.Host.Position,
            officer.Transform.Position,
            match.Host.Runner.SimulationTime,
            damage,
            false,
            "Fist",
            false,
            false,
            default
        );
        match.Host.Hero.Require<DamageDealer>().DealDamage(blow);
        // The blow gets two ticks to take effect before the tree is asked.
        match.Step(2);
        // This is the present state, so a pause left by an earlier hit would also give true. Let
        // that one run out before the next call.
        return officer.Require<BehaviourTreeOwner>().IsPaused;
    }

    private static List<SceneObject> Spawn(TestMatch match, Vector3 place, params string[] names)
    {
        // The spawner is put together by hand: its components come first, then the host's scope
        // instantiates it so that its dependencies are injected, and the runner has to know its
        // network object before it spawns anybody.
        var root = new SceneObject("Spawner").Add<NetworkObject>().SceneObject;
        root.Transform.Position = place;
        root.Add<TestNPCSpawner>();
        var spawner = match
            .Host.Scope.Instantiate(root.Add<SmartInjectionRoot>().SceneObject.FinishEditing())
            .Require<TestNPCSpawner>();
        match.Host.Runner.RegisterSceneObjects([spawner.SceneObject.Require<NetworkObject>()]);
        spawner._npcTemplates =
        [
            .. names.Select(name => match.Host.Application.Content.Load<NetworkObject>($"Characters/{name}").Value),
        ];
        // One call for each name. The spawner takes its templates in turn, so the officers come in
        // the order of the names.
        Array.ForEach(names, _ => spawner.SpawnNPC(root.Transform));
        // These are all officers in the host's game and not just the new ones, so callers that go
        // by index or compare the whole list must start without any.
        return match.Host.Officers.ConvertAll(officer => officer.SceneObject);
    }

    /// <summary>
    /// The host opens an unlisted session, and the guest turns the input of an offline search into
    /// a client's. Both have to use the same session name and number of seats to meet.
    /// </summary>
    private static TestMatch TutorialForTwo()
    {
        var match = TestMatch.Gather("Tutorial", options: new() { Line = new(Delay: 0.04) });
        var guest = match.Boot();
        match.Host.Input = match.Host.Input.Unlisted(GameMode.Host, "Yard", seats: 2);
        var alone = match.Await(guest.Do(() => guest.Global.Resolve<QuickMatch>().Find("Tutorial", isOnline: false)));
        guest.Input = alone.Unlisted(GameMode.Client, "Yard", seats: 2);
        foreach (var player in match.Players)
        {
            // Each game has its own copy of the config, so both are changed, and before the launch
            // that uses it.
            player.ChangeConfig("TutorialMatch", config => config with { MaxHeroes = 2, IsSinglePlayer = false });
            match.Launch(player);
        }

        // Police leave customers alone.
        guest.PutOnMask();
        return match;
    }
}
