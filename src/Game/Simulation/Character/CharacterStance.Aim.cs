using Engine.Content;
using Engine.Mathematics;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

// The pivot at the neck, from which the camera, the hands and every shot are derived.
public sealed partial class CharacterStance : IProvideModelOutput<CharacterStance.Model>
{
    private const float SteepestPitch = 88;

    private readonly Model _model = new();

    [AutoGet]
    internal IFirearmHandling? _firearmSimulator;

    [AutoGet]
    internal Spectatable? _spectatable;

    [Serialized]
    internal Vector3 _standingAimPivotPoint;

    [Serialized]
    internal Vector3 _crouchingAimPivotPoint;

    [Serialized]
    internal Vector3 _cameraOffset;

    [Serialized]
    internal Vector3 _handsOffset;

    private Output _simulationOutput;
    private Output _renderOutput;

    public Vector3 ForwardDirectionForVolumeSensor =>
        Object is { IsValid: true }
            ? Vector3.TransformNormal(Vector3.UnitZ, GetAimPivotMatrix(PitchYaw.Default))
            : Transform.Forward;

    public static Quaternion GetLocalRotation(PitchYaw aimOffset, float pitch) =>
        Quaternion.Euler(Math.Clamp(aimOffset.Pitch + pitch, -SteepestPitch, SteepestPitch), aimOffset.Yaw);

    public Model GetModel() => _model;

    public Output GetSimulationOutput() => _simulationOutput;

    public Output GetRenderOutput() => _renderOutput;

    /// <summary>Where the aim turns at the present height, in the character's space.</summary>
    public Vector3 GetAimPivotPosition() => PivotAt(CrouchFraction);

    /// <summary>Takes what turns with the aim from the pivot's space into the world.</summary>
    public Matrix4x4 GetAimPivotMatrix(PitchYaw aimOffset) =>
        Matrix4x4.CreateFromQuaternion(GetLocalRotation(aimOffset, _kcc.RenderData.LookPitch))
        * Matrix4x4.CreateTranslation(GetAimPivotPosition())
        * Transform.LocalToWorld;

    public void GetCameraRay(
        PitchYaw aimOffset,
        Vector3 shotLocalDirection,
        out Vector3 shotOrigin,
        out Vector3 shotDirection
    )
    {
        var pivot = GetAimPivotMatrix(aimOffset);
        shotOrigin = Vector3.Transform(_cameraOffset, pivot);
        shotDirection = Vector3.TransformNormal(shotLocalDirection, pivot);
    }

    public void GetCameraAxes(
        PitchYaw aimOffset,
        out Vector3 origin,
        out Vector3 forward,
        out Vector3 right,
        out Vector3 up
    )
    {
        var pivot = GetAimPivotMatrix(aimOffset);
        origin = Vector3.Transform(_cameraOffset, pivot);
        forward = Vector3.TransformNormal(Vector3.UnitZ, pivot);
        right = Vector3.TransformNormal(Vector3.UnitX, pivot);
        up = Vector3.TransformNormal(Vector3.UnitY, pivot);
    }

    protected override void Tick() =>
        _simulationOutput = Describe(
            CrouchFraction,
            AimDownSightsFraction,
            _kcc.FixedData.LookPitch,
            _simulationOutput
        );

    protected override void PublishOutputs()
    {
        var look = _kcc.RenderData.LookPitch;
        _renderOutput = Describe(Interpolated.CrouchFraction, Interpolated.AimDownSightsFraction, look, _renderOutput);
        _model.AimDownSightsOn.Value =
            AimDownSightsFraction > 0 && _spectatable?.GetRenderOutput().ViewContext == ViewContext.FirstPersonView;
    }

    private Vector3 PivotAt(float crouch) =>
        Vector3.Lerp(_standingAimPivotPoint, _crouchingAimPivotPoint, Scalars.Clamp01(crouch));

    private Output Describe(float crouch, float aimDownSights, float pitch, in Output previous)
    {
        var pivot = PivotAt(crouch);
        var camera = GetLocalRotation(_firearmSimulator?.CameraPitchYawOffset ?? PitchYaw.Default, pitch);
        var firearm = GetLocalRotation(_firearmSimulator?.FirearmPitchYawOffset ?? PitchYaw.Default, pitch);
        return new Output(
            TurnFraction,
            _yawDelta,
            crouch,
            aimDownSights,
            aimDownSights - previous.AimDownSightsFraction,
            pivot,
            firearm,
            pivot + Vector3.Transform(_cameraOffset, camera),
            camera,
            pivot + Vector3.Transform(_handsOffset, firearm),
            firearm
        );
    }

    /// <summary>The stance in one tick or one frame; the deltas are since the one before.</summary>
    public readonly record struct Output(
        float TurnFraction,
        float YawDelta,
        float CrouchFraction,
        float AimDownSightsFraction,
        float AimDownSightsFractionDelta,
        Vector3 AimPivotLocalPosition,
        Quaternion AimPivotLocalRotation,
        Vector3 CameraPivotLocalPosition,
        Quaternion CameraPivotLocalRotation,
        Vector3 HandsPivotLocalPosition,
        Quaternion HandsPivotLocalRotation
    );

    /// <summary>How the character holds his firearm.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> AimDownSightsOn { get; } = new();
    }
}
