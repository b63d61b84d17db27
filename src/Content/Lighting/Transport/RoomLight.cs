/*
 * Turns a room's traced light into a cube of what is seen from one point and a grid of probes for
 * the light that reaches many points. Both rely on Measure, which sends rays over a sphere around
 * a point and sums what they bring. Reflection calls it once for the cube's brightness. Probes
 * calls it in parallel, then lets FillBuried replace the points that came back null before the
 * grid gets its values, so the transport must bear concurrent reading.
 */
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>What moving and shiny things get of a room's light: its probes and its reflection.</summary>
internal static class RoomLight
{
    private const float ProbeSpacing = 1.2f;
    private const int MostProbes = 6000;
    private const float EyeHeight = 1.6f;

    /// <summary>A room taller than this is out of doors, and only its lowest metres hold probes.</summary>
    private const float TallestRoom = 14;
    private const float OutdoorProbeHeight = 6;

    /// <summary>
    /// The room's own point wins. Otherwise the centre is lowered to 1.6 above the mirror or the
    /// floor: a room from 0 to 5 gives 1.6, one from 0 to 3 keeps its centre at 1.5.
    /// </summary>
    public static Vector3 ReflectionPointOf(RoomPlan room) =>
        room.ReflectionPoint
        ?? room.Bounds.Center with
        {
            Y = Math.Min(room.Bounds.Center.Y, (room.MirrorHeight ?? room.Bounds.Min.Y) + EyeHeight),
        };

    public static ReflectionCube Reflection(
        RoomPlan room,
        LightTransport transport,
        RayTree visible,
        BakeQuality quality
    )
    {
        var eye = ReflectionPointOf(room);
        var cube = ReflectionCube.Capture(
            quality.ReflectionSize,
            direction => transport.SeenAlong(eye, direction, visible.Trace(eye, direction))
        );
        cube.Name = $"{room.Name} reflection";
        // The share of inside rays is left at 1 here, which no count can exceed, so Measure can't
        // return null.
        cube.Illumination = Vector3.Sum(Measure(eye, transport, 256)!.Value[0]) / 3;
        return cube;
    }

    public static ProbeGrid Probes(RoomPlan room, LightTransport transport, BakeQuality quality)
    {
        var box =
            room.Bounds.Size.Y > TallestRoom
                ? room.Bounds with
                {
                    Max = room.Bounds.Max with { Y = room.Bounds.Min.Y + OutdoorProbeHeight },
                }
                : room.Bounds;
        var layers = Math.Max(1, (int)MathF.Round(box.Size.Y / ProbeSpacing));
        // Spacing grows once 1.2 would give too many probes. A box of 60 by 60 with 5 layers gets
        // 1.73, hence 35 by 35 by 5, or 6125: the extra column and row can pass the limit
        // slightly.
        var spacing = Math.Max(ProbeSpacing, MathF.Sqrt(box.Size.X * box.Size.Z * layers / MostProbes));
        var (columns, rows) = ((int)(box.Size.X / spacing) + 1, (int)(box.Size.Z / spacing) + 1);
        var grid = new ProbeGrid(box, columns, layers, rows);

        var probes = new LightProbe?[grid.Probes.Length];
        Parallel.For(
            0,
            probes.Length,
            index =>
                probes[index] = Measure(grid.PositionOf(index), transport, 2 * quality.GatherRays, mostInside: 0.2f)
        );
        FillBuried(probes, columns, layers);
        for (var index = 0; index < probes.Length; index++)
        {
            // Null is left here only if no probe in the whole grid was known, since filling
            // otherwise reaches them all.
            grid.Probes[index] = probes[index] ?? default;
        }

        return grid;
    }

    /// <summary>Null if more than a share of its rays end on the inside of something.</summary>
    private static LightProbe? Measure(Vector3 point, LightTransport transport, int rays, float mostInside = 1)
    {
        var (probe, insides) = (new LightProbe(), 0);
        for (var i = 0; i < rays; i++)
        {
            var direction = Spiral.OnSphere(i, rays);
            var light = transport.LightAlong(point, direction, transport.Casters.Trace(point, direction));
            insides += light is null ? 1 : 0;
            // Dividing by the number of rays keeps brightness independent of quality.
            probe.AddLight(direction, light.GetValueOrDefault() * 4 / rays);
        }

        transport.Direct.AddTo(ref probe, point);
        return insides > rays * mostInside ? null : probe;
    }

    /// <summary>A probe in a column or a desk takes the mean of its neighbours, from the outside in.</summary>
    private static void FillBuried(LightProbe?[] probes, int columns, int layers)
    {
        for (var hasChanged = true; hasChanged; )
        {
            hasChanged = false;
            // Reading from a copy limits a pass to one ring of neighbours, so the order of indices
            // doesn't sway the result.
            LightProbe?[] known = [.. probes];
            foreach (var index in Enumerable.Range(0, probes.Length).Where(index => known[index] is null))
            {
                var found = NeighboursOf(index, columns, layers, probes.Length)
                    .Select(other => known[other])
                    .OfType<LightProbe>()
                    .ToList();
                var mean = new LightProbe();
                foreach (var probe in found)
                {
                    mean.Add(probe, 1f / found.Count);
                    (probes[index], hasChanged) = (mean, true);
                }
            }
        }
    }

    /// <summary>
    /// Columns run fastest, then layers, then rows: with 3 columns, 2 layers and 12 probes, index 4
    /// has the neighbours 3, 5, 1 and 10.
    /// </summary>
    private static IEnumerable<int> NeighboursOf(int index, int columns, int layers, int total)
    {
        foreach (
            var (stride, count) in new[]
            {
                (1, columns),
                (columns, layers),
                (columns * layers, total / (columns * layers)),
            }
        )
        {
            if (index / stride % count > 0)
            {
                yield return index - stride;
            }

            if (index / stride % count < count - 1)
            {
                yield return index + stride;
            }
        }
    }
}
