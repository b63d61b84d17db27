namespace Content.Lighting;

/// <summary>How much work goes into baked light.</summary>
/// <param name="Density">Multiplies every room's texels for each metre.</param>
/// <param name="Bounces">How often light is passed on from surface to surface.</param>
/// <param name="GatherRays">For each sample, in the last bounce.</param>
/// <param name="ShadowRays">The most for each sample and lamp.</param>
/// <param name="ReflectionSize">The side of a room's reflection cube.</param>
internal readonly record struct BakeQuality(
    float Density,
    int Bounces,
    int GatherRays,
    int ShadowRays,
    int ReflectionSize
)
{
    public static BakeQuality Full => new(1, 4, 80, 16, 128);
    public static BakeQuality Draft => new(0.6f, 3, 16, 4, 64);

    /// <summary>Draft where the environment has VORNAK_LIGHT=draft.</summary>
    public static BakeQuality Chosen => Environment.GetEnvironmentVariable("VORNAK_LIGHT") == "draft" ? Draft : Full;
}
