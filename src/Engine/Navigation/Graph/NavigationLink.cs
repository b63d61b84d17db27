using Engine.Content;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// A one-way passage that is not plain walking, such as a door or a jump, from its own transform to another. While it
/// is enabled and both ends are near the ground of one graph, it has a node at each.
/// </summary>
public class NavigationLink : Component
{
    /// <summary>Metres from the ground within which both ends must lie.</summary>
    internal const float Reach = 1;

    private NavigationNode? _entry;

    [field: Serialized]
    public Transform End { get; set; } = null!;

    /// <summary>The tag with which its nodes are made.</summary>
    [field: Serialized]
    public int Tag { get; init; }

    public Vector3 StartPosition => Transform.Position;
    public Vector3 EndPosition => End.Position;

    public NavigationNode? StartNode { get; private set; }
    public NavigationNode? EndNode { get; private set; }

    /// <summary>Makes its nodes if both ends are on the graph.</summary>
    internal bool TryConnect(NavigationGraph graph)
    {
        if (
            graph.FindNearest(StartPosition, Reach) is not { } from
            || graph.FindNearest(EndPosition, Reach) is not { } to
        )
        {
            return false;
        }

        _entry = from.Node;
        (StartNode, EndNode) = graph.AddLink(this, from, to);
        StartNode.Tag = EndNode.Tag = Tag;
        Application.Log.Guard(OnConnected);
        return true;
    }

    internal void Disconnect()
    {
        _entry?.Graph.RemoveLink(_entry, StartNode!, EndNode!);
        (_entry, StartNode, EndNode) = (null, null, null);
    }

    /// <summary>It has new nodes: when a graph has appeared under it, and each time it is enabled on one.</summary>
    protected virtual void OnConnected() { }

    protected sealed override void OnEnable() => Application.Navigation.Add(this);

    protected sealed override void OnDisable() => Application.Navigation.Remove(this);
}
