using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

// Each loads an item, then its looks, then its skin. All views get the same assets; the first load that fails is the outcome.
public sealed class CharacterLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<CharacterLoadoutRenderAssets> ToCharacterRenderAssets(
        ViewContextAware<CharacterLoadoutBlueprint> blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<CharacterAssets>(blueprint.Child.CharacterAssets, cancellation);
        var looks = await cache.LoadAssetAsync<CharacterRenderAssets>(item.RenderAssets, cancellation);
        return new(looks, await cache.LoadAssetAsync<CharacterSkin>(blueprint.Child.Skin, cancellation));
    }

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
        var item = await cache.LoadAssetAsync<FirearmAssets>(blueprint.Child.FirearmAssets, cancellation);
        var looks = await cache.LoadAssetAsync<FirearmRenderAssets>(item.RenderAssets, cancellation);
        return new(item, looks, await cache.LoadAssetAsync<FirearmSkin>(blueprint.Child.Skin, cancellation));
    }

    public Task PreloadFirearmLoadoutAssets(FirearmLoadoutBlueprint blueprint, CancellationToken cancellation) =>
        ToFirearmLoadoutAssets(new(ViewContext.ThirdPersonView, blueprint), cancellation);
}

public sealed class BodyArmourLoadoutAssetsFactory(AssetCache cache)
{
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

public sealed class MaskLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<MaskLoadoutAssets> ToMaskLoadoutAssets(
        MaskLoadoutBlueprint blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<MaskAssets>(blueprint.MaskAssets, cancellation);
        return new(item, await cache.LoadAssetAsync<MaskRenderAssets>(item.RenderAssets, cancellation));
    }
}

public sealed class GlovesLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<GlovesLoadoutAssets> ToGloveLoadoutAssets(
        GloveLoadoutBlueprint blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<GloveAssets>(blueprint.GloveAssets, cancellation);
        return new(item, await cache.LoadAssetAsync<GloveRenderAssets>(item.RenderAssets, cancellation));
    }
}

public sealed class SuitLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<SuitLoadoutAssets> ToSuitLoadoutAssets(
        SuitLoadoutBlueprint blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<SuitAssets>(blueprint.SuitAssets, cancellation);
        return new(item, await cache.LoadAssetAsync<SuitRenderAssets>(item.RenderAssets, cancellation));
    }
}

public sealed class BagLoadoutAssetsFactory(AssetCache cache)
{
    public async Task<BagLoadoutAssets> ToBagLoadoutAssets(
        BagLoadoutBlueprint blueprint,
        CancellationToken cancellation
    )
    {
        var item = await cache.LoadAssetAsync<BagAssets>(blueprint.BagAssets, cancellation);
        return new(item, await cache.LoadAssetAsync<BagRenderAssets>(item.RenderAssets, cancellation));
    }
}
