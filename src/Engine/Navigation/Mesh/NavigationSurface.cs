using Engine.Content;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Lets characters find their ways on a baked mesh for as long as it is enabled.</summary>
public sealed class NavigationSurface : Component
{
    [field: Serialized]
    public NavigationMesh Mesh { get; init; } = null!;

    /// <summary>Null while it is not enabled.</summary>
    public NavigationGraph? Graph { get; private set; }

    protected override void OnEnable() => Application.Navigation.Add(Graph = new NavigationGraph(Mesh));

    protected override void OnDisable()
    {
        if (Graph is { } graph)
        {
            Graph = null;
            Application.Navigation.Remove(graph);
        }
    }
}
