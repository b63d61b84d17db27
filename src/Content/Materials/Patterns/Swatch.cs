using Engine.Content;
using Engine.Rendering;

namespace Content.Materials;

/// <summary>A pattern painted out as the two textures of a material.</summary>
internal sealed class Swatch
{
    [field: Serialized]
    public Texture Albedo { get; private set; } = null!;

    [field: Serialized]
    public Texture? SurfaceMap { get; private set; }

    /// <summary>
    /// Samples a pattern over the unit square, (0, 0) at its top left. Only one with relief or uneven gloss gets a
    /// surface map.
    /// </summary>
    public static Swatch Of(Func<Vector2, Texel> pattern, int size, float metres)
    {
        var texels = new Texel[size * size];
        Parallel.For(0, texels.Length, i => texels[i] = pattern(new Vector2(i % size + 0.5f, i / size + 0.5f) / size));
        var isEven = Array.TrueForAll(texels, texel => texel is { Height: 0, Roughness: 1, Metallic: 1 });
        return new Swatch
        {
            Albedo = new Texture(
                size,
                size,
                Array.ConvertAll(texels, texel => Color32.From(new Vector4(texel.Color, 1)))
            ),
            SurfaceMap = isEven ? null : new Texture(size, size, [.. texels.Select(Surface)]),
        };

        Color32 Surface(Texel texel, int i)
        {
            var (x, y) = (i % size, i / size);
            var fall = new Vector2(Height(x - 1, y) - Height(x + 1, y), Height(x, y - 1) - Height(x, y + 1));
            var normal = Vector3.Normalize(new Vector3(fall, 2 * metres / size));
            return Color32.From(new Vector4(normal.X / 2 + 0.5f, normal.Y / 2 + 0.5f, texel.Roughness, texel.Metallic));
        }

        float Height(int x, int y) => texels[(y + size) % size * size + (x + size) % size].Height;
    }
}
