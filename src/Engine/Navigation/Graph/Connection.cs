namespace Engine.Navigation;

/// <summary>The way from one node into another: a gate with its ends as seen in passing, or a point at a link.</summary>
public readonly record struct Connection(NavigationNode Target, Vector3 Left, Vector3 Right)
{
    /// <summary>Whether the ground ends there, as opposed to going on in other nodes.</summary>
    internal bool IsLeftAtBorder { get; init; }
    internal bool IsRightAtBorder { get; init; }
}
