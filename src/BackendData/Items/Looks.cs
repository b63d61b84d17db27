/*
 * Makes the configurations of masks, clothes, bags and card pieces out of lists of names parted by
 * single spaces. ForAll makes items that every heister can wear, Card makes the pieces of a card,
 * and Everyday calls Cosmetic itself to tie a piece to one heister. All gathers the results for
 * ItemCatalogue.
 */
using static RadazUvodarIderezi.Shared.Inventory.InventoryRarity;

namespace BackendData;

/// <summary>What changes nothing in a match: masks, clothes and the pieces of a player's card.</summary>
public static class Looks
{
    /// <summary>
    /// Card puts the category before each name, so Doorman becomes Portrait_Doorman. The text here
    /// is only the latter half of an id.
    /// </summary>
    private const string Portraits =
        "Doorman Keyhole Matchbox Sparrow Teacup Compass Umbrella Violin Anchor Thimble Candle Metronome Kettle Chessman Ladder Pocketwatch";
    /// <summary>
    /// The prefix also keeps ids apart between kinds: Gold gives Frame_Gold, which cannot clash
    /// with a mask such as Tavrin_Gold.
    /// </summary>
    private const string Frames = "Plain Rope Brass Tramline Filigree Rivet Laurel Gold Cord Slate";
    private const string Backgrounds = "Street Harbour Marble Rooftops Archive Runway Rain Vault Stairwell Kitchen";

    /// <summary>Each heister's own mask, suit and gloves, and the bag: everybody has them.</summary>
    public static IReadOnlyList<CosmeticInventoryConfig> Everyday { get; } =
    [
        .. Enum.GetValues<Heister>()
            .SelectMany(heister =>
                new[]
                {
                    Cosmetic($"{heister}_Mask", CosmeticCategory.Masks, Common, heister),
                    Cosmetic($"{heister}_Suit", CosmeticCategory.Suits, Common, heister),
                    Cosmetic($"{heister}_Gloves", CosmeticCategory.Gloves, Common, heister),
                }
            ),
        .. ForAll(CosmeticCategory.Bags, Common, "Default_Bag"),
    ];

    // The crew's own masks, each in all three.
    public static IReadOnlyList<string> MarbleMasks { get; } = OwnMasks("Marble");
    public static IReadOnlyList<string> JadeMasks { get; } = OwnMasks("Jade");
    /// <summary>
    /// The ids end in _Gold, not _Golden: Tavrin_Gold.
    /// </summary>
    public static IReadOnlyList<string> GoldenMasks { get; } = OwnMasks("Gold");

    /// <summary>
    /// Static properties are set from top to bottom, so Everyday and the three lists of own masks
    /// must stay above this one; further down they would still be null here, and spreading them
    /// would throw. Lines with the same category and rarity differ in nothing but their ids. The
    /// own masks are joined with spaces because ForAll splits its text again, and through it any
    /// heister may wear another's mask, unlike the everyday ones.
    /// </summary>
    public static IReadOnlyList<InventoryConfig> All { get; } =
    [
        .. Everyday,
        .. ForAll(CosmeticCategory.Masks, Rare, "PaperFox ChalkFace TicketClerk QuietChoir StreetLamp"),
        .. ForAll(CosmeticCategory.Masks, Epic, "BrassOwl SaltLion HollowMoon InkHeron GlassMoth"),
        .. ForAll(CosmeticCategory.Masks, Epic, "Frostbite Puddle SunDial RakedLeaves"),
        .. ForAll(CosmeticCategory.Masks, Legendary, "LivingSeam OperaBox GiltMoth BearerBond VaultDoor"),
        .. ForAll(CosmeticCategory.Masks, Legendary, "MirrorBall Jackpot RoseWindow CutDiamond SunKing"),
        .. ForAll(CosmeticCategory.Masks, Legendary, string.Join(' ', [.. MarbleMasks, .. JadeMasks, .. GoldenMasks])),
        .. ForAll(CosmeticCategory.Masks, Mythic, "Kintsugi"),
        .. ForAll(CosmeticCategory.Suits, Rare, "NightPorter BoilerSuit LinenAuditor DockCoat"),
        .. ForAll(CosmeticCategory.Suits, Epic, "VelvetUsher YellowRaincoat SilverLining"),
        .. ForAll(CosmeticCategory.Suits, Epic, "FurCollar GreyGabardine CreamSeersucker RustCorduroy"),
        .. ForAll(CosmeticCategory.Suits, Legendary, "OperaTails MidnightLining Chairman RoyalBox BullionTails"),
        .. ForAll(CosmeticCategory.Suits, Legendary, "Emerald HighRoller Admiral Ringmaster Peacock"),
        .. ForAll(CosmeticCategory.Suits, Legendary, "Neon Quicksilver Coronation SolidGold"),
        .. Card(ProfileCustomisationCategory.Portrait, Portraits),
        .. Card(ProfileCustomisationCategory.Frame, Frames),
        .. Card(ProfileCustomisationCategory.Background, Backgrounds),
    ];

    /// <summary>
    /// The names come from the enum, so a new heister gets a mask in each material, and a renamed
    /// one gets new ids.
    /// </summary>
    private static string[] OwnMasks(string material) =>
        Array.ConvertAll(Enum.GetNames<Heister>(), heister => $"{heister}_{material}");

    /// <summary>
    /// The ids are used as they stand, without a prefix, so they must differ from all others in the
    /// catalogue.
    /// </summary>
    private static IEnumerable<CosmeticInventoryConfig> ForAll(
        CosmeticCategory category,
        InventoryRarity rarity,
        string ids
    ) => ids.Split(' ').Select(id => Cosmetic(id, category, rarity, Enum.GetValues<Heister>()));

    /// <summary>
    /// The wearers become the equip flags: one heister for Tavrin_Mask, the whole enum for
    /// PaperFox. With none given the flags would be empty.
    /// </summary>
    private static CosmeticInventoryConfig Cosmetic(
        string id,
        CosmeticCategory category,
        InventoryRarity rarity,
        params Heister[] wearers
    ) =>
        new()
        {
            Id = id,
            CosmeticCategory = category,
            Rarity = rarity,
            MinimumDistrict = District.None,
            CosmeticEquipFlags = [.. wearers],
        };

    /// <summary>
    /// Sets no rarity, unlike Cosmetic.
    /// </summary>
    private static IEnumerable<ProfileCustomisationConfig> Card(ProfileCustomisationCategory category, string names) =>
        names
            .Split(' ')
            .Select(name => new ProfileCustomisationConfig
            {
                Id = $"{category}_{name}",
                ProfileCustomisationCategory = category,
                MinimumDistrict = District.None,
            });
}
