/*
 * Hands the sky shader the camera's axes and the level's atmosphere, to cover whatever the solid
 * things left free.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Desktop;

internal static class SkyPass
{
    /// <summary>Fills what solid things have left free, if the camera shows a sky.</summary>
    public static void Draw(Gpu gpu, View view, bool isMirrored = false)
    {
        if (view.Camera.Clear != CameraClear.Sky || view.Level?.Atmosphere is not { } air)
        {
            return;
        }

        var (pose, lens) = (view.Pose, view.Camera.Projection);
        // In a mirror floor, a ray that falls by 0.3 shows the sky at a rise of 0.3.
        var flip = new Vector3(1, isMirrored ? -1 : 1, 1);
        // Right and Up are divided by the lens's scale, so that Forward plus or minus them reaches
        // the picture's edges. The moon's colour is at its full from an intensity of 0.1; 0.05
        // gives half.
        gpu.Cover(
            "Sky.frag",
            ScreenFeatures.Behind,
            (pose.Right * flip / lens.M11).AsVector4(),
            (pose.Up * flip / lens.M22).AsVector4(),
            (pose.Forward * flip).AsVector4(),
            new Vector4(air.Zenith.Linear, air.Stars),
            new Vector4(air.Horizon.Linear, air.Clouds),
            new Vector4(air.MoonDirection.Normalized, view.Camera.Application.Clock.Time),
            (air.MoonColor.Linear * Math.Min(1, air.MoonIntensity * 10)).AsVector4()
        );
    }
}
