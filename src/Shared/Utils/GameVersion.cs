namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>
/// Which build this is. The game's version asset and the services' title data are both made of it, so that a game and
/// services that were built together always agree. The build takes the hashes from git; without it they are "local".
/// </summary>
public static class GameVersion
{
    public const string AlphaNumericVersion = "1.0.0";
    public const string BuildVariantName = "Release";

    private static readonly string[] Stamp = ReadStamp();

    public static string CommitHash => Stamp[0];

    /// <summary>Of the code that authors the content.</summary>
    public static string AssetLookupHash => Stamp[1];

    public static string GetFullVersionString(string? titleId) =>
        Format(AlphaNumericVersion, CommitHash, titleId, BuildVariantName, AssetLookupHash);

    public static string Format(
        string version,
        string commitHash,
        string? titleId,
        string variant,
        string assetLookupHash
    ) => $"v_{version}_git_{commitHash}_pf_{titleId}_n_{variant}_a_{assetLookupHash}";

    /// <summary>Whether this build baked the packages in a folder; null if they do not say, as those of a published game.</summary>
    public static bool? HasBaked(string packages)
    {
        var stamp = Path.Combine(packages, ".baked");
        return File.Exists(stamp) ? File.ReadAllText(stamp).Trim() == string.Join(' ', Stamp) : null;
    }

    private static string[] ReadStamp()
    {
        using var stamp = new StreamReader(typeof(GameVersion).Assembly.GetManifestResourceStream("BuildStamp")!);
        return stamp.ReadLine()!.Split(' ');
    }
}
