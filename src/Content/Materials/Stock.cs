using System.Runtime.CompilerServices;
using Content.Baking;
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Materials;

/// <summary>
/// The few materials behind the <see cref="Palette"/>. Each is white, fully rough and fully metallic, so that a
/// paint's tint and finish decide.
/// </summary>
[Package("Materials")]
internal static class Stock
{
    /// <summary>The emission of a paint whose glow is 1.</summary>
    public const float FullGlow = 16;

    private static readonly string[] PatternSources = ["src/Content/Materials/Patterns"];

    public static Entry<Material> Plain { get; } = new(() => Blank("Plain"));
    public static Entry<Material> Glow { get; } = new(() => Shining(Blank("Glow")));
    public static Entry<Material> Glass { get; } = new(() => Blank("Glass", Shaders.Glass));
    public static Entry<Material> Marble { get; } = Painted(Stones.Marble, 512, 2.4f, mirrors: true);
    public static Entry<Material> DarkMarble { get; } = Painted(Stones.DarkMarble, 512, 1.8f, mirrors: true);
    public static Entry<Material> MarbleFloor { get; } = Painted(Stones.MarbleFloor, 1024, 3.8f, mirrors: true);
    public static Entry<Material> FloorPlates { get; } = Painted(Stones.FloorPlates, 512, 2.6f, mirrors: true);
    public static Entry<Material> Plaster { get; } = Painted(Stones.Plaster, 128, 3);
    public static Entry<Material> Ashlar { get; } = Painted(Stones.Ashlar, 512, 3.9f);
    public static Entry<Material> Brick { get; } = Painted(Stones.Brick, 512, 2.2f);
    public static Entry<Material> Concrete { get; } = Painted(Stones.Concrete, 512, 2.4f);
    public static Entry<Material> Granite { get; } = Painted(Stones.Granite, 1024, 3.2f);
    public static Entry<Material> GlazedTiles { get; } = Painted(Stones.GlazedTiles, 256, 1.2f);
    public static Entry<Material> Asphalt { get; } = Painted(Stones.WetAsphalt, 1024, 11, mirrors: true);
    public static Entry<Material> Paving { get; } = Painted(Stones.WetPaving, 512, 4);
    public static Entry<Material> Setts { get; } = Painted(Stones.Setts, 512, 3, mirrors: true);
    public static Entry<Material> Water { get; } = Painted(Stones.Ripples, 256, 5, mirrors: true);
    public static Entry<Material> Film { get; } =
        Painted(Stones.Ripples, 256, 2.2f, mirrors: true, shader: Shaders.Glass);
    public static Entry<Material> Bullion { get; } = Painted(Stones.Bullion, 512, 1.2f);
    public static Entry<Material> Wood { get; } = Painted(Furnishings.Wood, 256, 1.1f);
    public static Entry<Material> Parquet { get; } = Painted(Furnishings.Parquet, 512, 2, mirrors: true);
    public static Entry<Material> Boards { get; } = Painted(Furnishings.Boards, 512, 2.4f);
    public static Entry<Material> BrushedMetal { get; } = Painted(Furnishings.BrushedMetal, 256, 0.8f);
    public static Entry<Material> Cloth { get; } = Painted(Furnishings.Cloth, 256, 0.25f);
    public static Entry<Material> Leather { get; } = Painted(Furnishings.Leather, 256, 0.4f);
    public static Entry<Material> Wallpaper { get; } = Painted(Furnishings.Wallpaper, 256, 0.42f);
    public static Entry<Material> Rug { get; } = Painted(Furnishings.Rug, 512);
    public static Entry<Material> DepositDoor { get; } = Painted(Pictures.DepositDoor, 256);
    public static Entry<Material> Banknotes { get; } = Painted(Pictures.Banknotes, 256);
    public static Entry<Material> Paintings { get; } = Painted(Oils.Views, 512);
    public static Entry<Material> Portraits { get; } = Painted(Oils.Portraits, 512);
    public static Entry<Material> Collection { get; } = Painted(Oils.Collection, 1024);
    public static Entry<Material> Photographs { get; } = Painted(Oils.Photographs, 512);
    public static Entry<Material> LitWindows { get; } = Painted(Pictures.LitWindows, 256, shines: true);
    public static Entry<Material> Tower { get; } = Painted(Pictures.Tower, 256, 54, shines: true);
    public static Entry<Material> Screen { get; } = Painted(Pictures.Screen, 128, shines: true);

    private static Material Blank(string name, string shader = Shaders.Lit) =>
        new(name, shader)
        {
            Color = Color.White,
            Roughness = 1,
            Metallic = 1,
            EmissionColor = Color.White,
            Emission = FullGlow,
        };

    /// <summary>Black in any light, so that it shows its glow alone, in one draw call with the lit things around it.</summary>
    private static Material Shining(Material blank)
    {
        blank.Color = Color.Black;
        return blank;
    }

    private static Entry<Material> Painted(
        Func<Vector2, Texel> pattern,
        int size,
        float metres = 1,
        bool mirrors = false,
        bool shines = false,
        string shader = Shaders.Lit,
        [CallerMemberName] string name = ""
    ) =>
        new(
            () =>
            {
                var swatch = BakeCache.Shared.Get(
                    name,
                    PatternSources,
                    (size, metres),
                    () => Swatch.Of(pattern, size, metres)
                );
                var material = shines ? Shining(Blank(name)) : Blank(name, shader);
                (material.Albedo, material.SurfaceMap) = (swatch.Albedo, swatch.SurfaceMap);
                material.TextureScale = new Vector2(1 / metres);
                material.Mirror = mirrors ? 1 : 0;
                return material;
            },
            name
        );
}
