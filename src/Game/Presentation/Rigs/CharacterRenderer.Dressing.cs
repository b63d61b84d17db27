/*
 * Dresses a rig by swapping meshes and materials on renderers that stay in place; only a mask is
 * an object of its own, instantiated below its anchor. Several methods write to the same
 * renderers, so the last call wins. Meshes bring their pieces' materials along, so a colour has to
 * be set after the clothes it belongs to. Likewise, team colours go on after a skin, which also
 * sets gloves, bag and first-person arms. A null material leaves what is there.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

// A list of clothes has one entry for each renderer of its group, in the same order.
public sealed partial class CharacterRenderer
{
    /// <summary>
    /// If there are none, the rig counts as visible whenever physics doesn't move it.
    /// </summary>
    [Serialized]
    internal SkinnedMeshRenderer[] _bodyRenderers = [];

    [Serialized]
    internal SkinnedMeshRenderer[] _headRenderers = [];

    [Serialized]
    internal SkinnedMeshRenderer[] _handsRenderers = [];

    [Serialized]
    internal SkinnedMeshRenderer[] _bagRenderers = [];

    [Serialized]
    internal SkinnedMeshRenderer[] _helmetRenderers = [];

    [Serialized]
    internal SkinnedMeshRenderer[] _firstPersonViewRenderers = [];

    /// <summary>For the first of the bodies: others of the same kind, with faces of their own.</summary>
    [Serialized]
    internal Mesh[] _lookalikes = [];

    /// <summary>
    /// Also serves as the rig's head. Its first child is taken for the mask that is worn.
    /// </summary>
    [Serialized]
    internal SceneObject? _maskAnchor;

    [Serialized]
    internal SceneObject? _hairMaskToDisable;

    [Serialized]
    internal SceneObject? _hairMaskToEnable;

    [Serialized]
    internal Material? _blueGloveMaterial;

    [Serialized]
    internal Material? _redGloveMaterial;

    [Serialized]
    internal Material? _blueBagMaterial;

    [Serialized]
    internal Material? _redBagMaterial;

    /// <summary>The same number always gets the same face.</summary>
    public void ChooseLook(uint number)
    {
        if (_lookalikes is not [])
        {
            // With 3 lookalikes, number 7 picks index 1. A suit put on later replaces this mesh.
            _bodyRenderers[0].SharedMesh = _lookalikes[number % (uint)_lookalikes.Length];
        }
    }

    public void EnableHelmet(bool enabled) => Show(_helmetRenderers, enabled);

    public void EnableLootBag(bool enabled) => Show(_bagRenderers, enabled);

    public void SetSkin(CharacterSkin skin)
    {
        _bodyRenderers.SetSharedMaterial(skin.BodyMaterial);
        _headRenderers.SetSharedMaterial(skin.HeadMaterial);
        _handsRenderers.SetSharedMaterial(skin.HandsMaterial);
        _bagRenderers.SetSharedMaterial(skin.BagMaterial);
        _firstPersonViewRenderers.SetSharedMaterial(skin.FirstPersonViewMaterial);
    }

    public void RenderTeamColours(bool isOnLocalTeam, CharacterSkin skin)
    {
        SetGloves(isOnLocalTeam ? _blueGloveMaterial : _redGloveMaterial);
        SetBagMaterial(isOnLocalTeam ? _blueBagMaterial : _redBagMaterial);
        // Both must be set, or the first-person renderers keep the material they have.
        if (skin is { FirstPersonViewMaterial: { } ours, FirstPersonViewEnemyMaterial: { } theirs })
        {
            _firstPersonViewRenderers.SetSharedMaterial(isOnLocalTeam ? ours : theirs);
        }
    }

    /// <summary>Takes off the mask that it wears, and puts on this one, if any.</summary>
    public void SetMaskTemplate(MaskObject? template)
    {
        // Without an anchor, hair and outline stay as they are too.
        if (_maskAnchor is null)
        {
            return;
        }

        if (_maskAnchor.Children is [var worn, ..])
        {
            // Has to be gone at once, or the outline collected below would take in its renderers.
            worn.DestroyImmediate();
        }

        template?.Instantiate(_maskAnchor);
        SetHairMesh(isMasked: template is not null);
        CollectOutlineTargets();
    }

    /// <summary>Puts a suit on. Without a material, each piece brings its own.</summary>
    public void SetSuit(IReadOnlyList<SkinnedMeshRenderer> suit, Material? material)
    {
        // Goes first, since it copies each piece's own materials, which the given one then covers.
        Dress(_bodyRenderers, suit);
        _bodyRenderers.SetSharedMaterial(material);
    }

    /// <summary>Does nothing if the rig has fewer first-person renderers than there are meshes.</summary>
    public void SetSuit1PV(IReadOnlyList<Mesh> meshes, IReadOnlyList<Material> materials)
    {
        // The count is checked before the first step, so it is all or nothing: 3 meshes for 2
        // renderers change neither. Each mesh needs a material at its own index.
        for (var index = 0; index < meshes.Count && meshes.Count <= _firstPersonViewRenderers.Length; index++)
        {
            _firstPersonViewRenderers[index].SharedMesh = meshes[index];
            _firstPersonViewRenderers[index].SharedMaterials = [materials[index]];
        }
    }

    public void SetGloves(Material? material) => _handsRenderers.SetSharedMaterial(material);

    public void SetBagMesh(IReadOnlyList<SkinnedMeshRenderer> bag) => Dress(_bagRenderers, bag);

    public void SetBagMaterial(Material? material) => _bagRenderers.SetSharedMaterial(material);

    private void SetHairMesh(bool isMasked)
    {
        _hairMaskToDisable?.IsActive = !isMasked;
        _hairMaskToEnable?.IsActive = isMasked;
    }

    private static void Dress(SkinnedMeshRenderer[] renderers, IReadOnlyList<SkinnedMeshRenderer> clothes)
    {
        // Stops at the shorter list: with 3 renderers and 2 pieces, the third keeps its old mesh
        // and materials.
        foreach (var (renderer, piece) in renderers.Zip(clothes))
        {
            (renderer.SharedMesh, renderer.SharedMaterials) = (piece.SharedMesh, piece.SharedMaterials);
        }
    }

    private static void Show(SkinnedMeshRenderer[] renderers, bool enabled)
    {
        foreach (var renderer in renderers)
        {
            renderer.Enabled = enabled;
        }
    }
}
