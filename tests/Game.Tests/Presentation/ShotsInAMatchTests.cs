/*
 * Plays whole matches and compares what is seen and heard of a player with what the simulation
 * did. Each test starts a TestMatch, lets it run with Pass, drives a player by input and checks
 * counts afterwards. Every Ear is made before the act whose sounds it should count. Sees gives one
 * player's copy of another hero, and the Firearm helper finds the weapon drawn on such a copy.
 */
using Engine.Audio;
using Engine.Scenes;
using Engine.Time;
using Game.Tests.Abilities;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Presentation;

public sealed class ShotsInAMatchTests
{
    [Fact]
    public void Each_round_of_a_client_who_is_being_corrected_flashes_and_sounds_once_for_everybody()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        var shooter = match.Player(2);
        match.Pass(2);
        // The point lies level with his Position, well below the eye, so he aims down at something
        // near and the impacts can be counted.
        shooter.LookAt(shooter.Position + shooter.Hero.Transform.Forward * 2);
        var ears = match.Players.Select(player => new Ear(player.Application)).ToList();
        var flashes = new int[3];
        foreach (var (index, player) in match.Players.Index())
        {
            var flame = Firearm(player.Sees(shooter))._muzzleFlash._particleSystem;
            // Adds one for each frame that ends with the newest particle younger than 0.1. A round
            // counts once if just one frame ends within that age; a flash replayed for a repeated
            // tick would raise the count.
            player.Application.Loop.On(
                FramePhase.EndOfFrame,
                () => flashes[index] += flame.Particles is [.., { Age: < 0.1f }] ? 1 : 0
            );
        }

        // The host keeps shoving him, which no client can foresee.
        var body = match.Host.Sees(shooter).Require<Engine.Physics.CharacterController>();
        // Turns only the host's copy, so the shooter's own prediction keeps being wrong and his
        // client has to repeat ticks, more than 30 of them.
        match.Host.Application.Loop.On(FramePhase.Update, () => body.AddLookRotation(0, 0.2f));
        var repeatsBefore = shooter.Runner.TicksRepeated;
        var before = shooter.Hero.Require<IFirearmSupply>().Ammunition.AmmoInMagazine;

        shooter.Hold(InputActionId.Action.Fire, seconds: 1);
        match.Pass(1);

