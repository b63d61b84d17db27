using static Content.Materials.Texel;

namespace Content.Materials;

/// <summary>Stone, cut and cast. Most are pale, for a paint's tint to colour them.</summary>
internal static class Stones
{
    public static Texel Marble(Vector2 at) => new(PaleMarble(at));

    public static Texel DarkMarble(Vector2 at) => new(0.42f + 0.26f * Noise.Clouds(at, 6, 5, 3) + 0.45f * Veins(at));

    /// <summary>Slabs on the diagonal in two shades, with a black stud where four meet.</summary>
    public static Texel MarbleFloor(Vector2 at)
    {
        var diagonal = new Vector2(at.X + at.Y, at.X - at.Y + 1) * 2;
        var (column, row) = ((int)diagonal.X, (int)diagonal.Y);
        var within = new Vector2(Fraction(diagonal.X), Fraction(diagonal.Y));
        var margin = Vector2.Min(within, Vector2.One - within);
        var slab = new Vector2(Noise.Hash((column + row) % 4, (column - row + 8) % 4));
        var color =
            (column + row) % 2 == 0
                ? Rgb(0xE9E0CF) * PaleMarble(at * 2 + slab)
                : Rgb(0x9C968E) * PaleMarble(new Vector2(-at.Y, at.X) * 2 + slab);
        color *= 1 - 0.4f * Line(MathF.Min(margin.X, margin.Y), 0.004f);
        color = Vector3.Lerp(color, Rgb(0xB8904A), Ramp(0.128f, 0.122f, margin.X + margin.Y));
        return new Texel(Vector3.Lerp(color, Rgb(0x1A1D22), Ramp(0.113f, 0.107f, margin.X + margin.Y)));
    }

    public static Texel Plaster(Vector2 at) => new(0.9f + 0.1f * Noise.Clouds(at, 4, 5));

    public static Texel Ashlar(Vector2 at)
    {
        var block = Bond.At(at, 3, 6, 0.5f);
        var face = Ramp(0.0005f, 0.004f, block.FromJoint);
        var grey =
            0.7f + 0.1f * block.Chance + 0.12f * Noise.Clouds(at, 8, 5) + 0.1f * Noise.Clouds(at, 24, 3, 7, down: 2);
        return new Texel(grey * (0.6f + 0.4f * face), 0.008f * face + 0.001f * Noise.Clouds(at, 64, 2));
    }

    /// <summary>No brick quite like the next, and one in a dozen burnt dark.</summary>
    public static Texel Brick(Vector2 at)
    {
        var brick = Bond.At(at, 10, 30, 0.5f);
        var face = Ramp(0.0008f, 0.0035f, brick.FromJoint + 0.0012f * (Noise.Clouds(at, 90, 2, 4) - 0.5f));
        var grit = Noise.Clouds(at, 40, 4, 2);
        var clay = Vector3.Lerp(Rgb(0xC4B0A4), Rgb(0xFFEFE2), brick.Chance) * (0.78f + 0.16f * grit);
        clay *= 0.92f + 0.16f * Noise.Clouds(at, 3, 3, 6);
        clay = Vector3.Lerp(clay, Rgb(0x8C7C7A), Ramp(0.9f, 0.94f, Fraction(brick.Chance * 37)));
        return new Texel(
            Vector3.Lerp(Rgb(0x8E8C88) * (0.85f + 0.2f * grit), clay, face),
            face * (0.004f + 0.002f * brick.Chance) + 0.0012f * grit
        );
    }

    /// <summary>Cast in panels, with the holes of the ties.</summary>
    public static Texel Concrete(Vector2 at)
    {
        var panel = Bond.At(at, 1, 2);
        var tie = Vector2.Distance(Bond.At(at, 4, 4).Within, new Vector2(0.5f));
        var grey =
            0.72f + 0.05f * panel.Chance + 0.2f * Noise.Clouds(at, 4, 7) + 0.06f * Noise.Clouds(at, 32, 2, 4, down: 2);
        return new Texel(grey * (1 - 0.35f * Line(panel.FromJoint, 0.002f)) * (1 - 0.4f * Line(tie, 0.025f)));
    }

    /// <summary>Broken along its grain, with mica and feldspar, and no mark that one would find again on the next block.</summary>
    public static Texel Granite(Vector2 at)
    {
        var (broken, split) = (Ridges(at, 5, 5), Ridges(at, 16, 9));
        var grains = Noise.Blotches(at, 250, 250, 2);
        var crystal = Noise.Hash((int)(at.X * 640), (int)(at.Y * 640), 9);
        var grey = 0.56f + 0.2f * Noise.Clouds(at, 4, 6, 3) + 0.1f * broken + 0.12f * grains;
        grey *=
            crystal > 0.94f ? 0.66f
            : crystal < 0.08f ? 1.14f
            : 1;
        return new Texel(grey, 0.02f * broken + 0.007f * split + 0.0012f * grains);
    }

