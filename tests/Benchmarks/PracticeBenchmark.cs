using Engine.Mathematics;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>How a practised player and his three bots get through two assaults on the bank's hall, at each difficulty.</summary>
internal static class PracticeBenchmark
{
    private const int Assaults = 2;
    private static readonly Vector3 Hall = new(0, 0.45f, 13.5f);
    private static readonly Vector3 Door = new(0, 0.45f, 1);

    [Benchmark("practice")]
    public static void Run()
    {
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = HeistMatch.Start(difficulty);
            Defend(match, $"practice.{difficulty}");

            // A crew that falls ends the match, and the services pay nothing for a contract that was never offered.
            match.Host.Game.Frames.TakeErrors();
        }
    }

    private static void Defend(TestMatch match, string name)
    {
        var (player, phases) = (match.Host, match.Mode.SceneObject.Require<PhaseManager>());
        var vitals = player.Hero.Require<HitPoints>();
        var cover = Veteran.FindCover(player, Hall, against: Door);
        player.Hero.Require<CharacterMovement>()._kcc.SetPosition(cover.Position);
        match.Mode.SceneObject.Require<GlobalHeistAlertness>().GoLoud();

        var veteran = new Veteran(player, cover);
        var (assaults, seconds, least, before) = (0, 0f, 1f, phases.CurrentPhase);
        while (assaults < Assaults && player.State != CharacterState.Dead && match.Mode.MatchStatePermitsMovement)
        {
            match.Step();
            veteran.Play();
            seconds += TickLoop.Seconds;
            least = Math.Min(least, vitals.NormalizedHealth);
            assaults += phases.CurrentPhase == PhaseManager.Phase.Regrouping && before != phases.CurrentPhase ? 1 : 0;
            before = phases.CurrentPhase;
        }

        var heroes = player.All<HitPoints>().FindAll(each => each.SceneObject.Get<PlayFabDataBehaviour>() is not null);
        Figures.Print($"{name}.survived", assaults, "assaults");
        Figures.Print($"{name}.lasted", seconds, "s");
        Figures.Print($"{name}.player_downs", vitals.GetModel().NumDowns.Value, "times");
        Figures.Print($"{name}.crew_downs", heroes.Sum(each => each.GetModel().NumDowns.Value), "times");
        Figures.Print($"{name}.least_health", 100 * least, "%");
        Figures.Print($"{name}.kills", player.Hero.Require<DamageDealer>().NumKills, "officers");
    }
}
