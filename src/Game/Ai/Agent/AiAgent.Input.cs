using Engine.Content;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed partial class AiAgent
{
    /// <summary>Per second squared.</summary>
    [Serialized]
    internal float _aimDirectionSpringStrength = 100;

    /// <summary>The share of its speed that the aim keeps from tick to tick.</summary>
    [Serialized]
    internal float _aimDirectionSpringDampening = 0.75f;

    private Vector3 _aimDirectionVelocity;

    public NetworkCharacterInput GetInput()
    {
        var input = NetworkCharacterInputHelper.Default;
        if (Status is not { } status)
        {
            return input;
        }

        var facing = status.ForwardDir;
        if (_aiMovementController.TryGetMovementDir(out var way))
        {
            facing = way;
            input.DesiredMovementFraction =
                new Vector2(Vector3.Dot(way, Transform.Right), Vector3.Dot(way, Transform.Forward))
                * _aiMovementController.GetMovementSpeedFactor();
        }

        var aim = _aiShootingController.TryGetAimDir(out var target) ? target : facing;
        input.AimDelta = CalculatePitchYawDelta(ApplyAimDampening(aim, status), status);
        _aiShootingController.AddRecoilCompensation(ref input.AimDelta, Runner.SimulationTime);
        input.DesiresFiring = _aiShootingController.WantsToShoot;

        var states = status.CharacterStateMachine;
        if (
            _characterStateChangeRequestProcessor.ActionNotFinished
            && (states.Duration is not { } duration || states.TimeSinceEnteredState < duration)
        )
        {
            input.DesiredCharacterState = _characterStateChangeRequestProcessor.GetActionState();
        }

        input.DesiresCrouching =
            _collectedAiOutput.Crouching && input.DesiredCharacterState != CharacterState.Sprinting;
        return input;
    }

    /// <summary>The whole turn from the barrel to the direction.</summary>
    private static PitchYaw CalculatePitchYawDelta(Vector3 direction, AiAgentStatus status)
    {
        var yaw = DegreesTowards(status.BarrelRight);
        if (Vector3.Dot(direction, status.BarrelForward) < 0)
        {
            yaw = (yaw >= 0 ? 180 : -180) - yaw;
        }

        return new(-DegreesTowards(status.BarrelUp), yaw);

        float DegreesTowards(Vector3 axis) =>
            float.RadiansToDegrees(MathF.Asin(Math.Clamp(Vector3.Dot(direction, axis), -1, 1)));
    }

    /// <summary>Where a barrel on a spring gets to in this tick: it swings round, and trails a target that runs.</summary>
    private Vector3 ApplyAimDampening(Vector3 wanted, AiAgentStatus status)
    {
        var (barrel, seconds) = (status.BarrelForward, Runner.DeltaTime);
        var step =
            _aimDirectionVelocity * seconds
            + (wanted - barrel) * (0.5f * _aimDirectionSpringStrength * seconds * seconds);
        _aimDirectionVelocity = step * (_aimDirectionSpringDampening / seconds);
        return (barrel + step).Normalized;
    }
}
