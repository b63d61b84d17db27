/*
 * Refers to the looks of a body armour instead of holding them, so they load separately.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class BodyArmourAssets : NamedAsset
{
    [Serialized]
    internal AssetReference<BodyArmourRenderAssets> _renderAssets = new();

    public AssetReference<BodyArmourRenderAssets> RenderAssets => _renderAssets;
}
