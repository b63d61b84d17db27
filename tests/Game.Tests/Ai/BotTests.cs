using Engine.Behaviours;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class BotTests
{
    private const float LongestStand = 15;

    [Fact]
    public void Bots_steal_from_the_other_crew_and_none_stands_about_or_keeps_what_a_dead_one_has_claimed()
    {
        using var match = TestMatch.Start("OrionCashGrab", options: new() { HasBots = true });
        var bots = Watch(match);
        for (var second = 0; second < 150; second++)
        {
            bots.ForEach(bot => bot.Follow());
            match.Pass(1);
            foreach (var claimed in match.Host.All<Interactable>())
            {
                bots.ShouldNotContain(bot => bot.IsDead && bot.Agent.Object.Id == claimed.ReservedAgent);
            }
        }

        match.Host.All<CashGrabSafe>().ShouldContain(safe => safe.TotalCashValueInThousands < 1500);
    }

    [Theory]
    [InlineData("OrionTeamDeathMatch", 2)]
    [InlineData("OrionDeathMatch", 8)]
    public void Whoever_starts_a_death_match_alone_finds_every_seat_taken_and_everybody_fighting(string name, int teams)
    {
        using var match = TestMatch.Start(name, options: new() { HasBots = true });
        var bots = Watch(match);

        for (var second = 0; second < 60; second++)
        {
            bots.ForEach(bot => bot.Follow());
            match.Pass(1);
        }

        bots.Count.ShouldBe(7);
        match.Host.All<Score>().Count.ShouldBe(teams);
        bots.Count(bot => bot.Agent.SceneObject.Require<DamageReceiver>().NumDeaths > 0).ShouldBeGreaterThan(2);
    }

    /// <summary>All but the player, whom nobody notices.</summary>
    private static List<Bot> Watch(TestMatch match)
    {
        var hero = match.Host.Hero.Require<AiAgent>();
        hero.DeregisterFromPerceptionSystem();
        return match.Host.All<AiAgent>().Where(agent => agent != hero).Select(agent => new Bot(agent)).ToList();
    }

    private sealed class Bot(AiAgent agent)
    {
        private Vector3 _place;
        private double _since;
        private float _ammo;

        public AiAgent Agent => agent;

        public bool IsDead => agent.Status is { IsAlive: false };

        /// <summary>Fails if he has stood there for so long without a hand or a finger at work.</summary>
        public void Follow()
        {
            var (now, state) = (agent.Application.Clock.Time, agent.Status!.CharacterStateMachine.CurrentState);
            if (
                Vector3.Distance(agent.Transform.Position, _place) > 0.3f
                || !agent.Status.IsAliveAndNotBleedingOut
                || state == CharacterState.Interacting
                || agent.Status.CurrentAmmoPercentFull != _ammo
            )
            {
                (_place, _since, _ammo) = (agent.Transform.Position, now, agent.Status.CurrentAmmoPercentFull);
            }

            (now - _since).ShouldBeLessThan(
                LongestStand,
                $"{agent.CashgrabStatus?.CurrentPriority} stands at {_place}:\n{agent.SceneObject.Require<BehaviourTreeOwner>().Describe()}"
            );
        }
    }
}
