using Engine.Content;
using Engine.Injection;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace RadazUvodarIderezi.Scripts.Simulation;

public sealed partial class PlayerCharacterInput
{
    private const float LimitedAssistDistance = 10;
    private const float AssistDistance = 50;

    [AutoGet]
    internal IAimAssist? _aimAssist;

    [Inject]
    private ControllerMapModel _controllerMap = null!;

    [Inject]
    private GyroControl _gyroControl = null!;

    private AimAssistSystem.InputOutput _aimAssistInputOutput;
    private float _lastVisibleLockedTargetTime;

    /// <summary>Whether the crosshair is near an enemy on whom the player is helped to aim.</summary>
    private bool _isNearTarget;

    private void ReadLook(ref NetworkCharacterInput input)
    {
        var stance = _characterStance.GetRenderOutput();
        var sensitivity = float.Lerp(
            _settings.FloatControlSettings.AimSensitivityNew.Value.Value,
            _settings.FloatControlSettings.AimDownSightsSensitivity.Value.Value,
            stance.AimDownSightsFraction
        );
        var pitch = ReadAxis(LookY, ControllerLookY, sensitivity);
        var turn = new PitchYaw(
            _settings.ControlSettings.InvertLookEnabled.Value.Value ? pitch : -pitch,
            ReadAxis(LookX, ControllerLookX, sensitivity)
        );
        if (_gyroControl.GyroEnabled)
        {
            turn += _gyroControl.GetDeltaPitchYaw();
        }

        _isNearTarget = false;
        input.AimDelta += _aimAssist is null ? turn : Assist(_aimAssist, turn, stance);
        if (_settings.ControlSettings.FastTurn.Value.Value)
        {
            input.FastTurn += (sbyte)(
                _player[FastTurnRight].WasDoublePressed ? 1
                : _player[FastTurnLeft].WasDoublePressed ? -1
                : 0
            );
        }
    }

    private float ReadAxis(int pointer, int stick, float sensitivity) =>
        _player[stick].Value is not 0 and var tilt
            ? tilt * _controllerMap.Sensitivity.Value
            : _player[pointer].Value * sensitivity;

    private PitchYaw Assist(IAimAssist assist, PitchYaw turn, in CharacterStance.Output stance)
    {
        ref var assisted = ref _aimAssistInputOutput;
        var previousTarget = assisted.LockedTarget;
        var isLimited = _settings.ShootModeSettings.LimitAutoFireDistanceEnabled.Value.Value;
        assisted.MaxDistance = isLimited ? LimitedAssistDistance : AssistDistance;
        assisted.AimDelta = turn;
        assisted.AimDownSightsFraction = stance.AimDownSightsFraction;
        assisted.AimDownSightsFractionDelta = stance.AimDownSightsFractionDelta;
        assist.ApplyAimAssist(ref assisted);

        var now = Runner.SimulationRenderTime;
        var isAssisted =
            _settings.ControlSettings.AimAssistEnabled.Value.Value
            && _characterStateMachine.CurrentState != CharacterState.Casing;
        if (
            isAssisted
            && assisted is { LockedTarget: { } target, ClosestCapsuleEvaluation: { } closest }
            && target != previousTarget
        )
        {
            _characterStance.GetCameraRay(
                new PitchYaw(closest.ClosestPointOnCapsule),
                Vector3.UnitZ,
                out var eye,
                out var direction
            );
            if (
                Application.Physics.Raycast(
                    eye,
                    direction,
                    closest.DistanceToCapsule,
                    LayerMaskCache.DefaultLayerMask,
                    out _
                )
            )
            {
                assisted.LockedTarget = null;
                return turn;
            }

            _lastVisibleLockedTargetTime = now;
        }

        if (
            assisted.LockedTarget is not null
            && now > _lastVisibleLockedTargetTime + assist.AutoAimDownSightsHiddenTargetLockDuration
        )
        {
            assisted.LockedTarget = null;
            return turn;
        }

        _isNearTarget = isAssisted && assisted is { LockedTarget: not null, DesireAutoAimDownSights: true };
        return isAssisted ? assisted.AimDelta : turn;
    }
}
