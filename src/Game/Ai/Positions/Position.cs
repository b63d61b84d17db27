using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A place that an agent might go to: a cover, or a point on open ground.</summary>
public readonly record struct Position
{
    private readonly Vector3 _openSpacePos;

    public Position(Vector3 position, NavigationNode? node) => (_openSpacePos, NavMeshNode) = (position, node);

    public Position(Cover cover, NavigationNode? node) => (Cover, NavMeshNode) = (cover, node);

    public Cover? Cover { get; }

    /// <summary>The ground that it lies on, if its generator knew.</summary>
    public NavigationNode? NavMeshNode { get; }

    public bool IsCover => Cover is not null;

    public Vector3 Pos => Cover?.Position ?? _openSpacePos;
}
