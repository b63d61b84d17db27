/*
 * Bundles the separately packed parts of a loadout into one MessagePack record with fixed integer
 * keys. FromLoadoutBlueprint converts each part on its own through the same AssetLookup, so an
 * unknown asset spoils its own part and leaves the others usable. The hash and the text are put
 * together from the parts in the same way.
 */
using MessagePack;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>
/// A loadout in small ids, without its throwable, as a party's members show it to each other. A part with an asset that
/// the lookup does not know is all zero, and so not valid; only valid parts can be turned back.
/// </summary>
[MessagePackObject]
public readonly record struct NetworkLoadoutBlueprint(
    [property: Key(0)] NetworkCharacterBlueprint CharacterBlueprint,
    [property: Key(1)] NetworkFirearmBlueprint PrimaryFirearmBlueprint,
    [property: Key(2)] NetworkFirearmBlueprint SecondaryFirearmBlueprint,
    [property: Key(3)] NetworkBodyArmourBlueprint BodyArmourBlueprint,
    [property: Key(4)] NetworkMaskBlueprint MaskBlueprint,
    [property: Key(5)] NetworkGlovesBlueprint GlovesBlueprint,
    [property: Key(6)] NetworkBagBlueprint BagBlueprint,
    [property: Key(7)] NetworkSuitBlueprint SuitBlueprint
)
{
    /// <summary>
    /// The arguments are positional and follow the order of the record. The two firearms share a
    /// type, so exchanging them would still compile and put each weapon into the other slot. The
    /// throwable is not read here; Loadout.SetLoadoutBlueprint packs it separately.
    /// </summary>
    public static NetworkLoadoutBlueprint FromLoadoutBlueprint(LoadoutBlueprint blueprint, AssetLookup lookup) =>
        new(
            NetworkCharacterBlueprint.FromCharacterBlueprint(blueprint.CharacterLoadoutBlueprint, lookup),
            NetworkFirearmBlueprint.FromFirearmBlueprint(blueprint.PrimaryFirearmLoadoutBlueprint, lookup),
            NetworkFirearmBlueprint.FromFirearmBlueprint(blueprint.SecondaryFirearmLoadoutBlueprint, lookup),
            NetworkBodyArmourBlueprint.FromBodyArmourBlueprint(blueprint.BodyArmourLoadoutBlueprint, lookup),
            NetworkWornItem.FromBlueprint(blueprint.MaskLoadoutBlueprint, lookup),
            NetworkWornItem.FromBlueprint(blueprint.GloveLoadoutBlueprint, lookup),
            NetworkWornItem.FromBlueprint(blueprint.BagLoadoutBlueprint, lookup),
            NetworkWornItem.FromBlueprint(blueprint.SuitLoadoutBlueprint, lookup)
        );

    /// <summary>
    /// Covers the same eight parts that record equality compares. A part added to the record
    /// belongs here too, or loadouts that differ in nothing else would share a hash.
    /// </summary>
    public override int GetHashCode() =>
        HashCodeUtils.Combine(
            CharacterBlueprint.GetHashCode(),
            PrimaryFirearmBlueprint.GetHashCode(),
            SecondaryFirearmBlueprint.GetHashCode(),
            BodyArmourBlueprint.GetHashCode(),
            MaskBlueprint.GetHashCode(),
            GlovesBlueprint.GetHashCode(),
            BagBlueprint.GetHashCode(),
            SuitBlueprint.GetHashCode()
        );

    /// <summary>
    /// Every part gets its own heading line and is asked for its text with a padding of 1.
    /// </summary>
    public override string ToString() =>
        $"CharacterBlueprint: {CharacterBlueprint.ToString(1)}"
        + $"\nPrimaryFirearmBlueprint: {PrimaryFirearmBlueprint.ToString(1)}"
        + $"\nSecondaryFirearmBlueprint: {SecondaryFirearmBlueprint.ToString(1)}"
        + $"\nBodyArmourBlueprint: {BodyArmourBlueprint.ToString(1)}"
        + $"\nMaskBlueprint: {MaskBlueprint.ToString(1, "MaskId")}"
        + $"\nGlovesBlueprint: {GlovesBlueprint.ToString(1, "GloveId")}"
        + $"\nBagBlueprint: {BagBlueprint.ToString(1, "BagId")}"
        + $"\nSuitBlueprint: {SuitBlueprint.ToString(1, "SuitId")}";
}
