using Engine.Content;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Shakes the camera when it is enabled.</summary>
public sealed class FX_ShakeCamera : Component
{
    [Serialized]
    internal Vector3 Power = Vector3.UnitY;

    protected override void OnEnable() => CameraEffect.Shake(Power);
}
