using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The field of view of a character or a camera, walls aside.</summary>
public sealed class VolumeSensor : Component
{
    [Serialized]
    internal VolumeDefine _mainFOV = new(30, 90);

    /// <summary>The view shrinks to this one towards its edges.</summary>
    [Serialized]
    internal VolumeDefine _secondMainFOV = new(15, 150);

    /// <summary>Where somebody is felt to stand without being looked at.</summary>
    [Serialized]
    internal VolumeDefine _sixthSenseFOV = new(3, 270);

    /// <summary>Where nobody is noticed at all.</summary>
    [Serialized]
    internal VolumeDefine _blindZoneFOV;

    [Serialized]
    internal float _interpolationPowerForFOV = 0.5f;

    private IProvideForwardDirectionForVolumeSensor _forwardDirectionProvider = null!;

    public Vector3 ForwardDirection => _forwardDirectionProvider.ForwardDirectionForVolumeSensor;

    /// <param name="forwardOverride">Zero stands for where it looks.</param>
    public bool IsInMainFov(Vector3 target, Vector3 forwardOverride = default)
    {
        var forward = forwardOverride == Vector3.Zero ? ForwardDirection : forwardOverride;
        var way = target - Transform.Position;
        return !IsWithinVolumeDefine(_blindZoneFOV, target, forward)
            && forward.AngleTo(way) is var angle
            && angle < _secondMainFOV.Angle * 0.5f
            && way.Length() < GetRadiusOfFOV(angle);
    }

    public bool IsInsideThreatSense(Vector3 target, Vector3 forward) =>
        !IsWithinVolumeDefine(_blindZoneFOV, target, forward) && IsWithinVolumeDefine(_sixthSenseFOV, target, forward);

    public bool IsWithinVolumeDefine(VolumeDefine cone, Vector3 target, Vector3 forward)
    {
        var way = target - Transform.Position;
        return way.LengthSquared() < cone.Radius * cone.Radius && forward.AngleTo(way) <= cone.Angle * 0.5f;
    }

    /// <summary>How far it sees at so many degrees from the middle.</summary>
    public float GetRadiusOfFOV(float angle)
    {
        var edge = _secondMainFOV.Angle / 2 - _mainFOV.Angle / 2;
        var towardsEdge = Scalars.Clamp01((Math.Abs(angle) - _mainFOV.Angle * 0.5f) / edge);
        return float.Lerp(_mainFOV.Radius, _secondMainFOV.Radius, MathF.Pow(towardsEdge, _interpolationPowerForFOV));
    }

    protected override void Awake() =>
        _forwardDirectionProvider =
            SceneObject.Get<IProvideForwardDirectionForVolumeSensor>()
            ?? throw new InvalidOperationException(
                "VolumeSensor could not find Forward Direction Provider. It will not behave properly."
            );

    /// <summary>A cone: metres, and the degrees from edge to edge.</summary>
    [Serializable]
    public readonly record struct VolumeDefine(float Radius, int Angle);
}
