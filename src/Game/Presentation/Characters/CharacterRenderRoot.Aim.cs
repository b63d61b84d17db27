using Engine.Injection;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot
{
    [Inject]
    private CameraManager _cameraManager = null!;

    /// <summary>Where the firearm's alignment point is in the full aiming pose, as the hands' pivot sees it.</summary>
    private Vector3 _aimDownSightsFirearmOffset;

    /// <summary>The middle of the near plane, as the camera's pivot sees it.</summary>
    private Vector3 _cameraNearClipOffset;

    private void RenderAim()
    {
        // Only a player's own view has an eye and hands to be placed.
        if (CurrentCharacterRenderer is not { HandsPivot: { } pivot } rig)
        {
            return;
        }

        RenderLenses(rig);
        var stance = _characterStance.GetRenderOutput();
        var camera = new Pose(stance.CameraPivotLocalPosition, stance.CameraPivotLocalRotation);
        var hands = new Pose(stance.HandsPivotLocalPosition, stance.HandsPivotLocalRotation);
        var sightToEye =
            camera.TransformPoint(_cameraNearClipOffset) - hands.TransformPoint(_aimDownSightsFirearmOffset);
        rig.CameraPivot?.LocalPose = camera;
        rig.AimPivot?.LocalPose = new Pose(stance.AimPivotLocalPosition, stance.AimPivotLocalRotation);
        var aim = Scalars.Clamp01(stance.AimDownSightsFraction);
        hands = new Pose(hands.Position + aim * sightToEye, hands.Rotation);
        if (rig.FallingEye is { } eye)
        {
            var motion = _characterMovement.GetSimulationOutput();
            eye.Render(
                _characterStateMachine.CurrentState
                    is CharacterState.Dying
                        or CharacterState.BleedingOut
                        or CharacterState.Dead,
                camera.Position.Y,
                motion.IsGrounded ? 0 : -motion.PlayerRelativeVelocity.Y
            );
            hands *= Pose.Lerp(eye.ArmsOffset, Pose.Identity, aim);
        }

        pivot.LocalPose = hands;
    }

    private void RenderLenses(CharacterRenderer rig)
    {
        // There are no fields of view until a firearm is equipped, and a lens of none shows nothing.
        if (_firearmSimulator?.GetRenderOutput() is not { MainCameraFOV: > 0 } lenses)
        {
            return;
        }

        rig.Camera?.FieldOfView = lenses.MainCameraFOV;
        if (_spectatable.GetRenderOutput().CurrentlySpectated)
        {
            _cameraManager.StackedCamera.FieldOfView = lenses.StackedCameraFOV;
            _cameraManager.StackedCamera.Transform.LocalPosition = Vector3.UnitZ * lenses.StackedCameraOffset;
        }
    }

    /// <summary>Leaves the rig in its aiming pose.</summary>
    private void UpdateAimDownSightsOffsets(in AnimationRigComponents rig)
    {
        if (
            rig is
            {
                FirearmRenderer.AimDownSightsAlignmentTransform: { } alignment,
                CharacterRenderer: { HandsPivot: { } hands, Camera: { } camera },
                CharacterAnimationRenderer: { } animation,
            }
        )
        {
            animation.SampleAimDownSights();
            _aimDownSightsFirearmOffset = hands.InverseTransformPoint(alignment.Position);
            _cameraNearClipOffset = Vector3.UnitZ * camera.NearClip;
        }
    }
}
