/*
 * Paints scenes for the table that Collection picks from, each a function from a point to a
 * colour. A scene starts with its background and lays nearer things over it, so the order of
 * statements and of loop steps is the order of depth. Shapes are distances that are negative
 * inside: the larger of two keeps what they share, the smaller joins them, and Over turns the
 * result into a stroke. Places and variations come from constants and from Noise with fixed seeds,
 * so a scene looks the same each time.
 */
using static Content.Materials.Texel;

namespace Content.Materials;

// Each is painted into a unit square, from its upper left corner.
internal static partial class Oils
{
    private static Vector3 Winter(Vector2 p)
    {
        var color = Vector3.Lerp(
            Rgb(0x7E94A8),
            Rgb(0xECD8C4),
            Ramp(0, 0.5f, p.Y + 0.2f * Noise.Clouds(p, 4, 3, 2, down: 9))
        );
        for (var ridge = 0; ridge < 3; ridge++)
        {
            // Noise is read at a fixed height for a ridge, so the crest depends on p.X alone. Each
            // ridge starts 0.17 lower than the one before and covers what lies below its crest.
            var crest = 0.3f + 0.17f * ridge + 0.2f * Noise.Clouds(new Vector2(p.X, 0.4f * ridge), 3, 3, 20 + ridge);
            var snow =
                Vector3.Lerp(Rgb(0x9CB0C4), Rgb(0xF0EEE8), ridge / 2f) * (0.86f + 0.2f * Noise.Clouds(p, 8, 3, ridge));
            color = Vector3.Lerp(color, snow, Ramp(crest, crest + 0.01f, p.Y));
        }

        for (var i = 0; i < 16; i++)
        {
            // Later trees stand lower and taller, from a foot of 0.62 and a height of 0.1 to 0.92
            // and 0.205, so they overlap the farther ones.
            var (x, foot) = (Noise.Hash(i, 31), 0.62f + 0.02f * i);
            var height = 0.1f + 0.007f * i;
            // Runs from 0 at the tip to 1 at the foot. Above the tip it is negative, which makes
            // the branches negative too and leaves nothing to paint, so no upper cut is needed.
            var down = (p.Y - foot + height) / height;
            // The fraction starts again four times down the tree, stepping the outline back to 0.7
            // of its width for another tier of branches.
            var branches = 0.3f * height * down * (0.7f + 0.3f * Fraction(down * 4));
            color = Over(color, Rgb(0x22343A), MathF.Max(MathF.Abs(p.X - x) - branches, p.Y - foot));
        }

        return color;
    }

    private static Vector3 Storm(Vector2 p)
    {
        var clouds = Noise.Clouds(p, 3, 5, 4, down: 6);
        var color = Vector3.Lerp(Rgb(0x242E38), Rgb(0xA8ACA4), Ramp(0.35f, 0.75f, clouds));
        for (var wave = 0; wave < 6; wave++)
        {
            // Nearer waves are higher and longer: from the first to the sixth the swing grows from
            // 0.012 to 0.052 while the frequency falls from 17 to 7.
            var crest =
                0.4f
                + 0.1f * wave
                + (0.012f + 0.008f * wave) * MathF.Sin(p.X * (17 - 2 * wave) + 2.4f * wave)
                + 0.05f * (Noise.Clouds(new Vector2(p.X, 0.2f * wave), 6, 3, wave) - 0.5f);
            var water = Vector3.Lerp(Rgb(0x5A7478), Rgb(0x142830), (wave + 3 * (p.Y - crest)) / 6);
            color = Vector3.Lerp(color, water, Ramp(crest, crest + 0.006f, p.Y));
            // Foam keeps within 0.03 of a line just under the crest, and the blotches break it up.
            var foam =
                Ramp(0.03f, 0, MathF.Abs(p.Y - crest - 0.008f)) * Ramp(0.4f, 0.7f, Noise.Blotches(p, 40, 60, wave));
            color = Vector3.Lerp(color, Rgb(0xDCE4E0), 0.8f * foam);
            // The hull waits until this wave's water is down, which would otherwise cover it. The
            // sail went on one wave earlier, so the hull hides the middle of its foot.
            if (wave == 2)
                color = Over(color, Rgb(0x1C1412), Oval(p, 0.4f, 0.6f, 0.09f, 0.03f));
            if (wave == 1)
                color = Over(
                    color,
                    Rgb(0xB8A078),
                    MathF.Max(MathF.Abs(p.X - 0.41f) - 0.3f * (p.Y - 0.34f), p.Y - 0.58f)
                );
        }

        return color;
    }

