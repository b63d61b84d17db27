using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Above the pivots of a first-person rig: lets eye and hands sink to the floor while the character is down.</summary>
public sealed class FallingEye : Component
{
    private const float FallSeconds = 0.55f;
    private const float RiseSeconds = 0.7f;
    private const float HeightOnFloor = 0.42f;
    private const float RollDegrees = 14;

    /// <summary>The camera's own, below its pivot.</summary>
    [Serialized]
    internal Transform _eye = null!;

    private float _fallen;

    /// <summary>Raises the eye at once, for a character who has come back somewhere else.</summary>
    public void StandUp() => _fallen = 0;

    public void Render(bool isDown, float eyeHeight)
    {
        _fallen = Scalars.MoveTowards(_fallen, isDown ? 1 : 0, Clock.DeltaTime / (isDown ? FallSeconds : RiseSeconds));
        var way = Scalars.SmoothStep(0, 1, _fallen);
        Transform.LocalPosition = new Vector3(0, way * (HeightOnFloor - eyeHeight), 0);
        _eye.LocalRotation = Quaternion.Euler(0, 0, way * RollDegrees);
    }

    protected override void OnEnable() => StandUp();
}
