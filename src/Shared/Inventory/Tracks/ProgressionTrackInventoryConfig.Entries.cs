namespace RadazUvodarIderezi.Shared.Inventory;

public sealed partial class ProgressionTrackInventoryConfig
{
    [JsonObject(MemberSerialization.OptIn)]
    [Serializable]
    public sealed class LevelEntry : IComparable<LevelEntry>
    {
        /// <summary>The experience that completes this level.</summary>
        [JsonProperty("Xp")]
        public int XpThreshold { get; set; }

        /// <summary>The index of each tier's reward; the higher tiers may have none.</summary>
        [JsonProperty]
        public int[] TierRewardIndices
        {
            get;
            set => field = value ?? [];
        } = [];

        public int LevelIndex { get; internal set; }

        /// <summary>The experience of this level and all before it.</summary>
        public int CumulativeXP { get; internal set; }

        public bool HasNextLevel { get; internal set; }

        public int CompareTo(LevelEntry? other) => other is null ? 1 : LevelIndex.CompareTo(other.LevelIndex);
    }

    [JsonObject(MemberSerialization.OptIn)]
    [Serializable]
    public sealed class RewardEntry
    {
        [JsonProperty]
        public UnlockType UnlockType { get; set; }

        /// <summary>The name of the district or difficulty, or the JSON of a <see cref="GrantItemsRequestEntry"/>.</summary>
        [JsonProperty("Unlock")]
        public string? SerializedUnlock { get; set; }

        public int RewardIndex { get; internal set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    [Serializable]
    public sealed class TierConfig
    {
        [JsonProperty]
        public bool HasRewards { get; set; }

        /// <summary>Levels whose experience comes with the tier.</summary>
        [JsonProperty]
        public int InitialLevelSkip { get; set; }

        [JsonProperty]
        public bool CanDrillMultipleSafes { get; set; }

        /// <summary>Gold to move up into this tier.</summary>
        [JsonProperty]
        public int CostToUpgrade { get; set; }
    }

    /// <summary>A selling point, as two localisation keys.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    [Serializable]
    public sealed class ReasonForPurchase
    {
        [JsonProperty]
        public string Header { get; set; } = "";

        [JsonProperty]
        public string Reason { get; set; } = "";
    }
}