    private static Vector3 Fruit(Vector2 p)
    {
        var color = Rgb(0x4A3A2C) * (1.3f - 1.3f * Vector2.Distance(p, new(0.3f, 0.3f)));
        if (p.Y > 0.7f)
            color = Rgb(0xD8D0C0) * (0.95f - 0.5f * p.X) * (0.85f + 0.25f * Noise.Clouds(p, 5, 3, 6, down: 12));
        // Listed from back to front, since a later fruit covers an earlier one.
        ReadOnlySpan<(float X, float Y, float Radius, uint Skin)> fruits =
        [
            (0.36f, 0.5f, 0.1f, 0xC8A83C),
            (0.56f, 0.47f, 0.11f, 0xA82C24),
            (0.7f, 0.56f, 0.085f, 0xD8862C),
            (0.46f, 0.57f, 0.1f, 0xDC9030),
            (0.28f, 0.61f, 0.075f, 0x6A8038),
            (0.6f, 0.6f, 0.08f, 0xC0442C),
        ];
        foreach (var (x, y, radius, skin) in fruits)
            color = Round(color, p, new(x, y), radius, skin);
        // The bowl is the part of an oval below its rim at 0.63. It must follow the fruits to hide
        // their lower halves; the single fruit on the table comes after it.
        color = Over(
            color,
            Rgb(0x3C5C7C) * (1.3f - 1.2f * p.X),
            MathF.Max(Oval(p, 0.5f, 0.6f, 0.32f, 0.2f), 0.63f - p.Y)
        );
        return Round(color, p, new(0.8f, 0.8f), 0.07f, 0xB8342C);
    }

    private static Vector3 Candle(Vector2 p)
    {
        var flame = new Vector2(0.36f, 0.3f);
        // Is 1 at the flame and falls to about 0.03 at a distance of 1. The surfaces below
        // multiply by it, so they seem lit from the same place.
        var glow = MathF.Exp(-3.4f * Vector2.Distance(p, flame));
        var color = Rgb(p.Y > 0.74f ? 0x6A4630u : 0x4C3C34u) * (0.3f + 1.6f * glow);
        color = Over(
            color,
            Rgb(0xE4D8BC) * (0.6f + 0.8f * glow),
            MathF.Max(MathF.Abs(p.X - 0.36f) - 0.035f, MathF.Abs(p.Y - 0.56f) - 0.2f)
        );
        color = Over(color, Rgb(0xB08840) * (0.4f + 1.2f * glow), Oval(p, 0.36f, 0.77f, 0.11f, 0.035f));
        foreach (
            var (y, cover, shift) in (ReadOnlySpan<(float, uint, float)>)[(0.78f, 0x7A2A28, 0), (0.7f, 0x2C4A44, 0.03f)]
        )
        {
            // How far the point lies beyond the sides and beyond the top or bottom, negative
            // inside. Adding 0.012 to both, as the second stroke does, shrinks the block by that
            // much and leaves a rim of the cover.
            var (across, up) = (MathF.Abs(p.X - 0.66f - shift) - 0.15f, MathF.Abs(p.Y - y) - 0.036f);
            color = Over(color, Rgb(cover) * (0.4f + 2 * glow), MathF.Max(across, up));
            color = Over(color, Rgb(0xD8C8A0) * (0.4f + 1.6f * glow), MathF.Max(across + 0.012f, up + 0.012f));
        }

        // The halo is added rather than painted over, so it brightens whatever lies around the
        // flame; squaring the glow keeps it close.
        return Over(color, Rgb(0xFFF0B8), Oval(p, flame.X, flame.Y, 0.016f, 0.045f))
            + 0.35f * glow * glow * Rgb(0xFFB860);
    }

