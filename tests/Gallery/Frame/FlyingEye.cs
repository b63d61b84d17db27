using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;

namespace Gallery;

/// <summary>Flies its object about while the right mouse button is held.</summary>
internal sealed class FlyingEye : Component
{
    private const float DegreesPerCount = 0.12f;

    protected override void Update()
    {
        var input = Application.Input;
        input.Mouse.IsLocked = input.IsHeld(Key.Mouse1);
        if (!input.Mouse.IsLocked)
        {
            return;
        }

        var angles = Transform.Rotation.EulerAngles;
        var turn = input.Mouse.Delta * DegreesPerCount;
        var pitch = Math.Clamp(Scalars.DeltaAngle(0, angles.X) - turn.Y, -89, 89);
        Transform.Rotation = Quaternion.Euler(pitch, angles.Y + turn.X);

        float Along(Key less, Key more) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);
        var way = new Vector3(Along(Key.A, Key.D), Along(Key.Q, Key.E), Along(Key.S, Key.W));
        var speed = input.IsHeld(Key.LeftShift) ? 12 : 3;
        Transform.Position += Transform.TransformDirection(way) * speed * Clock.UnscaledDeltaTime;
    }
}
