/*
 * Plays the part of a player in the menus between matches. VisitMenu collects progress rewards,
 * opens safes and starts drills, takes a due gold pack, buys upgrades and, if the habit says so,
 * goes shopping. Decisions are read from Has and carried out through _player. The loops look at
 * Has again after each call and end when it offers nothing more to do, so they depend on the calls
 * being reflected there.
 */
namespace Careers;

public sealed partial class Career
{
    private int _monthsPaid;

    private void VisitMenu()
    {
        Climb(Has.Reputation);
        Climb(Has.Pass);
        OpenSafes(tendsDrills: Happens(_habit.TendsSafes));
        // The first pack is due at week 0, the next from week 4 and so on. A visit delivers at
        // most one, so after a long gap later visits catch up.
        if (_habit.GoldPackEachMonth is { } pack && Weeks >= 4 * _monthsPaid)
        {
            _monthsPaid++;
            // This delivery does not go through Call, so its result is merged by hand.
            Has.Merge(_player.Open().DeliverProduct(pack));
        }

        // Cash that upgrades must leave untouched: 3,000 at difficulty 0 and 11,000 at difficulty
        // 2.
        var reserve = 3000 + 4000 * (int)Has.Reputation.GetHighestUnlockedDifficulty();
        // Favourites come first in their own order, then the other gear from the cheapest upgrade
        // up. The choice is made afresh each time, as an upgrade changes cash, copies and prices.
        while (
            _favourites
                .Concat(Gear.All.OrderBy(item => NextUpgrade(item).CashRequired))
                .FirstOrDefault(item => CanUpgrade(item, reserve))
                is { } next
        )
        {
            _player.Call(player => player.UpgradeInventoryItem(new() { InstanceId = Has.InstanceOf(next.Id) }));
            _purchases++;
        }

        if (_habit.Shops)
        {
            Shop();
        }

        // Collects reputation that has come in since the first climb.
        Climb(Has.Reputation);
    }

    private void Climb(ProgressionTrackComponent track)
    {
        var id = track.ShortId.Value;
        // Experience is turned into progress before the rewards are read, so that levels reached
        // just now can be claimed in the same visit.
        if (Has.Balance(track.Config.XpCurrencySymbol) > 0)
        {
            _player.Call(player => player.ConsumeProgressionTrackXp(new() { ProgressionTrackId = id }));
        }

        var due = track
            .GetLevelModels()
            .SelectMany(level => level.Rewards)
            .Where(reward => reward.GetRewardState().Value == ProgressionTrackRewardState.Claimable);
        // Claims everything due in one request, and sends none when nothing is.
        if (due.Select(reward => reward.RewardEntry.RewardIndex).ToArray() is [_, ..] indices)
        {
            _player.Call(player =>
                player.ClaimProgressionTrackRewards(new() { ProgressionTrackId = id, RewardIndices = indices })
            );
        }
    }

    private void OpenSafes(bool tendsDrills)
    {
        // A player who leaves the drills alone still opens safes that are neither PVE nor PVP.
        bool IsReady(InventoryInstance item) =>
            item.Config is SafeInventoryConfig safe
            && safe.Category switch
            {
                SafeCategory.PVE => tendsDrills && item.Get<DrillableComponent>().IsFinishedDrilling(_player.Now),
                SafeCategory.PVP => tendsDrills && item.Get<MinimumUsesToOpenComponent>().CanOpen(),
                _ => true,
            };

        // Searches from the start after every opening, since that changes the items being
        // searched.
        while (Has.Items.FirstOrDefault(IsReady) is { } safe)
        {
            _player.Call(player => player.OpenSafe(new() { InstanceId = safe.ItemInstance.ItemInstanceId }));
        }

        // No end time means that drilling has not begun. This follows the opening, so finished
        // safes have already been dealt with.
        foreach (
            var drill in Has.All<DrillableComponent>().Where(drill => tendsDrills && drill.DrillEndTime.Value is null)
        )
        {
            _player.Call(player =>
                player.DrillSafe(new() { InstanceId = drill.InstanceId, ProgressionTrackId = Tracks.Pass.Id.Value })
            );
        }
    }

    private InventoryUpgradeTable.LevelEntry NextUpgrade(InventoryConfig item)
    {
        _rules.Upgrades.TryGetUpgradeData(item, LevelOf(item), out var price);
        return price;
    }

    /// <summary>
    /// The extra one is the copy the player keeps. With 4 duplicates required and 3 copies held, 2
    /// are missing. Zero or less means there are enough, and an item not owned needs one copy.
    /// </summary>
    private int MissingCopies(InventoryConfig item) =>
        Owns(item) ? NextUpgrade(item).DuplicatesRequired + 1 - Has.Copies(item.Id) : 1;

    /// <summary>
    /// The cash to keep must remain after paying: a price of 5,000 with 11,000 to keep needs
    /// 16,000.
    /// </summary>
    private bool CanUpgrade(InventoryConfig item, int keep) =>
        LevelOf(item) < Upgrades.MaxLevel
        && MissingCopies(item) <= 0
        && NextUpgrade(item).CashRequired + keep <= Has.Cash;

    private void Shop()
    {
        // Favourites may draw cash down to 20,000, while gear in general is bought only by a
        // player with well over 150,000.
        foreach (
            var (item, keep) in _favourites
                .Select(item => (item, 20_000))
                .Concat(Gear.All.Select(item => (item, 150_000)))
        )
        {
            var (missing, price) = (MissingCopies(item), Stores.CopyPrice(item.Rarity));
            // All missing copies are bought or none. Three at 1,000 with 20,000 to keep need more
            // than 23,000. A negative count skips the loop.
            for (var left = missing * price + keep < Has.Cash ? missing : 0; left > 0; left--)
            {
                Buy(PlayFabStoreConfig.StoreName_DailyDeals, item.Id.Value!, "CA", price);
            }
        }

        var tier = Has.Pass.UnlockedTier.Value + 1;
        if (Has.Pass.IsTierValid(tier) && Has.Gold >= Tracks.Pass.TierDefintion[tier].CostToUpgrade)
        {
            _player.Call(player =>
                player.ProgressionTrackUnlockTier(
                    new() { ProgressionTrackId = Tracks.Pass.Id.Value, TargetTier = tier }
                )
            );
            _purchases++;
        }
        else if (!Has.Pass.IsTierValid(tier) || _habit.GoldPackEachMonth is not null)
        {
            BuyLook("GO", keep: 0);
        }

        BuyLook("CA", keep: 80_000);
    }

    private void BuyLook(string currency, int keep)
    {
        const string wardrobe = PlayFabStoreConfig.StoreName_PromotionalStore;
        // Picks the first look in store order that is not owned, has a price in this currency and
        // leaves enough behind, so a call buys at most one.
        var wanted = Stores
            .All[wardrobe]
            .Find(look =>
                Has.Find(look.ItemId) is null
                && look.VirtualCurrencyPrices!.TryGetValue(currency, out var price)
                && price + keep <= Has.Balance(currency)
            );
        if (wanted is not null)
        {
            Buy(wardrobe, wanted.ItemId, currency, wanted.VirtualCurrencyPrices![currency]);
        }
    }

    private void Buy(string store, string item, string currency, uint price)
    {
        _player.Call(player =>
            player.PurchaseVirtualItem(
                new()
                {
                    StoreId = store,
                    ItemId = item,
                    VirtualCurrency = currency,
                    Price = (int)price,
                }
            )
        );
        // Counted after the call, so a purchase that throws does not add to the total.
        _purchases++;
    }
}