    private static Vector3 Bridge(Vector2 p)
    {
        const float water = 0.64f;
        // Below the waterline the point is folded back up, with a slight ripple: 0.74 reads what
        // stands at about 0.54. Sky, houses and bridge use this height, so the reflection needs no
        // drawing of its own.
        var mirrored = p.Y > water ? 2 * water - p.Y + 0.006f * MathF.Sin(160 * p.Y) : p.Y;
        var at = p with { Y = mirrored };
        var color = Vector3.Lerp(
            Rgb(0x3C4C74),
            Rgb(0xE89C6C),
            Ramp(0.05f, 0.6f, mirrored + 0.15f * Noise.Clouds(at, 3, 3, 7, down: 10))
        );
        var house = (int)(p.X * 7);
        var roof = 0.3f + 0.14f * Noise.Hash(house, 41);
        if (mirrored > roof)
        {
            // There are 21 window columns to 7 houses, three for each, so a window does not
            // straddle two roofs.
            var (column, row) = (Fraction(p.X * 21), Fraction(mirrored * 16));
            var isLit =
                column is > 0.3f and < 0.7f
                && row is > 0.25f and < 0.8f
                && Noise.Hash((int)(p.X * 21), (int)(mirrored * 16)) > 0.55f;
            color = isLit ? Rgb(0xFFD078) : Rgb(0x3A3440) * (0.8f + 0.4f * Noise.Hash(house, 42));
        }

        // Distance to the nearest of three circles centred on the waterline, negative within an
        // opening. Its sign is turned below to cut the openings out of the bridge.
        var arches = MathF.Min(
            Vector2.Distance(at, new(0.5f, water)) - 0.13f,
            MathF.Min(Vector2.Distance(at, new(0.17f, water)) - 0.11f, Vector2.Distance(at, new(0.83f, water)) - 0.11f)
        );
        // The deck is highest in the middle, at 0.47, and sinks to 0.51 at both sides.
        var deck = 0.47f + 0.16f * (p.X - 0.5f) * (p.X - 0.5f);
        color = Over(
            color,
            Rgb(0x8A7464) * (0.75f + 0.4f * Noise.Blotches(at, 16, 40)),
            MathF.Max(deck - mirrored, -arches)
        );
        return p.Y > water ? Vector3.Lerp(color, Rgb(0x1C2C40), 0.45f) : color;
    }

    private static Vector3 Birches(Vector2 p)
    {
        var leaves = Noise.Blotches(p, 22, 26, 3);
        var color = Vector3.Lerp(Rgb(0xF0E0A0), Rgb(0xA88A30), leaves) * (1.1f - 0.5f * p.Y);
        color = Vector3.Lerp(color, Rgb(0x5C6230) * (0.7f + 0.6f * leaves), Ramp(0.7f, 0.8f, p.Y));
        for (var i = 0; i < 9; i++)
        {
            var width = 0.008f + 0.003f * i;
            // Steps of 0.382, wrapped, spread the trunks without a visible order: 0.13, 0.512,
            // 0.894, then 0.276. The sine bends the trunk a little.
            var away = p.X - Fraction(0.13f + 0.382f * i) - 0.02f * MathF.Sin(5 * p.Y + i);
            var bark = Noise.Blotches(new Vector2(p.X, p.Y), 12, 50, i) > 0.66f ? Rgb(0x2A2420) : Rgb(0xE8E2D4);
            // Since away is signed, the left of a trunk is lighter than its right. The foot sinks
            // from 0.7 to 0.9 as the trunks widen, which brings later ones nearer.
            color = Over(color, bark * (0.95f - 9 * away), MathF.Max(MathF.Abs(away) - width, p.Y - 0.7f - 0.025f * i));
        }

        return color;
    }

