/*
 * Holds the designed values of a progression track and derives a few others from them. The
 * season's two times are parsed from text on each read, and both depend on whether an end date is
 * given, so a bad date throws only when a time is read. Side job slots are kept in a serialisable
 * struct and converted to SideJobSlot when asked for.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A track as it is designed. Screens take only its icon from here, and all else from the catalogue.</summary>
public sealed class ProgressionTrackInventoryConfigAsset : IconAsset
{
    [Serialized]
    public ProgressionTrackInventoryConfig.TierConfig[]? TierDefintion;

    [Serialized]
    public ProgressionTrackInventoryConfig.LevelEntry[] Levels = [];

    [Serialized]
    public ProgressionTrackInventoryConfig.RewardEntry[] Rewards = [];

    [Serialized]
    public GrantItemsRequestEntry[] BestPossibleRewards = [];

    [Serialized]
    public int InitialLevel;

    [Serialized]
    public int HidePopupUntilPlayerLevel = 1;

    [Serialized]
    public float CostGoldPerXP = 0.1f;

    [Serialized]
    public CurrencyCode XpCurrencyCode;

    [Serialized]
    public string? XpRequiredLoc;

    [Serialized]
    public int SeasonNumber;

    [Serialized]
    public string? SeasonStartTimeUTC;

    /// <summary>Without it the track is no season: it always was and always will be.</summary>
    [Serialized]
    public string? SeasonEndTimeUTC;

    [Serialized]
    public bool SetProfileData;

    [Serialized]
    public int NumLoopMinutes;

    [Serialized]
    public SerializableSideJobSlot[] SerializableSideJobSlots = [];

    [Serialized]
    public ProgressionTrackInventoryConfig.ReasonForPurchase[] TesselPassReasons = [];

    [Serialized]
    public ProgressionTrackInventoryConfig.ReasonForPurchase[] PremiumPlusReasons = [];

    /// <summary>
    /// A track without tier definitions has null there, which counts as no tiers.
    /// </summary>
    public int MaxTier => TierDefintion?.Length ?? 0;
    /// <summary>
    /// The end date decides here too: without one, a start date is ignored. With one, a missing or
    /// unreadable start throws.
    /// </summary>
    public DateTime SeasonStartTime =>
        string.IsNullOrEmpty(SeasonEndTimeUTC) ? DateTime.MinValue : Parse(SeasonStartTimeUTC);
    public DateTime SeasonEndTime =>
        string.IsNullOrEmpty(SeasonEndTimeUTC) ? DateTime.MaxValue : Parse(SeasonEndTimeUTC);
    /// <summary>
    /// Each read converts the slots into a new array, so replacing an element of the result does
    /// not change the asset.
    /// </summary>
    public SideJobSlot[] SideJobSlots => Array.ConvertAll(SerializableSideJobSlots, slot => slot.ToScheduledSideJob());

    /// <summary>
    /// ParseUtc gives null for null or unreadable text, which becomes an exception that names the
    /// asset and the text.
    /// </summary>
    private DateTime Parse(string? text) =>
        StoreItemTiming.ParseUtc(text)
        ?? throw new FormatException($"The season of {Name} needs two dates, and '{text}' is none.");

    [Serializable]
    public record struct SerializableSideJobSlot(
        string? SourceId,
        string? RewardId,
        string? Category,
        int MinLevel,
        int MaxLevel,
        float StartTimeFactor,
        float EndTimeFactor,
        float DurationFactor,
        bool DisplayExpiryTime
    )
    {
        /// <summary>
        /// Copies value by value, so a value added to the struct has to be added here as well, or
        /// it is lost on the way.
        /// </summary>
        public readonly SideJobSlot ToScheduledSideJob() =>
            new()
            {
                SourceId = SourceId,
                RewardId = RewardId,
                Category = Category,
                MinLevel = MinLevel,
                MaxLevel = MaxLevel,
                StartTimeFactor = StartTimeFactor,
                EndTimeFactor = EndTimeFactor,
                DurationFactor = DurationFactor,
                DisplayExpiryTime = DisplayExpiryTime,
            };
    }
}
