/*
 * Computes a fixed surrounding light by formula and keeps it in two forms made at construction: a
 * probe for diffuse light and a cube for reflections. Both sample LightFrom, so they agree.
 */
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>What lights things where no level does: a dim room with three soft lamps, set for a camera looking along +z.</summary>
internal sealed class StudioSurroundings
{
    private const int ProbeSamples = 512;

    /// <summary>
    /// Size is the cosine at which a lamp's edge begins, so a larger value makes a smaller lamp:
    /// 0.90 starts about 26 degrees from its middle.
    /// </summary>
    private static readonly (Vector3 Towards, float Size, Vector3 Light)[] Softboxes =
    [
        (Vector3.Normalize(new Vector3(-0.6f, 0.65f, -0.5f)), 0.90f, new Vector3(4.4f, 3.9f, 3.3f)),
        (Vector3.Normalize(new Vector3(0.85f, 0.2f, -0.4f)), 0.92f, new Vector3(1.1f, 1.3f, 1.7f)),
        (Vector3.Normalize(new Vector3(0.35f, 0.6f, 0.75f)), 0.94f, new Vector3(2.4f, 2.9f, 3.8f)),
    ];

    public StudioSurroundings()
    {
        var probe = new LightProbe();
        for (var i = 0; i < ProbeSamples; i++)
        {
            var direction = Spiral.OnSphere(i, ProbeSamples);
            // AddLight puts a quarter into the constant term, so the factor 4 makes even light of
            // 1 come out as 1.
            probe.AddLight(direction, LightFrom(direction) * 4 / ProbeSamples);
        }

        Probe = probe;
    }

    public LightProbe Probe { get; }
    public ReflectionCube Reflection { get; } = ReflectionCube.Capture(64, LightFrom);

    /// <summary>
    /// Capture calls this from several threads at once, so it must only read shared data.
    /// </summary>
    private static Vector3 LightFrom(Vector3 direction)
    {
        var light = Vector3.Lerp(
            new Vector3(0.07f, 0.065f, 0.06f),
            new Vector3(0.2f, 0.22f, 0.26f),
            Scalars.SmoothStep(-0.25f, 0.35f, direction.Y)
        );
        foreach (var (towards, size, glow) in Softboxes)
        {
            light += glow * Scalars.SmoothStep(size, size + 0.04f, Vector3.Dot(direction, towards));
        }

        return light;
    }
}
