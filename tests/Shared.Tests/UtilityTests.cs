namespace Shared.Tests;

public sealed class UtilityTests
{
    [Fact]
    public void Counts_come_and_go_with_their_keys()
    {
        Dictionary<char, int> counts = [];

        bool[] keysChanged =
        [
            counts.AddToCount('a', 3),
            counts.AddToCount('a', 2),
            counts.SubtractFromCount('a', 4),
            counts.SubtractFromCount('b', 1),
            counts.OffsetCount('a', -1),
            counts.OffsetCount('c', 0),
        ];

        keysChanged.ShouldBe([true, false, false, false, true, true]);
        counts.ShouldBe([new('c', 0)]);
        Should.Throw<ArgumentException>(() => counts.MergeCount(counts));
        Should.Throw<ArgumentException>(() => counts.Merge(counts));
    }

    [Fact]
    public void A_cached_sequence_runs_its_source_once_until_it_is_disposed()
    {
        var runs = 0;
        var cached = "abaacb".Select(letter => (runs++, letter).letter).Cache();

        cached.GetDuplicates().ShouldBe("aab");
        (cached.Count, runs).ShouldBe((6, 6));
        cached.Dispose();
        (cached.Count, runs).ShouldBe((6, 12));
    }

    [Theory]
    [InlineData("RM", 99, "RM", 199, -1)]
    [InlineData("GO", 100, "GO", 100, 1)]
    [InlineData("GO", 50, "CA", 80, 1)]
    public void Store_items_sort_by_a_common_price_and_then_by_position(
        string left,
        uint leftPrice,
        string right,
        uint rightPrice,
        int sign
    ) =>
        Math.Sign(
                PlayFabStoreConfig.SortByPrice(
                    new()
                    {
                        VirtualCurrencyPrices = new() { [left] = leftPrice },
                        DisplayPosition = 1,
                    },
                    new()
                    {
                        VirtualCurrencyPrices = new() { [right] = rightPrice },
                        DisplayPosition = 5,
                    }
                )
            )
            .ShouldBe(sign);

    [Fact]
    public void Keys_and_codes_are_read_as_the_backend_needs_them()
    {
        PlayFabStatisticConfig
            .GetValidatedStatisticsKey("NumPurchases_com.ostrivo.vkts.preregistration_reward")
            .ShouldBe("NumPurchases_preregistration_reward");
        Should.Throw<ArgumentException>(() => PlayFabStatisticConfig.ValidateStatisticsKey(new('k', 51)));
        new PlayFabStoreConfig.CurrencyGroup(new("go", 500)).ShouldBe(new(CurrencyCode.GO, 500));
        new PlayFabStoreConfig.CurrencyGroup(new("XX", 500)).ShouldBe(PlayFabStoreConfig.CurrencyGroup.Invalid);
    }
}
