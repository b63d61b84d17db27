/*
 * Update multiplies a small turn about the local z axis onto the rotation: 0.03 seconds give 3.6
 * degrees.
 */
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Turns clockwise, once in three seconds.</summary>
public sealed class AutoRotate : Component
{
    private const float SecondsPerTurn = 3;

    protected override void Update() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(
            Vector3.UnitZ,
            -MathF.Tau * Clock.DeltaTime / SecondsPerTurn
        );
}
