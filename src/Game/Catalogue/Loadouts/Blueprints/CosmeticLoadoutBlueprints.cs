using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public readonly record struct MaskLoadoutBlueprint(AssetReference<MaskAssets> MaskAssets)
{
    public override string ToString() => $"MaskAssets: {MaskAssets}";
}

public readonly record struct GloveLoadoutBlueprint(AssetReference<GloveAssets> GloveAssets)
{
    public override string ToString() => $"GloveAssets: {GloveAssets}";
}

public readonly record struct BagLoadoutBlueprint(AssetReference<BagAssets> BagAssets)
{
    public override string ToString() => $"BagAssets: {BagAssets}";
}

public readonly record struct SuitLoadoutBlueprint(AssetReference<SuitAssets> SuitAssets)
{
    public override string ToString() => $"SuitAssets: {SuitAssets}";
}
