using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Knows what lies under a character's crosshair, from a look three times a second.</summary>
[TickAfter(typeof(KCCHandler), typeof(FirearmSimulator))]
public sealed class AimSensor : SimulationBehaviour
{
    private const float Period = 1 / 3f;

    private readonly List<LagCompensatedHit> _hits = new(64);

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal IFirearmHandling? _firearmSimulator;

    [AutoGet]
    internal HitboxRoot? _hitboxRoot;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Serialized]
    internal float _maxRayDistance = 1000;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    private Throttler _throttler;

    public Vector3 CameraRaycastOrigin { get; private set; }

    public Vector3 CameraRaycastDirection { get; private set; }

    /// <summary>What a bullet would meet first; null for nothing.</summary>
    public LagCompensatedHit? ClosestBulletHit { get; private set; }

    /// <summary>The nearest thing on those layers that is not part of the character himself.</summary>
    public LagCompensatedHit? GetClosestLagCompensatedHit(SmartLayerMask mask)
    {
        foreach (var hit in _hits)
        {
            var (target, isOwn) = hit.Hitbox is { } hitbox
                ? (hitbox.SceneObject, hitbox.Root == _hitboxRoot)
                : (hit.Collider!.SceneObject, hit.Collider.SceneObject == SceneObject);
            if (!isOwn && !target.IsDestroyed && mask.Contains(target.Layer))
            {
                return hit;
            }
        }

        return null;
    }

    /// <summary>All that was met on those layers, nearest first. With the sensor's own mask it is the list itself.</summary>
    public IReadOnlyList<LagCompensatedHit> GetLagCompensatedHits(SmartLayerMask mask) =>
        (int)mask == LayerMaskCache.AimSensorLayerMask
            ? _hits
            : _hits.FindAll(hit => hit.SceneObject is { IsDestroyed: false } target && mask.Contains(target.Layer));

    /// <summary>Looks now, for whoever cannot wait for the next look.</summary>
    public void Look()
    {
        _characterStance.GetCameraRay(
            _firearmSimulator?.CameraPitchYawOffset ?? PitchYaw.Default,
            Vector3.UnitZ,
            out var origin,
            out var direction
        );
        (CameraRaycastOrigin, CameraRaycastDirection) = (origin, direction);
        var isPvP = _matchLocator.TryGetInstance(out var match) && match.PlayerVersusPlayer;
        _hits.Clear();
        Runner.Hitboxes.RaycastAll(
            origin,
            direction,
            _maxRayDistance,
            Object.InputAuthority,
            _hits,
            LayerMaskCache.AimSensorLayerMask,
            HitOptions.IncludePhysics | (isPvP ? HitOptions.SubtickAccuracy : HitOptions.None)
        );
        _hits.RemoveAll(static hit => hit.IsTiedBody());
        ClosestBulletHit = GetClosestLagCompensatedHit(LayerMaskCache.BulletRaycastLayerMask);
    }

    protected override void Spawned()
    {
        // Or all of a wave would look in the same tick.
        _throttler = new(Period, Application.Random.Range(0, Period));
        _hits.Clear();
        ClosestBulletHit = null;
    }

    protected override void Tick()
    {
        if (
            Runner.IsForward
            && !IsProxy
            && _teamOwner.Team != NetworkTeamId.Civilians
            && _throttler.TryTick(Runner.DeltaTime)
        )
        {
            Look();
        }
    }
}
