namespace Engine.Rendering;

public enum RenderPass
{
    Culling,
    Shadows,
    Mirror,
    Scene,

    /// <summary>Costs something only for a few frames after new things have come.</summary>
    WarmUp,
    Outlines,
    Resolve,
    ImageEffect,
}

public record struct PassCost(int DrawCalls, int Triangles, TimeSpan Time);

/// <summary>What the last frame's pictures cost, pass by pass.</summary>
public sealed class RenderStatistics
{
    private readonly PassCost[] _costs = new PassCost[Enum.GetValues<RenderPass>().Length];

    /// <summary>Whether passes are timed. That waits for the graphics card after each, so it slows the frame down.</summary>
    public bool IsTiming { get; set; }

    /// <summary>Meshes, textures and reflections that are on the graphics card.</summary>
    public int ResidentAssets { get; internal set; }

    /// <summary>Variants of the surface shader that have been compiled.</summary>
    public int ShaderVariants { get; internal set; }

    public ref PassCost this[RenderPass pass] => ref _costs[(int)pass];

    internal void Reset() => Array.Clear(_costs);
}
