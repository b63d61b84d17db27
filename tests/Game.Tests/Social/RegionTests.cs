/*
 * Checks a region's latency, which in each case equals the mean of its two shortest round trips:
 * 410, 390 and 420 give 400.
 */
using RadazUvodarIderezi.Scripts.Social;

namespace Game.Tests.Social;

public sealed class RegionTests
{
    [Theory]
    [InlineData(25, 20, 30, 950)]
    [InlineData(25, 30, 20)]
    [InlineData(400, 410, 390, 420)]
    public void One_slow_answer_does_not_speak_for_a_region(int latency, params int[] roundTrips) =>
        PingPlayFabRegions.LatencyOf([.. roundTrips]).ShouldBe(latency);
}
