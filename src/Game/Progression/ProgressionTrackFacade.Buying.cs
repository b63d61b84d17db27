/*
 * Buys progress on a track with gold. Both purchases read the price from the local track, have the
 * purchase manager decide whether to go on, and only then call the cloud function and merge its
 * inventory update. If the manager declines, nothing is sent and the caller gets an empty
 * sequence, so it can play the result in either case.
 */
using Engine.Tweening;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.Progression;

// Buying levels and tiers, for gold. What the player is short of is offered first.
public sealed partial class ProgressionTrackFacade
{
    /// <summary>Buys what is missing to the next level. It comes as experience, which is then to be refreshed.</summary>
    public async Task<Tween> ProgressionTrackSkipLevel(ShortId id)
    {
        var track = GetProgressionTrack(id);
        var level = track.ProgressionState.Value.Level;
        // Level counts from zero and is also the index of the level in progress: at level 4 the
        // price is that of the model at index 4, and the request names 5 as its target. After the
        // last level there is no model, and nothing is bought.
        if (!track.TryGetLevelModel(level, out var current) || current.OutstandingXpCostInGold.Value < 1)
        {
            logger.LogError("{0} has no level after {1} that could be bought", id, level);
            return Tween.Sequence();
        }

        return await CanPay(
            PurchaseManager.PurchaseType.ProgressionSkipLevel,
            track,
            current.OutstandingXpCostInGold.Value
        )
            ? Merge(
                await inventory.Call<ProgressionTrackSkipLevelResult>(
                    CloudFunctionNames.ProgressionTrackSkipLevel,
                    new ProgressionTrackSkipLevelRequest { ProgressionTrackId = id.Value, TargetLevel = level + 1 }
                )
            )
            : Tween.Sequence();
    }

    /// <summary>Buys every tier up to the given one.</summary>
    public async Task<Tween> ProgressionTrackUnlockTier(ShortId id, int targetTier)
    {
        var track = GetProgressionTrack(id);
        var cost = track.Config.GetCostToUpgradeTier(track.UnlockedTier.Value, targetTier);
        // Checked before the player is asked for anything. Unlike a level that cannot be bought,
        // which is logged and yields an empty sequence, this throws, and the caller has to expect
        // it.
        if (cost < 1)
        {
            throw new ArgumentException(
                "ProgressionTrackUnlockTier CostGoldToUpgradeTier is zero or less, configuration is incorrect"
            );
        }

        return await CanPay(PurchaseManager.PurchaseType.ProgressionUpgradeTier, track, cost)
            ? Merge(
                await inventory.Call<ProgressionTrackUnlockNextTierResult>(
                    CloudFunctionNames.ProgressionTrackUnlockTier,
                    new ProgressionTrackUnlockNextTierRequest { ProgressionTrackId = id.Value, TargetTier = targetTier }
                )
            )
            : Tween.Sequence();
    }

    /// <summary>
    /// The gold serves this check alone; the requests carry the track and the target, but no price.
    /// </summary>
    private Task<bool> CanPay(PurchaseManager.PurchaseType type, ProgressionTrackComponent track, int gold) =>
        purchases.CanAttemptPurchase(type, track.Instance, new CurrencyGroup(CurrencyCode.GO, gold));

    /// <summary>
    /// The inventory is updated by the call itself; the returned tween is left to the caller.
    /// </summary>
    private Tween Merge(ProgressionTrackResult result) => inventory.UpsertInventoryUpdate(result.InventoryUpdate);
}
