/*
 * Gives the names of the backend's functions one compile-time home. Each constant takes its value
 * from its own identifier through nameof, so DrillSafe holds the text "DrillSafe". Renaming a
 * constant therefore changes the name that is sent, and the side that answers the call must change
 * with it. Since they are const, code in another assembly keeps the old text until it is compiled
 * again.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>The names under which the backend's functions are called.</summary>
public static class CloudFunctionNames
{
    public const string BeginContract = nameof(BeginContract);
    public const string CancelContract = nameof(CancelContract);
    public const string CheckInventoryRequirements = nameof(CheckInventoryRequirements);
    public const string ClaimProgressionTrackRewards = nameof(ClaimProgressionTrackRewards);
    public const string ConsumeAnnotationItem = nameof(ConsumeAnnotationItem);
    public const string ConsumeProgressionTrackXp = nameof(ConsumeProgressionTrackXp);
    public const string DeleteTitlePlayer = nameof(DeleteTitlePlayer);
    public const string DrillSafe = nameof(DrillSafe);
    public const string ExpireSideJobs = nameof(ExpireSideJobs);
    public const string GetQosServers = nameof(GetQosServers);
    public const string GetServerTime = nameof(GetServerTime);
    public const string GrantAdReward = nameof(GrantAdReward);
    public const string GrantInventoryItems = nameof(GrantInventoryItems);
    public const string GrantMessageInboxReward = nameof(GrantMessageInboxReward);
    public const string GrantSideJobsProgress = nameof(GrantSideJobsProgress);
    public const string OpenSafe = nameof(OpenSafe);
    public const string ProgressionTrackSkipLevel = nameof(ProgressionTrackSkipLevel);
    /// <summary>
    /// The request and result types say UnlockNextTier instead, so a search for this name does not
    /// lead to them.
    /// </summary>
    public const string ProgressionTrackUnlockTier = nameof(ProgressionTrackUnlockTier);
    public const string PurchaseVirtualItem = nameof(PurchaseVirtualItem);
    public const string RectifyPurchase = nameof(RectifyPurchase);
    public const string RedeemStorePurchase = nameof(RedeemStorePurchase);
    public const string RefreshSideJobs = nameof(RefreshSideJobs);
    public const string RequestSinglePlayerServer = nameof(RequestSinglePlayerServer);
    public const string SaveAttachments = nameof(SaveAttachments);
    public const string SaveSkills = nameof(SaveSkills);
    /// <summary>
    /// Its request and result derive from those of SkipDrillSafe, so a member added there reaches
    /// both functions.
    /// </summary>
    public const string SkipDrillAndOpenSafe = nameof(SkipDrillAndOpenSafe);
    public const string SkipDrillSafe = nameof(SkipDrillSafe);
    public const string UpdatePlayerStatistics = nameof(UpdatePlayerStatistics);
    /// <summary>
    /// The result type follows this name, but the request is called
    /// UpgradeInventoryInstanceRequest.
    /// </summary>
    public const string UpgradeInventoryItem = nameof(UpgradeInventoryItem);
}
