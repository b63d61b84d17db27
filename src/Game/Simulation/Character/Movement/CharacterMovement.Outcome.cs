using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// After the controller has stepped: falls, distances, and the clock that the walking animations play from.
public sealed partial class CharacterMovement
{
    public const int LethalFallDamageAmount = 5000;

    private const float LatestTakeOff = 0.25f;
    private const float GroundProbeLift = 0.1f;
    private const float GroundProbeLength = 100;

    [AutoGet]
    internal ITakeFallDamage? _damageReceiver;

    [AutoGet]
    internal IOnJump? _characterEventPublisher;

    [AutoGet]
    internal ICarriedFirearms? _loadout;

    [Serialized]
    internal float _groundedGracePeriod = 0.2f;

    [Serialized]
    internal float _fallDamageHeightThreshold = 4;

    [Serialized]
    internal float _fallDeathHeightThreshold = 8;

    [Serialized]
    internal float _fallDamageArmTime = 0.25f;

    [Serialized]
    internal int _fallDamageAmount = 25;

    [Serialized]
    internal float _idlePlaybackSpeed = 0.005f;

    [Serialized]
    internal float _animVelocityOffset = -0.5f;

    private float _maxHeightInJump;
    private float _jumpCallTime;
    private float _jumpWeight;
    private int _knownTeleports;
    private bool _previousGrounded;

    /// <summary>When it last left the ground.</summary>
    [Networked]
    public partial float AirStartTime { get; private set; }

    [Networked]
    public partial float LocomotionTime { get; private set; }

    public float TimeInAir => Runner.SimulationTime - AirStartTime;

    /// <summary>On the ground, or off it for so short a time that it may be a stair.</summary>
    public bool IsGroundedWithGracePeriod => _kcc.FixedData.IsGrounded || TimeInAir < _groundedGracePeriod;

    /// <summary>Metres covered over the ground in the last forward tick.</summary>
    public float LateralDistanceTravelledThisTick { get; private set; }

    /// <summary>Seconds that a free fall from here would take.</summary>
    public float EstimatedTimeUntilGrounded { get; private set; }

    public Output GetSimulationOutput() =>
        new(
            GetPlayerRelativeVelocity(),
            IsGroundedWithGracePeriod,
            EstimatedTimeUntilGrounded,
            LateralDistanceTravelledThisTick * Clock.DeltaTime / Runner.DeltaTime,
            Interpolated.LocomotionTime,
            _jumpWeight,
            _kcc.FixedData.GroundNormal,
            _kcc.GroundDepth
        );

    protected override void Tick()
    {
        ref readonly var motion = ref _kcc.FixedData;
        if (!IsProxy)
        {
            TrackFall(motion);
        }

        if (Runner.IsForward)
        {
            var velocity = IsProxy ? motion.RealVelocity : motion.KinematicVelocity;
            LateralDistanceTravelledThisTick = float.Hypot(velocity.X, velocity.Z) * Runner.DeltaTime;
        }

        EstimateTimeUntilGrounded(motion);
        _jumpWeight = Math.Min(TimeInAir * 4, EstimatedTimeUntilGrounded * 2);
        if (!IsProxy && _loadout?.SprintAnimationVelocity is { } sprintVelocity)
        {
            AdvanceLocomotionTime(sprintVelocity);
        }

        if (HasStateAuthority)
        {
            AnnounceJump();
        }
    }

    private void ForgetMotion()
    {
        (_maxHeightInJump, _jumpCallTime) = (float.MinValue, float.MinValue);
        (LateralDistanceTravelledThisTick, EstimatedTimeUntilGrounded, _jumpWeight) = (0, 0, 0);
    }

    private void TrackFall(in MotionState motion)
    {
        var height = motion.Position.Y;
        var hasTakenOff = motion is { WasGrounded: true, IsGrounded: false };
        if (hasTakenOff)
        {
            AirStartTime = Runner.SimulationTime;
        }

        // Being put somewhere lower is no fall.
        var startsAfresh = hasTakenOff || motion.Teleports != _knownTeleports;
        _maxHeightInJump = startsAfresh ? height : Math.Max(_maxHeightInJump, height);
        _knownTeleports = motion.Teleports;

        var fall = _maxHeightInJump - height;
        var hasLanded = motion is { WasGrounded: false, IsGrounded: true };
        if (hasLanded && fall > _fallDamageHeightThreshold && TimeInAir > _fallDamageArmTime && Runner.IsForward)
        {
            var amount = fall > _fallDeathHeightThreshold ? LethalFallDamageAmount : _fallDamageAmount;
            _damageReceiver?.TakeFallDamage(amount, motion.Position + Vector3.UnitY, motion.Position);
        }
    }

    private void EstimateTimeUntilGrounded(in MotionState motion)
    {
        // On the edge of a stair the ray would find the one below, and the figure would half jump all the way up.
        if (motion.IsGrounded)
        {
            EstimatedTimeUntilGrounded = 0;
            return;
        }

        var physics = Application.Physics;
        var origin = motion.Position + Vector3.UnitY * GroundProbeLift;
        if (
            physics.Raycast(
                origin,
                -Vector3.UnitY,
                GroundProbeLength,
                LayerMaskCache.PlayerCollisionLayerMask,
                out var hit
            )
        )
        {
            EstimatedTimeUntilGrounded = NewtonianPhysicsUtils.GetTimeToTravelDistance(
                motion.Position.Y - hit.Point.Y,
                -physics.Gravity.Y
            );
        }
    }

    private void AdvanceLocomotionTime(float sprintVelocity)
    {
        var velocity = GetPlayerRelativeVelocity();
        var speed = velocity.Length();
        var divisor = Math.Min(Math.Max(speed + _animVelocityOffset, 1), sprintVelocity);
        var delta = (velocity.Z > -0.1f ? 1 : -1) * speed * Runner.DeltaTime / divisor * (1 - _jumpWeight);
        if (!float.IsFinite(delta))
        {
            _logger.LogError("Invalid locomotionTime delta: {Delta}", delta);
            LocomotionTime = 0;
            return;
        }

        LocomotionTime += delta == 0 ? _idlePlaybackSpeed : delta;
    }

    private void AnnounceJump()
    {
        var isGrounded = IsGroundedWithGracePeriod;
        if (_previousGrounded && !isGrounded && Runner.SimulationTime - _jumpCallTime <= LatestTakeOff)
        {
            _characterEventPublisher?.OnJump();
        }

        _previousGrounded = isGrounded;
    }

    /// <summary>How it moves, for its animations. The distance is that of the last tick.</summary>
    /// <param name="GroundNormal">Straight up in the air.</param>
    /// <param name="GroundDepth">How far below its place the ground is there.</param>
    public readonly record struct Output(
        Vector3 PlayerRelativeVelocity,
        bool IsGrounded,
        float EstimatedTimeUntilGrounded,
        float LateralDistanceTravelled,
        float LocomotionTime,
        float JumpWeight,
        Vector3 GroundNormal,
        float GroundDepth
    );
}
