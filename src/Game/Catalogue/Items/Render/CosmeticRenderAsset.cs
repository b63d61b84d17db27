/*
 * Holds the looks of worn items, with one sealed type for each kind of CosmeticItem. The base
 * carries the icon, and each type adds the meshes, templates or materials that its kind needs.
 * WornItemAssetsFactory loads them through the untyped reference in the item, so the asset
 * referred to must be of the type paired with that item.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The looks of a <see cref="CosmeticItem"/>.</summary>
public abstract class CosmeticRenderAsset : NamedAsset, IHaveIconSprite
{
    [Serialized]
    internal Sprite? _icon;

    public Sprite? IconSprite => _icon;
}

public sealed class MaskRenderAssets : CosmeticRenderAsset
{
    /// <summary>
    /// Skinned meshes are kept apart from the templates below, which are chosen by view; these are
    /// the same for all views.
    /// </summary>
    [Serialized]
    internal SkinnedMeshRenderer[] _maskRenderers = [];

    [Serialized]
    internal ViewSelector<MaskObject> _maskObjects;

    public IReadOnlyList<SkinnedMeshRenderer> MaskRenderers => _maskRenderers;

    /// <summary>The template of the model for each view.</summary>
    public ViewSelector<MaskObject> MaskObjects => _maskObjects;
}

public sealed class BagRenderAssets : CosmeticRenderAsset
{
    [Serialized]
    internal SkinnedMeshRenderer[] _bagRenderers = [];

    /// <summary>
    /// May be null, so a reader must cope with a bag that names no material.
    /// </summary>
    [Serialized]
    internal Material? _material;

    public IReadOnlyList<SkinnedMeshRenderer> BagRenderers => _bagRenderers;
    public Material? Material => _material;
}

public sealed class SuitRenderAssets : CosmeticRenderAsset
{
    [Serialized]
    internal SkinnedMeshRenderer[] _suitRenderers = [];

    [Serialized]
    internal Material? _suitMaterial;

    /// <summary>
    /// Kept apart from _suitRenderers because the first-person view has bare meshes and materials
    /// of its own, not renderers. Left unset, it is an empty array and not null.
    /// </summary>
    [Serialized]
    internal Mesh[] _suitMesh1PV = [];

    [Serialized]
    internal Material[] _suitMaterial1PV = [];

    public IReadOnlyList<SkinnedMeshRenderer> SuitRenderers => _suitRenderers;
    public Material? SuitMaterial => _suitMaterial;

    /// <summary>The sleeves that the player sees.</summary>
    public IReadOnlyList<Mesh> SuitRenderer1PV => _suitMesh1PV;

    public IReadOnlyList<Material> SuitMaterial1PV => _suitMaterial1PV;
}

/// <summary>
/// Has a material but no mesh, so gloves can change only the surface of what is already drawn.
/// </summary>
public sealed class GloveRenderAssets : CosmeticRenderAsset
{
    [Serialized]
    internal Material? _material;

    public Material? Material => _material;
}
