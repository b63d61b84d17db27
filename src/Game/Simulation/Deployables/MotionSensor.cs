/*
 * Spots a found character for _spotDuration seconds if it is of another team and can be spotted,
 * and raises the count in NoticeSound for each new mark.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Marks whoever is near and of another team.</summary>
public sealed class MotionSensor : DeployableScanner
{
    [AutoGet]
    internal NoticeSound _noticeSound = null!;

    /// <summary>Seconds that a mark lasts.</summary>
    [Serialized]
    internal float _spotDuration = 4;

    protected override bool Find(HitboxRoot found, NetworkTeamId team)
    {
        if (team != _teamOwner.Team && found.SceneObject.Get<Spottable>() is { IsSpottable: true } spottable)
        {
            // Spotted is read before Spot is called, so that renewing a running mark does not
            // count as a new one.
            _noticeSound.Noticed += spottable.Spotted ? 0 : 1;
            spottable.Spot(_spotDuration);
        }

        return true;
    }
}
