using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>All that is seen from one point, sharp and ever more blurred, for metal and polish to reflect.</summary>
public sealed class ReflectionCube : DataAsset
{
    public const int LevelCount = 5;

    private const int SharpTaps = 6;
    private const int BlurTaps = 48;

    /// <summary>The side of a face of the sharpest level; each further one has half of it.</summary>
    [field: Serialized]
    public int Size { get; private set; }

    /// <summary>For each level the faces +x, -x, +y, -y, +z, -z in a row, as <see cref="PackedLight"/>.</summary>
    [field: Serialized]
    public Color32[][] Levels { get; private set; } = [];

    /// <summary>The mean light that arrives where it was taken. Darker corners dim their reflections by how far they fall below it.</summary>
    [field: Serialized]
    public float Illumination { get; set; }

    /// <param name="size">A power of two, 32 at least.</param>
    /// <param name="lightFrom">Is called from several threads at once.</param>
    public static ReflectionCube Capture(int size, Func<Vector3, Vector3> lightFrom)
    {
        var cube = new ReflectionCube { Size = size, Levels = new Color32[LevelCount][] };
        var light = Fill(size, direction => Blur(direction, 2f / size, SharpTaps, lightFrom));
        cube.Illumination = light.Average(texel => Vector3.Sum(texel) / 3);
        for (var level = 0; level < LevelCount; level++)
        {
            if (level > 0)
            {
                var (sharper, sharperSize) = (light, size >> level - 1);
                var spread = 0.05f * MathF.Pow(2.1f, level);
                light = Fill(
                    size >> level,
                    direction => Blur(direction, spread, BlurTaps, tap => sharper[IndexOf(tap, sharperSize)])
                );
            }

            cube.Levels[level] = Array.ConvertAll(light, PackedLight.Pack);
        }

        return cube;
    }

    private static Vector3[] Fill(int size, Func<Vector3, Vector3> lightFrom)
    {
        var light = new Vector3[6 * size * size];
        Parallel.For(
            0,
            6 * size,
            row =>
            {
                for (var x = 0; x < size; x++)
                {
                    light[row * size + x] = lightFrom(
                        DirectionOf(row / size, (x + 0.5f) / size * 2 - 1, (row % size + 0.5f) / size * 2 - 1)
                    );
                }
            }
        );
        return light;
    }

    private static Vector3 Blur(Vector3 direction, float spread, int taps, Func<Vector3, Vector3> lightFrom)
    {
        var across = direction.AnyPerpendicular;
        var along = Vector3.Cross(direction, across);
        var sum = Vector3.Zero;
        for (var tap = 0; tap < taps; tap++)
        {
            var (sine, cosine) = MathF.SinCos(tap * 2.39996f);
            var offset = (across * cosine + along * sine) * (spread * (tap + 0.5f) / taps);
            sum += lightFrom(Vector3.Normalize(direction + offset));
        }

        return sum / taps;
    }

    private static Vector3 DirectionOf(int face, float s, float t) =>
        Vector3.Normalize(
            face switch
            {
                0 => new Vector3(1, -t, -s),
                1 => new Vector3(-1, -t, s),
                2 => new Vector3(s, 1, t),
                3 => new Vector3(s, -1, -t),
                4 => new Vector3(s, -t, 1),
                _ => new Vector3(-s, -t, -1),
            }
        );

    private static int IndexOf(Vector3 direction, int size)
    {
        var length = Vector3.Abs(direction);
        var onCube = direction / Math.Max(length.X, Math.Max(length.Y, length.Z));
        var (x, y, z) = (onCube.X, onCube.Y, onCube.Z);
        var (face, s, t) =
            length.X >= length.Y && length.X >= length.Z ? (x > 0 ? 0 : 1, -z * x, -y)
            : length.Y >= length.Z ? (y > 0 ? 2 : 3, x, z * y)
            : (z > 0 ? 4 : 5, x * z, -y);
        return (face * size + Texel(t)) * size + Texel(s);

        int Texel(float place) => Math.Min((int)((place + 1) / 2 * size), size - 1);
    }
}
