using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Turns steadily about its upright axis, like the lamp on a police car.</summary>
public sealed class Beacon : Component
{
    [Serialized]
    internal float _turnsPerSecond = 1;

    protected override void Update() =>
        Transform.LocalRotation = Quaternion.Euler(0, 360 * (float)(Clock.ExactTime * _turnsPerSecond % 1));
}