    private static Vector3 Lighthouse(Vector2 p)
    {
        var (horizon, lamp) = (0.66f, new Vector2(0.66f, 0.24f));
        var color = Vector3.Lerp(Rgb(0x1C2444), Rgb(0x9A6C80), Ramp(0, horizon, p.Y));
        var away = p - lamp;
        // Dividing by the distance from the lamp widens the beam as it goes: its half-height is
        // 0.018 at the lamp and 0.045 at 0.3 to either side.
        var beam = Ramp(0.09f, 0, MathF.Abs(away.Y - 0.16f * away.X) / (0.2f + MathF.Abs(away.X)));
        color += 0.6f * beam * Ramp(0.8f, 0, MathF.Abs(away.X)) * Rgb(0xFFE8B0);
        // Replaces the colour outright, so the beam added before it does not show on the sea.
        if (p.Y > horizon)
            color =
                Vector3.Lerp(Rgb(0x2A3450), Rgb(0x8A7488), Noise.Clouds(p, 4, 4, 12, down: 44)) * (1.2f - 0.6f * p.Y);
        color = Over(
            color,
            Rgb(0x241C22),
            MathF.Max(0.6f + 0.14f * MathF.Abs(p.X - 0.68f) * 4 - p.Y + 0.03f * Noise.Clouds(p, 12, 3), p.Y - 0.9f)
        );
        // The tower widens downwards, from a half-width of 0.034 at the lamp to 0.054 at its foot
        // at 0.64.
        var side = MathF.Abs(away.X) - 0.034f - 0.05f * (p.Y - lamp.Y);
        var band = Fraction((p.Y - 0.28f) * 6.4f) < 0.5f ? Rgb(0xB43830) : Rgb(0xE8E0D4);
        color = Over(color, band * (0.85f - 5 * away.X), MathF.Max(side, MathF.Abs(p.Y - 0.46f) - 0.18f));
        // The lantern housing goes on before the lamp, which would otherwise vanish behind it.
        color = Over(color, Rgb(0x30242C), Oval(p, lamp.X, lamp.Y - 0.03f, 0.036f, 0.035f));
        return Over(color, Rgb(0xFFF4C8), away.Length() - 0.022f);
    }

    private static Vector3 Windmill(Vector2 p)
    {
        var clouds = Noise.Clouds(p, 3, 5, 14, down: 7);
        var color = Vector3.Lerp(Rgb(0x5C88A8), Rgb(0xF0E8D4), Ramp(0.42f, 0.66f, clouds + 0.2f * p.Y));
        if (p.Y > 0.72f)
            color =
                Vector3.Lerp(Rgb(0xA89C50), Rgb(0x5A6A34), Noise.Clouds(p, 3, 4, 15, down: 22)) * (1.5f - 0.6f * p.Y);
        var hub = new Vector2(0.42f, 0.4f);
        color = Over(
            color,
            Rgb(0x5A3C30) * (1.5f - 1.4f * p.X),
            MathF.Max(MathF.Abs(p.X - hub.X) - 0.045f - 0.16f * (p.Y - hub.Y), MathF.Abs(p.Y - 0.57f) - 0.19f)
        );
        var (sin, cos) = MathF.SinCos(0.5f);
        // The point is turned about the hub instead of the sails, so that they can be tested as
        // upright bars.
        var turned = new Vector2(cos * (p.X - hub.X) - sin * (p.Y - hub.Y), sin * (p.X - hub.X) + cos * (p.Y - hub.Y));
        // The second entry is the same point a quarter turn on; two bars through the hub make four
        // arms.
        foreach (var sail in (ReadOnlySpan<Vector2>)[turned, new(turned.Y, -turned.X)])
        {
            color = Over(color, Rgb(0x2C201C), MathF.Max(MathF.Abs(sail.X) - 0.006f, MathF.Abs(sail.Y) - 0.3f));
            // The cloth changes sides with the sign of sail.Y, so at both ends of a bar it trails
            // the same way round. It covers the arm from 0.09 to 0.29 from the hub.
            var cloth = MathF.Max(
                MathF.Abs(sail.X - MathF.CopySign(0.028f, sail.Y)) - 0.024f,
                MathF.Abs(MathF.Abs(sail.Y) - 0.19f) - 0.1f
            );
            color = Over(color, Rgb(0xE4D4B4), cloth);
        }

        return color;
    }

