/*
 * Finds where a ray enters a shape, with one method for each form. Each returns the distance and
 * the outward normal there, or Miss, whose distance of -1 fails the range check in Raycast.
 * Distances count in lengths of the ray's direction.
 */
using Engine.Mathematics;

namespace Engine.Physics;

public readonly partial struct Shape
{
    /// <summary>Where the ray enters. A ray meets neither what it starts in nor the back of a triangle.</summary>
    public bool Raycast(in Ray ray, float maxDistance, out float distance, out Vector3 normal)
    {
        (distance, normal) = _form switch
        {
            Form.Box => EnterBox(ray),
            Form.Triangle => EnterTriangle(ray),
            _ => EnterCapsule(ray),
        };
        return distance >= 0 && distance <= maxDistance;
    }

    private static (float, Vector3) Miss => (-1, default);

    private (float, Vector3) EnterBox(in Ray ray)
    {
        var direction = IntoBox(ray.Direction);
        var (origin, inverse) = (IntoBox(ray.Origin - _a), Probe.Invert(direction));
        var (one, other) = ((-_b - origin) * inverse, (_b - origin) * inverse);
        var (entries, exits) = (Vector3.MinNative(one, other), Vector3.MaxNative(one, other));
        // The ray is inside only once it has passed the last of the three entry planes, so that
        // axis is the face it hits.
        var axis = entries.X > entries.Y ? (entries.X > entries.Z ? 0 : 2) : (entries.Y > entries.Z ? 1 : 2);
        var entry = entries[axis];
        // A negative entry means a start inside or beyond the box; an exit before the entry means
        // the ray passes by.
        if (entry < 0 || Vector3.LessThanAny(exits, new Vector3(entry)))
        {
            return Miss;
        }

        return (entry, OutOfBox(Vector3.Zero.WithElement(axis, direction[axis] > 0 ? -1 : 1)));
    }

    private (float, Vector3) EnterTriangle(in Ray ray)
    {
        // A little beyond the edges, or a ray could slip between two neighbours.
        const float Margin = 1e-5f;
        var (ab, ac, offset) = (_b - _a, _c - _a, ray.Origin - _a);
        var normal = Vector3.Cross(ab, ac);
        var facing = -Vector3.Dot(ray.Direction, normal);
        // Not above 0 for the back, for a ray along the plane and for a triangle without area, so
        // the divisions below are sound.
        if (facing <= 0)
        {
            return Miss;
        }

        var across = Vector3.Cross(offset, ray.Direction);
        // The shares of the hit along the two edges from the first corner; inside, neither is
        // negative and their sum is at most 1.
        var (u, v) = (Vector3.Dot(ac, across) / facing, -Vector3.Dot(ab, across) / facing);
        return u >= -Margin && v >= -Margin && u + v <= 1 + Margin
            ? (Vector3.Dot(offset, normal) / facing, Vector3.Normalize(normal))
            : Miss;
    }

    private (float, Vector3) EnterCapsule(in Ray ray)
    {
        if (Vector3.Distance(ray.Origin, ClosestPoints.OnSegment(ray.Origin, _a, _b)) < _radius)
        {
            return Miss;
        }

        var entry = Math.Min(EnterRound(ray.Origin - _a, ray.Direction), EnterRound(ray.Origin - _b, ray.Direction));
        var axis = (_b - _a).Normalized;
        // Looks only across the axis, as if the side had no ends. The next test therefore accepts
        // a hit only between the two ends.
        var side = EnterRound((ray.Origin - _a).OnPlane(axis), ray.Direction.OnPlane(axis));
        if (side < entry && Vector3.Dot(ray.At(side) - _a, axis) > 0 && Vector3.Dot(ray.At(side) - _b, axis) < 0)
        {
            entry = side;
        }

        return float.IsFinite(entry)
            ? (entry, (ray.At(entry) - ClosestPoints.OnSegment(ray.At(entry), _a, _b)).Normalized)
            : Miss;
    }

    /// <summary>After how many steps a point comes within the radius of zero; infinity if never.</summary>
    private float EnterRound(Vector3 start, Vector3 step)
    {
        var speed = step.LengthSquared();
        var nearest = -Vector3.Dot(start, step) / speed;
        // Goes back from the nearest point by half the chord: from -3 towards a radius of 1, 3 - 1
        // = 2. A miss takes the root of a negative number, and the NaN fails the comparison below,
        // as does a step of zero.
        var entry = nearest - MathF.Sqrt((_radius * _radius - (start + step * nearest).LengthSquared()) / speed);
        return entry >= 0 ? entry : float.PositiveInfinity;
    }
}
