/*
 * Holds the settings for a bake and the enums they choose from; showing and mixing the versions
 * reads none of them.
 */
using Engine.Content;

namespace Legacy.Lighting;

/// <content>What whoever bakes the region is asked for.</content>
public sealed partial class LightMapRegion
{
    /// <summary>Regions of one group share their lightmaps.</summary>
    [Serialized]
    internal int m_LightMapGroup = 999;

    [Serialized]
    internal TextureSize m_TextureSize = TextureSize.S_512;

    [Serialized]
    internal ScaleTextureSize m_ColorTextureSize = ScaleTextureSize.Full;

    [Serialized]
    internal TextureFormat m_ColorTextureFormat = TextureFormat.AutomaticTruecolor;

    [Serialized]
    internal ScaleTextureSize m_ScaleTextureSize = ScaleTextureSize.Half;

    [Serialized]
    internal TextureFormat m_ScaleTextureFormat = TextureFormat.Automatic16bit;

    [Serialized]
    internal float m_Resolution = 1;

    [Serialized]
    internal bool m_DrawGizmo = true;

    /// <summary>
    /// The values count up from 0 and are not pixels: S_512 is 2, and 128 &lt;&lt; 2 gives 512.
    /// </summary>
    public enum TextureSize
    {
        S_128,
        S_256,
        S_512,
        S_1024,
        S_2048,
        S_4096,
    }

    /// <summary>
    /// Inside the region this name hides the engine's TextureFormat, which ShadowRenderer uses.
    /// </summary>
    public enum TextureFormat
    {
        AutomaticCompressed = -1,
        AutomaticTruecolor = 5,
        Automatic16bit = 7,
    }

    /// <summary>
    /// No member is 0, so a field needs an initial value to hold a named size.
    /// </summary>
    public enum ScaleTextureSize
    {
        Full = 1,
        Half = 2,
        Quad = 4,
        Eight = 8,
    }
}
