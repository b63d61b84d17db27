/*
 * Lets players discover Findable objects by looking at them. On the authority, at most once in
 * each throttle period, Tick collects the hitboxes in a sphere ahead of the camera and then passes
 * them to Find. It runs after AimSensor, whose camera ray places the sphere.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Finds whatever is to be found an arm's length before a player's eyes.</summary>
[TickAfter(typeof(AimSensor))]
public sealed class ItemSensor : SimulationBehaviour
{
    private readonly List<LagCompensatedHit> _hits = new(16);

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal AimSensor _aimSensor = null!;

    /// <summary>Seconds between two looks.</summary>
    [Serialized]
    internal float _overlapSphereThrottlePeriod = 1;

    [Serialized]
    internal float _overlapSphereRadius = 1;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private Throttler _throttler;

    protected override void Spawned() => _throttler = new(_overlapSphereThrottlePeriod);

    protected override void Tick()
    {
        // The throttler stands last so that its time advances only while a player's match is in
        // progress.
        if (
            HasStateAuthority
            && _matchModeLocator.TryGetInstance(out var match)
            && match.HasValidObject()
            && match.CurrentState == MatchMode.State.InProgress
            && !_teamOwner.Team.IsNPC
            && _throttler.TryTick(Runner.DeltaTime)
        )
        {
            DetectHitboxes();
            ProcessHitboxes();
        }
    }

    private void DetectHitboxes()
    {
        _hits.Clear();
        // With a direction of length 1 and the default radius of 1, the sphere reaches from the
        // camera's origin to 2 units ahead.
        Runner.Hitboxes.OverlapSphere(
            _aimSensor.CameraRaycastOrigin + _aimSensor.CameraRaycastDirection,
            _overlapSphereRadius,
            Object.InputAuthority,
            _hits,
            LayerMaskCache.ItemSensorLayerMask
        );
    }

    /// <summary>Anything else that is nearer, also what has been found before, hides the rest.</summary>
    private void ProcessHitboxes()
    {
        foreach (var hit in _hits)
        {
            // This ends the whole loop: of an unfound item, a wall and another unfound item, only
            // the first gets Find. A hit without a hitbox ends it too.
            if (hit.Hitbox?.Root.SceneObject.Get<Findable>() is not { Found: false } findable)
            {
                return;
            }

            findable.Find();
        }
    }
}
