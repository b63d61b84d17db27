using Engine.Mathematics;

namespace Engine.Navigation;

/// <summary>A rectangle of ground, or one end of a link.</summary>
public sealed class NavigationNode
{
    private int _tag;
    private bool _isWalkable = true;

    internal NavigationNode(NavigationGraph graph, int index, in Tile tile)
    {
        (Graph, Index, Tile) = (graph, index, tile);
        (_tag, Penalty) = (tile.Tag & 31, tile.Penalty);
        Position = tile.PointAt((tile.Min + tile.Max) / 2);
    }

    internal NavigationNode(NavigationGraph graph, int index, NavigationLink link, Vector3 position) =>
        (Graph, Index, Link, Position) = (graph, index, link, position);

    public NavigationGraph Graph { get; }

    /// <summary>Its middle.</summary>
    public Vector3 Position { get; }

    /// <summary>The link whose end it is; null for ground.</summary>
    public NavigationLink? Link { get; }

    /// <summary>0 to 31. A search enters only the tags that it allows.</summary>
    public int Tag
    {
        get => _tag;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)value, 31u, nameof(Tag));
            _tag = value;
        }
    }

    /// <summary>What entering it costs besides the way, in thousandths of a metre.</summary>
    public uint Penalty { get; set; }

    public bool IsWalkable
    {
        get => _isWalkable;
        set
        {
            _isWalkable = value;
            Graph.ForgetIslands();
        }
    }

    public ReadOnlySpan<Connection> Connections => Exits;

    /// <summary>Square metres.</summary>
    public float Area => (Tile.Max.X - Tile.Min.X) * (Tile.Max.Y - Tile.Min.Y);

    /// <summary>The same for all nodes of a graph that ground or links join, whatever their tags and directions.</summary>
    public int Island => Graph.IslandOf(this);

    internal int Index { get; }
    internal readonly Tile Tile;
    internal ArraySegment<Connection> Exits { get; set; }

    /// <summary>The point of it that is nearest as seen from above.</summary>
    public Vector3 ClosestPoint(Vector3 point) => PointAt(new Vector2(point.X, point.Z));

    /// <summary>Any point of it, each as likely.</summary>
    public Vector3 RandomPoint(SeededRandom random) =>
        PointAt(Tile.Min + (Tile.Max - Tile.Min) * new Vector2(random.Value(), random.Value()));

    /// <summary>False if no search can get from here to there; true does not mean that every search can.</summary>
    public bool CanReach(NavigationNode other) =>
        Graph == other.Graph && IsWalkable && other.IsWalkable && Island == other.Island;

    private Vector3 PointAt(Vector2 place) => Link is null ? Tile.PointAt(place) : Position;
}
