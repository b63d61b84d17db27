/*
 * Holds a parent's team, modes, pose and set pieces as scene objects, and turns them into a plain
 * SetPieceSpawnParentConfig from which the real parent can be built.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Stands for a <see cref="SpawnPointParent"/> while a level is authored.</summary>
public sealed class SpawnPointParentProxy : Component
{
    [AutoGet]
    internal StaticTeamOwner _staticTeamOwner = null!;

    [field: Serialized]
    public MatchModeCategory[] MatchModeCategories { get; init; } = [];

    /// <summary>The set pieces that may bring its points.</summary>
    [field: Serialized]
    public SetPiece[] PotentialSetPieces { get; init; } = [];

    public StaticTeamOwner StaticTeamOwner => _staticTeamOwner;

    /// <summary>
    /// The caller's indexOf must number the set pieces as AfterSpawnPointSpawned will later report
    /// them, because parents are looked up by that index.
    /// </summary>
    public SetPieceSpawnParentConfig ToConfig(Func<SetPiece, int> indexOf) =>
        new()
        {
            Name = SceneObject.Name,
            SetPieceIndices = [.. PotentialSetPieces.Select(indexOf)],
            TeamId = _staticTeamOwner.TeamId,
            MatchModeCategories = MatchModeCategories,
            Position = Transform.Position,
            Rotation = Transform.Rotation,
        };
}
