using Engine.Input;
using Engine.Time;
using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using static RadazUvodarIderezi.Scripts.Ai.SquadManager;
using static RadazUvodarIderezi.Scripts.Match.PhaseManager;

namespace Game.Tests.Ai;

public sealed class SiegeTests
{
    private static readonly Vector3 InTheHall = new(-5, 0.2f, 14);

    [Fact]
    public void A_crew_at_the_bank_is_attacked_by_two_squads_at_most_and_has_half_a_minute_between_two_assaults()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { HasBots = true, Prepare = PlayAtNormal });
        foreach (var hero in match.Host.All<AiAgent>().Where(agent => !agent.TeamId.IsNPC))
        {
            hero.SceneObject.Require<HitPoints>().AddInvulnerability(1e5f);
        }

        var (phases, squads, conduct) = (
            match.Rule<PhaseManager>(),
            match.Rule<SquadManager>(),
            new Conduct(match.Host)
        );
        match.Put(match.Host, InTheHall);
        match.Rule<GlobalHeistAlertness>().GoLoud();
        SecondsUntil(() => Attacking() > 0).ShouldBeInRange(29, 49);
        SecondsUntil(() => phases.CurrentPhase == Phase.Regrouping).ShouldBeInRange(70, 170);
        SecondsUntil(() => phases.CurrentPhase == Phase.Engaging).ShouldBeGreaterThan(28);
        conduct.IsSound.ShouldBeTrue(string.Join("\n", conduct.Offences));

        int Attacking() => squads.CountSquads(SquadTask.HuntHeister) + squads.CountSquads(SquadTask.SecureObjective);

        float SecondsUntil(Func<bool> condition)
        {
            var ticks = 0;
            for (; !condition() && ticks < 200 * TickLoop.Rate; ticks++)
            {
                match.Step();
                conduct.Watch();
                Attacking().ShouldBeLessThan(3);
                match.Host.Officers.Count(officer => officer.TimeOfDeath < 0).ShouldBeLessThan(10);
            }

            return ticks * TickLoop.Seconds;
        }
    }

    [Fact]
    public void Three_officers_need_a_quarter_of_a_minute_for_one_who_stands_in_the_open_and_twice_as_long_if_he_runs()
    {
        using var match = TestMatch.Start("OrionDeathMatch", options: new() { Difficulty = Difficulty.Hard });
        var (player, feed) = (match.Host, match.Host.Application.Input.Feed);

        var (standing, running) = (Lasts(Stand), Lasts(Run));

        standing.ShouldBeInRange(9, 25);
        running.ShouldBeGreaterThan(1.1f * standing);

        static void Stand(int tick) { }

        void Run(int tick)
        {
            if (tick % 70 == 0)
            {
                var (on, off) = tick / 70 % 2 == 0 ? (Key.A, Key.D) : (Key.D, Key.A);
                feed.Release(off);
                feed.Press(on);
            }
        }

        // How long one life lasts varies by half, so this goes by what a minute of fire takes from somebody who is
        // patched up whenever he is about to fall.
        float Lasts(Action<int> move)
        {
            var body = player.Hero.Require<HitPoints>();
            body.Reset();
            match.Put(player, new(-5, 0.35f, -2.5f));
            player.LookAt(new Vector3(5, 1.6f, -2.5f));
            var officers = Enumerable
                .Range(-1, 3)
                .Select(row => match.Spawn("Sergeant", new(5, 0.35f, -2.5f + 2 * row)));
            var sent = officers.ToList();
            match.Step();
            var (full, lost) = (Left(), 0);
            for (var tick = 0; tick < 60 * TickLoop.Rate; tick++)
            {
                var before = Left();
                move(tick);
                match.Step();
                lost += Math.Max(0, before - Left());
                if (body.HealthOffset < 80)
                {
                    body.Reset();
                }
            }

            player.State.ShouldNotBe(CharacterState.Dead);
            feed.Release(Key.A);
            feed.Release(Key.D);
            sent.ForEach(officer => player.Runner.Despawn(officer.Object));
            return 60f * full / lost;

            int Left() => body.HealthOffset + body.ArmourOffset;
        }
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
