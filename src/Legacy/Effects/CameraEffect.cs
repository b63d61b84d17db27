/*
 * Keeps the current FX_Camera in the application's Holder, where FX_Camera enters itself on Start;
 * Shake does nothing while there is none.
 */
using Engine;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Finds the camera that is to tremble.</summary>
public static class CameraEffect
{
    public static FX_Camera? CameraFX
    {
        get => Application.Current.Facility<Holder>().Camera.OrNull();
        set => Application.Current.Facility<Holder>().Camera = value;
    }

    public static void Shake(Vector3 power) => CameraFX?.Shake(power);

    private sealed class Holder
    {
        public FX_Camera? Camera;
    }
}
