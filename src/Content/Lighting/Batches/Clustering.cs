using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>Where a triangle is, and which way it faces.</summary>
internal readonly record struct Face(Bounds Box, Vector3 Center, Vector3 Normal);

/// <summary>Sorts triangles into runs that lie close together and face alike.</summary>
internal static class Clustering
{
    private const int LargestRun = 48;

    /// <summary>Facing opposite ways parts two triangles as much as twice this many metres.</summary>
    private const float FacingWeight = 2.5f;

    public static IEnumerable<int[]> Runs(Func<int, Face> faceOf, int[] triangles)
    {
        var pending = new Stack<ArraySegment<int>>([triangles]);
        while (pending.TryPop(out var part))
        {
            if (part.Count <= LargestRun)
            {
                yield return [.. part.Order()];
                continue;
            }

            var cut = Split(faceOf, part);
            pending.Push(part[cut..]);
            pending.Push(part[..cut]);
        }
    }

    public static MeshCluster Describe(Func<int, Face> faceOf, int[] run, int firstIndex, ViewRange range)
    {
        var faces = Array.ConvertAll(run, triangle => faceOf(triangle));
        var box = faces.Aggregate(Bounds.Empty, (sum, face) => sum.Including(face.Box));
        var facing = faces.Aggregate(Bounds.Empty, (sum, face) => sum.Including(face.Normal)).Center.Normalized;
        var least = faces.Min(face => Vector3.Dot(facing, face.Normal));
        return new MeshCluster(
            firstIndex,
            run.Length * 3,
            box.Center,
            box.Extents,
            facing,
            least <= 0 ? 1 : MathF.Sqrt(Math.Max(0, 1 - least * least)),
            range
        );
    }

    /// <summary>Across the middle of whichever of place and facing spreads widest.</summary>
    private static int Split(Func<int, Face> faceOf, Span<int> triangles)
    {
        var (places, facings) = (Bounds.Empty, Bounds.Empty);
        foreach (var triangle in triangles)
        {
            var face = faceOf(triangle);
            (places, facings) = (places.Including(face.Center), facings.Including(face.Normal));
        }

        var widest = Enumerable
            .Range(0, 6)
            .MaxBy(axis => axis < 3 ? places.Size[axis] : facings.Size[axis - 3] * FacingWeight);
        var front = 0;
        for (var i = 0; i < triangles.Length; i++)
        {
            var face = faceOf(triangles[i]);
            var offset = widest < 3 ? face.Center - places.Center : face.Normal - facings.Center;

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
