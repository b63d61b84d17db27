namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>No region is near enough for a fair match.</summary>
/// <param name="lowestPing">In milliseconds.</param>
/// <param name="lowestPingRegion">None if there is no region at all.</param>
public sealed class PingTooHighException(int lowestPing, string? lowestPingRegion)
    : Exception($"LowestPing: {lowestPing}, LowestPingRegion: {lowestPingRegion}")
{
    public int LowestPing => lowestPing;
    public string? LowestPingRegion => lowestPingRegion;
}
