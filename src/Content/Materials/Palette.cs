/*
 * Makes the paints that geometry is covered with, each from a stock material, a colour and a
 * finish of roughness, metal and glow. The finish and colour travel with the paint and not with
 * the material, so many paints can share one stock. Everything ends in Of, either directly or
 * through the helpers for plain colours, metals and lights. The properties work their paint out at
 * each read and keep nothing.
 */
using Content.Baking;
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Materials;

/// <summary>Every surface of the world. Gold means loot, red alarm and teal use: keep them for that.</summary>
internal static class Palette
{
    /// <summary>
    /// Bare colours as red, green and blue bytes, not paints, so the same value can go to Plain, to
    /// Glow or to a light.
    /// </summary>
    public const uint AlarmRed = 0xFF2A20;
    public const uint UseTeal = 0x30F0D0;
    public const uint WarmLight = 0xFFD9AE;
    public const uint ColdLight = 0xB8D4FF;

    /// <summary>
    /// The third argument is roughness: the lower it is, the more polished the surface looks. Where
    /// it is left out, as for Plaster, Of takes 0.9, which is nearly matt.
    /// </summary>
    public static Paint Travertine => Of(Stock.Marble, 0xD9CBB2, 0.35f);
    public static Paint WhiteMarble => Of(Stock.Marble, 0xEAE4DA, 0.14f);
    public static Paint BlackMarble => Of(Stock.DarkMarble, 0x484C56, 0.14f);
    public static Paint RedMarble => Of(Stock.DarkMarble, 0xB4584A, 0.14f);
    public static Paint MarbleFloor => Of(Stock.MarbleFloor, 0xFFFFFF, 0.12f);
    public static Paint FloorPlates => Of(Stock.FloorPlates, 0x747C86, 0.2f);
    public static Paint Plaster => Of(Stock.Plaster, 0xD8CFBE);
    public static Paint BluePlaster => Of(Stock.Plaster, 0x36566E);
    public static Paint Limestone => Of(Stock.Plaster, 0xB9B1A2);
    public static Paint Ashlar => Of(Stock.Ashlar, 0xB8B0A2);
    public static Paint Brick => Of(Stock.Brick, 0x96604C);
    public static Paint Concrete => Of(Stock.Concrete, 0x9A9EA2);
    public static Paint Granite => Of(Stock.Granite, 0x9CA2AC, 0.8f);
    public static Paint GlazedTiles => Of(Stock.GlazedTiles, 0xB6C4CA, 0.7f);
    public static Paint Asphalt => Of(Stock.Asphalt, 0x5C6068, 0.6f);
    public static Paint Paving => Of(Stock.Paving, 0x787A80, 0.55f);
    public static Paint Setts => Of(Stock.Setts, 0x7C7872, 0.6f);
    public static Paint Water => Of(Stock.Water, 0x16262A, 0.1f);

    /// <summary>Water too thin to hide what it lies on.</summary>
    public static Paint WetFilm => Of(Stock.Film, 0, 0.04f) with { Tint = Color.Hex(0x070A0B, 0.62f) };

    public static Paint Walnut => Of(Stock.Wood, 0x7C5238, 0.38f);
    public static Paint Oak => Of(Stock.Wood, 0xB88E60, 0.6f);
    public static Paint Parquet => Of(Stock.Parquet, 0xA07046, 0.32f);
    public static Paint Boards => Of(Stock.Boards, 0xB88E60, 0.5f);
    public static Paint Wallpaper => Of(Stock.Wallpaper, 0x587468);
    public static Paint Cloth => Of(Stock.Cloth, 0x3A4658);
    public static Paint Velvet => Of(Stock.Cloth, 0x7A2630);
    public static Paint Leather => Of(Stock.Leather, 0x7A3A26, 0.42f);
    public static Paint Rug => Of(Stock.Rug, 0xFFFFFF);

