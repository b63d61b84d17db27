/*
 * Holds the skinned meshes and the icon of a body armour. BodyArmourLoadoutAssetsFactory loads it
 * through the reference in BodyArmourAssets, after that item.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class BodyArmourRenderAssets : NamedAsset, IHaveIconSprite
{
    [Serialized]
    internal Sprite? _icon;

    [Serialized]
    internal SkinnedMeshRenderer[] _armourRendererSkinnedMeshes = [];

    public IReadOnlyList<SkinnedMeshRenderer> ArmourRendererSkinnedMeshes => _armourRendererSkinnedMeshes;
    public Sprite? IconSprite => _icon;
}
