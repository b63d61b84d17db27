/*
 * Measures the gap between two shapes and sweeps one shape towards another. GapTo puts a capsule
 * first where there is one and takes the nearest points of the cores less the radii; where the
 * cores meet, or neither shape is round, GapAlongAxes compares the shapes' extents along a set of
 * axes. Sweep calls GapTo repeatedly while moving ahead. A sphere is a capsule whose ends
 * coincide.
 */
using Engine.Mathematics;

namespace Engine.Physics;

public readonly partial struct Shape
{
    private const float Touching = 1e-4f;

    /// <summary>
    /// Exact if either is round. Between two shapes with corners the distance may be too small while they are apart,
    /// and the point is only near the place of contact.
    /// </summary>
    public Gap GapTo(in Shape other)
    {
        if (_form != Form.Capsule)
        {
            return other._form == Form.Capsule ? Reverse(other.GapTo(this)) : GapAlongAxes(other);
        }

        var (own, theirs) = other._form switch
        {
            Form.Capsule => ClosestPoints.OfSegments(_a, _b, other._a, other._b),
            Form.Box => other.ClosestPointsToBox(_a, _b),
            _ => ClosestPoints.OfSegmentAndTriangle(_a, _b, other._a, other._b, other._c),
        };
        var length = Vector3.Distance(own, theirs);
        // Cores that meet give no direction to push in, so the axes must supply the normal and the
        // depth.
        if (length < Touching && other._form != Form.Capsule)
        {
            return GapAlongAxes(other) with { Point = theirs };
        }

        var normal =
            length >= Touching ? (own - theirs) / length
            : _a == _b ? Vector3.UnitX
            : (_b - _a).AnyPerpendicular;
        // Spheres of radius 0.5 and 1 with centres 2 apart have a gap of 0.5. The point moves out
        // to the other's surface; boxes and triangles have radius 0 and keep theirs.
        return new Gap(length - _radius - other._radius, normal, theirs + normal * other._radius);
    }

    /// <summary>Moves along <paramref name="direction"/> until it touches; what it overlaps at the start is not met.</summary>
    public bool Sweep(in Shape other, Vector3 direction, float maxDistance, out float distance, out Gap contact)
    {
        const int MaxRounds = 24;
        // A slight overlap, up to 2 mm, still counts as contact at distance 0, so a shape at rest
        // on another can be swept into it.
        const float Overlapping = -2e-3f;
        distance = 0;
        contact = GapTo(other);
        if (contact.Distance < Overlapping)
        {
            return false;
        }

        // The gap is a convex function of the way gone, so following its slope never overshoots.
        for (var round = 0; round < MaxRounds; round++)
        {
            // How much the gap shrinks per unit of way. A gap of 3 closing at 0.5 allows a step of
            // 6.
            var closing = -Vector3.Dot(contact.Normal, direction);
            if (closing < Touching)
            {
                // It moves along the other or away from it, and a convex gap that has stopped
                // closing will not close later.
                return false;
            }

            distance += Math.Max(0, contact.Distance) / closing;
            if (distance > maxDistance)
            {
                return false;
            }

            if (contact.Distance < Touching)
            {
                break;
            }

            contact = MovedBy(direction * distance).GapTo(other);
        }

        return true;
    }

    /// <summary>
    /// Walks from the point on one surface across the gap to the other. A point at height 1 with an
    /// upward normal and a gap of 0.5 becomes height 1.5 with a downward normal.
    /// </summary>
    private static Gap Reverse(Gap gap) => new(gap.Distance, -gap.Normal, gap.Point + gap.Normal * gap.Distance);

    private (Vector3, Vector3) ClosestPointsToBox(Vector3 from, Vector3 to)
    {
        var (start, way) = (IntoBox(from - _a), IntoBox(to - from));
        var share = ClosestPoints.AlongSegmentToBox(start, way, _b);
        var onSegment = from + (to - from) * share;
        var local = start + way * share;
        // Only the difference is turned back, so a point inside the box returns unchanged and the
        // distance is exactly 0.
        return (onSegment, onSegment + OutOfBox(Vector3.ClampNative(local, -_b, _b) - local));
    }

    /// <summary>The widest gap among the faces' normals and the directions across two edges.</summary>
    private Gap GapAlongAxes(in Shape other)
    {
        Span<Vector3> buffer = stackalloc Vector3[6];
        var ownEdges = Edges(buffer[..3]);
        var otherEdges = other.Edges(buffer[3..]);
        var (widest, normal) = (float.MinValue, Vector3.UnitY);
        // Two boxes need the most: 3 face normals each and 9 edge pairs.
        Span<Vector3> axes = stackalloc Vector3[15];
        var count = other.FaceNormals(otherEdges, axes);
        count += FaceNormals(ownEdges, axes[count..]);
        foreach (var own in ownEdges)
        {
            foreach (var theirs in otherEdges)
            {
                axes[count++] = Vector3.Cross(own, theirs).Normalized;
            }
        }

        foreach (var axis in axes[..count])
        {
            // Parallel edges, or the edge of a sphere, span no direction.
            if (axis == Vector3.Zero)
            {
                continue;
            }

            var (own, theirs) = (Project(axis), other.Project(axis));
            var (ahead, behind) = (own.Min - theirs.Max, theirs.Min - own.Max);
            // Extents of 0 to 2 and 1.5 to 5 give -5 ahead and -0.5 behind, so the way out is 0.5
            // against the axis. Among overlaps the widest gap is the shallowest.
            if (Math.Max(ahead, behind) > widest)
            {
                (widest, normal) = ahead >= behind ? (ahead, axis) : (behind, -axis);
            }
        }

        return new Gap(widest, normal, other.ClosestCorePoint(_a));
    }

    private Vector3 ClosestCorePoint(Vector3 point) =>
        _form == Form.Box ? ClosestPointsToBox(point, point).Item2 : ClosestPoints.OnTriangle(point, _a, _b, _c);

    private Span<Vector3> Edges(Span<Vector3> edges)
    {
        (edges[0], edges[1], edges[2]) =
            _form == Form.Box
                ? (OutOfBox(Vector3.UnitX), OutOfBox(Vector3.UnitY), OutOfBox(Vector3.UnitZ))
                : (_b - _a, _c - _b, _a - _c);
        return _form == Form.Capsule ? edges[..1] : edges;
    }

    private int FaceNormals(ReadOnlySpan<Vector3> edges, Span<Vector3> normals)
    {
        switch (_form)
        {
            case Form.Box:
                // The edge directions of a box are its face normals too.
                edges.CopyTo(normals);
                return 3;
            case Form.Triangle:
                normals[0] = Vector3.Cross(edges[0], edges[1]).Normalized;
                return 1;
            default:
                return 0;
        }
    }

    private (float Min, float Max) Project(Vector3 axis)
    {
        var a = Vector3.Dot(_a, axis);
        if (_form == Form.Box)
        {
            // The axis must have unit length. Half sizes of 1, 2 and 3 along a local axis of (0.6,
            // 0.8, 0) reach 0.6 + 1.6 = 2.2.
            var reach = Vector3.Dot(Vector3.Abs(IntoBox(axis)), _b);
            return (a - reach, a + reach);
        }

        var b = Vector3.Dot(_b, axis);
        var c = _form == Form.Triangle ? Vector3.Dot(_c, axis) : b;
        return (Math.Min(a, Math.Min(b, c)) - _radius, Math.Max(a, Math.Max(b, c)) + _radius);
    }
}
