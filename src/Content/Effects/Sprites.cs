using Content.Materials;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Effects;

/// <summary>What effects are drawn with. The lit ones are white, and take their colour from their particles.</summary>
internal static class Sprites
{
    public static readonly Material Puff = new("Puff", Shaders.Decal) { Albedo = Draw("Puff", 64, PuffAt) };
    public static readonly Material Chip = new("Chip", Shaders.Decal) { Albedo = Draw("Chip", 16, ChipAt) };

    /// <summary>As plain in a dark corner as under a lamp.</summary>
    public static readonly Material BrightPuff = new("BrightPuff", Shaders.Transparent) { Albedo = Puff.Albedo };
    public static readonly Material BrightChip = new("BrightChip", Shaders.Transparent) { Albedo = Chip.Albedo };

    public static readonly Material Spark = new("Spark", Shaders.Additive)
    {
        Albedo = Draw("Spark", 32, at => Color.White.WithAlpha(MathF.Pow(Scalars.SmoothStep(1, 0, at.Length()), 2))),
        Emission = 4,
    };

    /// <summary>The life of a spark.</summary>
    public static Gradient Cooling =>
        new((0, Color.Hex(0xFFE2A8)), (0.4f, Color.Hex(0xFF9A38)), (1, Color.Hex(0xD83800, 0)));

    /// <summary>A square picture, from a colour for each place between -1 and 1.</summary>
    public static Texture Draw(string name, int pixels, Func<Vector2, Color> colorAt) =>
        new(
            pixels,
            pixels,
            [
                .. Enumerable
                    .Range(0, pixels * pixels)
                    .Select(i =>
                        (Color32)colorAt(new Vector2(i % pixels + 0.5f, i / pixels + 0.5f) * 2 / pixels - Vector2.One)
                    ),
            ]
        )
        {
            Name = name,
        };

    /// <summary>Between 0 and 1, by the direction of a place from the middle alone.</summary>
    public static float Ragged(Vector2 at, int teeth, int seed = 0) =>
        Noise.Clouds(new Vector2(MathF.Atan2(at.Y, at.X) / MathF.Tau + 0.5f, 0), teeth, layers: 2, seed);

    /// <summary>A child that emits only when it is told to.</summary>
    public static ParticleSystem AddParticles(
        this SceneObject parent,
        string name,
        Material material,
        ParticleSettings settings
    )
    {
        (settings.PlaysOnAwake, settings.Capacity) = (false, 48);
        var system = new ParticleSystem
        {
            Settings = settings,
            SharedMaterial = material,
            CastsShadows = false,
        };
        return parent.AddChild(name).Add(system);
    }

    private static Color PuffAt(Vector2 at)
    {
        var billow = Noise.Clouds(at / 2, 4, layers: 3);
        var density = Scalars.SmoothStep(0.95f, 0.1f, at.Length()) * Scalars.SmoothStep(0.15f, 0.7f, billow);
        return Color.Lerp(Color.Hex(0xD0D0D0), Color.White, billow).WithAlpha(density);
    }

    private static Color ChipAt(Vector2 at) =>
        Color.White.WithAlpha(Scalars.SmoothStep(0.1f, -0.1f, at.Length() - 0.35f - 0.6f * Ragged(at, 5)));
}
