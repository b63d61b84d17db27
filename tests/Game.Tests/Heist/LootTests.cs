using Game.Tests.Teams;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static RadazUvodarIderezi.Scripts.Heist.LootItemType;

namespace Game.Tests.Heist;

public sealed class LootTests
{
    [Fact]
    public void A_bag_takes_what_fits_in_the_order_offered_refuses_an_eighth_kind_and_slows_its_bearer()
    {
        using var match = new Proving();
        match.Open((3, 1));
        var hero = match.SpawnBot(3).SceneObject;
        var inventory = hero.Require<LootInventory>();
        match.Pass(1);
        var unladen = Speed();

        // Cash weighs 10, gold 30 and the test payload nothing.
        Offer(carried: 9, (Cash, 3), (TestPayload, 2)).ShouldBe([(Cash, 1)]);
        Offer(carried: 8, (Gold, 1), (TestPayload, 2), (Cash, 1)).ShouldBe([(TestPayload, 2), (Cash, 1)]);
        Offer(carried: 10, (TestPayload, 1)).ShouldBeEmpty();
        (Speed() / unladen).ShouldBe(0.7f, 0.05);

        inventory._maxEncumbrance = 1000;
        var kinds = Enum.GetValues<LootItemType>()[1..9];
        Offer(carried: 0, [.. kinds.Select(kind => (kind, 1))]).Select(taken => taken.Type).ShouldBe(kinds[..7]);
        match.Step(2);
        inventory.GetModel().LootItemEntries.Select(entry => entry.LootItemType).ShouldBe(kinds[..7]);

        List<(LootItemType Type, int)> Offer(int carried, params (LootItemType Type, int Quantity)[] offered)
        {
            inventory.ResetInventory();
            inventory.AddLootItem(Cash, carried);
            return inventory.AddLootItems(offered.Select(each => KeyValuePair.Create(each.Type, each.Quantity)));
        }

        float Speed()
        {
            match.Step(3);
            hero.Require<StatRegistry>().TryGetCharacterStats(out var stats);
            return stats.ForwardSpeed;
        }
    }
}
