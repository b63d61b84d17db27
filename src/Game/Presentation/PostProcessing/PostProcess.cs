using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The look of the picture: bloom, grading, grain and vignette. Beside a camera it draws; elsewhere it only holds values.</summary>
public sealed partial class PostProcess : Component, IImageEffect
{
    /// <summary>In stops.</summary>
    [Serialized]
    internal float exposure;

    [Serialized]
    internal Color tintColor = Color.White;

    [Serialized]
    internal float saturation = 1;

    [Serialized]
    internal float filmGrainStrength;

    [Serialized]
    internal float shadowsR = 1,
        shadowsG = 1,
        shadowsB = 1,
        shadowsM = 1;

    [Serialized]
    internal float midtonesR = 1,
        midtonesG = 1,
        midtonesB = 1,
        midtonesM = 1;

    [Serialized]
    internal float highlightsR = 1,
        highlightsG = 1,
        highlightsB = 1,
        highlightsM = 1;

    [Serialized]
    internal float vignetteAmount;

    [Serialized]
    internal float vignetteSoftness;

    [Serialized]
    internal Color vignetteColor = Color.Black;

    /// <summary>A row of square slices: red across each, green down, blue from slice to slice.</summary>
    [Serialized]
    internal Texture? LUTTexture;

    [Serialized]
    internal Color bloomTint = Color.White;

    /// <summary>In percent.</summary>
    [Serialized]
    internal float bloomBlend = 1;

    public void SetValuesFromTemplate(PostProcess template)
    {
        (exposure, tintColor, saturation, filmGrainStrength) = (
            template.exposure,
            template.tintColor,
            template.saturation,
            template.filmGrainStrength
        );
        (shadowsR, shadowsG, shadowsB, shadowsM) = (
            template.shadowsR,
            template.shadowsG,
            template.shadowsB,
            template.shadowsM
        );
        (midtonesR, midtonesG, midtonesB, midtonesM) = (
            template.midtonesR,
            template.midtonesG,
            template.midtonesB,
            template.midtonesM
        );
        (highlightsR, highlightsG, highlightsB, highlightsM) = (
            template.highlightsR,
            template.highlightsG,
            template.highlightsB,
            template.highlightsM
        );
        (vignetteAmount, vignetteSoftness, vignetteColor) = (
            template.vignetteAmount,
            template.vignetteSoftness,
            template.vignetteColor
        );
        (LUTTexture, bloomTint, bloomBlend) = (template.LUTTexture, template.bloomTint, template.bloomBlend);
    }

    /// <summary>Takes back what bleeding out does to the picture.</summary>
    public void ResetPostProcess() => (vignetteAmount, vignetteSoftness, saturation) = (0, 0, 1);
}
