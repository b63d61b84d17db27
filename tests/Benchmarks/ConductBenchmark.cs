/*
 * Plays long matches tick by tick and reports the offences that a Conduct gathers while it
 * watches. Each of the three benchmarks starts a fresh match per difficulty or queue, arranges it
 * so that play goes on, then calls Step and Watch in turn on every tick and hands the outcome to
 * Print. Lengths are counted in ticks, so they are minutes of the game and not of the clock on the
 * wall. The contest also keeps account of the cash in the safes, and it alone may stop before its
 * time.
 */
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
    private const int ContestMinutes = 8;

    [Benchmark("conduct")]
    public static void Run()
    {
        // Runs through the enum by its numeric values, both ends included, so a difficulty put
        // between them is measured too.
        for (var difficulty = Difficulty.Easy; difficulty <= Difficulty.Vexholm; difficulty++)
        {
            using var match = TestMatch.Start(Queues.OrionTeamDeathMatch, options: new() { Difficulty = difficulty });
            var host = match.Host;
            var (timer, random) = (match.Mode.SceneObject.Require<MatchTimer>(), host.Application.Random);
            // The hero has to last all ten minutes as the one they hunt, so he must not die under
            // fire.
            host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
            host.Do(() => MatchBenchmark.SendOfficers(host));
            var conduct = new Conduct(host);
            for (var tick = 0; tick < Minutes * 60 * TickLoop.Rate; tick++)
            {
                // He is somewhere else every twenty seconds, so that they have to look for him.
                if (tick % (20 * TickLoop.Rate) == 0)
                {
                    // Put back each time he moves, so that the match does not run out of time
                    // before the loop does.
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
            // Covers the player and his bots, as everyone whose team is not an NPC one, so that
            // the crew is still there at the end.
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
                    // One room a minute, starting over after the last: with three rooms, minute 7
                    // goes to room 1. There must be at least one room, or the remainder divides by
                    // zero, and each room visited needs a cover.
                    var room = rooms[tick / (60 * TickLoop.Rate) % rooms.Count];
                    host.Hero.Require<CharacterMovement>()._kcc.SetPosition(room.Covers[0].Position);
                }

                match.Step();
                conduct.Watch();
            }

            Print($"conduct.heist.{difficulty}", conduct);
        }
    }

    /// <summary>Two crews after each other's safe, and a player who only stands there unnoticed.</summary>
    [Benchmark("conduct-contest")]
    public static void RunContest()
    {
        foreach (var queue in (string[])["OrionCashGrab", "LockgateCashGrab"])
        {
            using var match = TestMatch.Start(queue, options: new() { HasBots = true });
            var (host, safes) = (match.Host, match.Host.All<CashGrabSafe>());
            // Without this the bots could notice him, and their conduct would no longer be that of
            // two crews left to each other.
            host.Hero.Require<AiAgent>().DeregisterFromPerceptionSystem();
            var (conduct, stolen, filled) = (
                new Conduct(host),
                new HashSet<CashGrabSafe>(),
                new HashSet<CashGrabSafe>()
            );
            var moved = 0f;
            // The value of each safe at the last look, by the same index as in safes; the loop
            // brings it up to date every tick.
            var held = safes.ConvertAll(safe => safe.TotalCashValueInThousands);
            var ticks = ContestMinutes * 60 * TickLoop.Rate;
            for (var tick = 0; tick < ticks && match.Mode.MatchStatePermitsMovement; tick++)
            {
                match.Step();
                conduct.Watch();
                foreach (var (index, safe) in safes.Index())
                {
                    var change = safe.TotalCashValueInThousands - held[index];
                    held[index] += change;
                    // Cash that goes from one safe to another is seen twice, as a loss and as a
                    // gain, so each counts half: 10 taken and 10 delivered make 10 moved. Cash
                    // taken but not delivered by the end counts for half.
                    moved += Math.Abs(change) / 2f;
                    // Evaluated only for its effect on the sets. A safe counts once however often
                    // it changes, and one without a change goes into neither.
                    _ = change < 0 ? stolen.Add(safe) : change > 0 && filled.Add(safe);
                }
            }

            Print($"conduct.contest.{queue}", conduct);
            Figures.Print($"conduct.contest.{queue}.stolen_from", stolen.Count, "safes");
            Figures.Print($"conduct.contest.{queue}.filled", filled.Count, "safes");
            Figures.Print($"conduct.contest.{queue}.moved", moved, "thousand");
        }
    }

    private static void Print(string name, Conduct conduct)
    {
        Figures.Print(name, conduct.Offences.Count, "offences");
        foreach (var (kind, count) in conduct.Offences.CountBy(offence => offence.Kind))
        {
            // The first one of its kind to be recorded stands for the rest.
            var example = conduct.Offences.First(offence => offence.Kind == kind);
            Console.WriteLine($"{count} times somebody {kind}, such as at {example.Place}:\n{example.Mind}");
        }
    }
}
