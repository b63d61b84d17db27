using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A side's points, and those of the best of the others.</summary>
internal readonly record struct Standing(int Own, int Rival)
{
    public static Standing Of(IEnumerable<KeyValuePair<NetworkTeamId, int>> scores, NetworkTeamId side)
    {
        var (own, rival) = (0, 0);
        foreach (var (team, points) in scores)
        {
            (own, rival) = team == side ? (points, rival) : (own, Math.Max(rival, points));
        }

        return new(own, rival);
    }

    /// <summary>A death match counts kills; everything else is played for cash.</summary>
    public (string Own, string Rival) Written(MatchModeCategory category) =>
        category is MatchModeCategory.DeathMatch or MatchModeCategory.TeamDeathMatch
            ? ($"{Own}", $"{Rival}")
            : (Millions(Own), Millions(Rival));

    private static string Millions(int dollars) =>
        CashValueConverter.ConvertToMillions(dollars / 1000f, appendSuffix: true);
}
