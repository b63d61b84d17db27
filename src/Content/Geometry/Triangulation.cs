namespace Content.Geometry;

/// <summary>Cuts a polygon with holes into triangles by clipping ears.</summary>
internal static class Triangulation
{
    /// <summary>
    /// Indices into the loops laid end to end. The first loop runs counter-clockwise, the holes after it clockwise.
    /// </summary>
    public static List<int> Of(Vector2[][] loops)
    {
        Vector2[] points = [.. loops.SelectMany(loop => loop)];
        var rings = loops
            .Select((loop, i) => Enumerable.Range(loops.Take(i).Sum(earlier => earlier.Length), loop.Length).ToList())
            .ToList();
        var ring = rings[0];
        foreach (var hole in rings.Skip(1).OrderByDescending(hole => hole.Max(i => points[i].X)))
            Bridge(points, ring, hole);

        var triangles = new List<int>();
        for (int at = 0, misses = 0; ring.Count > 2; at = (at + 1) % ring.Count)
        {
            var (a, b, c) = (ring[(at + ring.Count - 1) % ring.Count], ring[at], ring[(at + 1) % ring.Count]);
            // After a whole round without an ear only slivers remain, and any cut will do.
            if (!IsEar(points, ring, points[a], points[b], points[c]) && ++misses <= ring.Count)
                continue;

            triangles.AddRange(a, b, c);
            ring.RemoveAt(at);
            misses = 0;
        }

        return triangles;
    }

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    private static bool IsEar(Vector2[] points, List<int> ring, Vector2 a, Vector2 b, Vector2 c) =>
        Turn(a, b, c) > 0
        && ring.Select(i => points[i])
            .All(p => p == a || p == b || p == c || Turn(a, b, p) < 0 || Turn(b, c, p) < 0 || Turn(c, a, p) < 0);

    /// <summary>Joins a hole to the ring by a slit from its rightmost point to the nearest point in sight.</summary>
    private static void Bridge(Vector2[] points, List<int> ring, List<int> hole)
    {
        var start = hole.IndexOf(hole.MaxBy(i => points[i].X));
        var from = points[hole[start]];
        var target = Enumerable
            .Range(0, ring.Count)
            .OrderBy(at => Vector2.DistanceSquared(Point(at), from))
            .FirstOrDefault(at => Point(at).X >= from.X && OpensTowardsHole(at) && InSight(Point(at)));
        ring.InsertRange(target + 1, [.. hole[start..], .. hole[..(start + 1)], ring[target]]);

        Vector2 Point(int at) => points[ring[(at + ring.Count) % ring.Count]];

        bool OpensTowardsHole(int at)
        {
            var (before, here, after) = (Point(at - 1), Point(at), Point(at + 1));
            var (first, second) = (Turn(before, here, from) > 0, Turn(here, after, from) > 0);
            return Turn(before, here, after) > 0 ? first && second : first || second;
        }

        bool InSight(Vector2 to) =>
            !Enumerable
                .Range(0, ring.Count)
                .Any(at =>
                    Turn(from, to, Point(at)) * Turn(from, to, Point(at + 1)) < 0
                    && Turn(Point(at), Point(at + 1), from) * Turn(Point(at), Point(at + 1), to) < 0
                );
    }
}
