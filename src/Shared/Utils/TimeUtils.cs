namespace RadazUvodarIderezi.Shared.Utils;

public static class TimeUtils
{
    /// <summary>Seconds to wait before a retry, with up to one more by chance, so that clients don't return together.</summary>
    public static float GetExponentialBackoff(float baseSeconds, int retryCount, float maxDuration) =>
        (float)(Math.Min(maxDuration, Math.Pow(baseSeconds, retryCount)) + Random.Shared.NextDouble());
}
