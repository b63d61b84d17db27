using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Physics;

// Every query sees the colliders where their transforms are now, and allocates nothing. Directions need not have length 1.
public sealed partial class PhysicsWorld
{
    /// <summary>The nearest hit. A ray meets neither what it starts in nor the back of a mesh.</summary>
    public bool Raycast(
        Vector3 origin,
        Vector3 direction,
        float maxDistance,
        LayerMask mask,
        out RaycastHit hit,
        Triggers triggers = Triggers.Ignore
    )
    {
        hit = default;
        var ray = new Ray(origin, direction.Normalized);
        var pieces = Find(new Bounds(origin, origin), ray.Direction, maxDistance, mask, triggers);
        while (pieces.MoveNext())
        {
            if (pieces.Shape.Raycast(ray, pieces.Reach, out var distance, out var normal))
            {
                hit = new RaycastHit(pieces.Collider, distance, ray.At(distance), normal);
                pieces.Reach = distance;
            }
        }

        return hit.Collider is not null;
    }

    /// <summary>Whether anything lies on the line between two points.</summary>
    public bool Linecast(Vector3 from, Vector3 to, LayerMask mask, Triggers triggers = Triggers.Ignore) =>
        Raycast(from, to - from, Vector3.Distance(from, to), mask, out _, triggers);

    /// <summary>Fills <paramref name="hits"/> with every surface that the ray enters, the nearest first.</summary>
    public int RaycastAll(
        Vector3 origin,
        Vector3 direction,
        float maxDistance,
        LayerMask mask,
        List<RaycastHit> hits,
        Triggers triggers = Triggers.Ignore
    )
    {
        hits.Clear();
        var ray = new Ray(origin, direction.Normalized);
        var pieces = Find(new Bounds(origin, origin), ray.Direction, maxDistance, mask, triggers);
        while (pieces.MoveNext())
        {
            if (pieces.Shape.Raycast(ray, pieces.Reach, out var distance, out var normal))
            {
                InsertByDistance(hits, new RaycastHit(pieces.Collider, distance, ray.At(distance), normal));
            }
        }

        return hits.Count;
    }

    /// <summary>The first thing that a moving shape touches. What it overlaps at the start is not met.</summary>
    public bool Sweep(
        in Shape shape,
        Vector3 direction,
        float maxDistance,
        LayerMask mask,
        out RaycastHit hit,
        Triggers triggers = Triggers.Ignore
    )
    {
        hit = default;
        direction = direction.Normalized;
        var pieces = Find(shape.Bounds, direction, maxDistance, mask, triggers);
        while (pieces.MoveNext())
        {
            if (shape.Sweep(pieces.Shape, direction, pieces.Reach, out var distance, out var contact))
            {
                hit = new RaycastHit(pieces.Collider, distance, contact.Point, contact.Normal);
                pieces.Reach = distance;
            }
        }

        return hit.Collider is not null;
    }

    /// <summary>Whether the shape touches anything. A mesh is only a surface: a shape wholly inside does not touch it.</summary>
    public bool Check(in Shape shape, LayerMask mask, Triggers triggers = Triggers.Ignore)
    {
        var pieces = Find(shape.Bounds, mask, triggers);
        return NextOverlap(shape, ref pieces);
    }

    /// <summary>Writes the colliders that the shape touches, as many as fit, and returns their number.</summary>
    public int Overlap(in Shape shape, LayerMask mask, Span<Collider> found, Triggers triggers = Triggers.Ignore)
    {
        var count = 0;
        var pieces = Find(shape.Bounds, mask, triggers);
        while (count < found.Length && NextOverlap(shape, ref pieces))
        {
            found[count++] = pieces.Collider;
        }

        return count;
    }

    /// <summary>Fills <paramref name="found"/> with all colliders that the shape touches.</summary>
    public int Overlap(in Shape shape, LayerMask mask, List<Collider> found, Triggers triggers = Triggers.Ignore)
    {
        found.Clear();
        var pieces = Find(shape.Bounds, mask, triggers);
        while (NextOverlap(shape, ref pieces))
        {
            found.Add(pieces.Collider);
        }

        return found.Count;
    }

    /// <summary>The solid collider that the shape is deepest in, with the way out; null if the shape is free.</summary>
    public Collider? FindPenetration(in Shape shape, LayerMask mask, out Gap deepest)
    {
        Collider? collider = null;
        deepest = default;
        for (var pieces = Find(shape.Bounds, mask, Triggers.Ignore); pieces.MoveNext(); )
        {
            if (shape.GapTo(pieces.Shape) is var gap && gap.Distance < deepest.Distance)
            {
                (collider, deepest) = (pieces.Collider, gap);
            }
        }

        return collider;
    }

    internal static bool NextOverlap(in Shape shape, ref Pieces pieces)
    {
        while (pieces.MoveNext())
        {
            if (shape.Overlaps(pieces.Shape))
            {
                pieces.SkipCollider();
                return true;
            }
        }

        return false;
    }

    internal Pieces Find(scoped in Bounds bounds, LayerMask mask, Triggers triggers) =>
        Find(bounds, Vector3.One, 0, mask, triggers);

    private static void InsertByDistance(List<RaycastHit> hits, in RaycastHit hit)
    {
        const float SamePlace = 1e-3f;
        var place = hits.Count;
        for (var index = hits.Count - 1; index >= 0 && hits[index].Distance > hit.Distance - SamePlace; index--)
        {
            // Through an edge, a ray meets two triangles of one surface.
            if (hits[index].Collider == hit.Collider && hits[index].Distance < hit.Distance + SamePlace)
            {
                return;
            }

            place = hits[index].Distance > hit.Distance ? index : place;
        }

        hits.Insert(place, hit);
    }

    private Pieces Find(scoped in Bounds bounds, Vector3 direction, float reach, LayerMask mask, Triggers triggers)
    {
        TakeOverChanges();
        var isSound = bounds.Min.IsAllFinite && direction.IsAllFinite && direction != Vector3.Zero;
        var second = triggers == Triggers.Include ? TriggerVolumes : null;
        return new Pieces(Solids, second, new Probe(bounds, direction), isSound ? reach : -1, mask);
    }
}
