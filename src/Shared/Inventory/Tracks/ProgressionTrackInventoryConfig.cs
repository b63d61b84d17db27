/*
 * Describes one track: its levels, rewards, tiers, season and side job slots. Once JSON has filled
 * it, OnDeserialized numbers the levels, rewards and slots, sums the experience and has Place
 * build three indexes, which lead from a district or difficulty to its reward and from a reward to
 * its place. The reward lookups read those indexes and find nothing before that.
 * ProgressionTrackComponent and the models combine this data with a player's state.
 */
using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A ladder of levels with rewards on tiers, a season and side jobs. It is read from a file named by its id.</summary>
public sealed partial class ProgressionTrackInventoryConfig : InventoryConfig, IRequireData
{
    /// <summary>
    /// Keeps the order in which Place adds the districts, by level and then by tier;
    /// GetVisibleDistrictsForLevel relies on it.
    /// </summary>
    private readonly OrderedDictionary<District, int> _districtRewards = [];
    private readonly Dictionary<Difficulty, int> _difficultyRewards = [];
    /// <summary>
    /// From a reward's index to its level and tier, both counted from 0.
    /// </summary>
    private readonly Dictionary<int, LevelTierIndex> _rewardPlaces = [];

    [JsonProperty]
    public LevelEntry[] Levels
    {
        get;
        // Null becomes an empty array, so that loops over the levels need no check.
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public RewardEntry[] Rewards
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public GrantItemsRequestEntry[] BestPossibleRewards
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public int HidePopupUntilPlayerLevel { get; set; }

    [JsonProperty]
    public float CostGoldPerXP { get; set; }

    /// <summary>The currency in which this track's experience is earned.</summary>
    [JsonProperty]
    public string XpCurrencySymbol { get; set; } = "";

    [JsonProperty]
    public string? XpRequiredLoc { get; set; }

    /// <summary>The tiers, from the one that everybody has. Stored data spells it so.</summary>
    [JsonProperty]
    public TierConfig[] TierDefintion
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public int SeasonNumber { get; set; }

    /// <summary>Whether the level on this track is the player's level.</summary>
    [JsonProperty]
    public bool SetProfileData { get; set; }

    [JsonProperty]
    public int NumLoopMinutes { get; set; }

    [JsonProperty]
    public DateTime SeasonStartTime { get; init; }

    [JsonProperty]
    public DateTime SeasonEndTime { get; init; }

    /// <summary>
    /// Unlike the other arrays it keeps a null, at which OnDeserialized throws.
    /// </summary>
    [JsonProperty]
    public SideJobSlot[] SideJobSlots { get; set; } = [];

    [JsonProperty]
    public ReasonForPurchase[] TesselPassReasons
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public ReasonForPurchase[] PremiumPlusReasons
    {
        get;
        set => field = value ?? [];
    } = [];

    public override string NotificationPipPath => Id.Value ?? "";

    public DataSource Source => DataSource.S3;

    /// <summary>The number of tiers.</summary>
    public int MaxTier => TierDefintion.Length;

    public bool IsTierValid(int targetTier) => targetTier < MaxTier;

    /// <summary>
    /// Both ends belong to the season.
    /// </summary>
    public bool IsSeasonActive(DateTime specifiedTime) =>
        SeasonStartTime <= specifiedTime && specifiedTime <= SeasonEndTime;

    public DateTime GetLoopedStartTime(DateTime currentTime) => SeasonStartTime;

    public DateTime GetLoopedEndTime(DateTime currentTime) => SeasonEndTime;

    public bool TryGetLevelEntry(int levelIndex, [NotNullWhen(true)] out LevelEntry? entry) =>
        (entry = Levels.ElementAtOrDefault(levelIndex)) is not null;

    public bool TryGetRewardEntry(int levelIndex, int tierIndex, [NotNullWhen(true)] out RewardEntry? entry)
    {
        var indices = TryGetLevelEntry(levelIndex, out var level) ? level.TierRewardIndices : [];
        // As a uint a negative index becomes huge, so one comparison rejects both -1 and an index
        // past the end.
        entry = (uint)tierIndex < (uint)indices.Length ? Rewards[indices[tierIndex]] : null;
        return entry is not null;
    }

    public bool TryGetRewardIndex(District district, out int rewardIndex) =>
        _districtRewards.TryGetValue(district, out rewardIndex);

    public bool TryGetRewardIndex(Difficulty difficulty, out int rewardIndex) =>
        _difficultyRewards.TryGetValue(difficulty, out rewardIndex);

    /// <summary>A reward's tier and the number of completed levels from which it can be claimed.</summary>
    public bool TryGetRewardUnlockLevelTierIndex(int rewardIndex, out LevelTierIndex index)
    {
        var isListed = _rewardPlaces.TryGetValue(rewardIndex, out index);
        // Places are stored from 0 but handed out as completed levels: a reward on Levels[4] gives
        // 5.
        index.LevelIndex += isListed ? 1 : 0;
        return isListed;
    }

    /// <summary>The districts up to the first whose reward index exceeds the level: those reached, and the next.</summary>
    public List<District> GetVisibleDistrictsForLevel(int level)
    {
        // With district rewards at indices 3, 8 and 15, level 8 reaches two and shows all three,
        // while level 2 reaches none and shows the first. Counting stops at the first index above
        // the level, even if a smaller one follows.
        var reached = _districtRewards.Values.TakeWhile(rewardIndex => rewardIndex <= level).Count();
        return [.. _districtRewards.Keys.Take(reached + 1)];
    }

    public IEnumerable<SideJobSlot> GetActiveSideJobSlots(DateTime currentDateTime, int progressionTrackLevel) =>
        SideJobSlots.Where(slot =>
            slot.GetState(SeasonStartTime, SeasonEndTime, currentDateTime, progressionTrackLevel)
            == SideJobSlot.State.Active
        );

    /// <summary>The price that is shown and charged, rounded up.</summary>
    public int GetCostInGoldToSkip(int totalXP) => (int)MathF.Ceiling(CostGoldPerXP * totalXP);

    /// <summary>
    /// Adds up the price of each tier passed, without the current one: from 0 to 2 it takes tiers 1
    /// and 2. From -1 the sum begins with tier 0.
    /// </summary>
    public int GetCostToUpgradeTier(int currentTier, int targetTier)
    {
        if (targetTier <= currentTier)
        {
            return 0;
        }

        // A lower start or a higher target would put the range below outside the array.
        if (currentTier < -1 || targetTier >= MaxTier)
        {
            throw new ArgumentException(
                $"CostGoldToUpgradeTier player tier {currentTier} has no available tiers: {targetTier}"
            );
        }

        return TierDefintion[(currentTier + 1)..(targetTier + 1)].Sum(tier => tier.CostToUpgrade);
    }

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        // The indexes are emptied first so that the same instance can be filled again; Place
        // throws on a reward index it already holds.
        _districtRewards.Clear();
        _difficultyRewards.Clear();
        _rewardPlaces.Clear();
        var xp = 0;
        foreach (var (levelIndex, level) in Levels.Index())
        {
            foreach (var (tierIndex, rewardIndex) in level.TierRewardIndices.Index())
            {
                Place(rewardIndex, new(levelIndex, tierIndex));
            }

            level.LevelIndex = levelIndex;
            // A running sum that includes this level: thresholds of 100, 200 and 300 give 100, 300
            // and 600.
            level.CumulativeXP = xp += level.XpThreshold;
            level.HasNextLevel = levelIndex < Levels.Length - 1;
        }

        foreach (
            var (index, slot) in (
                SideJobSlots ?? throw new InvalidOperationException("SideJobSlots not deserialized properly")
            ).Index()
        )
        {
            slot.Index = index;
        }
    }

    /// <summary>
    /// Enters one reward in the indexes. Besides a repeated reward index, it throws on an index
    /// outside Rewards, on a missing or unknown district or difficulty name, and on a second reward
    /// for the same district or difficulty.
    /// </summary>
    private void Place(int rewardIndex, LevelTierIndex place)
    {
        if (!_rewardPlaces.TryAdd(rewardIndex, place))
        {
            throw new InvalidOperationException($"Cannot use the same reward index more than once: {rewardIndex}");
        }

        var reward = Rewards[rewardIndex];
        // The claim bits are looked up by this number.
        reward.RewardIndex = rewardIndex;
        if (reward.UnlockType == UnlockType.Difficulty)
        {
            _difficultyRewards.Add(Enum.Parse<Difficulty>(reward.SerializedUnlock!), rewardIndex);
        }
        else if (reward.UnlockType == UnlockType.District)
        {
            _districtRewards.Add(Enum.Parse<District>(reward.SerializedUnlock!), rewardIndex);
        }
    }
}
