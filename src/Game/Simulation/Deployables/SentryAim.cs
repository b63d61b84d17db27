/*
 * Splits the aiming between a slow look and a quick turn, joined by _target. The IAiAgent tick
 * looks for a target every 0.2 seconds through Find, and GetInput turns by a limited step towards
 * it, or along a sweep around _homeYaw when there is none. Nothing is turned or fired here
 * directly: the result is a NetworkCharacterInput for others to carry out. While the deployable is
 * inactive, a look clears the target and the input stays at its default.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Turns a sentry gun to the nearest opponent that it sees and fires at him; otherwise it sweeps its sector.</summary>
public sealed class SentryAim : SimulationBehaviour, IAiAgent
{
    private const float SecondsBetweenLooks = 0.2f;
    private const float SweepDegrees = 50;
    private const float DegreesOnTarget = 4;

    private readonly List<LagCompensatedHit> _hits = new(64);

    [AutoGet]
    internal AbilityDeployable _abilityDeployable = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal ICarriedFirearms _loadout = null!;

    /// <summary>How fast it turns.</summary>
    [Serialized]
    internal float _degreesPerSecond = 200;

    private Throttler _throttler = new(SecondsBetweenLooks);
    private Hitbox? _target;
    private float _homeYaw;

    /// <summary>
    /// Switches nothing: Tick and GetInput ask the deployable itself whether it is active.
    /// </summary>
    public void EnableAI() { }

    public void DisableAI() { }

    void IAiAgent.Tick(float deltaTime)
    {
        if (_throttler.TryTick(deltaTime))
        {
            // A look that finds nobody clears the old target, so one that has gone behind cover is
            // aimed at only until the next look.
            _target =
                _abilityDeployable.IsActive && _abilityDeployable.TryGetStats(out var stats) ? Find(stats.Range) : null;
        }
    }

    public NetworkCharacterInput GetInput()
    {
        var input = NetworkCharacterInputHelper.Default;
        if (!_abilityDeployable.IsActive)
        {
            return input;
        }

        var look = _kcc.FixedData;
        // The sine takes seconds as radians, so a full sweep lasts about 6.3 seconds and moves at
        // up to 50 degrees a second, which is just what a quarter of the default 200 allows below.
        var wanted = _target is null
            ? new PitchYaw(0, _homeYaw + SweepDegrees * MathF.Sin(Runner.SimulationTime))
            : Towards(_target.Position);
        var step = _degreesPerSecond * Runner.DeltaTime * (_target is null ? 0.25f : 1);
        // Yaw goes the shorter way round: from 350 to 10 it is 20 degrees, not -340.
        var (pitch, yaw) = (wanted.Pitch - look.LookPitch, Scalars.DeltaAngle(look.LookYaw, wanted.Yaw));
        input.AimDelta = new PitchYaw(Math.Clamp(pitch, -step, step), Math.Clamp(yaw, -step, step));
        // The error is the one before this tick's turn, so the gun fires only if it already
        // pointed within 4 degrees of the target.
        input.DesiresFiring = _target is not null && float.Hypot(pitch, yaw) < DegreesOnTarget;
        input.DesiredCharacterState =
            _loadout.AmmoInMagazine == 0 ? CharacterState.Reloading : input.DesiredCharacterState;
        return input;
    }

    protected override void Spawned() => (_target, _homeYaw) = (null, Transform.Rotation.EulerAngles.Y);

    private PitchYaw Towards(Vector3 point)
    {
        _characterStance.GetCameraRay(PitchYaw.Default, Vector3.UnitZ, out var eye, out _);
        var way = point - eye;
        // Pitch is negative upwards and yaw is 0 along +Z: a point 1 m above the eye and 1 m along
        // +X gives -45 and 90.
        return new(
            float.RadiansToDegrees(MathF.Atan2(-way.Y, float.Hypot(way.X, way.Z))),
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z))
        );
    }

    private Hitbox? Find(float range)
    {
        _characterStance.GetCameraRay(PitchYaw.Default, Vector3.UnitZ, out var eye, out _);
        _hits.Clear();
        Runner.Hitboxes.OverlapSphere(eye, range, PlayerRef.None, _hits, LayerMaskCache.PlayerLayerMask);
        foreach (var hit in _hits)
        {
            // Only the chest stands for a character, and the first that passes is taken, so the
            // order of _hits decides between several. A character without a Spottable passes; one
            // that has it but cannot be spotted does not. The ray is cast last, for those who
            // passed the rest, and anything it meets before the chest rules the target out.
            if (
                hit.Hitbox is { SceneObject.Name: "Chest" } chest
                && chest.Root.SceneObject.Get<TeamOwner>() is { } owner
                && _teamOwner.Team.IsOpponentTeamOf(owner.Team)
                && chest.Root.SceneObject.Get<IVitality>() is { IsAliveAndNotDowned: true }
                && chest.Root.SceneObject.Get<Spottable>() is not { IsSpottable: false }
                && !Application.Physics.Raycast(
                    eye,
                    chest.Position - eye,
                    Vector3.Distance(chest.Position, eye),
                    LayerMaskCache.LineOfSightRaycastLayerMask,
                    out _
                )
            )
            {
                return chest;
            }
        }

        return null;
    }
}
