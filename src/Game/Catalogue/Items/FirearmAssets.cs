/*
 * Gathers the locomotion speeds, animator controllers and animation sets of a firearm, and refers
 * to its looks, which load separately. Controllers and animation sets come once for the character
 * and once for the firearm itself. Callers pass a ViewContext to the getters, which pick the
 * matching slot of a selector.
 */
using Engine.Animation;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>How a firearm is carried, which a server needs as well: it moves the hitboxes.</summary>
public sealed partial class FirearmAssets : NamedAsset
{
    [Serialized]
    internal AssetReference<FirearmRenderAssets> _renderAssets = new();

    /// <summary>
    /// The null! only quiets the compiler: content must fill this in, because the property promises
    /// a value.
    /// </summary>
    [Serialized]
    internal LocomotionConfigAsset _locomotionConfigAsset = null!;

    [Serialized]
    internal ViewSelector<AnimatorController> _characterOverrideControllers;

    [Serialized]
    internal ViewSelector<AnimatorController> _firearmOverrideControllers;

    [Serialized]
    internal ViewSelector<IAnimationAssetContainer> _characterAnimationAssets;

    [Serialized]
    internal ViewSelector<IAnimationAssetContainer> _firearmAnimationAssets;

    public AssetReference<FirearmRenderAssets> RenderAssets => _renderAssets;
    public LocomotionConfigAsset LocomotionConfigAsset => _locomotionConfigAsset;

    /// <summary>
    /// Null if the slot of that view is empty; a value outside the ViewContext enum throws
    /// ArgumentOutOfRangeException. The three getters below behave alike.
    /// </summary>
    public IAnimationAssetContainer? GetCharacterAnimations(ViewContext view) =>
        _characterAnimationAssets.GetView(view);

    public IAnimationAssetContainer? GetFirearmAnimations(ViewContext view) => _firearmAnimationAssets.GetView(view);

    public AnimatorController? GetCharacterOverrideController(ViewContext view) =>
        _characterOverrideControllers.GetView(view);

    public AnimatorController? GetFirearmOverrideController(ViewContext view) =>
        _firearmOverrideControllers.GetView(view);
}
