/*
 * Says whether a reward can be claimed, or what prevents it.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public enum ProgressionTrackRewardState
{
    Locked,
    Claimable,
    ClaimableAfterTierUpgrade,
    Claimed,
    ClaimInProgress,
}
