/*
 * Ties a named asset to the scene that it refers to.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class SceneConfig : NamedAsset
{
    [field: Serialized]
    public AssetReference Scene { get; init; } = new();
}
