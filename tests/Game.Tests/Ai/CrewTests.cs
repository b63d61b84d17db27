using Game.Tests.Matches;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Ai;

public sealed class CrewTests
{
    [Fact]
    public void Bots_take_the_money_that_lies_about_their_player_and_carry_it_out()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { HasBots = true });
        match.Host.Hero.Require<HitPoints>().AddInvulnerability(1e5f);
        match.Put(match.Host, new(-5, 0.2f, 14));
        match.Rule<GlobalHeistAlertness>().LoudMode = true;

        match.Until(() => match.Rule<LootStash>().LootSecuredInThousands > 0, seconds: 90);
    }

    [Fact]
    public void Bots_wait_for_the_alarm_and_then_follow_their_player_and_one_of_them_helps_him_up()
    {
        using var match = TestMatch.Start("Tutorial", options: new() { HasBots = true, Prepare = AddSeats });
        var player = match.Host;
        var bots = player.All<AiAgent>().FindAll(agent => agent is { IsPlayer: false, TeamId.IsNPC: false });
        var start = bots.ConvertAll(bot => bot.Transform.Position);
        match.Put(player, Yard.InTheOpen);
        match.Pass(5);
        bots.ConvertAll(bot => bot.Transform.Position).ShouldBe(start);

        match.Rule<GlobalHeistAlertness>().LoudMode = true;
        match.Until(() => bots.TrueForAll(IsWithHim), seconds: 14);
        bots.ShouldAllBe(bot => !bot.SceneObject.Require<CasingMode>().CasingModeActiveLocal);

        player.Hero.Require<HitPoints>().Suicide();
        match.Until(() => player.State == CharacterState.BleedingOut, seconds: 3);
        match.Until(
            () =>
            {
                bots.Count(bot => bot.CashgrabStatus!.ReservedBleeder is not null).ShouldBeLessThan(2);
                return player.State == CharacterState.Ready;
            },
            seconds: 18
        );
        match.Pass(1);
        bots.ShouldAllBe(bot => bot.CashgrabStatus!.ReservedBleeder == null);

        bool IsWithHim(AiAgent bot) => Vector3.Distance(bot.Transform.Position, player.Position) < 12;
    }

    private static void AddSeats(MatchPlayer player) =>
        player.ChangeConfig(
            "TutorialMatch",
            config => config with { HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnInitialize, MaxHeroes = 3 }
        );
}
