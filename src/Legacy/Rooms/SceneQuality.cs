using Engine;

namespace Legacy.Rooms;

/// <summary>What an older scene goes by besides the engine's own quality.</summary>
public sealed class SceneQuality
{
    public static SceneQuality Current => Application.Current.Facility<SceneQuality>();

    /// <summary>Multiplies the distance at which a thing is replaced by a plainer one.</summary>
    public float LodBias { get; set; } = 1;

    /// <summary>Shaders that cost more are not used.</summary>
    public int MaximumShaderLevel { get; set; } = int.MaxValue;

    /// <summary>How often textures are halved.</summary>
    public int TextureLimit { get; set; }

    public int MinimumAnisotropy { get; set; } = 1;
}
