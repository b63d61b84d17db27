/*
 * Marks the character under the local player's crosshair once he has been looked at long enough.
 * Tick reads the target and its start time from PointDetector, which has ticked before it, and
 * calls Identify on the target's Identifiable.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Tells a player, and nobody else, who it is that he looks at.</summary>
[TickAfter(typeof(PointDetector))]
public sealed class Identifier : SimulationBehaviour
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal PointDetector _pointDetector = null!;

    [Serialized]
    internal float _observeSecondsBeforeIdentified = 0.1f;

    [Serialized]
    internal float _identifiedDuration = 3;

    protected override void Tick()
    {
        var (target, since) = _pointDetector.GetRenderOutput();
        // A target without a team passes as well; only one of the player's own team is left out.
        if (
            HasInputAuthority
            && Runner.IsForward
            && target.OrNull() is { Identifiable: { } identifiable } seen
            && !(seen.TryGetTeamId(out var team) && team == _teamOwner.Team.Id)
            && Runner.SimulationTime - since > _observeSecondsBeforeIdentified
        )
        {
            // Repeated in each forward tick while he looks, so the mark lasts the full duration
            // from the last look.
            identifiable.Identify(_identifiedDuration);
        }
    }
}
