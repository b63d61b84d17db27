using Engine.Content;

namespace Engine.Ui;

/// <summary>A place in the menus: the views that are shown there, and the ways on.</summary>
public sealed class NavigationNode : DataAsset
{
    [field: Serialized]
    public string[] Views { get; init; } = [];

    /// <summary>From the name of a game event to that of the node it leads to.</summary>
    [field: Serialized]
    public Dictionary<string, string> Exits { get; init; } = [];

    /// <summary>The node that the back key leads to, if any.</summary>
    [field: Serialized]
    public string? Back { get; init; }
}

/// <summary>The places of a menu. It begins at the first; from anywhere, the event "GoTo" and a name leads to that node.</summary>
public sealed class NavigationGraph : DataAsset
{
    [field: Serialized]
    public NavigationNode[] Nodes { get; init; } = [];

    public NavigationNode? Find(string name) => Array.Find(Nodes, node => node.Name == name);
}
