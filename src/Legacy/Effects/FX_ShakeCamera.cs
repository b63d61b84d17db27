using Engine.Content;
using Engine.Scenes;
using Legacy.Scenes;

namespace Legacy.Effects;

/// <summary>Shakes the camera when it is enabled, if that is near.</summary>
public sealed class FX_ShakeCamera : Component
{
    [Serialized]
    internal Vector3 Power = Vector3.UnitY;

    /// <summary>In metres.</summary>
    [Serialized]
    internal float Radius = float.PositiveInfinity;

    protected override void OnEnable()
    {
        if (
            CameraProfileManagerBase.ActiveCamera is not { } camera
            || Vector3.Distance(camera.Transform.Position, Transform.Position) <= Radius
        )
        {
            CameraEffect.Shake(Power);
        }
    }
}
