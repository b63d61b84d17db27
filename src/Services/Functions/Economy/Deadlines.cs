using RadazUvodarIderezi.Shared.Inventory;

namespace Services.Functions;

/// <summary>
/// Ends that were set while the clock stood ahead. Once it is right again they would hold the player up until then, so
/// each is brought back to the latest that it could be if it were set now.
/// </summary>
internal static class Deadlines
{
    /// <summary>Whether the item had such an end.</summary>
    public static bool Correct(InventoryInstance item, EconomyRules rules, DateTime now)
    {
        if (
            item.Config is SafeInventoryConfig safe
            && item.Find<DrillableComponent>() is { DrillEndTime: var drilled }
            && drilled.Value > now + safe.DrillTime
        )
        {
            drilled.Value = now + safe.DrillTime;
            return true;
        }

        if (
            item.Find<ParentSideJobSlotComponent>() is { } parent
            && item.Find<ExpirableComponent>() is { ExpireTime: var expiry }
            && rules.Find(parent.ProgressionTrackId.Value) is ProgressionTrackInventoryConfig track
            && track.SideJobSlots.ElementAtOrDefault(parent.SlotIndex.Value) is { } slot
            && slot.GetSideJobExpiryTime(now, track.SeasonStartTime, track.SeasonEndTime) is var latest
            && expiry.Value > latest
        )
        {
            expiry.Value = latest;
            return true;
        }

        return false;
    }
}
