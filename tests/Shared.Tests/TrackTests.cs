/*
 * Tests a progression track on a small hand-written ladder: rewards, prices, opened districts,
 * side job slots and the bit array that stores claims. Most tests set the live component's level,
 * tier or claims and read what its observables and price methods make of them. Reward indices tie
 * it together, since the same number is the place in Rewards, the entry in TierRewardIndices and
 * the bit in ClaimedRewards.
 */
using static RadazUvodarIderezi.Shared.Inventory.ProgressionTrackRewardState;

namespace Shared.Tests;

public sealed class TrackTests
{
    /// <summary>
    /// Levels[i] pays out on reaching level i + 1, and the position within TierRewardIndices is the
    /// tier. Reward 2 is second in Levels[1], so it needs level 2 and tier 1.
    /// </summary>
    private const string Ladder = """
        {"Id":"T","CostGoldPerXP":0.5,"SideJobSlots":[],
         "Levels":[{"Xp":100,"TierRewardIndices":[0]},{"Xp":150,"TierRewardIndices":[1,2]},{"Xp":200,"TierRewardIndices":[3]}],
         "Rewards":[{"UnlockType":"District","Unlock":"Downtown"},{"UnlockType":"Difficulty","Unlock":"Hard"},{},{"UnlockType":"District","Unlock":"Shaw"}],
         "TierDefintion":[{},{"CostToUpgrade":40},{"CostToUpgrade":2}]}
        """;

    private readonly ProgressionTrackComponent _track = new()
    {
        Instance = new(Json.Read<ProgressionTrackInventoryConfig>(Ladder), new()),
    };

    [Fact]
    public void A_reward_needs_its_level_and_then_its_tier()
    {
        _track.TryGetRewardModel(2, out var reward).ShouldBeTrue();
        List<ProgressionTrackRewardState> states = [];
        reward.GetRewardState().Subscribe(states.Add);

        // One Xp short of the 150 that level 1 asks for. The reward stays locked, and the
        // unchanged state is not published again.
        _track.ProgressionState.Value = new(1, 149);
        states.ShouldBe([Locked]);
        _track.ProgressionState.Value = new(2, 0);
        _track.UnlockedTier.Value = 1;
        _track.ClaimedRewards.SetTrue(2);

        states.ShouldBe([Locked, ClaimableAfterTierUpgrade, Claimable, Claimed]);
    }

    [Fact]
    public void Skipping_and_tiers_have_their_prices()
    {
        _track.TryGetLevelSkipValues(1, _track.Config, out _).ShouldBeFalse();
        _track.ProgressionState.Value = new(2, 195);

        _track.TryGetLevelSkipValues(3, _track.Config, out var skip).ShouldBeTrue();

        // Level 2 asks for 200 Xp and 195 are there, so 5 are missing. At 0.5 gold each that is
        // 2.5, which the level model below shows as 3.
        skip.ShouldBe((2, 5, null));
        _track.GetLevelModels()[2].OutstandingXpCostInGold.Value.ShouldBe(3);
        // Adds up the steps: 40 for tier 1 and 2 for tier 2. Going down costs nothing, and tier 3
        // is not defined, so it throws.
        _track.Config.GetCostToUpgradeTier(0, 2).ShouldBe(42);
        _track.Config.GetCostToUpgradeTier(2, 1).ShouldBe(0);
        Should.Throw<ArgumentException>(() => _track.Config.GetCostToUpgradeTier(1, 3));
    }

    [Fact]
    public void Places_open_when_their_reward_is_claimed()
    {
        var proxy = new ProxySafeComponent { ProxySafeIdFormat = "{district}_{difficulty}" };
        _track.ProgressionState.Value = new(3, 0);
        var isShawOpen = _track.GetDistrictUnlockedObservable(District.Shaw);
        // Level 3 has reached all rewards, but a district opens only on the claim. Until then the
        // proxy falls back on WestEnd and Easy.
        isShawOpen.Value.ShouldBeFalse();
        proxy.Evaluate(_track).Value.ShouldBe("WestEnd_Easy");

        // 11 is binary 1011: rewards 0, 1 and 3 are claimed, which are Downtown, Hard and Shaw.
        // The observable taken earlier must follow.
        Json.Fill(_track.ClaimedRewards, """{"Blocks":[11]}""");

        proxy.Evaluate(_track).Value.ShouldBe("Shaw_Hard");
        isShawOpen.Value.ShouldBeTrue();
        Enum.GetValues<District>()
            .Where(_track.IsDistrictUnlocked)
            .ShouldBe([District.WestEnd, District.Downtown, District.Shaw]);
        // Downtown is in Levels[0] and Shaw in Levels[2]. From -1 only the first is in view; from
        // 0 the entry two places on is too. WestEnd is no reward and so is not listed.
        _track.Config.GetVisibleDistrictsForLevel(-1).ShouldBe([District.Downtown]);
        _track.Config.GetVisibleDistrictsForLevel(0).ShouldBe([District.Downtown, District.Shaw]);
    }

    /// <summary>
    /// The part must occur literally in Ladder, otherwise Replace changes nothing and the expected
    /// exception does not come.
    /// </summary>
    [Theory]
    [InlineData("[1,2]", "[1,0]", "Cannot use the same reward index more than once: 0")]
    [InlineData("\"SideJobSlots\":[],", "", "SideJobSlots not deserialized properly")]
    public void A_faulty_track_fails_to_load(string part, string fault, string message) =>
        Should
            .Throw<InvalidOperationException>(() =>
                Json.Read<ProgressionTrackInventoryConfig>(Ladder.Replace(part, fault))
            )
            .Message.ShouldBe(message);

    /// <summary>
    /// The season has 30 days. Half of it puts the start on day 15, inclusive, and EndTimeFactor
    /// counts back from the end: 30 - 7.5 is day 22.5. Level 6 is above MaxLevel, which hides the
    /// slot.
    /// </summary>
    [Theory]
    [InlineData(14.99, 5, SideJobSlot.State.Inactive)]
    [InlineData(15, 5, SideJobSlot.State.Active)]
    [InlineData(22.5, 6, SideJobSlot.State.Hidden)]
    [InlineData(22.51, 5, SideJobSlot.State.Inactive)]
    public void A_slot_is_open_in_its_part_of_the_season_and_its_levels(double day, int level, SideJobSlot.State state)
    {
        var slot = new SideJobSlot
        {
            StartTimeFactor = 0.5f,
            EndTimeFactor = 0.25f,
            DurationFactor = 0.9f,
            MinLevel = 5,
            MaxLevel = 5,
        };
        var (start, end) = (new DateTime(2030, 3, 1), new DateTime(2030, 3, 31));

        slot.GetState(start, end, start.AddDays(day), level).ShouldBe(state);
        // The duration is 0.9 of 30, or 27 days. From each of these days that runs past the
        // season, so the expiry is cut to its end.
        slot.GetSideJobExpiryTime(start.AddDays(day), start, end).ShouldBe(end);
    }

    [Fact]
    public void Bits_grow_when_they_are_read_and_then_are_no_longer_one_block()
    {
        var bits = new ReactiveBitArray();
        // Bit 63 is the last of the first 64-bit block, so the array still has one block.
        bits.SetTrue(63);
        bits.GetFirstBlock().ShouldBe(1ul << 63);

        // Merely reading bit 70 adds a second block. GetFirstBlock then throws, because one number
        // can no longer hold all the bits.
        bits.Get(70).ShouldBeFalse();

        (bits.GetCapacity(), bits.Get(63)).ShouldBe((128, true));
        Should.Throw<InvalidOperationException>(() => bits.GetFirstBlock());
    }
}
