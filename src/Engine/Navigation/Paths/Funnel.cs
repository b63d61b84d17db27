using Engine.Mathematics;
using Engine.Physics;

namespace Engine.Navigation;

/// <summary>Finds the shortest line through a row of gates, as seen from above.</summary>
internal sealed class Funnel
{
    private readonly List<Connection> _gates = [];
    private readonly List<Corner> _corners = [];

    public void Pull(NavigationPath path, float shrink, bool splitAtEveryGate)
    {
        path.Points.Clear();
        _gates.Clear();
        _gates.Add(new Connection(path.Nodes[0], path.StartPoint, path.StartPoint));
        for (var index = 1; index < path.Nodes.Count; index++)
        {
            var gate = path.GateInto(index);
            if (gate.Target.Link is null)
            {
                _gates.Add(gate);
            }
            else if (_gates.Count > 0)
            {
                EndRun(gate.Left);
            }
        }

        EndRun(path.EndPoint);

        // A run is the ground between two links.
        void EndRun(Vector3 end)
        {
            _gates.Add(new Connection(_gates[^1].Target, end, end));
            FindCorners();

            // A provider chose its detours on purpose.
            if (path.TraversalProvider is null && path.TagPenalties.Length == 0)
            {
                DropNeedlessCorners();
            }

            if (shrink > 0)
            {
                WidenTurns(shrink);
            }

            AddPoints(path.Points, splitAtEveryGate);
            _gates.Clear();
        }
    }

    /// <summary>Above 0 if <paramref name="point"/> lies to the left of the line.</summary>
    private static float Leftness(Vector3 from, Vector3 to, Vector3 point) =>
        (to.X - from.X) * (point.Z - from.Z) - (to.Z - from.Z) * (point.X - from.X);

    private static bool IsAt(Vector3 one, Vector3 other) => (one - other).Flat.LengthSquared() < 1e-8f;

    /// <summary>Where a straight walk from a corner ends.</summary>
    private static Corner Go(Corner corner, Vector3 way)
    {
        var node = corner.Node;
        NavigationGraph.Walk(ref node, corner.Point, corner.Point + way, out var reached, avoidMarked: true);
        return corner with { Node = node, Point = reached };
    }

    private static bool IsClear(Corner from, Corner to) =>
        Go(from, to.Point - from.Point).Point - to.Point is var rest
        && rest.Flat.Length() < 0.005f
        && Math.Abs(rest.Y) < 1;

    private void FindCorners()
    {
        _corners.Clear();
        var corner = new Corner(0, _gates[0].Target, _gates[0].Left, IsInTheOpen: false);
        _corners.Add(corner);
        while (corner.Gate < _gates.Count - 1)
        {
            corner = NextCorner(corner);
            _corners.Add(corner);
        }
    }

    /// <summary>Narrows the view from a corner gate by gate, until one side would cross the other.</summary>
    private Corner NextCorner(Corner from)
    {
        var (apex, left, right) = (from.Point, from, from);
        for (var index = from.Gate + 1; index < _gates.Count; index++)
        {
            var gate = _gates[index];
            if (Leftness(apex, left.Point, gate.Right) > 0)
            {
                return left;
            }

            if (Leftness(apex, right.Point, gate.Left) < 0)
            {
                return right;
            }

            // From a point in the gate itself, all that lies beyond is in view.
            if (IsAt(ClosestPoints.OnSegment(apex.Flat, gate.Left.Flat, gate.Right.Flat), apex))
            {
                left = right = from;
                continue;
            }

            if (Leftness(apex, left.Point, gate.Left) <= 0)
            {
                left = new Corner(index, gate.Target, gate.Left, !gate.IsLeftAtBorder);
            }

            if (Leftness(apex, right.Point, gate.Right) >= 0)
            {
                right = new Corner(index, gate.Target, gate.Right, !gate.IsRightAtBorder);
            }
        }

        return new Corner(_gates.Count - 1, _gates[^1].Target, _gates[^1].Left, IsInTheOpen: false);
    }

    /// <summary>The search may have passed a rectangle's corner in the open on the wrong side.</summary>
    private void DropNeedlessCorners()
    {
        for (var index = 1; index < _corners.Count - 1; index++)
        {
            if (_corners[index].IsInTheOpen && IsClear(_corners[index - 1], _corners[index + 1]))
            {
                _corners.RemoveAt(index--);
            }
        }
    }

    /// <summary>
    /// Moves each corner outwards, no further than halfway to the opposite border. Narrowing the gates would not do:
    /// they lie along the axes, not across the way.
    /// </summary>
    private void WidenTurns(float distance)
    {
        const float NotWorthIt = 0.05f;
        var before = _corners[0].Point;
        for (var index = 1; index < _corners.Count - 1; index++)
        {
            var (corner, after) = (_corners[index], _corners[index + 1]);
            var outward = (
                (corner.Point - before).Flat.Normalized + (corner.Point - after.Point).Flat.Normalized
            ).Normalized;
            before = corner.Point;
            var room = Vector3.Distance(Go(corner, outward * 2 * distance).Point, corner.Point) / 2;
            for (; !corner.IsInTheOpen && room > NotWorthIt; room /= 2)
            {
                var moved = Go(corner, outward * Math.Min(room, distance));
                if (IsClear(_corners[index - 1], moved) && IsClear(moved, after))
                {
                    _corners[index] = moved;
                    break;
                }
            }
        }
    }

    private void AddPoints(List<Vector3> points, bool splitAtEveryGate)
    {
        for (var index = 0; index < _corners.Count; index++)
        {
            var (_, node, point, _) = _corners[index];
            if (points.Count == 0 || Vector3.DistanceSquared(points[^1], point) > 1e-8f)
            {
                points.Add(point);
            }

            if (splitAtEveryGate && index + 1 < _corners.Count)
            {
                NavigationGraph.Walk(
                    ref node,
                    point,
                    _corners[index + 1].Point,
                    out _,
                    avoidMarked: false,
                    crossings: points
                );
            }
        }
    }

    private readonly record struct Corner(int Gate, NavigationNode Node, Vector3 Point, bool IsInTheOpen);
}
