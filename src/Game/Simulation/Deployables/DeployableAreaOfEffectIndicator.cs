/*
 * Sizes a disc on every rendered frame from the stats and networked times of its deployable, and
 * shows it only while the spectated player is on the same team. It keeps no progress of its own,
 * so the size is right whenever a peer starts to draw it.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Draws how far a deployable reaches, for its own team. The disc grows as it awakes and shrinks as it ends.</summary>
public sealed class DeployableAreaOfEffectIndicator : SimulationBehaviour
{
    [AutoGet]
    internal AbilityDeployable _abilityDeployable = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    /// <summary>A disc one metre across.</summary>
    [Serialized]
    internal SceneObject _areaOfEffectSceneObject = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    protected override void Render()
    {
        if (!_abilityDeployable.HasValidObject() || !_abilityDeployable.TryGetStats(out var stats))
        {
            return;
        }

        _areaOfEffectSceneObject.IsActive =
            _simulationModel.SpectatedPlayer.Value?.TeamOwnerModel.TeamId.Value == _teamOwner.Team.Id;
        // The range is a radius, so a range of 4 makes a disc 8 wide. The clamp holds it at full
        // width between growing and shrinking.
        var width = 2 * stats.Range * Scalars.Clamp01(ShareAt(Runner.SimulationRenderTime, stats.ActivationDelay));
        var disc = _areaOfEffectSceneObject.Transform;
        disc.LocalScale = new(width, disc.LocalScale.Y, width);
    }

    /// <summary>
    /// Not clamped here. With a start of 10, an end of 30, a delay of 2 and a fading of 3, time 9
    /// gives 0.5, time 20 gives 6 and time 31.5 gives 0.5.
    /// </summary>
    private float ShareAt(float time, float activationDelay)
    {
        var (start, end, fading) = (
            _abilityDeployable.ActivationTime,
            _abilityDeployable.DeactivationTime,
            _abilityDeployable.TimeBetweenDemolishAndDespawn
        );
        // The floor of 0.01 avoids a division by zero when there is no delay.
        return time < end ? 1 - (start - time) / Math.Max(activationDelay, 0.01f) : (fading + end - time) / fading;
    }
}
