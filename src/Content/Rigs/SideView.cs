using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;

namespace Content.Rigs;

/// <summary>Draws a mesh from its right side in whites and greys, as an icon that a HUD can tint.</summary>
internal static class SideView
{
    private const int Width = 240;
    private const int Height = 96;
    private const int Samples = 3;

    public static Sprite Of(Mesh mesh)
    {
        var field = new Vector2(Width, Height) * Samples;
        var (centre, size) = (mesh.Bounds.Center, mesh.Bounds.Size);
        var scale = 0.96f * Math.Min(field.X / size.Z, field.Y / size.Y);
        var points = Array.ConvertAll(
            mesh.Positions,
            point => new Vector3(field / 2 + new Vector2(point.Z - centre.Z, centre.Y - point.Y) * scale, point.X)
        );
        var samples = new (float Nearness, float Shade)?[Width * Samples, Height * Samples];
        foreach (var corners in mesh.Indices.Chunk(3))
        {
            var facing = (mesh.Normals[corners[0]] + mesh.Normals[corners[1]] + mesh.Normals[corners[2]]) / 3;
            var paint = Scalars.SmoothStep(0, 110, mesh.Colors[corners[0]].G);
            var shade = (0.62f + 0.38f * paint) * Scalars.Clamp01(0.6f + 0.4f * facing.X + 0.35f * facing.Y);
            Fill(samples, points[corners[0]], points[corners[1]], points[corners[2]], shade);
        }

        var pixels = Enumerable
            .Range(0, Width * Height)
            .Select(index => Average(samples, index % Width, index / Width));
        return new PictureSprite { Name = $"{mesh.Name}Icon", Texture = new Texture(Width, Height, [.. pixels]) };
    }

    private static void Fill((float Nearness, float Shade)?[,] samples, Vector3 a, Vector3 b, Vector3 c, float shade)
    {
        var (least, most, area) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)), Area(a, b, c));
        for (var y = (int)least.Y; y <= most.Y && area != 0; y++)
        {
            for (var x = (int)least.X; x <= most.X; x++)
            {
                var point = new Vector3(x + 0.5f, y + 0.5f, 0);
                var share = new Vector3(Area(point, b, c), Area(a, point, c), Area(a, b, point)) / area;
                var nearness = Vector3.Dot(share, new(a.Z, b.Z, c.Z));
                if (share is { X: >= 0, Y: >= 0, Z: >= 0 } && !(samples[x, y]?.Nearness > nearness))
                {
                    samples[x, y] = (nearness, shade);
                }
            }
        }
    }

    private static float Area(Vector3 a, Vector3 b, Vector3 c) => Vector3.Cross(b - a, c - a).Z;

    private static Color32 Average((float Nearness, float Shade)?[,] samples, int x, int y)
    {
        var shades = Enumerable
            .Range(0, Samples * Samples)
            .Select(index => samples[x * Samples + index % Samples, y * Samples + index / Samples]?.Shade)
            .ToList();
        var grey = (byte)(255 * (shades.Average() ?? 1));
        return new Color32(grey, grey, grey, (byte)(255 * shades.Count(shade => shade is not null) / shades.Count));
    }
}
