namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Names for players who cannot type one, or do not care to.</summary>
internal static class Aliases
{
    private static readonly string[] Manners = ["Quiet", "Lucky", "Velvet", "Brass", "Sly", "Swift", "Dapper", "Cold"];
    private static readonly string[] Creatures = ["Fox", "Magpie", "Otter", "Moth", "Lynx", "Heron", "Viper", "Hare"];

    // Not the application's dice, which a match seeds alike for everybody.
    public static string Draw() => $"{Pick(Manners)}{Pick(Creatures)}{Random.Shared.Next(100, 1000)}";

    private static string Pick(string[] words) => words[Random.Shared.Next(words.Length)];
}
