/*
 * Reduces an account to seven numbers that record equality can compare, so that a forecast can be
 * held against what the menus show. Of reads balances, two progression tracks and the inventory
 * from one scope, and takes off what claimed rewards have granted. With makes the forecast by
 * adding differences to an earlier reading. Both hold the season to the end of its track.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace Support;

/// <summary>What an account amounts to, less what the rewards of its tracks have brought: claiming them changes nothing here.</summary>
/// <param name="Reputation">All that was ever earned, spent on levels or not; so is <paramref name="Season"/>.</param>
/// <param name="Things">Gear and looks, each copy counted.</param>
/// <param name="Upgrades">The levels of all gear.</param>
/// <param name="Safes">Those from heists.</param>
public readonly record struct Estate(
    int Cash,
    int Gold,
    int Reputation,
    int Season,
    int Things,
    int Upgrades,
    int Safes
)
{
    /// <summary>What is earned after the last level is lost.</summary>
    private static readonly int SeasonEnd = BackendData.Tracks.Pass.Levels.Sum(level => level.XpThreshold);

    /// <summary>As the game shows it in the menus.</summary>
    public static Estate Of(Scope menus)
    {
        var balances = menus.Resolve<GlobalModel>().PlayerCurrencyModel;
        var facade = menus.Resolve<ProgressionTrackFacade>();
        var (reputation, season) = (
            facade.Primary,
            facade.GetProgressionTrack(InventoryConfigConstants.TesselPassProgressionTrackId)
        );
        // Locked items are missing from all three counts made of this list: things, upgrades and
        // safes.
        var owned = menus.Resolve<PlayFabInventoryFacade>().AllInstances.Where(item => !item.IsLocked.Value).ToList();
        // A list, because Claimed is lazy and would deserialize the grants again for each sum.
        var claimed = Claimed(reputation).Concat(Claimed(season)).ToList();
        // Claiming raises a balance and the claimed sum alike, so the difference stays: 1000 CA
        // with 200 of it from rewards gives 800, and after claiming 50 more, 1050 less 250 is 800
        // again. Grants whose id is no currency code are taken off the things instead.
        return new(
            balances.GetBalance(CurrencyCode.CA).Value - Brought("CA"),
            balances.GetBalance(CurrencyCode.GO).Value - Brought("GO"),
            Earned(reputation),
            Earned(season),
            owned
                .Where(item =>
                    item.Config
                        is not (SafeInventoryConfig or ProgressionTrackInventoryConfig or SideJobInventoryConfig)
                )
                .Sum(CountOf)
                - claimed.Where(grant => !Enum.TryParse<CurrencyCode>(grant.ItemId, out _)).Sum(grant => grant.Count),
            owned.Sum(item =>
                item.TryGetComponent<UpgradableInventoryComponent>(out var upgradable) ? upgradable.Level.Value : 0
            ),
            owned.Count(item => item.Config is SafeInventoryConfig { Category: SafeCategory.PVE })
        );

        int Brought(string currency) => claimed.Where(grant => grant.ItemId == currency).Sum(grant => grant.Count);

        // Adds the thresholds of the levels reached, the progress within the next and the balance
        // not yet turned into progress. With thresholds of 100, 200 and 300, level 2, 50 xp and a
        // balance of 30, that is 380; moving the 30 into xp changes nothing.
        int Earned(ProgressionTrackComponent track)
        {
            var (level, xp) = track.ProgressionState.Value;
            var earned = track.Config.Levels.Take(level).Sum(entry => entry.XpThreshold) + xp;
            return Math.Min(
                earned + balances.GetBalance(track.Config.XpCurrencySymbol).Value,
                track.Config.Levels[^1].CumulativeXP
            );
        }
    }

    /// <summary>
    /// Takes differences, not new values, and what is spent is negative. Only the season is capped
    /// here, although Of caps the reputation too.
    /// </summary>
    public Estate With(
        int cash = 0,
        int gold = 0,
        int reputation = 0,
        int season = 0,
        int things = 0,
        int upgrades = 0,
        int safes = 0
    ) =>
        new(
            Cash + cash,
            Gold + gold,
            Reputation + reputation,
            Math.Min(Season + season, SeasonEnd),
            Things + things,
            Upgrades + upgrades,
            Safes + safes
        );

    /// <summary>
    /// An item with zero remaining uses still counts as one; a stack of three counts as three.
    /// </summary>
    private static int CountOf(InventoryInstance item) => Math.Max(1, item.RemainingUses.Value);

    /// <summary>
    /// Rewards of another unlock type are passed over, claimed or not. An item reward must carry
    /// its serialized grant.
    /// </summary>
    private static IEnumerable<GrantItemsRequestEntry> Claimed(ProgressionTrackComponent track) =>
        from reward in track.Config.Rewards
        where reward.UnlockType == UnlockType.Item && track.ClaimedRewards.Get(reward.RewardIndex)
        select JsonSerializerFactory.Default.DeserializeFromString<GrantItemsRequestEntry>(reward.SerializedUnlock!);
}
