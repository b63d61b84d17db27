using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// Above the pivots of a first-person rig: lets eye and hands sink to the floor while the character is down, and dip
/// when he lands.
/// </summary>
public sealed class FallingEye : Component
{
    private const float FallSeconds = 0.55f;
    private const float RiseSeconds = 0.7f;
    private const float HeightOnFloor = 0.42f;
    private const float RollDegrees = 14;
    private const float SoftFall = 1;
    private const float DipPerSpeed = 0.014f;
    private const float DeepestDip = 0.09f;
    private const float DipSeconds = 0.06f;
    private const float ArmsLag = 0.02f;
    private const float ArmsDipSeconds = 0.085f;
    private const float ArmsDip = 0.7f;
    private const float ArmsDegrees = 2.5f;
    private const float DipOfAJump = 0.04f;

    /// <summary>The camera's own, below its pivot.</summary>
    [Serialized]
    internal Transform _eye = null!;

    private float _fallen;
    private float _fallSpeed;
    private float _dip;
    private float _sinceLanding;

    /// <summary>How the arms follow the eye after a landing, as their pivot sees it.</summary>
    public Pose ArmsOffset
    {
        get
        {
            var follow = Sink(_sinceLanding - ArmsLag, ArmsDipSeconds);
            var turn = follow * ArmsDegrees * Math.Min(_dip / DipOfAJump, 1);
            return new Pose(new Vector3(0, -ArmsDip * _dip * follow, 0), Quaternion.Euler(turn, 0, turn));
        }
    }

    /// <summary>Raises the eye at once, for a character who has come back somewhere else.</summary>
    public void StandUp() => (_fallen, _fallSpeed, _dip) = (0, 0, 0);

    /// <param name="isDown">Whether the character lies on the floor, or is about to.</param>
    /// <param name="eyeHeight">Metres above his feet.</param>
    /// <param name="fallSpeed">Metres a second; 0 on the ground.</param>
    public void Render(bool isDown, float eyeHeight, float fallSpeed)
    {
        _sinceLanding += Clock.DeltaTime;
        if (fallSpeed > 0)
        {
            _fallSpeed = Math.Max(_fallSpeed, fallSpeed);
        }
        else if (_fallSpeed > SoftFall)
        {
            _dip = Math.Min(DipPerSpeed * (_fallSpeed - SoftFall), DeepestDip);
            (_fallSpeed, _sinceLanding) = (0, 0);
        }

        _fallen = Scalars.MoveTowards(_fallen, isDown ? 1 : 0, Clock.DeltaTime / (isDown ? FallSeconds : RiseSeconds));
        var way = Scalars.SmoothStep(0, 1, _fallen);
        Transform.LocalPosition = new Vector3(
            0,
            way * (HeightOnFloor - eyeHeight) - _dip * Sink(_sinceLanding, DipSeconds),
            0
        );
        _eye.LocalRotation = Quaternion.Euler(0, 0, way * RollDegrees);
    }

    protected override void OnEnable() => StandUp();

    /// <summary>Down to 1 at <paramref name="deepest"/> seconds, and back more slowly.</summary>
    private static float Sink(float seconds, float deepest) =>
        seconds <= 0 ? 0 : seconds / deepest * MathF.Exp(1 - seconds / deepest);
}
