/*
 * Sorts weapon ids into slots, types and classes, and keeps their displayed names and the
 * favourite weapon classes of characters. The three maps are static and built once by running
 * SlotOf, TypeOf and ClassOf over the ids; the getters look them up and give the zero value for an
 * id that is missing. Names and favourites can change, so they live in State, which Current
 * fetches from the running application. A change of language replaces the name dictionary through
 * UpdateNames.
 */
using Engine;
using Legacy.Texts;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Items;

public static partial class WeaponDefs
{
    public const float SMALL_EXPLOSION_DAMAGE_MULTIPLIER = 0.9f;
    public const float BIG_EXPLOSION_DAMAGE_MULTIPLIER = 1.1f;
    public const float SMALL_EXPLOSION_FORCE_MULTIPLIER = 30;
    public const float GRENADE_EXPLOSION_FORCE_MULTIPLIER = 0;
    public const float BIG_EXPLOSION_FORCE_MULTIPLIER = 50;
    public const float FORCE_TO_SWITCH_RAGDOLL = 0;
    public const string FPV_WEAPON_PREFIX = "FPV_Weapon_";
    public const string T3PV_WEAPON_PREFIX = "3PV_Weapon_";
    public const string MENU_WEAPON_PREFIX = "Menu_";
    public const string FPV_WEAPON_SKINPREFIX = "FPV_";
    public const string T3PV_WEAPON_SKINPREFIX = "3PV_";

    internal const string ItemNamePrefix = "Item_Name_";

    private const float PreferredDamage = 1.2f;

    public static readonly IReadOnlyList<WeaponID> m_RestrictedWeaponsForBots =
    [
        WeaponID.Osprey,
        WeaponID.Crossbow,
        WeaponID.FlashGrenade,
        WeaponID.ThrowingKnife,
    ];

    /// <summary>
    /// Enum.GetValues sorts by number, so Error (0) comes first, and a position is not the number
    /// itself: Mask is 100 but stands at index 55, right after ThrowingKnife (54).
    /// </summary>
    private static readonly WeaponID[] Ids = Enum.GetValues<WeaponID>();
    /// <summary>
    /// Drops Error, so the maps have no entry for it. Static fields are set in the order they are
    /// written, so this must stay below Ids and above the maps.
    /// </summary>
    private static readonly WeaponID[] Weapons = Ids[1..];

    public static readonly IReadOnlyDictionary<WeaponID, WeaponSlot> m_WeaponSizeMap = Weapons.ToDictionary(
        id => id,
        SlotOf,
        new WeaponIDComparer()
    );

    public static readonly IReadOnlyDictionary<WeaponID, WeaponTypeCategory> m_WeaponTypeMap = Weapons.ToDictionary(
        id => id,
        TypeOf,
        new WeaponIDComparer()
    );

    public static readonly IReadOnlyDictionary<WeaponID, WeaponClass> m_WeaponClass = Weapons
        .Where(id => ClassOf(id) != 0)
        .ToDictionary(id => id, ClassOf, new WeaponIDComparer());

    /// <summary>The names that are no item's own.</summary>
    private static readonly Dictionary<WeaponID, string> SpecialNames = new()
    {
        [WeaponID.BareHands] = "Hands_Bare",
        [WeaponID.Paralyzer] = "Weapon_Paralyzer",
        [WeaponID.Mask] = "Weapon_Mask",
        [WeaponID.SentryGun] = "Device_SentryGun",
        [WeaponID.TripMine] = "Device_TripMine",
        [WeaponID.Sensor] = "Device_Sensor",
        [WeaponID.ArmorBag] = "Device_ArmorBag",
    };

    private static State Current => Application.Current.Facility<State>();

    /// <summary>
    /// A name that was not prepared is looked up on the first request and stored by the same
    /// expression that returns it. HeavyFrame, for instance, then reads Item_Name_HeavyFrame. The
    /// plain prefix is enough here, because the ids in SpecialNames are in the dictionary from the
    /// start.
    /// </summary>
    public static string GetName(WeaponID inId)
    {
        var names = Current.m_NameDictionary;
        return names.TryGetValue(inId, out var name) ? name : names[inId] = TextBase.GetRaw(ItemNamePrefix + inId);
    }

    /// <summary>Called after a change of language.</summary>
    public static void UpdateNames() => Current.m_NameDictionary = NewNameDictionary();

