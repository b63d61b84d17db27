using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Fires when somebody of the right team enters its volume; without a team of its own, for any collider.</summary>
public sealed class TriggerOnTriggerEnter : Component
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    [Serialized]
    internal StaticTeamOwner? _teamOwner;

    [Serialized]
    internal TeamType _triggerTeamType;

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            _teamOwner is null
            || (
                other.SceneObject.GetInParents<TeamOwner>() is { } visitor
                && visitor.HasValidObject()
                && NetworkTeamId.IsValidTeamType(_triggerTeamType, _teamOwner.NetworkTeam, visitor.Team)
            )
        )
        {
            _triggerBehaviour.Trigger();
        }
    }
}
