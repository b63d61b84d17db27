using RadazUvodarIderezi.Scripts.Simulation.Character;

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
}
