/*
 * Builds the catalogue entries of the attachments from lists of short names, and says which of
 * them each firearm takes. Ids turns the names into item ids, once for the shelves from which All
 * is made and again for the kits. KitOf asks Kit for a firearm's names and looks each up in All,
 * so the two share their entries. All feeds ItemCatalogue, and static fields are set from top to
 * bottom, so Shelves has to stand above All.
 */
namespace BackendData;

/// <summary>What can be fitted to firearms. Nobody owns an attachment: a firearm's levels unlock those of its kit.</summary>
public static class Attachments
{
    /// <summary>
    /// A name's shelf gives its category, and its place counted across the shelves gives its Index.
    /// A name put in the middle therefore moves the Index of those after it, on later shelves too.
    /// </summary>
    private static readonly (AttachmentCategory Category, string Names)[] Shelves =
    [
        (AttachmentCategory.Muzzle, "HushTube HeavyHushTube ThreePortBrake SlotHider CrownMuzzle TightChoke WideChoke"),
        (AttachmentCategory.Barrel, "LongBarrel ShortBarrel HeavyBarrel FlutedBarrel CleanBore SawnBarrel"),
        (
            AttachmentCategory.Magazine,
            "DeepMagazine SwiftMagazine PairedMagazine DrumMagazine BeltBox ShellCarrier MoonClip"
        ),
        (AttachmentCategory.Ammo, "HardCore SoftPoint MatchGrade LightLoad HeavyShot"),
        (AttachmentCategory.Sight, "BrassBead LanternDot HaloReflex PrismSight LongGlass DuskGlass"),
        (AttachmentCategory.Gadget, "StripLaser SteadyWheel QuickSling RangeCard"),
        (AttachmentCategory.Grip, "ShortForegrip AngledForegrip CorkGrip RubberGrip FoldingLegs"),
        (AttachmentCategory.Stock, "WireStock OakStock PaddedStock StubStock BraceStock"),
    ];

    /// <summary>
    /// The index runs on from shelf to shelf: the seven muzzles take 0 to 6, so LongBarrel is 7 and
    /// LanternDot 26. It must stay below 256, or the cast to a byte would wrap round and repeat a
    /// number.
    /// </summary>
    public static IReadOnlyList<AttachmentInventoryConfig> All { get; } =
    [
        .. Shelves
            .SelectMany(shelf => Ids(shelf.Names), (shelf, id) => (shelf.Category, Id: id))
            .Select(
                (item, index) =>
                    new AttachmentInventoryConfig
                    {
                        Id = item.Id,
                        Category = item.Category,
                        Index = (byte)index,
                        MinimumDistrict = District.None,
                    }
            ),
    ];

    /// <summary>
    /// What a firearm accepts. An attachment's place is its bit in saved items and the level that unlocks it: append,
    /// never reorder.
    /// </summary>
    public static IReadOnlyList<AttachmentInventoryConfig> KitOf(FirearmInventoryConfig firearm) =>
        [.. Ids(Kit(firearm)).Select(id => All.First(item => item.Id == id))];

    /// <summary>
    /// The arms are tried from the top, so the four firearms named by id must come before the
    /// categories: Milliner is an assault rifle, but gets its own kit and not that of Drover.
    /// Pistols without an arm of their own, such as Porter, fall through to the last. A name that
    /// is on no shelf makes First in KitOf throw.
    /// </summary>
    private static string Kit(FirearmInventoryConfig firearm) =>
        (firearm.Id.Value, firearm.Category) switch
        {
            ("Milliner", _) =>
                "LanternDot ShortForegrip SwiftMagazine AngledForegrip PrismSight OakStock StripLaser DeepMagazine CleanBore SoftPoint",
            ("Usher", _) =>
                "LanternDot QuickSling SwiftMagazine WireStock HaloReflex AngledForegrip DeepMagazine CleanBore LightLoad StubStock",
            ("Clerk", _) =>
                "BrassBead CorkGrip SwiftMagazine LanternDot StripLaser DeepMagazine CleanBore QuickSling SoftPoint MatchGrade",
            ("Auctioneer", _) =>
                "BrassBead CorkGrip MoonClip RubberGrip LanternDot ThreePortBrake LongBarrel PrismSight HardCore SteadyWheel",
            (_, FirearmCategory.Assault) =>
                "LanternDot ShortForegrip SlotHider SwiftMagazine PrismSight HushTube OakStock DeepMagazine LongBarrel HardCore",
            (_, FirearmCategory.Smg) =>
                "LanternDot QuickSling HushTube SwiftMagazine WireStock ShortBarrel AngledForegrip DrumMagazine FlutedBarrel LightLoad",
            (_, FirearmCategory.Shotgun) =>
                "BrassBead ShellCarrier TightChoke WideChoke PaddedStock RubberGrip SawnBarrel HaloReflex HeavyShot LongBarrel",
            (_, FirearmCategory.Lmg) =>
                "HaloReflex FoldingLegs ThreePortBrake PaddedStock HeavyBarrel BeltBox PrismSight PairedMagazine RangeCard HardCore",
            (_, FirearmCategory.Sniper) =>
                "PrismSight SteadyWheel BraceStock SwiftMagazine LongGlass CrownMuzzle HeavyHushTube HeavyBarrel DuskGlass MatchGrade",
            _ =>
                "BrassBead CorkGrip SwiftMagazine HushTube LanternDot StripLaser DeepMagazine CleanBore SoftPoint SlotHider",
        };

    /// <summary>
    /// LongBarrel becomes LongBarrelStats. Names are parted by exactly one space; a second one
    /// would yield an empty name and so the id Stats.
    /// </summary>
    private static IEnumerable<string> Ids(string names) => names.Split(' ').Select(name => $"{name}Stats");
}
