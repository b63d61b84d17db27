/*
 * Numbers the kinds of armour and turns an id into a name in the current language. GetName asks
 * the application's Names, which holds texts for NoArmour and NoArmourCop alone; another id, such
 * as Scale, gives the item name prefix followed by "Scale".
 */
using Engine;
using Legacy.Texts;

namespace Legacy.Items;

public static class ArmorDefs
{
    public const string T3PV_ARMOR_PREFIX = "3PV_Armor_";
    public const string MENU_ARMOR_PREFIX = "Menu_";

    /// <summary>The heisters' armour, and the same kinds as the police wear them.</summary>
    public enum ArmorID
    {
        Error = 0,
        NoArmour = 1,
        Waistcoat = 2,
        Padded = 3,
        Scale = 4,
        Plated = 5,
        Courier = 6,
        Bulwark = 7,
        WaistcoatCop = 8,
        PaddedCop = 9,
        ScaleCop = 10,
        PlatedCop = 11,
        CourierCop = 12,
        BulwarkCop = 13,
        NoArmourCop = 14,
    }

    /// <summary>The key itself for armour that has no name yet.</summary>
    public static string GetName(ArmorID inId) =>
        Application.Current.Facility<Names>().m_NameDictionary.GetValueOrDefault(inId)
        ?? WeaponDefs.ItemNamePrefix + inId;

    private sealed class Names
    {
        /// <summary>
        /// The property's initialiser has filled the dictionary before this runs; the handler then
        /// replaces it whole at each language change, or names would stay in the old language.
        /// </summary>
        public Names() => TextBase.LanguageChanged += () => m_NameDictionary = NewNameDictionary();

        public Dictionary<ArmorID, string> m_NameDictionary { get; private set; } = NewNameDictionary();

        private static Dictionary<ArmorID, string> NewNameDictionary() =>
            new()
            {
                [ArmorID.NoArmour] = TextBase.GetRaw("Armour_None"),
                [ArmorID.NoArmourCop] = TextBase.GetRaw("Armour_NoneCop"),
            };
    }
}
