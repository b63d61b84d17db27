/*
 * Turns its object a little further about a local axis in each update, whatever the frame rate.
 */
using Engine.Content;
using Engine.Scenes;

namespace Legacy.Effects;

public sealed class RotationAnimation : Component
{
    /// <summary>Degrees in a second.</summary>
    [Serialized]
    internal float m_RotationSpeed;

    /// <summary>In its own space.</summary>
    [Serialized]
    internal Vector3 m_RotationAxis = Vector3.UnitY;

    /// <summary>
    /// At 90 degrees a second, 0.02 seconds add 1.8; the axis must not be zero.
    /// </summary>
    protected override void Update() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(
            Vector3.Normalize(m_RotationAxis),
            float.DegreesToRadians(m_RotationSpeed * Clock.DeltaTime)
        );
}