        var rounds = before - shooter.Hero.Require<IFirearmSupply>().Ammunition.AmmoInMagazine;
        // Without this, a match in which no round was fired would pass the comparisons below as 0
        // against 0.
        rounds.ShouldBeGreaterThan(5);
        (shooter.Runner.TicksRepeated - repeatsBefore).ShouldBeGreaterThan(30);
        flashes.ShouldBe([rounds, rounds, rounds]);
        ears.Select(ear => ear.Count("Fire")).ShouldBe([rounds, rounds, rounds]);
        ears.ShouldAllBe(ear => ear.Count("BulletImpact") >= rounds);
    }

    [Fact]
    public void A_shot_flashes_sounds_and_kicks_in_the_same_frame()
    {
        using var match = TestMatch.Start("OrionDeathMatch");
        match.Pass(2);
        var (player, hero) = (match.Host, match.Host.Hero);
        _ = new TestSpeakers(player.Game.Frames);
        var (firearm, arms) = (Firearm(hero), hero.Require<CharacterRenderRoot>().CurrentCharacterRenderer!.Transform);
        // The rest pose is taken before the shot and in the space of the arms, so that a movement
        // of the whole hero does not pass for a kick.
        var (rest, frame) = (InHand(), 0);
        var (flash, report, kick) = (0, 0, 0);
        player.Application.Loop.On(
            FramePhase.EndOfFrame,
            () =>
            {
                // Counting starts at 1, because 0 in flash, report and kick means not yet seen. If
                // the flash plays in frame 3, the sound is found in frame 4 and noted as 4 - 1 =
                // 3.
                frame++;
                flash = flash == 0 && firearm._muzzleFlash._particleSystem.IsPlaying ? frame : flash;
                kick = kick == 0 && Vector3.Distance(InHand(), rest) > 0.01f ? frame : kick;

                // What is heard for the first time in a frame is found to have played in the next.
                report =
                    report == 0 && player.Application.Scenes.FindAll<AudioSource>().Exists(IsShot) ? frame - 1 : report;
            }
        );

        player.Hold(InputActionId.Action.Fire, seconds: 0.2f);

        flash.ShouldBeGreaterThan(0);
        (report, kick).ShouldBe((flash, flash));

        Vector3 InHand() => arms.InverseTransformPoint(firearm.Transform.Position);
        static bool IsShot(AudioSource source) =>
            source is { Time: > 0, Clip.Name: var clip } && clip.StartsWith("Fire ");
    }

    [Fact]
    public void A_rival_whom_nobody_sees_is_heard_walking_reloading_and_dying()
    {
        using var match = TestMatch.Start("OrionDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        var rival = match.Player(2);
        match.Pass(2);
        var ears = match.Players.Select(player => new Ear(player.Application)).ToList();

        rival.Hold(InputActionId.Action.Fire, seconds: 0.2f).Press(InputActionId.Action.Reload);
        rival.WalkTo(match.Player(1));
        match.Pass(3);
        rival.TakeDamage(10_000, from: match.Player(1));
        match.Pass(1);

        ears[1].Count("Walk").ShouldBeGreaterThan(3);
        foreach (var ear in ears)
        {
            // Steps may differ by two between listeners: if player 1 hears 8, anything from 6 to
            // 10 will do. Reload and death have to be heard exactly once.
            ear.Count("Walk").ShouldBeInRange(ears[1].Count("Walk") - 2, ears[1].Count("Walk") + 2);
            (ear.Count("MagazineOut"), ear.Count("MagazineIn"), ear.Count("Downed")).ShouldBe((1, 1, 1));
        }
    }

    [Fact]
    public void Who_has_no_round_left_tells_everybody_once()
    {
        // Has to exist before Start, since Prepare fills it with an Ear for each player.
        List<Ear> ears = [];
        using var match = TestMatch.Start(
            "OrionDeathMatch",
            players: 2,
            new() { Prepare = player => ears.Add(new Ear(player.Application)) }
        );
        match.Pass(2);

        // The rounds are taken away on the host, so the client has to learn of it from there.
        match.OnHost(
            match.Player(2),
            hero =>
            {
                var rounds = hero.Require<Loadout>().NetworkAmmunitionStates;
                (rounds[0], rounds[1]) = (default, default);
            }
        );
        match.Pass(3);

        ears.Select(ear => ear.Count("OutOfAmmunition")).ShouldBe([1, 1]);
    }

    [Fact]
    public void A_heister_treads_the_floor_that_he_stands_on_and_whispers_until_the_heist_is_loud()
    {
        using var match = TestMatch.Start("Tutorial");
        var (player, ear) = (match.Host, new Ear(match.Host.Application));
        var (ground, voice) = (player.Scope.Resolve<PhysicMaterialRaycastCache>(), player.Hero.Require<VoicePlayer>());
        ground.GetPhysicMaterialUnderPosition(player.Position).Name.ShouldStartWith("Concrete");
        player.WalkTo(Content.Levels.Tutorial.Plan.Thing("look").At);
        ground.GetPhysicMaterialUnderPosition(player.Position).Name.ShouldStartWith("Wood");

        var alertness = match.Mode.SceneObject.Require<GlobalHeistAlertness>();
        // Four requests come about a second apart, with the alarm just before the second. One
        // whispered and one loud line are expected in all, so two requests have to stay silent.
        for (var second = 0; second < 4; second++)
        {
            if (second == 1)
            {
                alertness.AlertEveryone(player.Application.Scenes.FindAll<HeistAlertnessIndicator>().First());
            }

            voice.PlaySound(VoiceLines.GetDown, playByChance: false, time: 2.5f);
            match.Pass(1);
        }

        (ear.Count("GetDown_Stealth"), ear.Count("GetDown")).ShouldBe((1, 1));
    }

    private static FirearmRenderer Firearm(SceneObject hero) =>
        hero.Require<CharacterRenderRoot>().CurrentFirearmRenderer!;
}
