/*
 * Keeps the target under the crosshair together with the time it came there. Tick asks AimSensor,
 * which has ticked before it, for the closest hit and passes its hitbox root to Detect, which
 * restarts the time only for another root. Readers go through GetRenderOutput.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Knows on whom a character's crosshair rests, and since when.</summary>
[TickAfter(typeof(AimSensor))]
public sealed class PointDetector : SimulationBehaviour
{
    [AutoGet]
    internal AimSensor _aimSensor = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    /// <summary>
    /// Kept even where the root has no target component, so that it is not looked up again in each
    /// tick.
    /// </summary>
    private HitboxRoot? _detectedHitboxRoot;
    private RenderOutput _renderOutput;

    /// <summary>Nobody, as soon as he has been despawned.</summary>
    public RenderOutput GetRenderOutput() => _detectedHitboxRoot?.HasValidObject() == true ? _renderOutput : default;

    protected override void Spawned() => Detect(null);

    protected override void Tick()
    {
        // Proxies detect nothing, and re-simulated ticks are left out so that they do not disturb
        // the start time.
        if (Runner.IsForward && !IsProxy)
        {
            var isDown = _characterStateMachine.CurrentState is CharacterState.BleedingOut or CharacterState.Dead;
            Detect(
                isDown
                    ? null
                    : _aimSensor.GetClosestLagCompensatedHit(LayerMaskCache.PointDetectorLayerMask)?.Hitbox?.Root
            );
        }
    }

    private void Detect(HitboxRoot? root)
    {
        // The same root keeps its time: seen from 10.0 and still at 10.3, it reports 10.0, even if
        // the aim went from head to spine. A look away clears it, and a look back starts anew.
        if (root is null || root != _detectedHitboxRoot)
        {
            _detectedHitboxRoot = root;
            _renderOutput = root?.SceneObject.Get<PointDetectorTarget>() is { } target
                ? new(target, Runner.SimulationTime)
                : default;
        }
    }

    /// <param name="DetectedStartTime">In simulation time; 0 for nobody.</param>
    public readonly record struct RenderOutput(PointDetectorTarget? DetectedTarget, float DetectedStartTime);
}