    /// <summary>
    /// Prepares Sparrow to ThrowingKnife and the ids in SpecialNames: Sparrow reads
    /// Item_Name_Sparrow, BareHands reads Hands_Bare. State calls this while it is being built, so
    /// it must not use Current.
    /// </summary>
    public static Dictionary<WeaponID, string> NewNameDictionary() =>
        Weapons
            .Where(id => id is >= WeaponID.Sparrow and <= WeaponID.ThrowingKnife || SpecialNames.ContainsKey(id))
            .ToDictionary(
                id => id,
                id => TextBase.GetRaw(SpecialNames.GetValueOrDefault(id) ?? ItemNamePrefix + id),
                new WeaponIDComparer()
            );

    /// <summary>Null for a character without a favourite.</summary>
    public static PreferredWeaponInfo? GetPreferredWeaponInfo(PlayerCharacter inPlayerCharacter) =>
        Current.m_PreferredWeaponInfo.GetValueOrDefault(inPlayerCharacter);

    /// <summary>The first entry for a character stays.</summary>
    public static void AddPreferredWeaponInfo(
        PlayerCharacter inPlayerCharacter,
        PreferredWeaponInfo inPreferredWeaponInfo
    ) => Current.m_PreferredWeaponInfo.TryAdd(inPlayerCharacter, inPreferredWeaponInfo);

    /// <summary>
    /// Removes the starting favourites as well, so GetPreferredWeaponInfo gives null until new ones
    /// are added.
    /// </summary>
    public static void ClearPreferredWeapons() => Current.m_PreferredWeaponInfo.Clear();

    public static WeaponSlot GetWeaponSlot(WeaponID inWeapon) => m_WeaponSizeMap.GetValueOrDefault(inWeapon);

    public static WeaponTypeCategory GetWeaponTypeCategory(WeaponID inWeaponId) =>
        m_WeaponTypeMap.GetValueOrDefault(inWeaponId);

    /// <summary>0, which is no class, for what is no firearm, explosive or ability.</summary>
    public static WeaponClass GetWeaponClass(WeaponID inWeaponId) => m_WeaponClass.GetValueOrDefault(inWeaponId);

    /// <summary>
    /// Builds a new list on each call. Explosive yields the two grenades and ThrowingKnife; Melee
    /// yields an empty list, since SlotOf has no arm for it.
    /// </summary>
    public static List<WeaponID> GetAllWeaponsBySlot(WeaponSlot inWeaponSlot) =>
        [.. m_WeaponSizeMap.Where(entry => entry.Value == inWeaponSlot).Select(entry => entry.Key)];

    /// <summary>The place of an id among all of them, or -1.</summary>
    public static int GetWeaponIndex(WeaponID inWeaponID) => Array.IndexOf(Ids, inWeaponID);

    /// <summary>
    /// Undoes GetWeaponIndex, so 55 gives Mask. An index below 0 or past the end gives Error, the
    /// zero value.
    /// </summary>
    public static WeaponID GetWeaponIDFromIndex(int inWeaponIndex) => Ids.ElementAtOrDefault(inWeaponIndex);

    public static bool CanWeaponAim(WeaponID inWeaponID) =>
        inWeaponID is not (WeaponID.Error or WeaponID.BareHands or WeaponID.Paralyzer or WeaponID.Mask);

    public static bool IsWeaponLefthanded(WeaponID inWeaponID) => false;

    public static bool WeaponHasSpecialFire(WeaponID inWeaponID) => false;

    public static bool HasWeaponSecondaryFire(WeaponID inWeaponID) => false;

    /// <summary>Logs an error for every weapon that a table has left out.</summary>
    public static void DoSanityCheck()
    {
        foreach (var id in Weapons)
        {
            if (!m_WeaponSizeMap.ContainsKey(id))
            {
                Application.Current.Log.Error($"Undefined Weapon Size for weapon: {id}");
            }

            if (!m_WeaponTypeMap.ContainsKey(id))
            {
                Application.Current.Log.Error($"Undefined Weapon Type for weapon: {id}");
            }
        }
    }

    /// <summary>
    /// The first matching arm wins, so the bounds act as ranges: 3 to 18 is Small, which leaves 19
    /// to 51 for Big. HeavyFrame (101) and Wrecker (105) lie outside that range and are named for
    /// it. SentryGun, the other abilities and the poses fall through to HandAnimation.
    /// </summary>
    private static WeaponSlot SlotOf(WeaponID id) =>
        id switch
        {
            WeaponID.BareHands => WeaponSlot.None,
            WeaponID.Paralyzer => WeaponSlot.Special,
            <= WeaponID.Marten => WeaponSlot.Small,
            <= WeaponID.Crossbow or WeaponID.HeavyFrame or WeaponID.Wrecker => WeaponSlot.Big,
            <= WeaponID.ThrowingKnife => WeaponSlot.Explosive,
            WeaponID.Mask => WeaponSlot.Mask,
            _ => WeaponSlot.HandAnimation,
        };

