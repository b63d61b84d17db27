using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Looks;

/// <summary>Image effects, to be added beside a camera or copied from.</summary>
internal static class PictureLooks
{
    /// <summary>The game's own: glowing lamps, shadows that lean to blue, a quiet vignette.</summary>
    public static PostProcess Night() =>
        new()
        {
            exposure = 0.5f,
            bloomBlend = 11,
            saturation = 1.07f,
            midtonesM = 0.93f,
            shadowsR = 0.985f,
            shadowsB = 1.03f,
            vignetteSoftness = 0.32f,
            vignetteColor = new Color(0.01f, 0.015f, 0.04f, 0.36f),
        };
}