    /// <summary>
    /// The fourth argument is how metallic it is. Steel has its own brushed stock, so unlike Brass
    /// or Chrome it is not drawn together with the plain colours.
    /// </summary>
    public static Paint Steel => Of(Stock.BrushedMetal, 0xD0D6DE, 0.36f, 0.75f);
    public static Paint DarkSteel => Of(Stock.BrushedMetal, 0x7E8692, 0.45f, 0.6f);
    public static Paint Brass => Metal(0xE0B870, 0.32f);
    public static Paint Bronze => Metal(0x6E563A, 0.42f);
    /// <summary>
    /// Not made with Metal, since it is fully metallic and glows very faintly, which keeps loot
    /// from going quite black where no light falls.
    /// </summary>
    public static Paint Gold => Of(Stock.Plain, 0xFCD070, 0.22f, 1, glow: 0.012f);
    public static Paint Chrome => Metal(0xDDE2E8, 0.18f);
    public static Paint Iron => Plain(0x22262C, 0.5f);
    public static Paint Rubber => Plain(0x161719);
    public static Paint Paper => Plain(0xE6E0D0);
    public static Paint Leaves => Plain(0x3E6A38, 0.5f);

    /// <summary>A pane that cannot be seen through: a car's, or that of an unlit room.</summary>
    public static Paint DarkGlass => Plain(0x0C1118, 0.08f);
    /// <summary>
    /// Of only takes opaque colours, so the 0 is a filler and the tint with its opacity of 0.1
    /// replaces it. WetFilm does the same.
    /// </summary>
    public static Paint Glass => Of(Stock.Glass, 0, 0.06f) with { Tint = Color.Hex(0x8FA8B0, 0.1f) };

    public static Paint DepositDoor => Of(Stock.DepositDoor, 0xDCB880, 0.32f, 0.9f);
    public static Paint Banknotes => Of(Stock.Banknotes, 0xFFFFFF);
    public static Paint Paintings => Of(Stock.Paintings, 0xFFFFFF);
    public static Paint Collection => Of(Stock.Collection, 0xFFFFFF);
    public static Paint Portraits => Of(Stock.Portraits, 0xFFFFFF);
    public static Paint Photographs => Of(Stock.Photographs, 0xFFFFFF, 0.5f);
    /// <summary>
    /// Above the 2 from which a glow blooms, so its lights have a halo.
    /// </summary>
    public static Paint Tower => Of(Stock.Tower, 0xFFFFFF, glow: 2.2f);

    /// <summary>Any colour without a pattern; all of these, and all metals, are one draw call.</summary>
    public static Paint Plain(uint rgb, float roughness = 0.85f) => Of(Stock.Plain, rgb, roughness);

    /// <summary>
    /// Shares the plain stock, which is what keeps metals in the same draw call as the plain
    /// colours; a stock of its own would break that.
    /// </summary>
    public static Paint Metal(uint rgb, float roughness) => Of(Stock.Plain, rgb, roughness, 0.92f);

    /// <summary>Shines at this many times its colour, whatever the light; from 2 on it blooms.</summary>
    public static Paint Glow(uint rgb, float strength) => Of(Stock.Glow, rgb, glow: strength);

    public static Paint LitWindow(uint rgb, float strength) => Of(Stock.LitWindows, rgb, glow: strength);

    /// <summary>
    /// Kept just below 2, so a screen looks lit but does not bloom.
    /// </summary>
    public static Paint Screen(uint rgb) => Of(Stock.Screen, rgb, glow: 1.8f);

    /// <summary>
    /// Callers give glow as a multiple of the colour, while the vertex holds it as a fraction of
    /// Stock.FullGlow: if that were 8, a glow of 2 would be stored as 0.25. Strengths should
    /// therefore stay within FullGlow. The default roughness differs from Plain's 0.85, so moving a
    /// paint from one to the other changes its look slightly.
    /// </summary>
    private static Paint Of(
        Entry<Material> stock,
        uint rgb,
        float roughness = 0.9f,
        float metallic = 0,
        float glow = 0
    ) => new(stock.Value, Color.Hex(rgb), new VertexFinish(roughness, metallic, glow: glow / Stock.FullGlow));
}
