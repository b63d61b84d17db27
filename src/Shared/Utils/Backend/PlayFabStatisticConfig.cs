namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>The keys of the statistics that the game keeps for itself.</summary>
public static class PlayFabStatisticConfig
{
    public const string Statistic_LastLoginTime = "LastLoginTime";
    public const string Statistic_LastOnlineTime = "LastOnlineTime";
    public const string StatisticPrefix_ProgressionTrackLevel = "ProgressionTrackLevel_";
    public const string StatisticPrefix_NumPurchases = "NumPurchases_";

    private const int MaxKeyLength = 50;

    private static readonly Dictionary<string, string> Replacements = new()
    {
        ["NumPurchases_com.ostrivo.vkts.preregistration_reward"] = "NumPurchases_preregistration_reward",
    };

    public static IReadOnlyList<string> PlayFabStatisticsList { get; } =
    [Statistic_LastOnlineTime, Statistic_LastLoginTime];

    public static void ValidateStatisticsKey(string key) => GetValidatedStatisticsKey(key);

    /// <summary>The key to send: the short form of one that is known to be too long.</summary>
    public static string GetValidatedStatisticsKey(string key)
    {
        key = Replacements.GetValueOrDefault(key, key);
        return key.Length <= MaxKeyLength
            ? key
            : throw new ArgumentException($"Playfab does not allow statistics keys greater than 50 characters: {key}");
    }
}
