/*
 * Gives each attachment in the inventory its stats asset: category, rarity and looks from the item
 * and its looks sheet, and the changes to the firearm from the table Effects. A row there is a sum
 * of single changes, made by the helpers of FirearmChanges, whose modifiers are handed to the
 * asset. The table is keyed by the short name, while the inventory's ids end in "Stats", so a new
 * attachment needs a row under its id without that ending.
 */
using BackendData;
using Content.Baking;
using Content.Rigs;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.FirearmChanges;

namespace Content.Stats;

/// <summary>What attachments do. Each gives something and takes something.</summary>
[Package("Stats")]
internal static class AttachmentSheets
{
    /// <summary>
    /// The sign does not tell gain from price, since less is better for some stats: for
    /// "SwiftMagazine", Reload(-0.18f) is the gain and Magazine(-0.12f) the price. Keep rivals in
    /// balance when changing one. "HeavyHushTube" is quieter than "HushTube" and costs no damage,
    /// but pays with 0.35 on Draw. Among the sights, sway grows with zoom, from 0.1 at a zoom of
    /// 0.5 to 0.8 at 3.
    /// </summary>
    private static readonly Dictionary<string, Change<FirearmStats>> Effects = new()
    {
        ["HushTube"] = Noise(-0.6f) + Damage(-0.06f) + Reach(-0.15f),
        ["HeavyHushTube"] = Noise(-0.7f) + Reach(-0.1f) + Draw(0.35f),
        ["ThreePortBrake"] = Kick(-0.16f) + Noise(0.25f) + Spread(0.06f),
        ["SlotHider"] = Spread(-0.1f) + Kick(0.05f),
        ["CrownMuzzle"] = Reach(0.1f) + Draw(0.12f),
        ["TightChoke"] = Spread(-0.14f) + Reach(0.05f) + Draw(0.12f),
        ["WideChoke"] = Spread(0.25f) + Damage(0.05f) + Reach(-0.12f),
        ["LongBarrel"] = Reach(0.2f) + Draw(0.2f),
        ["ShortBarrel"] = Draw(-0.25f) + Reach(-0.15f),
        ["HeavyBarrel"] = Kick(-0.1f) + Spread(-0.08f) + Draw(0.25f),
        ["FlutedBarrel"] = Cycle(-0.04f) + Kick(0.1f),
        ["CleanBore"] = Spread(-0.08f) + Reach(0.08f) + Reserve(-0.1f),
        ["SawnBarrel"] = Draw(-0.35f) + Spread(0.2f) + Damage(0.04f),
        ["DeepMagazine"] = Magazine(0.25f) + Reload(0.15f),
        ["SwiftMagazine"] = Reload(-0.18f) + Magazine(-0.12f),
        ["PairedMagazine"] = Reload(-0.12f) + Draw(0.2f),
        ["DrumMagazine"] = Magazine(0.5f) + Reload(0.3f) + Draw(0.2f),
        ["BeltBox"] = Magazine(0.3f) + Reload(0.12f),
        ["ShellCarrier"] = Reload(-0.15f) + Reserve(-0.15f),
        ["MoonClip"] = Reload(-0.25f) + Reserve(-0.2f),
        ["HardCore"] = Damage(0.06f) + Kick(0.12f) + Reserve(-0.15f),
        ["SoftPoint"] = LuckyHits(0.1f) + Headshot(-0.25f),
        ["MatchGrade"] = Spread(-0.12f) + Reach(0.08f) + Reserve(-0.25f),
        ["LightLoad"] = Kick(-0.14f) + Reserve(0.25f) + Damage(-0.05f),
        ["HeavyShot"] = Damage(0.05f) + Kick(0.15f),
        ["BrassBead"] = Draw(-0.1f) + Sway(0.1f),
        ["LanternDot"] = Zoom(0.5f) + Sway(0.1f),
        ["HaloReflex"] = Zoom(0.75f) + Sway(0.15f),
        ["PrismSight"] = Zoom(1.25f) + Sway(0.3f) + Draw(0.08f),
        ["LongGlass"] = Zoom(2) + Sway(0.5f) + Draw(0.12f),
        ["DuskGlass"] = Zoom(3) + Sway(0.8f) + Draw(0.18f),
        ["StripLaser"] = Spread(-0.08f) + Draw(0.1f),
        ["SteadyWheel"] = Sway(-0.35f) + Draw(0.15f),
        ["QuickSling"] = Draw(-0.3f) + Sway(0.2f),
        ["RangeCard"] = Reach(0.12f) + Reload(0.06f),
        ["ShortForegrip"] = Kick(-0.1f) + Draw(0.08f),
        ["AngledForegrip"] = Settling(-0.2f) + Spread(0.04f),
        ["CorkGrip"] = Sway(-0.25f) + Kick(0.04f),
        ["RubberGrip"] = Kick(-0.12f) + Draw(0.12f),
        ["FoldingLegs"] = Spread(-0.14f) + Kick(-0.08f) + Draw(0.35f),
        ["WireStock"] = Draw(-0.2f) + Kick(0.08f),
        ["OakStock"] = Kick(-0.12f) + Draw(0.15f),
        ["PaddedStock"] = Sway(-0.2f) + Kick(-0.06f) + Draw(0.12f),
        ["StubStock"] = Draw(-0.15f) + Sway(0.15f),
        ["BraceStock"] = Sway(-0.3f) + Reload(0.08f),
    };

    /// <summary>
    /// The last five letters of the id are cut off unchecked, so "HushTubeStats" finds "HushTube",
    /// and an id with another ending would miss its row and throw. The looks are found by the whole
    /// id.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<AttachmentStatsAsset>> All { get; } =
        Shelf.Of(
            Attachments.All,
            item => new AttachmentStatsAsset
            {
                AttachmentCategory = item.Category,
                AttachmentRenderAssets = AttachmentLooks.All[item.Id.Value!].Reference,
                _inventoryRarity = item.Rarity,
                FirearmStatsModifiers = new()
                {
                    _statModifierConfigs = Effects[item.Id.Value![..^"Stats".Length]].Modifiers,
                },
            }
        );
}
