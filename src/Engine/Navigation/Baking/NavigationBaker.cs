/*
 * Runs the bake from start to end: scene to plain input, input to cells, cells to rectangles,
 * rectangles to a mesh without its unreachable parts.
 */
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Makes a navigation mesh: from colliders to cells with headroom, away from the edges, into rectangles.</summary>
public static class NavigationBaker
{
    public static NavigationMesh Bake(SceneObject level, NavigationSettings? settings = null) =>
        Bake(level.Name, BakeInput.Of(level, settings ?? new NavigationSettings()));

    internal static NavigationMesh Bake(string name, BakeInput input)
    {
        if (input._facets.Count == 0)
        {
            throw new InvalidOperationException($"'{name}' has no solid colliders to bake a navigation mesh from.");
        }

        var field = new CellField(input);
        // Erosion comes before marking, so that a blocked area loses just its own cells and gets
        // no margin of the radius around it.
        field.Erode();
        field.Mark(input._zones);
        var mesh = MeshAssembly.Assemble(field, Slivers.Drop(field, new RectangleCutter(field).Cut()), input._zones);
        mesh = MeshAssembly.WithoutUnreachable(mesh, input._anchors);
        mesh.Name = name;
        return mesh;
    }
}
