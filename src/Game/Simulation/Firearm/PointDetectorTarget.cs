/*
 * Gathers a character's or object's optional components, so that whoever detects it needs a single
 * lookup. Any of them may be missing, and the properties then give null.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Beside hitboxes: says whose they are to whoever has them under the crosshair.</summary>
public sealed class PointDetectorTarget : Component
{
    [AutoGet]
    internal TeamOwner? _teamOwner;

    [AutoGet]
    internal StaticTeamOwner? _staticTeamOwner;

    [AutoGet]
    internal Spottable? _spottable;

    [AutoGet]
    internal Identifiable? _identifiable;

    [AutoGet]
    internal CharacterStateMachine? _characterStateMachine;

    [AutoGet]
    internal NpcSetPieceInitializer? _npcSetPieceInitializer;

    public Spottable? Spottable => _spottable;
    public Identifiable? Identifiable => _identifiable;
    public CharacterStateMachine? CharacterStateMachine => _characterStateMachine;
    public NpcSetPieceInitializer? NpcSetPieceInitializer => _npcSetPieceInitializer;

    /// <summary>
    /// Callers have to go by the result, since -1 only stands for no team.
    /// </summary>
    public bool TryGetTeamId(out int teamId)
    {
        // TeamOwner comes first; the static team counts only where there is no such component.
        var team = _teamOwner?.Team.Id ?? _staticTeamOwner?.TeamId;
        teamId = team ?? -1;
        return team is not null;
    }
}
