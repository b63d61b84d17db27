/*
 * Numbers the masks and turns a mask's id into a name in the current language. GetName looks in
 * the dictionary that the application's Names holds; an id that is not in it, such as Badger,
 * gives the item name prefix followed by "Badger". Names fills the dictionary when it is made and
 * anew when the language changes.
 */
using Engine;
using Legacy.Texts;

namespace Legacy.Items;

public static class MaskDefs
{
    public const string FPV_MASK_PREFIX = "FPV_Mask_";
    public const string T3PV_MASK_PREFIX = "3PV_Mask_";
    public const string MENU_MASK_PREFIX = "Menu_Mask_";
    public const float WOMAN_MASK_SCALE = 1;

    /// <summary>
    /// A default value is Error, not NoMask, which is 10. The numbers have gaps, so they cannot
    /// serve as positions in a list.
    /// </summary>
    public enum MaskID
    {
        Error = 0,
        NoMask = 10,
        Fox = 20,
        Owl = 30,
        Moon = 40,
        Clock = 50,
        Joker = 60,
        Porcelain = 70,
        Welder = 80,
        Diver = 90,
        Pharaoh = 100,
        Crow = 110,
        Goat = 120,
        Opera = 130,
        Knight = 140,
        Badger = 150,
        Lantern = 160,
        Marionette = 170,
        Sun = 180,
        Astronaut = 190,
        Beetle = 200,
        Carp = 210,
        Frost = 220,
        Gargoyle = 230,
        Hare = 240,

        // Won in seasons.
        Iron = 260,
        Jester = 261,
        Kite = 262,
        Lion = 263,
        Mantis = 264,
        Nurse = 265,
        Orchid = 266,
        Pilot = 267,
        Quartz = 268,
        Raven = 269,
        Saint = 270,
        Tiger = 271,

        // Found in safes.
        Umbra = 280,
        Viper = 281,
        Wolf = 282,
        Xylem = 283,
        Yeti = 284,
        Zebra = 285,
        Ash = 286,
        Bandit = 287,
        Copper = 288,
        Dune = 289,
        Ember = 290,
    }

    /// <summary>The key itself for a mask that has no name yet.</summary>
    public static string GetName(MaskID inId) =>
        Application.Current.Facility<Names>().m_NameDictionary.GetValueOrDefault(inId)
        ?? WeaponDefs.ItemNamePrefix + inId;

    public sealed class MaskIDComparer : IEqualityComparer<MaskID>
    {
        public bool Equals(MaskID inFirst, MaskID inSecond) => inFirst == inSecond;

        /// <summary>
        /// Equal ids must give equal hashes; the number itself does, such as 20 for Fox.
        /// </summary>
        public int GetHashCode(MaskID inId) => (int)inId;
    }

    private sealed class Names
    {
        /// <summary>
        /// Masks whose text is read by the key Mask_ and their id, such as Mask_Fox. A mask given a
        /// text must be added here too, or GetName goes on returning the key.
        /// </summary>
        private static readonly MaskID[] Named =
        [
            MaskID.Fox,
            MaskID.Owl,
            MaskID.Moon,
            MaskID.Clock,
            MaskID.Joker,
            MaskID.Porcelain,
            MaskID.Welder,
            MaskID.Diver,
            MaskID.Pharaoh,
            MaskID.Crow,
            MaskID.Goat,
            MaskID.Opera,
            MaskID.Knight,
        ];

        /// <summary>
        /// The texts were read in the old language, so the dictionary is replaced whole.
        /// </summary>
        public Names() => TextBase.LanguageChanged += () => m_NameDictionary = NewNameDictionary();

        public Dictionary<MaskID, string> m_NameDictionary { get; private set; } = NewNameDictionary();

        /// <summary>
        /// NoMask is added apart because its key is Mask_Bare, not Mask_NoMask; an id listed twice
        /// would make the dictionary's constructor throw.
        /// </summary>
        private static Dictionary<MaskID, string> NewNameDictionary() =>
            new(
                Named
                    .Select(id => KeyValuePair.Create(id, TextBase.GetRaw($"Mask_{id}")))
                    .Append(KeyValuePair.Create(MaskID.NoMask, TextBase.GetRaw("Mask_Bare"))),
                new MaskIDComparer()
            );
    }
}
