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
        match.Until(
            () => match.Host.All<CashGrabSafe>().Exists(safe => safe.TotalCashValueInThousands < 1500),
            seconds: 150
        );
        match.Until(() => match.Host.All<LootInventory>().Exists(bag => bag.LootSecuredInThousands > 0), seconds: 150);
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

    [Fact]
    public void A_bot_that_lets_go_of_a_friend_leaves_him_to_whoever_has_claimed_him_since()
    {
        using var match = TestMatch.Start("OrionCashGrab", options: new() { HasBots = true });
        var (fallen, claims) = (
            match.Host.Scope.Resolve<AiBleederController>(),
            match.Host.Scope.Resolve<AiCashgrabController>()
        );
        var crew = match
            .Host.All<AiAgent>()
            .GroupBy(agent => agent.TeamId)
            .Single(team => team.Count(agent => !agent.IsPlayer) == 4);
        var (first, second, friend) = (crew.ElementAt(0), crew.ElementAt(1), crew.ElementAt(2));
        var hand = friend.Status!.PlayerBleedOut!._interactable;
        fallen.ReserveBleeder(first, friend);
        hand.ReservedAgent = null;
        fallen.ReserveBleeder(second, friend);

        claims.CancelInteractableLocks(first);

        hand.ReservedAgent.ShouldBe(second.Object.Id, "the first had helped him up before he fell again");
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
