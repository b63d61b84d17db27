using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A <see cref="SpawnPointParent"/> as a level describes it: it gets the points that these set pieces bring.</summary>
[Serializable]
public sealed class SetPieceSpawnParentConfig
{
    public string Name { get; init; } = "";
    public int[] SetPieceIndices { get; init; } = [];
    public int TeamId { get; init; }
    public MatchModeCategory[] MatchModeCategories { get; init; } = [];
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;
}