    private static Vector3 Panes(Vector2 p)
    {
        ReadOnlySpan<uint> paints =
        [
            0xE8E0D0,
            0xB8382C,
            0xE8E0D0,
            0x28508C,
            0xE8E0D0,
            0xE0B038,
            0xE8E0D0,
            0x282828,
            0xE8E0D0,
        ];
        // Column and row run from 0 to 2, so column + 3 * row stays within the nine paints, which
        // are listed row by row.
        var (column, row) = (
            p.X < 0.24f ? 0
            : p.X < 0.7f ? 1
            : 2,
            p.Y < 0.4f ? 0
            : p.Y < 0.78f ? 1
            : 2
        );
        // Distance to the nearest of the four dividing lines; the bars reach 0.014 to either side
        // of them.
        var line = MathF.Min(
            MathF.Min(MathF.Abs(p.X - 0.24f), MathF.Abs(p.X - 0.7f)),
            MathF.Min(MathF.Abs(p.Y - 0.4f), MathF.Abs(p.Y - 0.78f))
        );
        return Over(Rgb(paints[column + 3 * row]), Rgb(0x1A1816), line - 0.014f);
    }

    private static Vector3 Moons(Vector2 p)
    {
        var color = Rgb(0xD8C8AC) * (0.92f + 0.12f * Noise.Clouds(p, 6, 3, 17));
        ReadOnlySpan<(float X, float Y, float Radius, uint Paint)> moons =
        [
            (0.4f, 0.42f, 0.27f, 0x2C4450),
            (0.62f, 0.56f, 0.21f, 0xC85434),
            (0.3f, 0.7f, 0.12f, 0xD8A040),
            (0.72f, 0.26f, 0.08f, 0x3A2A30),
        ];
        // Stopping at 0.88 lets a little of the colour below show through, so overlapping discs
        // stay visible in one another.
        foreach (var (x, y, radius, paint) in moons)
            color = Vector3.Lerp(color, Over(color, Rgb(paint), Vector2.Distance(p, new(x, y)) - radius), 0.88f);
        return Over(color, Rgb(0x2A2422), MathF.Abs(p.Y - 0.2f - 0.7f * p.X) - 0.004f);
    }

