namespace Engine.Navigation;

/// <summary>A navigation mesh in use: its nodes with their tags and penalties of the moment, and the links on it.</summary>
public sealed partial class NavigationGraph
{
    private readonly NavigationNode[] _nodes;
    private readonly List<NavigationNode?> _linkNodes = [];
    private int[]? _islands;

    public NavigationGraph(NavigationMesh mesh)
    {
        Name = mesh.Name;
        _nodes = new NavigationNode[mesh._tiles.Length];
        for (var index = 0; index < _nodes.Length; index++)
        {
            _nodes[index] = new NavigationNode(this, index, mesh._tiles[index].In(mesh));
        }

        var (connections, next) = (new Connection[mesh._portals.Length], 0);
        foreach (var node in _nodes)
        {
            node.Exits = new ArraySegment<Connection>(connections, next, mesh._tiles[node.Index].PortalCount);
            for (var end = next + node.Exits.Count; next < end; next++)
            {
                connections[next] = Open(node.Tile, mesh._portals[next], mesh._grid);
            }
        }

        _lookup = new NodeLookup(_nodes);
    }

    public string Name { get; }

    /// <summary>The ground, without the ends of links.</summary>
    public ReadOnlySpan<NavigationNode> Nodes => _nodes;

    /// <summary>Above the index of every node, the ends of links included.</summary>
    internal int Capacity => _nodes.Length + _linkNodes.Count;

    internal void ForgetIslands() => _islands = null;

    internal int IslandOf(NavigationNode node) => (_islands ??= FindIslands())[node.Index];

    internal (NavigationNode Start, NavigationNode End) AddLink(
        NavigationLink link,
        NavigationPoint from,
        NavigationPoint to
    )
    {
        var (start, end) = (AddLinkNode(link, link.StartPosition), AddLinkNode(link, link.EndPosition));
        from.Node.Exits = (Connection[])[.. from.Node.Exits, new Connection(start, start.Position, start.Position)];
        start.Exits = new[] { new Connection(end, end.Position, end.Position) };
        end.Exits = new[] { new Connection(to.Node, end.Position, end.Position) };
        ForgetIslands();
        return (start, end);
    }

    internal void RemoveLink(NavigationNode entry, NavigationNode start, NavigationNode end)
    {
        entry.Exits = entry.Exits.Where(exit => exit.Target != start).ToArray();
        _linkNodes[start.Index - _nodes.Length] = _linkNodes[end.Index - _nodes.Length] = null;
        start.IsWalkable = end.IsWalkable = false;
    }

    private Connection Open(in Tile tile, Portal portal, in CellGrid grid)
    {
        var (low, high) = portal.Side is Side.East or Side.West
            ? (grid.Z(portal.From), grid.Z(portal.To))
            : (grid.X(portal.From), grid.X(portal.To));
        var (from, to) = portal.Side switch
        {
            Side.East => (new Vector2(tile.Max.X, low), new Vector2(tile.Max.X, high)),
            Side.West => (new Vector2(tile.Min.X, low), new Vector2(tile.Min.X, high)),
            Side.North => (new Vector2(low, tile.Max.Y), new Vector2(high, tile.Max.Y)),
            _ => (new Vector2(low, tile.Min.Y), new Vector2(high, tile.Min.Y)),
        };
        var (start, end) = ((tile.PointAt(from), portal.StartsAtBorder), (tile.PointAt(to), portal.EndsAtBorder));
        var (left, right) = portal.Side is Side.North or Side.West ? (start, end) : (end, start);
        return new Connection(_nodes[portal.Target], left.Item1, right.Item1)
        {
            IsLeftAtBorder = left.Item2,
            IsRightAtBorder = right.Item2,
        };
    }

    private NavigationNode AddLinkNode(NavigationLink link, Vector3 position)
    {
        var place = _linkNodes.IndexOf(null);
        if (place < 0)
        {
            place = _linkNodes.Count;
            _linkNodes.Add(null);
        }

        return _linkNodes[place] = new NavigationNode(this, _nodes.Length + place, link, position);
    }

    private int[] FindIslands()
    {
        var islands = Enumerable.Range(0, Capacity).ToArray();
        foreach (var node in _nodes.Concat(_linkNodes.OfType<NavigationNode>()))
        {
            foreach (var exit in node.Connections)
            {
                if (node.IsWalkable && exit.Target.IsWalkable)
                {
                    islands[Root(node.Index)] = Root(exit.Target.Index);
                }
            }
        }

        for (var index = 0; index < islands.Length; index++)
        {
            islands[index] = Root(index);
        }

        return islands;

        int Root(int index)
        {
            while (islands[index] != index)
            {
                index = islands[index] = islands[islands[index]];
            }

            return index;
        }
    }
}
