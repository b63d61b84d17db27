/*
 * Keeps a fixed table of what each playable character carries, and packs it into a player's data.
 * Characters lists who can be chosen, Of looks up the entry, and Pack puts its mask and weapons
 * into the inventory. The entries are shared by everybody who plays the character, so Pack creates
 * weapons for each call and leaves the entry as it is. Armor and Ability are not applied by Pack,
 * so callers have to read them from the entry.
 */
using Legacy.Characters;
using Legacy.Items;
using static Legacy.Characters.PlayerDefs;
using static Legacy.Items.WeaponDefs;

namespace Legacy.Arcade.Match;

/// <summary>What a character brings along, beside the ability that nobody else has.</summary>
public sealed record Loadout(
    WeaponID Big,
    WeaponID Small,
    WeaponID Thrown,
    ArmorDefs.ArmorID Armor,
    MaskDefs.MaskID Mask,
    AbilityType Ability = AbilityType.Heal
)
{
    /// <summary>
    /// An entry that names no ability gets AbilityType.Heal from the default of the constructor. A
    /// character listed twice would not raise an error, as the later entry replaces the earlier
    /// one.
    /// </summary>
    private static readonly Dictionary<PlayerCharacter, Loadout> All = new()
    {
        [PlayerCharacter.Tavrin] = new(
            WeaponID.Larch,
            WeaponID.Sparrow,
            WeaponID.FragGrenade,
            ArmorDefs.ArmorID.Padded,
            MaskDefs.MaskID.Fox
        ),
        [PlayerCharacter.Oskel] = new(
            WeaponID.Boar,
            WeaponID.Rook,
            WeaponID.FlashGrenade,
            ArmorDefs.ArmorID.Plated,
            MaskDefs.MaskID.Welder,
            AbilityType.HealSelf
        ),
        [PlayerCharacter.Ludrik] = new(
            WeaponID.Rowan,
            WeaponID.Magpie,
            WeaponID.ThrowingKnife,
            ArmorDefs.ArmorID.Waistcoat,
            MaskDefs.MaskID.Owl
        ),
        [PlayerCharacter.Benvar] = new(
            WeaponID.Alder,
            WeaponID.Finch,
            WeaponID.FragGrenade,
            ArmorDefs.ArmorID.Padded,
            MaskDefs.MaskID.Joker
        ),
        [PlayerCharacter.Ithel] = new(
            WeaponID.Heron,
            WeaponID.Hornet,
            WeaponID.ThrowingKnife,
            ArmorDefs.ArmorID.Courier,
            MaskDefs.MaskID.Porcelain
        ),
        [PlayerCharacter.Sarrow] = new(
            WeaponID.Juniper,
            WeaponID.Swift,
            WeaponID.FlashGrenade,
            ArmorDefs.ArmorID.Courier,
            MaskDefs.MaskID.Moon,
            AbilityType.HealSelf
        ),
        [PlayerCharacter.Harrick] = new(
            WeaponID.Hazel,
            WeaponID.Thrush,
            WeaponID.FlashGrenade,
            ArmorDefs.ArmorID.PaddedCop,
            MaskDefs.MaskID.NoMask
        ),
        [PlayerCharacter.Brundt] = new(
            WeaponID.Bison,
            WeaponID.Kestrel,
            WeaponID.FragGrenade,
            ArmorDefs.ArmorID.PlatedCop,
            MaskDefs.MaskID.Knight,
            AbilityType.HealSelf
        ),
        [PlayerCharacter.Vesna] = new(
            WeaponID.Willow,
            WeaponID.Hobby,
            WeaponID.ThrowingKnife,
            ArmorDefs.ArmorID.CourierCop,
            MaskDefs.MaskID.NoMask
        ),
        [PlayerCharacter.Corvane] = new(
            WeaponID.Cedar,
            WeaponID.Nightjar,
            WeaponID.ThrowingKnife,
            ArmorDefs.ArmorID.WaistcoatCop,
            MaskDefs.MaskID.Crow,
            AbilityType.HealSelf
        ),
        [PlayerCharacter.Maddock] = new(
            WeaponID.Hound,
            WeaponID.Marten,
            WeaponID.FragGrenade,
            ArmorDefs.ArmorID.ScaleCop,
            MaskDefs.MaskID.Diver
        ),
        [PlayerCharacter.Isolde] = new(
            WeaponID.Laurel,
            WeaponID.Starling,
            WeaponID.FlashGrenade,
            ArmorDefs.ArmorID.PaddedCop,
            MaskDefs.MaskID.Opera
        ),
    };

    /// <summary>
    /// Comes from the keys of the table, so whatever is listed here can be passed to Of, and a new
    /// character needs only an entry above.
    /// </summary>
    public static IEnumerable<PlayerCharacter> Characters => All.Keys;

    /// <summary>
    /// Throws a KeyNotFoundException for a character without an entry.
    /// </summary>
    public static Loadout Of(PlayerCharacter character) => All[character];

    /// <summary>Gives somebody new and loaded weapons, which suit the character.</summary>
    public void Pack(PlayerData data)
    {
        // CurrentCharacter is read below but not set here, so it has to be right before the call,
        // or the damage bonus is that of another character.
        data.CurrentMask = Mask;
        // Clears the inventory first, so that nothing from an earlier character or round stays
        // beside the new weapons.
        data.CharacterInventory.Reset();
        foreach (var id in (ReadOnlySpan<WeaponID>)[Big, Small, Thrown])
        {
            var weapon = ItemFactory.Weapons.CreateWeapon(id, 1, null, "default");
            // The bonus goes by weapon class, so it applies to each of the three that is of the
            // favourite class. Any other weapon, or a character without a favourite, gets 1, which
            // leaves the damage unchanged.
            weapon.m_PreferredWeaponDamageMultiplier =
                GetPreferredWeaponInfo(data.CurrentCharacter) is { } favourite
                && favourite.m_WeaponClass == GetWeaponClass(id)
                    ? favourite.m_WeaponDamageMultiplier
                    : 1;
            data.CharacterInventory.ReplaceWeapon(weapon);
        }
    }
}
