namespace Engine.Rendering;

public enum QualityLevel
{
    /// <summary>Mirror floors at a third of the picture's size. A newcomer's level, so it leaves nothing out.</summary>
    Low,

    /// <summary>Mirror floors at half size.</summary>
    Medium,

    /// <summary>Fine shadows too.</summary>
    High,
}

/// <summary>What the player's settings change about drawing; it takes effect with the next frame.</summary>
public sealed class RenderQuality
{
    public QualityLevel Level { get; set; } = QualityLevel.High;

    /// <summary>How many point and spot lights a view draws beside the important ones.</summary>
    public int PixelLights { get; set; } = 8;

    /// <summary>Samples for each pixel: 0, 2 or 4. With 0, edges are smoothed in the finished picture.</summary>
    public int Multisampling
    {
        get;
        set =>
            field =
                value >= 4 ? 4
                : value >= 2 ? 2
                : 0;
    } = 4;

    /// <summary>Keeps textures sharp at flat angles. A software driver does without.</summary>
    public bool IsAnisotropic { get; set; } = true;

    /// <summary>How many samples that takes at most; 2 to 16.</summary>
    public int Anisotropy
    {
        get;
        set => field = Math.Clamp(value, 2, 16);
    } = 8;

    /// <summary>How often textures are halved, 0 to 4. Those without smaller copies, as in menus, stay whole.</summary>
    public int TextureLimit
    {
        get;
        set => field = Math.Clamp(value, 0, 4);
    }

    /// <summary>The size at which the world is drawn, as a share of the screen's; 0.25 to 2. Canvases stay sharp.</summary>
    public float RenderScale
    {
        get;
        set => field = Math.Clamp(value, 0.25f, 2);
    } = 1;
}
