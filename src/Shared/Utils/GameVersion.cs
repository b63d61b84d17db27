using System.Reflection;

namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>
/// Which build this is. The game's version asset and the services' title data are both made of it, so that a game and
/// services that were built together always agree. A release sets the hashes: -p:CommitHash=… -p:AssetLookupHash=….
/// </summary>
public static class GameVersion
{
    public const string AlphaNumericVersion = "1.0.0";
    public const string BuildVariantName = "Release";

    public static string CommitHash { get; } = Stamp(nameof(CommitHash));
    public static string AssetLookupHash { get; } = Stamp(nameof(AssetLookupHash));

    public static string GetFullVersionString(string? titleId) =>
        Format(AlphaNumericVersion, CommitHash, titleId, BuildVariantName, AssetLookupHash);

    public static string Format(
        string version,
        string commitHash,
        string? titleId,
        string variant,
        string assetLookupHash
    ) => $"v_{version}_git_{commitHash}_pf_{titleId}_n_{variant}_a_{assetLookupHash}";

    private static string Stamp(string key) =>
        typeof(GameVersion)
            .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
            .Single(stamp => stamp.Key == key)
            .Value
            is { Length: > 0 } value
            ? value
            : "local";
}
