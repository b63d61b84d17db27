using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using Engine.Rendering;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Throws an object from the caster's eye: the longer he holds it, the farther. He alone sees where it will fly.</summary>
public sealed partial class ThrowAbility : NetworkBehaviour, IAbility, IApplyLevelModifiers
{
    private const int LinePoints = 50;
    private const float SecondsBetweenPoints = 2 * TickLoop.Seconds;
    private const float NoThrow = -1;

    /// <summary>Metres from the eye at which it appears.</summary>
    private const float ArmLength = 1;

    private readonly Vector3[] _line = new Vector3[LinePoints];

    [Serialized]
    internal NetworkObject _projectileTemplate = null!;

    /// <summary>Degrees, as seen from the caster.</summary>
    [Serialized]
    internal Vector3 _initialLocalRotation;

    /// <summary>Metres a second without any charge.</summary>
    [Serialized]
    internal float _minInitialVelocity;

    [Serialized]
    internal float _maxInitialVelocity;

    /// <summary>Seconds until it is thrown at full speed.</summary>
    [Serialized]
    internal float _maxChargeTime;

    /// <summary>Seconds from the release to the throw; 0 for none.</summary>
    [Serialized]
    internal float _throwDelayTime;

    /// <summary>Where it appears, in degrees from the line of sight.</summary>
    [Serialized]
    internal PitchYaw _offset;

    /// <summary>Where it flies, in degrees from the line of sight.</summary>
    [Serialized]
    internal PitchYaw _velocityOffset;

    [Serialized]
    internal LineRenderer _lineRenderer = null!;

    private float _throwTime = NoThrow;

    public ThrowAbility() => Level = -1;

    [Networked]
    public partial int Level { get; private set; }

    [Networked]
    public partial bool EnablePredictionLine { get; private set; }

    [Networked]
    public partial float ChargingStartTime { get; private set; }

    public AbilityCaster AbilityCaster { get; set; } = null!;

    /// <summary>If it were let go now.</summary>
    public float LaunchSpeed =>
        float.Lerp(
            _minInitialVelocity,
            _maxInitialVelocity,
            Scalars.Clamp01((Runner.SimulationTime - ChargingStartTime) / _maxChargeTime)
        );

    public void ApplyLevelModifiers(int level) => Level = level;

    /// <summary>
    /// How somebody throws it to a place who cannot see the arc: which way he looks, and how hard he throws. False if that
    /// is too near or too far.
    /// </summary>
    public bool TryAimAt(Vector3 place, out Vector3 look, out float speed)
    {
        AbilityCaster.CharacterStance.GetCameraRay(PitchYaw.Default, Vector3.UnitZ, out var eye, out _);
        var (way, height) = ((place - eye).Flat, place.Y - eye.Y);
        var distance = way.Length() - ArmLength;

        // The nearer, the flatter, since he cannot throw as softly as he likes.
        var rise = Math.Clamp((distance - 6) * 4, -4, 20);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(rise));
        var fall = distance * sine / cosine - height;
        speed = distance / cosine * MathF.Sqrt(-Application.Physics.Gravity.Y / (2 * Math.Max(fall, 0.01f)));

        (sine, cosine) = MathF.SinCos(float.DegreesToRadians(rise + _velocityOffset.Pitch));
        look = way.Normalized * cosine + Vector3.UnitY * sine;
        return speed >= _minInitialVelocity && speed <= _maxInitialVelocity;
    }

    public void EnterState(AbilityState abilityState)
    {
        switch (abilityState)
        {
            case AbilityState.Charging:
                (ChargingStartTime, EnablePredictionLine) = (Runner.SimulationTime, true);
                break;
            case AbilityState.Casting:
                EnablePredictionLine = false;
                _throwTime = Runner.SimulationTime + _throwDelayTime;
                ThrowIfDue();
                break;
            case AbilityState.Resetting:
                EnablePredictionLine = false;
                break;
        }
    }

    protected override void Spawned() => (_throwTime, _lineRenderer.Enabled) = (NoThrow, false);

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            ThrowIfDue();
        }
    }

    protected override void Render()
    {
        _lineRenderer.Enabled = EnablePredictionLine && AbilityCaster is { HasInputAuthority: true };
        if (_lineRenderer.Enabled)
        {
            DrawLine();
        }
    }

    private void ThrowIfDue()
    {
        if (_throwTime >= 0 && Runner.SimulationTime >= _throwTime)
        {
            _throwTime = NoThrow;
            Throw();
        }
    }

    private void Throw()
    {
        Aim(out var place, out var direction);
        var rotation =
            AbilityCaster.Transform.Rotation
            * Quaternion.Euler(_initialLocalRotation.X, _initialLocalRotation.Y, _initialLocalRotation.Z);
        var thrown = Runner.Spawn(
            _projectileTemplate,
            place,
            rotation,
            beforeSpawned: instance =>
            {
                AbilityCaster.DamageDealerProxy.Propagate(instance.SceneObject);
                instance.SceneObject.Require<TeamOwner>().Team = AbilityCaster.TeamOwner.Team;
                AbilityCaster.ApplyLevel(instance.SceneObject, Level);
            }
        )!;
        thrown.SceneObject.Require<RigidBody>().Velocity =
            LaunchSpeed * direction + AbilityCaster.CharacterMovement.GetWorldSpaceVelocity();
    }

    private void Aim(out Vector3 place, out Vector3 direction)
    {
        var stance = AbilityCaster.CharacterStance;
        stance.GetCameraRay(_velocityOffset, Vector3.UnitZ, out var eye, out direction);
        stance.GetCameraAxes(_offset, out _, out var forward, out _, out _);

        // Close to a wall it must not appear behind that.
        var isFree = !Application.Physics.Raycast(
            eye,
            forward,
            ArmLength,
            LayerMaskCache.AICollisionLayerMask,
            out var wall
        );
        place = eye + forward * (isFree ? ArmLength : Math.Max(0, wall.Distance - 0.1f));
    }

    private void DrawLine()
    {
        Aim(out var place, out var direction);
        var start = place - new Vector3(0, 0.05f, 0);
        var velocity = LaunchSpeed * direction + AbilityCaster.CharacterMovement.GetWorldSpaceVelocity();
        for (var point = 0; point < LinePoints; point++)
        {
            var time = point * SecondsBetweenPoints;
            _line[point] = start + velocity * time + time * time / 2 * Application.Physics.Gravity;
        }

        _lineRenderer.SetPoints(_line);
    }
}
