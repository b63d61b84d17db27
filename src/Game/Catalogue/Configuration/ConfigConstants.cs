namespace RadazUvodarIderezi.Scripts.Content;

public static class ConfigConstants
{
    /// <summary>The pings that matchmaking accepts as the wait grows, in milliseconds.</summary>
    public static ReadOnlySpan<uint> MaxPingProgression => [100, 150, 150, 200, 250, 300];

    public static uint MaxPing => MaxPingProgression[^1];
}
