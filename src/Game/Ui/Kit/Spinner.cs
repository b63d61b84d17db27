using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Turns its rectangle clockwise, also while the game is paused.</summary>
public sealed class Spinner : Component
{
    private const float TurnsPerSecond = 0.9f;

    protected override void Update()
    {
        var turns = (float)(Application.Clock.UnscaledTime * TurnsPerSecond % 1);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.Tau * turns);
    }
}