    private static Vector3 LateStreet(Vector2 p)
    {
        var middle = MathF.Abs(p.X - 0.5f);
        var color = Vector3.Lerp(Rgb(0x18243C), Rgb(0x4A5C80), Ramp(0, 0.6f, p.Y));
        // The distance from the middle stands in for nearness. It is held at 0.06 or more, which
        // also keeps the division below finite.
        var depth = MathF.Max(middle, 0.06f);
        // Both lines spread from near 0.56 as they come closer: at a depth of 0.06 the wall runs
        // from 0.503 to 0.596, at 0.5 from 0.085 to 0.86.
        var (roof, kerb) = (0.56f - 0.95f * depth, 0.56f + 0.6f * depth);
        if (middle > 0.06f && p.Y > roof && p.Y < kerb)
        {
            // The reciprocal crowds windows together towards the far end: along is 2.4 at the
            // picture's edge and 12 at a depth of 0.1. Five floors share the wall at any depth, so
            // their rows converge.
            var (along, up) = (1.2f / depth, 5 * (p.Y - roof) / (kerb - roof));
            var isLit =
                Fraction(along) is > 0.3f and < 0.72f
                && Fraction(up) is > 0.25f and < 0.75f
                && Noise.Hash((int)along + (p.X > 0.5f ? 40 : 0), (int)up) > 0.5f;
            color = isLit ? Rgb(0xF8C468) : Rgb(0x3C3038) * (0.6f + 1.2f * middle);
        }
        else if (p.Y > 0.56f)
        {
            // Light on the road is strongest below the lamp and broken into flat streaks by
            // blotches that are far finer down than across.
            var gleam = MathF.Exp(-14 * MathF.Abs(p.X - 0.5f)) * Ramp(0.35f, 0.7f, Noise.Blotches(p, 10, 70, 8));
            color = Vector3.Lerp(Rgb(0x20242E), Rgb(0xE8B060), 0.7f * gleam + 0.12f * Noise.Clouds(p, 6, 3, 18));
        }

        color += 0.8f * MathF.Exp(-16 * Vector2.Distance(p, new(0.5f, 0.5f))) * Rgb(0xFFD090);
        // The smaller distance joins the upright oval and the flat one above it into a single
        // silhouette.
        return Over(
            color,
            Rgb(0x14121A),
            MathF.Min(Oval(p, 0.54f, 0.7f, 0.02f, 0.07f), Oval(p, 0.54f, 0.63f, 0.05f, 0.022f))
        );
    }

    private static Vector3 Poppies(Vector2 p)
    {
        var color = Vector3.Lerp(
            Rgb(0x86ACC4),
            Rgb(0xF0E4C8),
            Ramp(0, 0.42f, p.Y + 0.3f * (Noise.Clouds(p, 4, 4, 19, down: 9) - 0.5f))
        );
        // Noise along a single row gives the field an uneven upper edge between 0.38 and 0.43.
        var edge = 0.38f + 0.05f * Noise.Clouds(new Vector2(p.X, 0), 5, 3, 21);
        color = Vector3.Lerp(
            color,
            Vector3.Lerp(
                Rgb(0x8A9A4C),
                Rgb(0x3C5428),
                Ramp(0.4f, 1, p.Y + 0.4f * (Noise.Blotches(p, 30, 14, 9) - 0.5f))
            ),
            Ramp(edge, edge + 0.01f, p.Y)
        );
        for (var i = 0; i < 70; i++)
        {
            // Grows from 0 to just under 1. Flowers move down from 0.44 to about 0.95 and swell
            // from 0.006 to about 0.032, so the nearer ones are painted last.
            var near = i / 70f;
            var (x, y, size) = (Noise.Hash(i, 51), 0.44f + 0.52f * near, 0.006f + 0.026f * near);
            color = Over(
                color,
                Rgb(Noise.Hash(i, 52) > 0.25f ? 0xC83424u : 0xE87850u) * (1.1f - 8 * (p.Y - y)),
                Oval(p, x, y, size, 0.7f * size)
            );
        }

        return color;
    }

    /// <summary>Something round, lit from the upper left.</summary>
    private static Vector3 Round(Vector3 below, Vector2 p, Vector2 middle, float radius, uint skin)
    {
        // Measured in radii, so the rim has length 1 and the shading does not depend on size.
        var from = (p - middle) / radius;
        // The slope darkens towards the lower right, and the exponential adds a highlight around
        // (-0.4, -0.4). There the light is about 2.3, against 0.42 at (0.7, 0.7).
        var light =
            1.05f - 0.45f * (from.X + from.Y) + 0.9f * MathF.Exp(-14 * (from + new Vector2(0.4f)).LengthSquared());
        // Multiplying by the radius turns the distance back into picture units, so large and small
        // things get equally soft edges.
        return Over(below, Rgb(skin) * light, radius * (from.Length() - 1));
    }
}
