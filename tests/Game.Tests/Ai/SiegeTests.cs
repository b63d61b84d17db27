/*
 * Measures the rhythm and the strength of police attacks in long matches. The first test lets a
 * crew with bots hold the bank while it times the phases and checks the number of officers, their
 * conduct and the gaps between attacks on every tick. The second takes the average time that three
 * officers need for a hero, standing or running. The ranges are about balance, so a change to
 * weapons, phases or squads can move a result out of them.
 */
using Engine.Time;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using static RadazUvodarIderezi.Scripts.Ai.SquadManager;
using static RadazUvodarIderezi.Scripts.Match.PhaseManager;

namespace Game.Tests.Ai;

public sealed class SiegeTests
{
    private static readonly Vector3 InTheHall = new(-5, 0.2f, 14);

    [Fact]
    public void A_crew_at_the_bank_is_attacked_all_the_time_by_a_dozen_at_most_and_has_half_a_minute_between_two_assaults()
    {
        // PlayAtNormal puts the normal level's settings under the easy label, so that a new
        // player's unlocked contract is played at normal strength.
        using var match = TestMatch.Start("MarketrowHeist", options: new() { HasBots = true, Prepare = PlayAtNormal });
        // The bots are covered as well as the host, so that the siege goes on for as long as the
        // test needs.
        foreach (var hero in match.Host.All<AiAgent>().Where(agent => !agent.TeamId.IsNPC))
        {
            hero.SceneObject.Require<HitPoints>().AddInvulnerability(1e5f);
        }

        var (phases, squads, conduct) = (
            match.Rule<PhaseManager>(),
            match.Rule<SquadManager>(),
            new Conduct(match.Host)
        );
        var (pause, longestPause) = (0, 0);
        match.Put(match.Host, InTheHall);
        match.Rule<GlobalHeistAlertness>().GoLoud();
        // Each wait begins where the last one ended. The attack must come 29 to 49 seconds after
        // the alarm, the regrouping 70 to 170 seconds after that, and the next assault more than
        // 28 seconds later.
        SecondsUntil(() => Attacking() > 0).ShouldBeInRange(29, 49);
        SecondsUntil(() => phases.CurrentPhase == Phase.Regrouping).ShouldBeInRange(70, 170);
        SecondsUntil(() => phases.CurrentPhase == Phase.Engaging).ShouldBeGreaterThan(28);
        conduct.IsSound.ShouldBeTrue(string.Join("\n", conduct.Offences));
        longestPause.ShouldBeLessThan(20 * TickLoop.Rate);

        int Attacking() => squads.CountSquads(SquadTask.HuntHeister) + squads.CountSquads(SquadTask.SecureObjective);

        float SecondsUntil(Func<bool> condition)
        {
            var ticks = 0;
            // Gives up after 200 seconds, a result above both of the ranges asked for.
            for (; !condition() && ticks < 200 * TickLoop.Rate; ticks++)
            {
                match.Step();
                conduct.Watch();
                // A time of death below zero marks the living. Bodies do not count towards the
                // dozen.
                match.Host.Officers.Count(officer => officer.TimeOfDeath < 0).ShouldBeLessThan(13);
                // Counts ticks in a row without an attacking squad during an assault. Any attack
                // or another phase sets it back to zero, so the regrouping is not taken for a gap.
                pause = phases.CurrentPhase == Phase.Engaging && Attacking() == 0 ? pause + 1 : 0;
                longestPause = Math.Max(longestPause, pause);
            }

            return ticks * TickLoop.Seconds;
        }
    }

    [Theory]
    [InlineData("Sergeant", 9, 25)]
    [InlineData("RiotOfficer", 6, 15)]
    public void Three_officers_need_a_while_for_one_who_stands_in_the_open_and_about_twice_as_long_if_he_runs(
        string officer,
        float atLeast,
        float atMost
    )
    {
        using var match = TestMatch.Start("OrionDeathMatch", options: new() { Difficulty = Difficulty.Hard });
        var floor = new OpenFloor(match);

        var standing = Survive(runs: false);
        var running = Survive(runs: true);

        standing.ShouldBeInRange(atLeast, atMost);
        // If he lasts 12 seconds standing, he has to last more than 15 running.
        running.ShouldBeGreaterThan(1.25f * standing);

        // Four lives are averaged, as a single one depends too much on luck.
        float Survive(bool runs) => Enumerable.Range(0, 4).Average(_ => floor.SecondsOfLife(officer, runs));
    }

    /// <summary>A new player has only unlocked the easy contract.</summary>
    private static void PlayAtNormal(MatchPlayer player) =>
        player.ChangeConfig(
            "MarketrowHeistMatch",
            config =>
                config with
                {
                    LevelConfigAsset = new()
                    {
                        PhaseMusicConfig = config.LevelConfigAsset.PhaseMusicConfig,
                        LevelConfigs = [config.GetLevelConfig(Difficulty.Normal) with { Difficulty = Difficulty.Easy }],
                    },
                }
        );
}
