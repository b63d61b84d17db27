using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>In a narrow window, has the camera beside it still see all that it sees from side to side in one of 16 to 9.</summary>
public sealed class LeastWidth : Component
{
    private const float Aspect = 16 / 9f;

    [AutoGet]
    internal VirtualCamera _camera = null!;

    private float _slope;

    protected override void Awake() => _slope = MathF.Tan(float.DegreesToRadians(_camera.FieldOfView) / 2);

    protected override void Update()
    {
        var window = Application.Device.ScreenSize;
        var slope = _slope * Math.Max(1, Aspect * window.Y / window.X);
        _camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(slope));
    }
}
