namespace Legacy.Arcade.Match;

/// <summary>The places between which one can walk straight through the arcade's rooms.</summary>
internal static class ArcadePaths
{
    private static readonly Vector3[] Places =
    [
        new(6, 0, 10),
        new(9, 0, 10),
        new(20, 0, 3.6f),
        new(23.5f, 0, 3.6f),
        new(27.5f, 0, 2.5f),
        new(20, 0, 13.7f),
        new(23.5f, 0, 13.7f),
        new(26, 0, 10),
    ];

    private static readonly (int A, int B)[] Ways = [(0, 1), (1, 2), (2, 3), (3, 4), (1, 5), (2, 5), (5, 6), (6, 7)];

    /// <summary>Fills <paramref name="way"/> with the places between here and there, the next one last.</summary>
    public static void Find(Vector3 from, Vector3 to, Stack<Vector3> way)
    {
        way.Clear();
        way.Push(to);
        var (start, end) = (Nearest(from), Nearest(to));

        // From the end, so that each place knows the next one.
        Span<int> next = stackalloc int[Places.Length];
        next.Fill(-1);
        next[end] = end;
        var frontier = new Queue<int>([end]);
        while (next[start] < 0 && frontier.TryDequeue(out var place))
        {
            foreach (var (a, b) in Ways)
            {
                var neighbour =
                    a == place ? b
                    : b == place ? a
                    : place;
                if (next[neighbour] < 0)
                {
                    next[neighbour] = place;
                    frontier.Enqueue(neighbour);
                }
            }
        }

        var steps = new List<Vector3>();
        for (var place = start; place != end; place = next[place])
        {
            steps.Add(Places[place]);
        }

        for (var step = steps.Count - 1; step >= 0; step--)
        {
            way.Push(steps[step]);
        }
    }

    /// <summary>One in the same room if there is any, as a wall may hide the others.</summary>
    private static int Nearest(Vector3 point)
    {
        var room = RoomOf(point);
        return Enumerable
            .Range(0, Places.Length)
            .MinBy(place => (RoomOf(Places[place]) != room, Vector3.DistanceSquared(point, Places[place])));
    }

    private static ArcadeRoom? RoomOf(Vector3 feet) => ArcadePlan.RoomAt(feet + Vector3.UnitY);
}
