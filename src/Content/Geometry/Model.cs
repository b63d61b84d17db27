using Engine.Rendering;
using Engine.Scenes;

namespace Content.Geometry;

/// <summary>A finished mesh with one material for each of its submeshes.</summary>
internal sealed record Model(Mesh Mesh, Material[] Materials)
{
    public MeshRenderer AddTo(SceneObject owner) =>
        owner.Add(new MeshRenderer { Mesh = Mesh, SharedMaterials = Materials });
}
