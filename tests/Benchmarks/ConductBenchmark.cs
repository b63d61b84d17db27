using BackendData;
using Engine.Navigation;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>What thirty officers do within ten minutes that no player should see, at each difficulty.</summary>
internal static class ConductBenchmark
{
    private const int Minutes = 10;

    [Benchmark("conduct")]
    public static void Run()
    {
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = TestMatch.Start(Queues.OrionTeamDeathMatch, options: new() { Difficulty = difficulty });
            var host = match.Host;
            var (timer, random) = (match.Mode.SceneObject.Require<MatchTimer>(), host.Application.Random);
            host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
            host.Do(() => MatchBenchmark.SendOfficers(host));
            var conduct = new Conduct(host);
            for (var tick = 0; tick < Minutes * 60 * TickLoop.Rate; tick++)
            {
                // He is somewhere else every twenty seconds, so that they have to look for him.
                if (tick % (20 * TickLoop.Rate) == 0)
                {
                    timer.CurrentTime = 0;
                    var place = host.Application.Navigation.Graph!.RandomPoint(random).Position;
                    host.Hero.Require<CharacterMovement>()._kcc.SetPosition(place);
                }

                match.Step();
                conduct.Watch();
            }

            Print($"conduct.{difficulty}", conduct);
        }
    }

    /// <summary>Squads, a crew of bots and the people of a bank.</summary>
    [Benchmark("conduct-heist")]
    public static void RunHeist()
    {
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = HeistMatch.Start(difficulty);
            var (host, rooms) = (match.Host, match.Host.Application.Scenes.FindAll<CoverGroup>());
            host.All<AiAgent>()
                .FindAll(agent => !agent.TeamId.IsNPC)
                .ForEach(hero => hero.SceneObject.Require<HitPoints>().AddInvulnerability(1e5f));
            match
                .Mode.SceneObject.Require<GlobalHeistAlertness>()
                .AlertEveryone(host.All<HeistAlertnessIndicator>()[0]);
            var conduct = new Conduct(host);
            for (var tick = 0; tick < Minutes * 60 * TickLoop.Rate; tick++)
            {
                if (tick % (60 * TickLoop.Rate) == 0)
                {
                    var room = rooms[tick / (60 * TickLoop.Rate) % rooms.Count];
                    host.Hero.Require<CharacterMovement>()._kcc.SetPosition(room.Covers[0].Position);
                }

                match.Step();
                conduct.Watch();
            }

            Print($"conduct.heist.{difficulty}", conduct);
        }
    }

    private static void Print(string name, Conduct conduct)
    {
        Figures.Print(name, conduct.Offences.Count, "offences");
        foreach (var (kind, count) in conduct.Offences.CountBy(offence => offence.Kind))
        {
            var example = conduct.Offences.First(offence => offence.Kind == kind);
            Console.WriteLine($"{count} times somebody {kind}, such as at {example.Place}:\n{example.Mind}");
        }
    }
}
