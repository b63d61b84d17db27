/*
 * Bundles the assets loaded for one part of a loadout, so that a caller gets them together once
 * the last has arrived. Characters, firearms and body armour carry a skin; worn items have just
 * the item and its looks.
 */
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

// What the factories give. They own nothing: the assets last as long as the cache.
public readonly record struct CharacterLoadoutRenderAssets(
    CharacterRenderAssets CharacterRenderAssets,
    CharacterSkin CharacterSkin
);

/// <summary>
/// Keeps the item beside its looks, since the item holds the animations; the character bundle above
/// leaves its item out.
/// </summary>
public readonly record struct FirearmLoadoutAssets(
    FirearmAssets FirearmAssets,
    FirearmRenderAssets FirearmRendererAssets,
    FirearmSkin FirearmSkin
);

public readonly record struct BodyArmourLoadoutAssets(
    BodyArmourAssets BodyArmourAssets,
    BodyArmourRenderAssets BodyArmourRenderAssets,
    BodyArmourSkin BodyArmourSkin
);

public readonly record struct MaskLoadoutAssets(MaskAssets MaskAssets, MaskRenderAssets MaskRendererAssets);

public readonly record struct GlovesLoadoutAssets(GloveAssets GloveAssets, GloveRenderAssets GloveRendererAssets);

public readonly record struct SuitLoadoutAssets(SuitAssets SuitAssets, SuitRenderAssets SuitRendererAssets);

public readonly record struct BagLoadoutAssets(BagAssets BagAssets, BagRenderAssets BagRenderAssets);
