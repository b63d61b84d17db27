/*
 * Sums what the lamps and the moon send to a point, each dimmed by the share of it that is in
 * sight. On serves surface samples and AddTo serves probes; both loop over the sources, let
 * Reaches describe the light as a Beam, and multiply it by Visibility, which sends shadow rays
 * through the tree of casters. Nothing changes after the constructor, so LightTransport can call
 * On for many samples at once.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>The light that comes straight from lamps and the moon, with soft shadows.</summary>
internal sealed class DirectLight
{
    /// <summary>The moon is baked as a lamp this far from whatever it shines on.</summary>
    private const float MoonDistance = 300;
    private const float MoonRadius = 8;
    /// <summary>
    /// Compared with the sum of the three colour channels. Weaker light is dropped before any
    /// shadow ray is spent on it.
    /// </summary>
    private const float Negligible = 0.001f;

    private readonly Source[] _lamps;
    private readonly RayTree _casters;
    private readonly int _mostRays;
    private readonly Vector3 _toMoon;
    private readonly Vector3 _moonlight;

    public DirectLight(LightingPlan plan, RayTree casters, BakeQuality quality)
    {
        (_casters, _mostRays) = (casters, quality.ShadowRays);
        (_toMoon, _moonlight) = (
            plan.Atmosphere.MoonDirection.Normalized,
            plan.Atmosphere.MoonColor.Linear * plan.Atmosphere.MoonIntensity
        );
        _lamps =
        [
            .. plan.Lamps.Select(lamp => new Source(
                lamp.Position,
                lamp.Color.Linear * lamp.Intensity,
                lamp.Range * lamp.Range,
                lamp.Radius,
                lamp.Direction.Normalized,
                MathF.Cos(float.DegreesToRadians(lamp.SpotAngle) / 2)
            )),
        ];
    }

    public Arrival On(in Sample sample, Vector2 shift)
    {
        var sum = new Arrival();
        for (var source = 0; source <= _lamps.Length; source++)
        {
            if (!Reaches(source, sample.Position, nearest: 0, out var beam))
            {
                continue;
            }

            // A leaf shows the light on its back, too.
            var facing = Vector3.Dot(sample.Normal, beam.Towards);
            // A two-sided sample that faces away at -0.5 gets 0.3 of the beam. For a one-sided one
            // the product is negative, so the test below drops it.
            var light = beam.Light * (facing < 0 && sample.IsTwoSided ? -0.6f * facing : facing);
            if (Vector3.Sum(light) > Negligible)
            {
                sum += Arrival.From(beam.Towards, light * Visibility(sample.Position, beam, Vector3.Sum(light), shift));
            }
        }

        return sum;
    }

    public void AddTo(ref LightProbe probe, Vector3 point)
    {
        for (var source = 0; source <= _lamps.Length; source++)
        {
            // A probe stands for a whole cell, of which little is as near the lamp as it may happen to be.
            if (Reaches(source, point, nearest: 1, out var beam))
            {
                // No facing is applied, as the probe takes the direction along with the light. A
                // brightness of 1 asks for the full six scouts however weak the beam is.
                probe.AddLight(beam.Towards, beam.Light * Visibility(point, beam, 1, new Vector2(0.5f)));
            }
        }
    }

    /// <summary>The source after the last lamp is the moon.</summary>
    private bool Reaches(int source, Vector3 point, float nearest, out Beam beam)
    {
        if (source == _lamps.Length)
        {
            beam = new Beam(_toMoon, MoonDistance, MoonRadius, _moonlight);
            return true;
        }

        ref var lamp = ref _lamps[source];
        var squared = Vector3.DistanceSquared(lamp.Position, point);
        // At a distance of 0 there is no direction to the lamp, and the division below would give
        // NaN.
        if (squared >= lamp.SquaredRange || squared == 0)
        {
            beam = default;
            return false;
        }

        var distance = MathF.Sqrt(squared);
        var towards = (lamp.Position - point) / distance;
        // Squared again below, this brings the light smoothly to 0 at the range instead of cutting
        // it off: at half the range it leaves 0.9375 * 0.9375, about 0.88.
        var fade = 1 - squared * squared / (lamp.SquaredRange * lamp.SquaredRange);
        // ConeEdge is the cosine of half the spot angle. For 90 degrees it is 0.707, and full
        // strength starts at a cosine of 0.912, about 24 degrees from the axis. A zero axis means
        // light in all directions.
        var inCone =
            lamp.Axis == Vector3.Zero
                ? 1
                : Scalars.SmoothStep(
                    lamp.ConeEdge,
                    float.Lerp(lamp.ConeEdge, 1, 0.7f),
                    -Vector3.Dot(towards, lamp.Axis)
                );
        // Falls with the square of the distance. The lamp's radius keeps the divisor from nearing
        // 0 close by, and nearest = 1 stops a probe from getting more than the strength at one
        // metre.
        var strength = fade * fade * inCone / Math.Max(squared + lamp.Radius * lamp.Radius, nearest * nearest);
        beam = new Beam(towards, distance, lamp.Radius, lamp.Light * strength);
        return strength > 0;
    }

    /// <summary>The share of a source that is in sight. Only a bright source that is half hidden gets all rays.</summary>
    private float Visibility(Vector3 point, in Beam beam, float brightness, Vector2 shift)
    {
        if (beam.Distance <= beam.Radius)
        {
            return 1;
        }

        // Few rays go first, and if they agree, their answer stands. Below 0.015 a single ray
        // decides, so such light is either whole or gone. ShadowRays must be at least 1, or the
        // share becomes 0 / 0.
        var scouts = Math.Min(
            _mostRays,
            brightness < 0.015f ? 1
                : brightness < 0.08f ? 3
                : 6
        );
        var free = CountFree(point, beam, scouts, shift);
        if (free == 0 || free == scouts)
        {
            return free / (float)scouts;
        }

        // The scouts count as well: 2 of 6 and then 20 of 32 give 22 / 38, about 0.58. Swapping
        // the shift's parts moves the second set of rays to other spots.
        return (free + CountFree(point, beam, _mostRays, new Vector2(shift.Y, shift.X))) / (float)(scouts + _mostRays);
    }

    private int CountFree(Vector3 point, in Beam beam, int rays, Vector2 shift)
    {
        var across = beam.Towards.AnyPerpendicular;
        var along = Vector3.Cross(beam.Towards, across);
        var free = 0;
        for (var i = 0; i < rays; i++)
        {
            var spot = Spiral.OnDisc(i, rays, shift) * beam.Radius;
            var direction = Vector3.Normalize(beam.Towards * beam.Distance + across * spot.X + along * spot.Y);
            // The ray ends one radius short of the source's distance, so nothing within that
            // radius of a lamp's centre can shade it.
            free += _casters.IsBlocked(point, direction, beam.Distance - beam.Radius) ? 0 : 1;
        }

        return free;
    }

    private readonly record struct Source(
        Vector3 Position,
        Vector3 Light,
        float SquaredRange,
        float Radius,
        Vector3 Axis,
        float ConeEdge
    );

    private readonly record struct Beam(Vector3 Towards, float Distance, float Radius, Vector3 Light);
}
