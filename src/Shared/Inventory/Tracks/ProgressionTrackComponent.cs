/*
 * Keeps how far a player is on a track and answers what that opens: rewards, districts,
 * difficulties, tiers and level skips. The level, the tier and the claim bits are stored; the
 * answers are worked out from them and from the config, whose indexes must be built first. The
 * observables repeat the plain queries when the state or the claims change.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A player's progress on a track: level, tier and the rewards claimed.</summary>
[TypeLookup.Tag("ProgressionTrack")]
public sealed class ProgressionTrackComponent : InventoryComponent, IHaveShortId
{
    private ReactiveCollection<LevelModel>? _levelModels;

    /// <summary>
    /// Level counts completed levels, so it is also the index of the level in progress: at Level 3
    /// that is Levels[3].
    /// </summary>
    [JsonProperty("State")]
    public ReactiveProperty<ProgressionState> ProgressionState { get; } = new();

    [JsonProperty("Tier")]
    public ReactiveProperty<int> UnlockedTier { get; } = new();

    /// <summary>One bit for each reward index.</summary>
    [JsonProperty("Claims")]
    public ReactiveBitArray ClaimedRewards { get; } = new(0);

    public ShortId ShortId => Instance.ItemInstance.ItemId;

    public ProgressionTrackInventoryConfig Config => (ProgressionTrackInventoryConfig)Instance.Config;

    /// <summary>Past the last level, where more experience is of no use.</summary>
    public bool IsComplete => ProgressionState.Value.Level >= Config.Levels.Length;

    /// <summary>
    /// Built on the first call and kept, so callers share the models and their live values.
    /// </summary>
    public IReadOnlyReactiveCollection<LevelModel> GetLevelModels() =>
        _levelModels ??= new(
            Config.Levels.Select(
                (level, index) => new LevelModel(this, level, Config.Levels.ElementAtOrDefault(index + 1))
            )
        );

    public bool TryGetLevelModel(int index, [NotNullWhen(true)] out LevelModel? model) =>
        (model = GetLevelModels().ElementAtOrDefault(index)) is not null;

    public bool TryGetRewardModel(int index, [NotNullWhen(true)] out RewardModel? model)
    {
        // The place counts completed levels, so 1 comes off to get the index: a reward on
        // Levels[4] is placed at 5.
        model = Config.TryGetRewardUnlockLevelTierIndex(index, out var place)
            ? GetLevelModels()[place.LevelIndex - 1].Rewards[place.TierIndex]
            : null;
        return model is not null;
    }

    /// <summary>The first district always is; another once its reward is claimed.</summary>
    public bool IsDistrictUnlocked(District district) =>
        district == District.WestEnd
        || (Config.TryGetRewardIndex(district, out var index) && ClaimedRewards.Get(index));

    public bool IsDifficultyUnlocked(Difficulty difficulty) =>
        difficulty == Difficulty.Easy
        || (Config.TryGetRewardIndex(difficulty, out var index) && ClaimedRewards.Get(index));

    public IReadOnlyReactiveProperty<bool> GetDistrictUnlockedObservable(District district) =>
        Follow(() => IsDistrictUnlocked(district));

    public IReadOnlyReactiveProperty<bool> GetDifficultyUnlockedObservable(Difficulty difficulty) =>
        Follow(() => IsDifficultyUnlocked(difficulty));

    public District GetHighestUnlockedDistrict() => GetHighestUnlocked<District>(UnlockType.District);

    public Difficulty GetHighestUnlockedDifficulty() => GetHighestUnlocked<Difficulty>(UnlockType.Difficulty);

    public bool IsTierValid(int targetTier) => Config.IsTierValid(targetTier);

    /// <summary>
    /// False if the config has no tiers or isn't a track's; an unlocked tier outside the list
    /// throws instead.
    /// </summary>
    public bool TryGetCurrentTierDefinition([NotNullWhen(true)] out ProgressionTrackInventoryConfig.TierConfig? tier)
    {
        tier = null;
        if (Instance?.Config is not ProgressionTrackInventoryConfig { MaxTier: > 0 } config)
        {
            return false;
        }

        tier =
            config.TierDefintion.ElementAtOrDefault(UnlockedTier.Value)
            ?? throw new ArgumentOutOfRangeException(
                null,
                $"TryGetCurrentTierDefinition has an invalid TierDefintion ({config.MaxTier}) for {config.Id} with tier {UnlockedTier.Value}"
            );
        return true;
    }

    public bool CanDrillMultipleSafes() => TryGetCurrentTierDefinition(out var tier) && tier.CanDrillMultipleSafes;

    /// <summary>
    /// The experience missing to a level and its price rounded to the nearest; false before the first level is done.
    /// What the backend charges is <see cref="ProgressionTrackInventoryConfig.GetCostInGoldToSkip"/>.
    /// </summary>
    public bool TryGetLevelSkipValues(
        int targetLevel,
        ProgressionTrackInventoryConfig config,
        out (int GoldCost, int XpToSkip, string? Error) values
    )
    {
        var (level, xp) = ProgressionState.Value;
        // Level numbers start at 1 and model indexes at 0. At level 0 the current index is -1,
        // which finds no model.
        if (!TryGetLevelModel(targetLevel - 1, out var target) || !TryGetLevelModel(level - 1, out var current))
        {
            values = (
                0,
                0,
                $"TryGetLevelSkipValues has no next level, or unable to fetch level model {config.Id} current {level} target {targetLevel}"
            );
            return false;
        }

        // With thresholds of 100, 200 and 300, one level done and 50 earned, level 3 lacks 600 -
        // 100 - 50 = 450.
        var missing = target.CumulativeXP - current.CumulativeXP - xp;
        // An amount of 2.5 gold rounds to 2 here, where GetCostInGoldToSkip gives 3.
        values = ((int)MathF.Round(config.CostGoldPerXP * missing), missing, null);
        return true;
    }

    /// <summary>
    /// The two sources serve only as triggers; isUnlocked reads the current values itself.
    /// </summary>
    private DerivedProperty<bool> Follow(Func<bool> isUnlocked) =>
        ProgressionState.CombineLatest(ClaimedRewards, (_, _) => isUnlocked()).ToDerivedProperty();

    /// <summary>
    /// Highest means furthest along the ladder, not the greatest enum value. At Level 4 the search
    /// runs from Levels[4] back to Levels[0] and stops at the first claimed reward of this type. If
    /// there is none, the result is the enum's zero value. T must be the enum whose names these
    /// rewards hold, or Parse fails.
    /// </summary>
    private T GetHighestUnlocked<T>(UnlockType type)
        where T : struct, Enum
    {
        var highest = Config
            .Levels.Take(Math.Max(ProgressionState.Value.Level, 0) + 1)
            .Reverse()
            .SelectMany(level => level.TierRewardIndices)
            .Select(index => Config.Rewards[index])
            .FirstOrDefault(reward => reward.UnlockType == type && ClaimedRewards.Get(reward.RewardIndex));
        return highest is null ? default : Enum.Parse<T>(highest.SerializedUnlock!);
    }
}
