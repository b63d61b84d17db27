using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class BotTests
{
    [Theory]
    [InlineData("OrionCashGrab")]
    [InlineData("LockgateCashGrab")]
    public void Bots_steal_from_the_other_crew_and_bring_it_home_and_none_stands_about_or_keeps_what_a_dead_one_has_claimed(
        string name
    )
    {
        using var match = TestMatch.Start(name, options: new() { HasBots = true });

        Watch(match, seconds: 150);
        match.Until(() => match.Host.All<LootInventory>().Exists(bag => bag.LootSecuredInThousands > 0), seconds: 300);
        match.Host.All<CashGrabSafe>().ShouldContain(safe => safe.TotalCashValueInThousands != 1500);
    }

    [Theory]
    [InlineData("OrionTeamDeathMatch", 2)]
    [InlineData("OrionDeathMatch", 8)]
    public void Whoever_starts_a_death_match_alone_finds_every_seat_taken_and_everybody_fighting(string name, int teams)
    {
        using var match = TestMatch.Start(name, options: new() { HasBots = true });

        Watch(match, seconds: 60);

        var bots = match.Host.All<AiAgent>().FindAll(agent => !agent.IsPlayer);
        bots.Count.ShouldBe(7);
        match.Host.All<Score>().Count.ShouldBe(teams);
        match.Until(() => bots.Count(bot => bot.SceneObject.Require<DamageReceiver>().NumDeaths > 0) > 2, seconds: 180);
    }

    /// <summary>Nobody notices the player.</summary>
    private static void Watch(TestMatch match, int seconds)
    {
        match.Host.Hero.Require<AiAgent>().DeregisterFromPerceptionSystem();
        var conduct = new Conduct(match.Host);
        for (var tick = 0; tick < seconds * TickLoop.Rate; tick++)
        {
            match.Step();
            conduct.Watch();
        }

        conduct.IsSound.ShouldBeTrue(string.Join("\n", conduct.Offences));
    }
}
