/*
 * Maps item names to outfits, each put together from a shared Build, some paints and a few
 * options. Matching starts a suit with jacket and trousers in one cloth, and a with expression
 * then changes what sets the costume apart. Suits in satin, metal or another special paint call
 * the constructor instead, because Matching makes plain Cloth. The table is filled once and its
 * outfits are shared by whoever looks them up. Outfits on the same Build also share its garments,
 * including the jackets it keeps for each Cut.
 */
using static Content.Characters.Surfaces;

namespace Content.Characters;

/// <summary>The crew's suits, by the names of the items. Each heister can be told from the outline of his own.</summary>
internal static class Costumes
{
    /// <summary>
    /// Names must match exactly, case included; the indexer throws for an unknown one, so
    /// TryGetValue suits names that may be missing. A name entered twice raises no error, as the
    /// later entry replaces the earlier. An entry states what differs: other properties keep the
    /// defaults of their type, and after Matching the trousers keep the jacket's cloth unless
    /// Legwear is replaced. "Ludrik_Suit" thus has trousers in 0x9C6C26, while "Oskel_Suit" has
    /// 0x232A38 under a jacket in 0xCFC4A8. Entries that call a constructor set Legwear themselves.
    /// </summary>
    public static IReadOnlyDictionary<string, Outfit> All { get; } =
        new Dictionary<string, Outfit>
        {
            ["Tavrin_Suit"] = Matching(Build.Heavy, 0x27365A) with { IsDoubleBreasted = true, Buttons = Brass },
            ["Oskel_Suit"] = Matching(Build.Stout, 0xCFC4A8) with
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0x1B2230),
                Buttons = Brass,
                Legwear = Cloth(0x232A38),
            },
            ["Benvar_Suit"] = Matching(Build.Slight, 0x1F4F4A) with
            {
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0x17171B),
                Silk = Satin(0x15171A),
                Accent = Satin(0xD9A94E),
            },
            ["Ludrik_Suit"] = Matching(Build.Lean, 0x9C6C26) with
            {
                Cut = Cut.Short,
                Accent = Satin(0x2A3A30),
                ShoeColor = 0x3A2010,
            },
            ["Pemmer_Suit"] = Matching(Build.Stout, 0x5C2229) with
            {
                Neckwear = Neckwear.Bow,
                Silk = Satin(0x1A1416),
                Accent = Satin(0x17141A),
                Legwear = Cloth(0x222024),
            },
            ["Sarrow_Suit"] = Matching(Build.Slight, 0x35244A) with
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Linen,
                Silk = Satin(0x1A1420),
                Waistcoat = Linen,
            },
            ["Ithel_Suit"] = Matching(Build.Lean, 0x55565A) with
            {
                Cut = Cut.Frock,
                Waistcoat = Satin(0xB0802C),
                Accent = Satin(0x1E5E66),
                ShoeColor = 0x4A2814,
            },
            ["Quenby_Suit"] = Matching(Build.Slight, 0x97482A) with
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Accent = Satin(0x2E5A66),
                Legwear = Cloth(0x2B2A30),
                Footwear = Shoes.Boots,
                ShoeColor = 0x2E1A10,
            },
            ["NightPorter"] = Matching(Build.Broad, 0x4A1F2C) with
            {
                Cut = Cut.Short,
                IsDoubleBreasted = true,
                Buttons = Brass,
                Accent = Satin(0xC79A3E),
                Legwear = Cloth(0x1E1C22),
            },
            ["BoilerSuit"] = new Shirtsleeves(Build.Broad, Cloth(0x33556E))
            {
                Legwear = Cloth(0x33556E),
                HasNameTag = true,
                Footwear = Shoes.Boots,
                ShoeColor = 0x3A2416,
            },
            ["LinenAuditor"] = Matching(Build.Lean, 0xB9A888) with
            {
                Waistcoat = Cloth(0x8C7A5C),
                Accent = Satin(0x3A4A3C),
                ShoeColor = 0x5A3018,
            },
            ["DockCoat"] = Matching(Build.Heavy, 0x1E2630) with
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0xC9BFA6),
                Legwear = Cloth(0x3A3630),
                Footwear = Shoes.Boots,
            },
            ["VelvetUsher"] = Matching(Build.Lean, 0x7A1E30) with
            {
                Cut = Cut.Short,
                Neckwear = Neckwear.Bow,
                Silk = Satin(0xC79A3E),
                Buttons = Brass,
                Legwear = Cloth(0x1A181C),
            },
            ["YellowRaincoat"] = new Suit(Build.Broad, Satin(0xD8A81E))
            {
                Cut = Cut.Frock,
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0x2A3440),
                Legwear = Cloth(0x2A3440),
                Footwear = Shoes.Boots,
                ShoeColor = 0x1F3A2C,
            },
            ["SilverLining"] = Matching(Build.Broad, 0x4C5058) with
            {
                Cut = Cut.Frock,
                Silk = Metal(0xC4C8CE, 0.42f),
                Accent = Metal(0xC4C8CE, 0.42f),
            },
            ["MidnightLining"] = Matching(Build.Broad, 0x16181E) with
            {
                Cut = Cut.Frock,
                Silk = Satin(0x1E3A9A),
                Accent = Satin(0x1E3A9A),
            },
            ["FurCollar"] = Matching(Build.Stout, 0x3A2A22) with
            {
                Cut = Cut.Frock,
                HasFurCollar = true,
                Accent = Satin(0x8A2A34),
                Legwear = Cloth(0x1C1A1C),
            },
            ["GreyGabardine"] = Matching(Build.Lean, 0x77766E) with
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Accent = Satin(0x2C4468),
                Legwear = Cloth(0x33343A),
            },
            ["CreamSeersucker"] = Matching(Build.Broad, 0xDCD3BA) with
            {
                Neckwear = Neckwear.Bow,
                Accent = Satin(0x2A5A8A),
                ShoeColor = 0x8A5A34,
            },
            ["RustCorduroy"] = Matching(Build.Broad, 0x8A4320) with
            {
                Neckwear = Neckwear.RollNeck,
                Shirt = Cloth(0xD9CBA8),
                Accent = Satin(0xD9CBA8),
                Legwear = Cloth(0x4A3626),
                ShoeColor = 0x3A2010,
            },
            ["Chairman"] = Matching(Build.Stout, 0xA97F4C) with
            {
                Cut = Cut.Frock,
                HasFurCollar = true,
                IsDoubleBreasted = true,
                Buttons = Brass,
                Accent = Satin(0x24384A),
                Legwear = Cloth(0x2A2A30),
                ShoeColor = 0x3A1E10,
            },
            ["RoyalBox"] = Matching(Build.Lean, 0x14224E) with
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Linen,
                Silk = Satin(0xB01E32),
                Waistcoat = Satin(0xC79A3E),
                Buttons = Brass,
            },
            ["BullionTails"] = Matching(Build.Broad, 0xE6DEC8) with
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Metal(0xF2BE55, 0.34f),
                Silk = Metal(0xF2BE55, 0.34f),
                Waistcoat = Metal(0xF2BE55, 0.34f),
                Buttons = Brass,
                Legwear = Cloth(0xE6DEC8),
                ShoeColor = 0x1A1416,
            },
            ["OperaTails"] = Matching(Build.Broad, 0x17161A) with
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Linen,
                Silk = Satin(0x0E0E10),
                Waistcoat = Linen,
            },
            ["Emerald"] = new Suit(Build.Lean, Of(0x0A4A33, 0.36f))
            {
                Neckwear = Neckwear.Bow,
                Silk = Satin(0x0B0F0E),
                Accent = Satin(0x0B0F0E),
                Buttons = Brass,
                Legwear = Cloth(0x0F1413),
            },
            ["HighRoller"] = new Suit(Build.Broad, Satin(0xF3EEE2))
            {
                Neckwear = Neckwear.Bow,
                Silk = Satin(0x9E1228),
                Accent = Satin(0x9E1228),
                Buttons = Brass,
                Legwear = Cloth(0x121014),
            },
            ["Admiral"] = Matching(Build.Heavy, 0x0E1D3F) with
            {
                Cut = Cut.Frock,
                IsDoubleBreasted = true,
                Silk = Metal(0xE6B650, 0.36f),
                Buttons = Brass,
                Accent = Linen,
                Legwear = Cloth(0xECE6D8),
                Footwear = Shoes.Boots,
            },
            ["Ringmaster"] = new Suit(Build.Broad, Satin(0xB5121F))
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Satin(0x121014),
                Silk = Satin(0x121014),
                Waistcoat = Metal(0xE6B650, 0.36f),
                Buttons = Brass,
                Legwear = Cloth(0xF0EBDF),
                Footwear = Shoes.Boots,
            },
            ["Peacock"] = new Suit(Build.Lean, Of(0x0B5C74, 0.3f, 0.35f))
            {
                Cut = Cut.Tails,
                Neckwear = Neckwear.Bow,
                Accent = Satin(0x5A2A8A),
                Silk = Of(0x18A06A, 0.28f, 0.4f),
                Waistcoat = Metal(0xC9772E, 0.34f),
                Buttons = Brass,
                Legwear = Of(0x0A3144, 0.4f, 0.2f),
            },
            ["Neon"] = Matching(Build.Broad, 0x0C0D14) with
            {
                Shirt = Cloth(0x0C0D14),
                Silk = Glowing(0xFF2E88, 0.5f),
                Accent = Glowing(0x22D8FF, 0.5f),
                Buttons = Glowing(0x22D8FF, 0.5f),
            },
            ["Quicksilver"] = new Suit(Build.Lean, Metal(0xC9CED8, 0.26f))
            {
                Shirt = Satin(0x101116),
                Accent = Satin(0x101116),
                Buttons = Gloss(0x101116),
                Legwear = Metal(0xC9CED8, 0.3f),
            },
            ["Coronation"] = new Suit(Build.Stout, Satin(0x7C0F24))
            {
                Cut = Cut.Frock,
                HasFurCollar = true,
                Fur = Cloth(0xF2EEE6),
                IsDoubleBreasted = true,
                Buttons = Brass,
                Accent = Metal(0xE6B650, 0.36f),
                Legwear = Cloth(0xECE6D8),
            },
            ["SolidGold"] = new Suit(Build.Broad, Metal(0xF2BE55, 0.3f))
            {
                Neckwear = Neckwear.Bow,
                Shirt = Satin(0x141014),
                Silk = Metal(0xA9741E, 0.34f),
                Accent = Satin(0x141014),
                Buttons = Gloss(0x141014),
                Legwear = Metal(0xF2BE55, 0.34f),
            },
        };

    /// <summary>
    /// Passes the one colour to Cloth for the jacket and again for the trousers. Each call makes a
    /// new record, which the caller can vary through with while the Build stays shared and
    /// unchanged. What is named in with wins over what is set here: the legwear of "GreyGabardine"
    /// starts as 0x77766E and ends as 0x33343A. A change to the fabric here reaches every costume
    /// that starts from this method, though not the trousers of those that name their own.
    /// </summary>
    public static Suit Matching(Build build, uint cloth) => new(build, Cloth(cloth)) { Legwear = Cloth(cloth) };
}
