/*
 * Plays fights with a scripted Veteran in the hero's place and prints how they went, as a check on
 * balance rather than on speed. ClearTheYard repeats the tutorial's fight with five seeds and
 * prints averages, while Defend plays one heist for each difficulty. Both put the hero behind
 * cover before the fight begins, then alternate a step of the match with a move of the Veteran.
 * Durations are simulated time, added up step by step.
 */
using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>
/// How a practised player fares alone against the three who come into the tutorial's yard, and with three bots through two
/// assaults on the bank's hall, at each difficulty.
/// </summary>
internal static class PracticeBenchmark
{
    private const int Assaults = 2;
    private const int Evenings = 5;
    private static readonly Vector3 Yard = new(6.5f, 0.2f, 16.9f);
    private static readonly Vector3 Lane = new(20, 0.2f, 17);
    private static readonly Vector3 Hall = new(0, 0.45f, 13.5f);
    private static readonly Vector3 Door = new(0, 0.45f, 1);

    [Benchmark("practice")]
    public static void Run()
    {
        ClearTheYard();
        // Counts through the enum's values, so the difficulties must be numbered without gaps from
        // Easy to Vexholm.
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = HeistMatch.Start(difficulty);
            Defend(match, $"practice.{difficulty}");

            // A crew that falls ends the match, and the services pay nothing for a contract that was never offered.
            match.Host.Game.Frames.TakeErrors();
        }
    }

    private static void ClearTheYard()
    {
        var (won, seconds, left) = (0, 0f, 0f);
        for (var evening = 1; evening <= Evenings; evening++)
        {
            using var match = TestMatch.Start("Tutorial");
            var (player, vitals) = (match.Host, match.Host.Hero.Require<HitPoints>());
            // Seeds 1 to 5 make the evenings differ from each other, while a rerun starts from the
            // same ones.
            player.Application.Random.Seed(evening);
            var cover = Veteran.FindCover(player, Yard, against: Lane);
            player.Hero.Require<CharacterMovement>()._kcc.SetPosition(cover.Position);
            match.SkipToTheFight();
            var (veteran, fight) = (
                new Veteran(player, cover),
                player.All<LevelObjective>().Single(each => each.Name.StartsWith("ClearYard"))
            );
            // The lowest share of health seen this evening. It starts at full and can only fall.
            var least = 1f;
            while (!fight.IsComplete && vitals.IsAliveAndNotDowned)
            {
                match.Step();
                veteran.Play();
                seconds += TickLoop.Seconds;
                least = Math.Min(least, vitals.NormalizedHealth);
            }

            (won, left) = (won + (fight.IsComplete ? 1 : 0), left + least);
        }

        Figures.Print("practice.yard.won", won, $"of {Evenings}");
        Figures.Print("practice.yard.lasted", seconds / Evenings, "s");
        // A mean over won and lost evenings: lows of 0.5, 0.4, 0.6, 0 and 0.5 add up to 2, which
        // prints 40 %.
        Figures.Print("practice.yard.least_health", 100 * left / Evenings, "%");
    }

    private static void Defend(TestMatch match, string name)
    {
        var (player, phases) = (match.Host, match.Mode.SceneObject.Require<PhaseManager>());
        var vitals = player.Hero.Require<HitPoints>();
        var cover = Veteran.FindCover(player, Hall, against: Door);
        player.Hero.Require<CharacterMovement>()._kcc.SetPosition(cover.Position);
        match.Mode.SceneObject.Require<GlobalHeistAlertness>().GoLoud();

        var veteran = new Veteran(player, cover);
        // The phase is read after GoLoud, so a change which that call makes at once is not taken
        // for one during the fight.
        var (assaults, seconds, least, before) = (0, 0f, 1f, phases.CurrentPhase);
        while (assaults < Assaults && player.State != CharacterState.Dead && match.Mode.MatchStatePermitsMovement)
        {
            match.Step();
            veteran.Play();
            seconds += TickLoop.Seconds;
            least = Math.Min(least, vitals.NormalizedHealth);
            // Counts the step in which the phase turns to Regrouping, not the steps spent in it,
            // so each assault adds one.
            assaults += phases.CurrentPhase == PhaseManager.Phase.Regrouping && before != phases.CurrentPhase ? 1 : 0;
            before = phases.CurrentPhase;
        }

        // The PlayFabDataBehaviour on the same object tells the crew from others with hit points.
        var heroes = player.All<HitPoints>().FindAll(each => each.SceneObject.Get<PlayFabDataBehaviour>() is not null);
        Figures.Print($"{name}.survived", assaults, "assaults");
        Figures.Print($"{name}.lasted", seconds, "s");
        Figures.Print($"{name}.player_downs", vitals.GetModel().NumDowns.Value, "times");
        Figures.Print($"{name}.crew_downs", heroes.Sum(each => each.GetModel().NumDowns.Value), "times");
        Figures.Print($"{name}.least_health", 100 * least, "%");
        Figures.Print($"{name}.kills", player.Hero.Require<DamageDealer>().NumKills, "officers");
    }
}
