using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Marks whoever is near and of another team.</summary>
public sealed class MotionSensor : DeployableScanner
{
    /// <summary>Seconds that a mark lasts.</summary>
    [Serialized]
    internal float _spotDuration = 4;

    protected override bool Find(HitboxRoot found, NetworkTeamId team)
    {
        if (team != _teamOwner.Team)
        {
            found.SceneObject.Get<Spottable>()?.Spot(_spotDuration);
        }

        return true;
    }
}
