/*
 * Builds keys by joining a prefix and the value's name; the result is a key, which still has to be
 * made into a localiser.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>The keys of the names of enumeration values.</summary>
public static class LocalisationUtils
{
    public const string kLocalisationPrefix_Rarity = "RARITY_";

    public static LocalisationKey Localise(this InventoryRarity rarity) => kLocalisationPrefix_Rarity + rarity;

    /// <summary>
    /// The full type name comes first with no separator, so value Easy of type Game.Mode gives
    /// "Game.ModeEasy". Renaming or moving the type changes its keys.
    /// </summary>
    public static LocalisationKey Localise<TEnum>(this TEnum value)
        where TEnum : Enum => value.GetType().FullName + value;
}
