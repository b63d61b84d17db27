using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>Sorts triangles into runs that lie close together and face alike.</summary>
internal static class Clustering
{
    private const int LargestRun = 48;

    /// <summary>Facing opposite ways parts two triangles as much as twice this many metres.</summary>
    private const float FacingWeight = 2.5f;

    public static IEnumerable<int[]> Runs(LevelGeometry geometry, int[] triangles)
    {
        var pending = new Stack<ArraySegment<int>>([triangles]);
        while (pending.TryPop(out var part))
        {
            if (part.Count <= LargestRun)
            {
                yield return [.. part.Order()];
                continue;
            }

            var cut = Split(geometry, part);
            pending.Push(part[cut..]);
            pending.Push(part[..cut]);
        }
    }

    public static MeshCluster Describe(LevelGeometry geometry, int[] run, int firstIndex)
    {
        var box = run.Aggregate(Bounds.Empty, (sum, triangle) => sum.Including(geometry.BoundsOf(triangle)));
        var facing = run.Aggregate(
            Bounds.Empty,
            (sum, triangle) => sum.Including(geometry.Triangles[triangle].Normal)
        ).Center.Normalized;
        var least = run.Min(triangle => Vector3.Dot(facing, geometry.Triangles[triangle].Normal));
        return new MeshCluster(
            firstIndex,
            run.Length * 3,
            box.Center,
            box.Extents,
            facing,
            least <= 0 ? 1 : MathF.Sqrt(Math.Max(0, 1 - least * least))
        );
    }

    /// <summary>Across the middle of whichever of place and facing spreads widest.</summary>
    private static int Split(LevelGeometry geometry, Span<int> triangles)
    {
        var (places, facings) = (Bounds.Empty, Bounds.Empty);
        foreach (var triangle in triangles)
        {
            (places, facings) = (
                places.Including(geometry.CenterOf(triangle)),
                facings.Including(geometry.Triangles[triangle].Normal)
            );
        }

        var widest = Enumerable
            .Range(0, 6)
            .MaxBy(axis => axis < 3 ? places.Size[axis] : facings.Size[axis - 3] * FacingWeight);
        var front = 0;
        for (var i = 0; i < triangles.Length; i++)
        {
            var offset =
                widest < 3
                    ? geometry.CenterOf(triangles[i]) - places.Center
                    : geometry.Triangles[triangles[i]].Normal - facings.Center;

            // A little beside the middle, where whole walls' normals would otherwise be parted by rounding.
            if (offset[widest % 3] < -1e-3f)
            {
                (triangles[front], triangles[i]) = (triangles[i], triangles[front]);
                front++;
            }
        }

        return front > 0 ? front : triangles.Length / 2;
    }
}
