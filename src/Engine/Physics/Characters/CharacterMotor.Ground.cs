using Engine.Mathematics;

namespace Engine.Physics;

internal sealed partial class CharacterMotor
{
    /// <summary>A stair that is exactly as high as it may be is climbed.</summary>
    private const float StepSlack = 0.01f;

    /// <summary>How far to either side of an edge the ground is looked at: past a bevel or a nosing.</summary>
    private const float BesideEdge = 0.05f;

    /// <summary>The highest footing between one stair above its feet and <paramref name="drop"/> below them.</summary>
    private Footing? FindGround(float drop)
    {
        Footing? highest = null;
        var reach = new Bounds(
            _feet - new Vector3(_radius, drop, _radius),
            _feet + new Vector3(_radius, Lift + _radius, _radius)
        );
        foreach (ref readonly var obstacle in Obstacles)
        {
            var lowest = highest?.Height ?? _feet.Y - drop;
            if (
                obstacle.Bounds.Max.Y >= lowest
                && obstacle.Bounds.Intersects(reach)
                && FootingOn(obstacle, _feet.Y - lowest) is { } footing
            )
            {
                highest = footing;
            }
        }

        return highest;
    }

    /// <summary>Lowers the capsule's foot onto one obstacle. Null if it misses, or could not stand there.</summary>
    private Footing? FootingOn(in Obstacle obstacle, float drop)
    {
        var lift = Lift;
        var foot = Shape.Sphere(_feet + new Vector3(0, lift + _radius, 0), _radius);
        if (!foot.Sweep(obstacle.Shape, -Vector3.UnitY, lift + drop, out var distance, out var contact))
        {
            return null;
        }

        var height = _feet.Y + lift - distance;
        if (contact.Normal.Y > 0.99999f)
        {
            return new Footing(contact.Point.Y, Vector3.UnitY);
        }

        // The round foot rests on an edge at a slant; what counts is the surface behind that edge.
        var outward = contact.Normal.Flat.Normalized * BesideEdge;
        var top = FindSurface(contact.Point - outward, up: 2 * BesideEdge, down: 2 * BesideEdge);
        if (contact.Normal.Y >= _walkable)
        {
            return new Footing(height, top?.Normal ?? contact.Normal);
        }

        return
            top is { } tread
            && contact.Normal.Y > 0.05f
            && IsStair(contact.Point with { Y = Math.Max(contact.Point.Y, tread.Height - BesideEdge) }, outward)
            ? new Footing(height, tread.Normal)
            : null;
    }

    /// <summary>Whether there is ground no more than a stair below an edge, just before it or under the capsule's middle.</summary>
    private bool IsStair(Vector3 edge, Vector3 outward) =>
        FindSurface(edge + outward, up: 0, down: _stepHeight + StepSlack) is not null
        || FindSurface(_feet with { Y = edge.Y }, up: 0, down: _stepHeight + StepSlack) is not null;

    /// <summary>The first surface on a short way down past a point, if it can be stood on.</summary>
    private Footing? FindSurface(Vector3 point, float up, float down)
    {
        var ray = new Ray(point with { Y = point.Y + up }, -Vector3.UnitY);
        var line = new Bounds(point with { Y = point.Y - down }, ray.Origin);
        var (reach, found) = (up + down, Vector3.Zero);
        foreach (ref readonly var obstacle in Obstacles)
        {
            if (
                obstacle.Bounds.Intersects(line) && obstacle.Shape.Raycast(ray, reach, out var distance, out var normal)
            )
            {
                (reach, found) = (distance, normal);
            }
        }

        return found.Y >= _walkable ? new Footing(ray.Origin.Y - reach, found) : null;
    }

    /// <summary>The height at which the feet stand, and the normal of the surface there.</summary>
    private readonly record struct Footing(float Height, Vector3 Normal);
}
