/*
 * Turns loadout blueprints into bundles of loaded assets through a shared AssetCache. The loads
 * run one after another, because the reference to the looks is known only once the item is there.
 * Characters, firearms and body armour have their own factories, which also load a skin and offer
 * a preload that runs the same loads. Worn items share WornItemAssetsFactory, whose subclasses
 * supply just the types and the function that joins the results.
 */
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

// Each loads an item, then its looks, then its skin. All views get the same assets; the first load that fails is the outcome.
public sealed class CharacterLoadoutAssetsFactory(AssetCache cache)
{
    /// <summary>
    /// Reads only the Child of the blueprint; the view is carried along but does not affect what is
    /// loaded.
    /// </summary>
    public async Task<CharacterLoadoutRenderAssets> ToCharacterRenderAssets(
        ViewContextAware<CharacterLoadoutBlueprint> blueprint,
        CancellationToken cancellation
    )
    {
        // The item is needed here just for its RenderAssets reference and is not part of the
        // result.
        var item = await cache.LoadAssetAsync<CharacterAssets>(blueprint.Child.CharacterAssets, cancellation);
        var looks = await cache.LoadAssetAsync<CharacterRenderAssets>(item.RenderAssets, cancellation);
        return new(looks, await cache.LoadAssetAsync<CharacterSkin>(blueprint.Child.Skin, cancellation));
    }

    /// <summary>
    /// Runs the full load and hands back only the task, so the caller can await it and sees its
    /// failure or cancellation. The view is there to satisfy the parameter; another would load the
    /// same assets.
    /// </summary>
    public Task PreloadCharacterRenderAssets(CharacterLoadoutBlueprint blueprint, CancellationToken cancellation) =>
        ToCharacterRenderAssets(new(ViewContext.ThirdPersonView, blueprint), cancellation);
}

public sealed class FirearmLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<FirearmLoadoutAssets> ToFirearmLoadoutAssets(
        ViewContextAware<FirearmLoadoutBlueprint> blueprint,
        CancellationToken cancellation
    )
    {
        // Must come first: its RenderAssets reference says which looks to load. The skin comes
        // from the blueprint instead, so it does not depend on the item.
        var item = await cache.LoadAssetAsync<FirearmAssets>(blueprint.Child.FirearmAssets, cancellation);
        var looks = await cache.LoadAssetAsync<FirearmRenderAssets>(item.RenderAssets, cancellation);
        return new(item, looks, await cache.LoadAssetAsync<FirearmSkin>(blueprint.Child.Skin, cancellation));
    }

    /// <summary>
    /// Third person is an arbitrary choice here, as the load ignores the view.
    /// </summary>
    public Task PreloadFirearmLoadoutAssets(FirearmLoadoutBlueprint blueprint, CancellationToken cancellation) =>
        ToFirearmLoadoutAssets(new(ViewContext.ThirdPersonView, blueprint), cancellation);
}

public sealed class BodyArmourLoadoutAssetsFactory(AssetCache cache)
{
    /// <summary>
    /// Takes the bare blueprint without a view, unlike the two factories above.
    /// </summary>
    public async Task<BodyArmourLoadoutAssets> ToBodyArmourLoadoutAssets(
        BodyArmourLoadoutBlueprint blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<BodyArmourAssets>(blueprint.BodyArmourAssets, cancellation);
        var looks = await cache.LoadAssetAsync<BodyArmourRenderAssets>(item.RenderAssets, cancellation);
        return new(item, looks, await cache.LoadAssetAsync<BodyArmourSkin>(blueprint.Skin, cancellation));
    }

    public Task PreloadBodyArmourLoadoutAssets(BodyArmourLoadoutBlueprint blueprint, CancellationToken cancellation) =>
        ToBodyArmourLoadoutAssets(blueprint, cancellation);
}

/// <summary>Loads a worn item and then its looks.</summary>
public abstract class WornItemAssetsFactory<TAssets, TLooks, TResult>(
    AssetCache cache,
    Func<TAssets, TLooks, TResult> join
)
    where TAssets : CosmeticItem
    where TLooks : CosmeticRenderAsset
{
    /// <summary>
    /// The blueprint is typed by TAssets, so a mask blueprint cannot be passed to the glove
    /// factory.
    /// </summary>
    public async Task<TResult> ToLoadoutAssets(WornItemBlueprint<TAssets> blueprint, CancellationToken cancellation)
    {
        var item = await cache.LoadAssetAsync<TAssets>(blueprint.Assets, cancellation);
        // The reference in a CosmeticItem is untyped, so TLooks alone decides which type is asked
        // for. The join runs only after both loads succeed.
        return join(item, await cache.LoadAssetAsync<TLooks>(item.RenderAssets, cancellation));
    }
}

/// <summary>
/// The lambda is needed because generic code cannot call a constructor with arguments on TResult;
/// here new builds a MaskLoadoutAssets.
/// </summary>
public sealed class MaskLoadoutAssetsFactory(AssetCache cache)
    : WornItemAssetsFactory<MaskAssets, MaskRenderAssets, MaskLoadoutAssets>(cache, (item, looks) => new(item, looks));

public sealed class GlovesLoadoutAssetsFactory(AssetCache cache)
    : WornItemAssetsFactory<GloveAssets, GloveRenderAssets, GlovesLoadoutAssets>(
        cache,
        (item, looks) => new(item, looks)
    );

public sealed class SuitLoadoutAssetsFactory(AssetCache cache)
    : WornItemAssetsFactory<SuitAssets, SuitRenderAssets, SuitLoadoutAssets>(cache, (item, looks) => new(item, looks));

/// <summary>
/// To add another kind of worn item, follow this pattern: an item type, a looks type, a result
/// record and a subclass joining them.
/// </summary>
public sealed class BagLoadoutAssetsFactory(AssetCache cache)
    : WornItemAssetsFactory<BagAssets, BagRenderAssets, BagLoadoutAssets>(cache, (item, looks) => new(item, looks));
