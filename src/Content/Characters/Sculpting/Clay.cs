using Engine.Mathematics;

namespace Content.Characters;

/// <summary>
/// A soft solid, given as the distance to its surface in millimetres, negative inside. Lumps are joined and carved
/// with a blend, the width of the fillet between them.
/// </summary>
internal sealed partial class Clay(Func<Vector3, float> distance, Bounds bounds)
{
    public Bounds Bounds { get; } = bounds;

    public float DistanceTo(Vector3 point) => distance(point);

    /// <summary>The way out at a point, judged over a distance.</summary>
    public Vector3 NormalAt(Vector3 point, float over = 1.5f)
    {
        var sum = Vector3.Zero;
        foreach (var way in (ReadOnlySpan<Vector3>)[new(1, -1, -1), new(-1, -1, 1), new(-1, 1, -1), new(1, 1, 1)])
        {
            sum += way * distance(point + way * over);
        }

        return sum.Normalized;
    }

    /// <summary>Where a ray first meets the surface; if it misses, the point of the surface that it comes nearest to.</summary>
    public Vector3 Hit(Vector3 origin, Vector3 direction)
    {
        var (nearest, least) = (origin, float.MaxValue);
        for (var travelled = 0f; travelled < 2000 && least > 0.1f; )
        {
            var point = origin + direction * travelled;
            var gap = distance(point);
            (nearest, least) = gap < least ? (point, gap) : (nearest, least);
            travelled += Math.Max(0.5f * gap, 0.2f);
        }

        return nearest - NormalAt(nearest) * least;
    }

    public Clay Add(Clay other, float blend = 0) =>
        new(
            point =>
            {
                var own = distance(point);
                var isOutOfReach = Vector3.Distance(other.Bounds.ClosestPoint(point), point) > Math.Max(own, 0) + blend;
                return isOutOfReach ? own : SoftMin(own, other.DistanceTo(point), blend);
            },
            Bounds.Including(other.Bounds).Expanded(blend / 4)
        );

    public Clay Carve(Clay other, float blend = 0) =>
        new(point => -SoftMin(-distance(point), other.DistanceTo(point), blend), Bounds);

    /// <summary>The part where <paramref name="limit"/>, roughly a distance too, is negative.</summary>
    public Clay Where(Func<Vector3, float> limit, float blend = 0) =>
        new(point => -SoftMin(-distance(point), -limit(point), blend), Bounds);

    public Clay Grown(float thickness) =>
        new(point => distance(point) - thickness, Bounds.Expanded(Math.Max(thickness, 0)));

    /// <summary>With its surface raised by up to some millimetres, place by place: folds, strands, ribs.</summary>
    public Clay Embossed(Func<Vector3, float> height) =>
        new(point => distance(point) - height(point), Bounds.Expanded(12));

    /// <summary>What lies to the right of x = 0, and its mirror image.</summary>
    public Clay Mirrored() =>
        new(
            point => distance(point with { X = Math.Abs(point.X) }),
            Bounds with
            {
                Min = Bounds.Min with { X = -Bounds.Max.X },
            }
        );

    public Clay At(float x, float y, float z, float yaw = 0, float pitch = 0, float roll = 0)
    {
        var pose = new Pose(new Vector3(x, y, z), Quaternion.Euler(pitch, yaw, roll));
        return new(point => distance(pose.InverseTransformPoint(point)), Bounds.Transformed(pose.ToMatrix()));
    }

    public Clay Stretched(float x, float y, float z)
    {
        var (scale, least) = (new Vector3(x, y, z), Math.Min(x, Math.Min(y, z)));
        return new(point => distance(point / scale) * least, new Bounds(Bounds.Min * scale, Bounds.Max * scale));
    }

    private static float SoftMin(float a, float b, float blend)
    {
        var overlap = blend - Math.Abs(a - b);
        return MathF.Min(a, b) - (overlap > 0 ? overlap * overlap / (4 * blend) : 0);
    }
}
