using System.Collections.Concurrent;
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>What a sample sees around it.</summary>
/// <param name="Arrival">The light of the sky and of other surfaces.</param>
/// <param name="Openness">1 with nothing near, less in a corner.</param>
/// <param name="IsBuried">It lies inside something, so that what it measures means nothing.</param>
internal readonly record struct Surroundings(Arrival Arrival, float Openness, bool IsBuried);

/// <summary>Carries light from the lamps onto the samples, and on from surface to surface.</summary>
internal sealed class LightTransport
{
    private const int EarlyBounceRays = 6;
    private const float CornerReach = 0.6f;

    /// <summary>Glowing surfaces light others only this much: small, bright ones would cause blotches, and have lamps.</summary>
    private static readonly Vector3 BrightestGlow = new(2.5f);
    private static readonly Vector3 BrightestBounce = new(5);
    private static readonly Vector3 WhitestAlbedo = new(0.85f);

    private readonly LevelGeometry _geometry;
    private readonly SampleSet _samples;
    private readonly Vector3 _horizon;
    private readonly Vector3 _zenith;
    private readonly float _skyLight;

    public LightTransport(
        LightingPlan plan,
        LevelGeometry geometry,
        SampleSet samples,
        RayTree casters,
        BakeQuality quality
    )
    {
        (_geometry, _samples, Casters) = (geometry, samples, casters);
        (_horizon, _zenith, _skyLight) = (
            plan.Atmosphere.Horizon.Linear,
            plan.Atmosphere.Zenith.Linear,
            plan.Atmosphere.SkyLight
        );
        Direct = new DirectLight(plan, Casters, quality);

        var direct = ForEachSample(index => Direct.On(samples.All[index], ShiftOf(index, 0)));
        Light = direct;
        for (var bounce = 1; bounce < quality.Bounces; bounce++)
        {
            Light = ForEachSample(index => direct[index] + Gather(index, EarlyBounceRays, bounce).Arrival);
        }

        Light = Denoiser.Combine(
            samples.All,
            direct,
            ForEachSample(index => Gather(index, quality.GatherRays, quality.Bounces))
        );
    }

    public RayTree Casters { get; }
    public DirectLight Direct { get; }

    /// <summary>All that arrives at each sample.</summary>
    public Arrival[] Light { get; private set; }

    /// <summary>The light that comes back along a ray, as it lights other things; null from the inside of something.</summary>
    public Vector3? LightAlong(Vector3 origin, Vector3 direction, in RayHit hit)
    {
        if (hit.Triangle < 0)
        {
            // Whoever looks down past everything is under the ground, or at its rim, where nothing shines.
            return direction.Y < 0 ? Vector3.Zero : SkyAt(direction) * _skyLight;
        }

        ref var triangle = ref _geometry.Triangles[hit.Triangle];
        if (Vector3.Dot(triangle.Normal, direction) > 0 && !triangle.Material.IsDoubleSided)
        {
            return null;
        }

        return Vector3.Min(Bounced(origin, direction, hit), BrightestBounce)
            + Vector3.Min(triangle.Emission, BrightestGlow);
    }

    /// <summary>What an eye would see along a ray.</summary>
    public Vector3 SeenAlong(Vector3 origin, Vector3 direction, in RayHit hit) =>
        hit.Triangle < 0
            ? SkyAt(direction) * MathF.Sqrt(_skyLight)
            : Bounced(origin, direction, hit) + _geometry.EmissionAt(hit.Triangle, hit.Weights);

    /// <summary>Differs as much as can be from one sample to the next, so that their errors cancel in the denoiser.</summary>
    private static Vector2 ShiftOf(int index, int round) =>
        new((float)((index * 0.7548776662 + round * 0.31) % 1), (float)((index * 0.5698402910 + round * 0.67) % 1));

    private Vector3 SkyAt(Vector3 direction) =>
        direction.Y < 0 ? _horizon * 0.3f : Vector3.Lerp(_horizon, _zenith, MathF.Sqrt(direction.Y));

    private Vector3 Bounced(Vector3 origin, Vector3 direction, in RayHit hit) =>
        _samples.At(hit, origin + direction * hit.Distance) is >= 0 and var sample
            ? Light[sample].Light * Vector3.Min(_geometry.Triangles[hit.Triangle].Albedo, WhitestAlbedo)
            : Vector3.Zero;

    private Surroundings Gather(int index, int rays, int round)
    {
        var (origin, normal, _, _, _) = _samples.All[index];
        var across = normal.AnyPerpendicular;
        var along = Vector3.Cross(normal, across);
        var (sum, openness, insides, shift) = (new Arrival(), 0f, 0, ShiftOf(index, round));
        for (var i = 0; i < rays; i++)
        {
            var spot = Spiral.OnDisc(i, rays, shift);
            var direction =
                across * spot.X + along * spot.Y + normal * MathF.Sqrt(Math.Max(0, 1 - spot.LengthSquared()));
            var hit = Casters.Trace(origin, direction);
            openness += Math.Min(hit.Distance / CornerReach, 1);
            if (LightAlong(origin, direction, hit) is { } light)
            {
                sum += Arrival.From(direction, light);
            }
            else
            {
                insides++;
            }
        }

        return new Surroundings(sum * (1f / Math.Max(1, rays - insides)), openness / rays, insides > rays * 0.3f);
    }

    private T[] ForEachSample<T>(Func<int, T> measure)
    {
        var results = new T[_samples.All.Length];
        Parallel.ForEach(
            Partitioner.Create(0, results.Length + 1, 512),
            range =>
            {
                for (var index = range.Item1; index < Math.Min(range.Item2, results.Length); index++)
                {
                    results[index] = measure(index);
                }
            }
        );
        return results;
    }
}
