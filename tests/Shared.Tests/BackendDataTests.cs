/*
 * Checks the game's catalogue, stores, tracks, safes and drop tables against each other, so that
 * an addition in one place cannot silently miss its counterpart in another. Most checks gather ids
 * from several sources and subtract the known ones; what is left must be empty or an exact short
 * list. Data comes partly from static lists such as Stores.All and Gear.All and partly from
 * TitleSource, which loads the stored form. The last test draws from a real safe many times
 * instead of comparing ids.
 */
using BackendData;
using RadazUvodarIderezi.Shared.SideJobs;

namespace Shared.Tests;

/// <summary>What must stay true of the game's own data when somebody adds to it.</summary>
public sealed class BackendDataTests
{
    private readonly TitleSource _title = new();

    /// <summary>
    /// An item reward carries its grant as JSON text inside the reward, so the id has to be parsed
    /// out. Other unlock types are filtered out first.
    /// </summary>
    private static IEnumerable<string> RewardsOf(ProgressionTrackInventoryConfig track) =>
        track
            .Rewards.Where(reward => reward.UnlockType == UnlockType.Item)
            .Select(reward => Json.Read<GrantItemsRequestEntry>(reward.SerializedUnlock!).ItemId);

    [Fact]
    public void Whatever_is_named_exists()
    {
        var items = _title.Load();
        var tables = _title.Load<DropTableCatalogue>();
        var jobs = _title.Load<SideJobConfigCatalogue>();
        var tracks = items.AllEntries.OfType<ProgressionTrackInventoryConfig>().ToList();

        // A safe's command may name a drop table or an item directly: a table is replaced by its
        // items, and any other id is checked as it stands.
        string[] named =
        [
            .. _title.Load<InventoryTitleData>().RequiredInventoryItems,
            .. Stores.All.Values.SelectMany(store => store, (_, item) => item.ItemId),
            .. tracks.SelectMany(RewardsOf),
            .. items.AllEntries.OfType<BundleInventoryConfig>().SelectMany(bundle => bundle.BundledItems ?? []),
            .. Safes
                .All.SelectMany(safe => safe.GetDropTableIds())
                .SelectMany(id => tables.TryGetDropTable(id, out var table) ? table.ItemIds : [id]),
            .. Queues.All.SelectMany(queue => queue.Rewards, (_, reward) => reward.ItemId),
        ];

        // These four currencies have no catalogue entry. The list is exact, so the test also fails
        // when one of them is no longer named anywhere.
        named
            .Where(id => !items.TryGetInventoryConfig(id, out _))
            .Distinct()
            .ShouldBe(["CA", "GO", "XP", "CP"], ignoreOrder: true);
        // Jobs belong to a source by the prefix of their id. The comparison is strict: three slots
        // from one source need at least four jobs.
        tracks
            .SelectMany(track => track.SideJobSlots)
            .CountBy(slot => slot.SourceId!)
            .ShouldAllBe(source => jobs.Entries.Count(job => job.Id.StartsWith(source.Key + "_")) > source.Value);
        Gear.All.OfType<FirearmInventoryConfig>()
            .ShouldAllBe(firearm => Attachments.KitOf(firearm).Count == Upgrades.MaxLevel + 1);
        // Loading skips an item of unknown class with no more than a log line, so an empty log is
        // part of the check.
        _title.Log.Lines.ShouldBeEmpty();
    }

    [Fact]
    public void All_that_affects_play_is_earned_and_none_of_it_can_be_had_for_gold_or_money()
    {
        var affectsPlay = Gear.All.Concat(Heisters.All).Select(item => item.Id.Value!).ToList();
        // An item with a CA price does not count as bought, even if it has other prices too.
        var bought = Stores
            .All.Values.SelectMany(store => store)
            .Where(item => !item.VirtualCurrencyPrices!.ContainsKey("CA"))
            .Select(item => item.ItemId)
            .Concat(RewardsOf(Tracks.Pass));
        // A bundle is judged by the items and currencies in it, not by its own id.
        var contents = bought.SelectMany(id =>
            Offers.All.FirstOrDefault(bundle => bundle.Id == id) is { } bundle
                ? [.. bundle.BundledItems ?? [], .. bundle.BundledCurrency?.Keys ?? []]
                : new[] { id }
        );

        affectsPlay.Except(Starters.Items).Except(RewardsOf(Tracks.Reputation)).ShouldBeEmpty();
        // Except also removes duplicates, so several bundles with GO still leave a single entry. A
        // gear or heister id would remain here and fail the test.
        contents.Except(Looks.All.Select(look => look.Id.Value)).ShouldBe(["GO"]);
    }

    [Fact]
    public void Every_look_can_be_had()
    {
        var sold = Stores.All.Values.SelectMany(store => store, (_, item) => item.ItemId);

        Looks
            .All.Select(look => look.Id.Value)
            .Except([.. Starters.Items, .. sold, .. RewardsOf(Tracks.Reputation), .. RewardsOf(Tracks.Pass)])
            .ShouldBeEmpty();
    }

    [Fact]
    public void A_safe_keeps_the_odds_of_its_recipe()
    {
        // The fixed seed makes the draws repeatable, so the range for Epic below cannot fail by
        // chance.
        var routines = new DropTableRoutines(_title.Load<DropTableCatalogue>(), new(seed: 1));
        var safe = Safes.All.Single(safe => safe.Id == "PvE_Airport_Hard");
        Dictionary<string, int> counts = [];

        for (var i = 0; i < 4000; i++)
        {
            routines.EvaluateDropTableCommands(safe.Commands, safe.NumDrops, counts);
        }

        // The indexer throws for an item that was never drawn, so this also proves that each item
        // of the rarity turns up.
        int Copies(InventoryRarity rarity) =>
            Gear.All.Where(item => item.Rarity == rarity).Sum(item => counts[item.Id.Value!]);
        (Copies(InventoryRarity.Common), counts.Values.Sum()).ShouldBe((8000, 20000));
        // 4000 openings give 20000 drops, five each. Common is exact at two a safe, while Epic
        // varies around 1000, one in four safes.
        Copies(InventoryRarity.Epic).ShouldBeInRange(920, 1080);
        safe.GetSkipDrillGoldCost(safe.DrillTime.TotalSeconds).ShouldBe(8);
    }
}
