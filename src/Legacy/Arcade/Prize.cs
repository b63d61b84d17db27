using Engine.Rendering;
using Engine.Scenes;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>A figure on the shelf, as fine as the models are to be.</summary>
public sealed class Prize : AssetLoader<Mesh>
{
    protected override ObjectCategory GetQualityCategory() => ObjectCategory.Visual;

    protected override void UnloadResource() => SceneObject.Get<MeshRenderer>()?.Mesh = null;

    protected override void OnLoadingFinished(Mesh? inObject)
    {
        if (this.IsAlive())
        {
            SceneObject.Get<MeshRenderer>()?.Mesh = inObject;
        }
    }
}