    /// <summary>Clouds folded in their middle: edges between slopes.</summary>
    private static float Ridges(Vector2 at, int across, int seed) =>
        1 - MathF.Abs(2 * Noise.Clouds(at, across, 3, seed) - 1);

    public static Texel GlazedTiles(Vector2 at)
    {
        var tile = Bond.At(at, 4, 8, 0.5f);
        var face = Ramp(0.001f, 0.005f, tile.FromJoint);
        var relief = 0.003f * Ramp(0, 0.012f, tile.FromJoint) + 0.001f * Noise.Blotches(at, 12, 12);
        return new Texel(float.Lerp(0.5f, 0.86f + 0.12f * tile.Chance, face), relief, float.Lerp(1, 0.3f, face));
    }

    /// <summary>Bars laid like bricks: each catches the light in its own way, and no light gets between them.</summary>
    public static Texel Bullion(Vector2 at)
    {
        var bar = Bond.At(at, 4, 14, 0.5f);
        var face = Ramp(0.0008f, 0.003f, bar.FromJoint);
        var sheen = Ramp(0.85f, 0.1f, bar.Within.Y + 0.5f * (bar.Chance - 0.5f));
        return new Texel(
            Vector3.Lerp(Rgb(0x1A0C02), Vector3.Lerp(Rgb(0xB88C48), Rgb(0xFFFFFF), sheen), face),
            0.01f * Ramp(0, 0.014f, bar.FromJoint),
            float.Lerp(1, 0.5f + 0.5f * bar.Chance, face)
        );
    }

    public static Texel FloorPlates(Vector2 at)
    {
        var plate = Bond.At(at, 4, 4);
        var grey = 0.68f + 0.12f * plate.Chance + 0.1f * Noise.Clouds(at, 8) + 0.14f * Noise.Blotches(at, 200, 200);
        return new Texel(grey * (1 - 0.6f * Line(plate.FromJoint, 0.002f)));
    }

    public static Texel WetAsphalt(Vector2 at)
    {
        var dry = Ramp(0.38f, 0.56f, Noise.Clouds(at, 4, 6, 2));
        var grit = Noise.Clouds(at, 170, 2);
        var crack = Line(Noise.Clouds(at, 3, 6, 9) - 0.5f, 0.002f) * Ramp(0.5f, 0.65f, Noise.Blotches(at, 4, 4, 1));
        var grey = (0.7f + 0.12f * dry + 0.2f * grit * dry) * (1 - 0.35f * crack);
        return new Texel(grey, 0.004f * grit * (0.12f + dry), float.Lerp(0.16f, 0.6f + 0.25f * grit, dry));
    }

    public static Texel WetPaving(Vector2 at)
    {
        var slab = Bond.At(at, 4, 6, 0.5f);
        var face = Ramp(0.001f, 0.004f, slab.FromJoint);
        var dry = Ramp(0.35f, 0.65f, Noise.Clouds(at, 3, 5, 6));
        var grey = (0.68f + 0.14f * slab.Chance + 0.1f * dry + 0.08f * Noise.Clouds(at, 64, 3)) * (0.5f + 0.5f * face);
        return new Texel(grey, 0.004f * face + 0.0008f * Noise.Clouds(at, 90, 2), float.Lerp(0.5f, 1, dry));
    }

    /// <summary>Worn setts, no two alike, with rain standing between them.</summary>
    public static Texel Setts(Vector2 at)
    {
        var sett = Bond.At(at, 14, 22, 0.5f);
        var crown = Ramp(0.001f, 0.012f, sett.FromJoint);
        var grey = 0.5f + 0.36f * sett.Chance + 0.12f * Noise.Clouds(at, 20, 3) + 0.08f * Noise.Clouds(at, 3, 2, 4);
        return new Texel(
            grey * (0.4f + 0.6f * crown),
            0.012f * crown + 0.004f * sett.Chance,
            float.Lerp(0.25f, 0.6f + 0.4f * sett.Chance, crown)
        );
    }

    /// <summary>Ripples on still water.</summary>
    public static Texel Ripples(Vector2 at) => new(1, 0.02f * Noise.Clouds(at, 6, 4, 8, down: 11));

    private static float PaleMarble(Vector2 at) => 0.88f + 0.12f * Noise.Clouds(at, 4, 5, 1) - 0.2f * Veins(at);

    /// <summary>Slanting bands, bent by noise, that come and go.</summary>
    private static float Veins(Vector2 at)
    {
        var wide = MathF.Abs(float.SinPi(2 * at.X + at.Y + 1.5f * Noise.Clouds(at, 3, 6, 11)));
        var fine = MathF.Abs(float.SinPi(3 * at.X + 4 * at.Y + 3.2f * Noise.Clouds(at, 4, 6, 23)));
        return (0.6f * MathF.Exp(-wide * 22) + 0.4f * MathF.Exp(-wide * 4))
                * Ramp(0.1f, 0.8f, Noise.Blotches(at, 3, 3, 4))
            + 0.55f * MathF.Exp(-fine * 14) * Ramp(0.3f, 0.8f, Noise.Blotches(at, 4, 4, 8));
    }
}
