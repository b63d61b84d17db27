/*
 * Replaces meshes of equal content by the first of them that came along. Share walks the renderers
 * below an object, and FirstLike looks each mesh up in a short list of candidates, which IsLike
 * then compares in full. What is known lasts as long as the instance, so only things that pass
 * through the same one can end up with a common mesh.
 */
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Gives things that were drawn apart and look alike, such as doors, one mesh: they are instances of one draw call then.</summary>
internal sealed class LikeMeshes
{
    private readonly Dictionary<(int, int, Vector3), List<Mesh>> _known = [];

    public void Share(SceneObject thing)
    {
        foreach (var renderer in thing.GetAllInChildren<MeshRenderer>(includeInactive: true))
            if (renderer.Mesh is { } mesh)
                renderer.Mesh = FirstLike(mesh);
    }

    private Mesh FirstLike(Mesh mesh)
    {
        // Counts and size only narrow the search. Two different meshes may have the same key, so
        // each key holds a list.
        var key = (mesh.Positions.Length, mesh.Indices.Length, mesh.Bounds.Size);
        if (!_known.TryGetValue(key, out var likely))
            _known[key] = likely = [];
        if (likely.Find(other => IsLike(mesh, other)) is { } first)
            return first;

        likely.Add(mesh);
        return mesh;
    }

    private static bool IsLike(Mesh mesh, Mesh other) =>
        mesh == other
        || mesh.Name == other.Name
            && mesh.Positions.AsSpan().SequenceEqual(other.Positions)
            && mesh.Normals.AsSpan().SequenceEqual(other.Normals)
            && mesh.Uvs.AsSpan().SequenceEqual(other.Uvs)
            && mesh.Colors.AsSpan().SequenceEqual(other.Colors)
            && mesh.Finishes.AsSpan().SequenceEqual(other.Finishes)
            && mesh.Indices.AsSpan().SequenceEqual(other.Indices)
            && mesh.SubMeshes.AsSpan().SequenceEqual(other.SubMeshes);
}