    /// <summary>
    /// Marten, Boar to Ram and Wrecker must be tested before the wider arms, or Boar (44) would
    /// become a Rifle and Wrecker (105) an Ability. Osprey and Crossbow count as Rifle here,
    /// although ClassOf puts them with the sniper rifles.
    /// </summary>
    private static WeaponTypeCategory TypeOf(WeaponID id) =>
        id switch
        {
            WeaponID.BareHands or WeaponID.Mask => WeaponTypeCategory.None,
            WeaponID.Paralyzer => WeaponTypeCategory.Special,
            <= WeaponID.Hornet => WeaponTypeCategory.Pistol,
            WeaponID.Marten or (>= WeaponID.Boar and <= WeaponID.Ram) or WeaponID.Wrecker => WeaponTypeCategory.Shotgun,
            WeaponID.Heron => WeaponTypeCategory.SniperRifle,
            <= WeaponID.Crossbow or WeaponID.HeavyFrame => WeaponTypeCategory.Rifle,
            <= WeaponID.ThrowingKnife => WeaponTypeCategory.None,
            <= WeaponID.ArmorBag => WeaponTypeCategory.Ability,
            _ => WeaponTypeCategory.HandAnimation,
        };

    /// <summary>
    /// Hornet (17) and Wasp to Cricket (41 to 43) are caught as SMG before the ranges around them.
    /// The arm up to Elder then takes 19 to 40, and the one up to Crossbow is left with 49 to 51.
    /// HeavyFrame and Wrecker reach the last arm and are abilities, whatever their type is.
    /// </summary>
    private static WeaponClass ClassOf(WeaponID id) =>
        id switch
        {
            <= WeaponID.Paralyzer or WeaponID.Mask or > WeaponID.ArmorBag => 0,
            <= WeaponID.Nightjar => WeaponClass.Pistol,
            WeaponID.Hornet or (>= WeaponID.Wasp and <= WeaponID.Cricket) => WeaponClass.SMG,
            WeaponID.Marten or (>= WeaponID.Boar and <= WeaponID.Ram) => WeaponClass.Shotgun,
            <= WeaponID.Elder => WeaponClass.Rifle,
            <= WeaponID.Crossbow => WeaponClass.SniperRifle,
            <= WeaponID.ThrowingKnife => WeaponClass.Explosive,
            _ => WeaponClass.Ability,
        };

    /// <summary>The class of weapon with which a character does more damage.</summary>
    public sealed class PreferredWeaponInfo
    {
        public WeaponClass m_WeaponClass;
        public float m_WeaponDamageMultiplier;
    }

    public sealed class WeaponIDComparer : IEqualityComparer<WeaponID>
    {
        public bool Equals(WeaponID inFirst, WeaponID inSecond) => inFirst == inSecond;

        public int GetHashCode(WeaponID inId) => (int)inId;
    }

    private sealed class State
    {
        /// <summary>
        /// Field initialisers run before this body, so the first names exist by the time the
        /// handler is attached.
        /// </summary>
        public State() => TextBase.LanguageChanged += UpdateNames;

        public Dictionary<WeaponID, string> m_NameDictionary = NewNameDictionary();

        /// <summary>
        /// A character may stand here just once, as ToDictionary throws on a repeated key. Each
        /// gets an object of its own, so changing one multiplier leaves the others alone.
        /// </summary>
        public Dictionary<PlayerCharacter, PreferredWeaponInfo> m_PreferredWeaponInfo { get; } =
            new (PlayerCharacter Who, WeaponClass Weapon)[]
            {
                (PlayerCharacter.Tavrin, WeaponClass.Rifle),
                (PlayerCharacter.Oskel, WeaponClass.Shotgun),
                (PlayerCharacter.Ludrik, WeaponClass.Rifle),
                (PlayerCharacter.Benvar, WeaponClass.Rifle),
                (PlayerCharacter.Ithel, WeaponClass.SniperRifle),
                (PlayerCharacter.Sarrow, WeaponClass.Rifle),
                (PlayerCharacter.Harrick, WeaponClass.Rifle),
                (PlayerCharacter.Brundt, WeaponClass.Shotgun),
                (PlayerCharacter.Vesna, WeaponClass.Rifle),
                (PlayerCharacter.Corvane, WeaponClass.Rifle),
                (PlayerCharacter.Maddock, WeaponClass.Shotgun),
                (PlayerCharacter.Isolde, WeaponClass.Rifle),
            }.ToDictionary(
                entry => entry.Who,
                entry => new PreferredWeaponInfo
                {
                    m_WeaponClass = entry.Weapon,
                    m_WeaponDamageMultiplier = PreferredDamage,
                }
            );
    }
}
