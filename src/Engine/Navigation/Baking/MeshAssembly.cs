/*
 * Builds the mesh in two steps. Assemble makes a tile of each rectangle, with FindPortals
 * following its four sides for the stretches that lead to one neighbour; WithoutUnreachable then
 * needs that mesh as a graph to see which tiles hang together, and copies it without the islands
 * that are too small or that no anchor touches.
 */
namespace Engine.Navigation;

/// <summary>Turns rectangles of cells into a mesh: finds the portals between them, and drops what nobody can reach.</summary>
internal static class MeshAssembly
{
    private const float SmallestIsland = 0.5f;
    private const float AnchorReach = 1.5f;

    public static NavigationMesh Assemble(CellField field, List<Rectangle> rectangles, List<BakeInput.Zone> zones)
    {
        // A cell in no rectangle keeps 0, which is also the first rectangle's index. Such cells
        // must therefore be gone, so that Step hides them from Beyond.
        var owners = new int[field.Cells.Length];
        foreach (var (index, rectangle) in rectangles.Index())
        {
            foreach (var cell in rectangle.Cells)
            {
                owners[cell] = index;
            }
        }

        var (tiles, portals) = (new List<StoredTile>(), new List<Portal>());
        foreach (var rectangle in rectangles)
        {
            var before = portals.Count;
            for (var side = Side.East; side <= Side.South; side++)
            {
                FindPortals(field, owners, rectangle, side, portals);
            }

            // The first cell speaks for all, as the cutter joins only cells of one zone. A tile
            // stores how many portals it has, so portals must stay in the order of the tiles.
            tiles.Add(new StoredTile(rectangle, field.Cells[rectangle.Cells[0]].Zone, portals.Count - before));
        }

        return new NavigationMesh
        {
            _grid = field.Grid,
            _zones = [default, .. zones.Select(zone => (zone.Penalty, zone.Tag))],
            _tiles = [.. tiles],
            _portals = [.. portals],
        };
    }

    public static NavigationMesh WithoutUnreachable(NavigationMesh mesh, List<Vector3> anchors)
    {
        var graph = new NavigationGraph(mesh);
        var islands = graph.Nodes.ToArray().GroupBy(node => node.Island);
        var kept = islands
            .Where(island => island.Sum(node => node.Area) >= SmallestIsland)
            .Select(island => island.Key)
            .ToHashSet();
        if (anchors.Count > 0)
        {
            // An island has to pass both tests: large enough, and nearest to some anchor within
            // reach.
            kept.IntersectWith(anchors.Select(anchor => graph.FindNearest(anchor, AnchorReach)?.Node.Island ?? -1));
        }

        var (places, count) = (new int[mesh._tiles.Length], 0);
        foreach (var node in graph.Nodes)
        {
            // New indices close the gaps: if the second of three tiles goes, the places are 0, -1,
            // 1.
            places[node.Index] = kept.Contains(node.Island) ? count++ : -1;
        }

        // Portals are dropped by their target alone. This relies on both ends being in one island:
        // a kept tile then loses none, and its stored count still fits.
        return new NavigationMesh
        {
            _grid = mesh._grid,
            _zones = mesh._zones,
            _tiles = [.. mesh._tiles.Where((_, index) => places[index] >= 0)],
            _portals =
            [
                .. mesh
                    ._portals.Where(portal => places[portal.Target] >= 0)
                    .Select(portal => portal.LeadingTo(places[portal.Target])),
            ],
        };
    }

    private static void FindPortals(CellField field, int[] owners, Rectangle rectangle, Side side, List<Portal> portals)
    {
        var runsNorth = side is Side.East or Side.West;
        var (back, on) = runsNorth ? (Side.South, Side.North) : (Side.West, Side.East);
        var length = rectangle.LengthOf(side);
        // The end is exclusive. Targets 4, 4, -1, 7 along a side give a portal from 0 to 2 into 4
        // and one from 3 to 4 into 7.
        for (var (start, end) = (0, 1); start < length; start = end++)
        {
            var target = Beyond(start);
            while (end < length && Beyond(end) == target)
            {
                end++;
            }

            if (target >= 0)
            {
                portals.Add(
                    new Portal(target, Along(start), Along(end), side, IsAtBorder(start, back), IsAtBorder(end - 1, on))
                );
            }
        }

        int Beyond(int place) =>
            field.Step(rectangle.CellAt(side, place), side) is >= 0 and var cell ? owners[cell] : -1;

        int Along(int place) => place + (runsNorth ? rectangle.Row : rectangle.Column);

        // Goes one cell on along the side, even out of the rectangle, and then across. None at
        // either step means that the way over ends here.
        bool IsAtBorder(int place, Side towards) =>
            field.Step(field.Step(rectangle.CellAt(side, place), towards), side) == Cell.None;
    }
}
