/*
 * Works out the look of a material at one point of the unit square, from arithmetic and Noise
 * alone, so the same point gives the same result. Boards and parquet first find which board the
 * point lies in, then use that board's hash both to move the place where Grain is read and to set
 * a brightness, so neighbours differ. Gaps and nails then multiply the result down.
 */
using static Content.Materials.Texel;

namespace Content.Materials;

/// <summary>Wood, metal and what is woven.</summary>
internal static class Furnishings
{
    public static Texel Wood(Vector2 at) => new(Grain(at));

    /// <summary>Boards laid in chevrons.</summary>
    public static Texel Parquet(Vector2 at)
    {
        var (strip, across) = ((int)(at.X * 4), Fraction(at.X * 4));
        // The slant is mirrored in odd strips, so boards meet at the seam: both sides add 3 there.
        var along = at.Y * 16 + 3 * (strip % 2 == 0 ? across : 1 - across);
        // Reaches nearly 19, so the remainder gives the boards running off the bottom the hashes
        // of those at the top.
        var board = Noise.Hash(strip, (int)along % 16);
        var gap = MathF.Max(Line(Fraction(along + 0.5f) - 0.5f, 0.04f), Line(Fraction(across + 0.5f) - 0.5f, 0.006f));
        return new Texel(
            Grain(new Vector2(along / 8 + board, across / 3 + board)) * (0.8f + 0.2f * board) * (1 - 0.4f * gap)
        );
    }

    /// <summary>Long planks with staggered ends, nailed down and walked on.</summary>
    public static Texel Boards(Vector2 at)
    {
        var plank = Bond.At(new Vector2(at.X, at.Y), 2, 12, 0.43f);
        var gap = Line(plank.FromJoint, 0.0022f);
        // A plank is six times as long as it is high; dividing by 6 puts both axes in plank
        // lengths and keeps the nail round.
        var nail = Vector2.Distance(new Vector2(plank.Within.X, plank.Within.Y / 6), new Vector2(0.02f, 0.083f));
        // The axes are swapped so that the grain runs along the plank.
        var grain = Grain(new Vector2(at.Y * 2 + plank.Chance, at.X / 2 + plank.Chance));
        return new Texel(grain * (0.72f + 0.28f * plank.Chance) * (1 - 0.55f * gap) * (1 - 0.4f * Line(nail, 0.006f)));
    }

    public static Texel BrushedMetal(Vector2 at) =>
        new(0.86f + 0.08f * Noise.Clouds(at, 2, 2, down: 96) + 0.06f * Noise.Clouds(at, 3));

    public static Texel Cloth(Vector2 at) =>
        new(0.8f + 0.1f * Noise.Blotches(at, 8, 96) + 0.1f * Noise.Blotches(at, 96, 8, 1));

    public static Texel Leather(Vector2 at) =>
        new(0.78f + 0.16f * Noise.Clouds(at, 3) + 0.06f * Noise.Blotches(at, 70, 70));

    /// <summary>Rows of overlapping fans.</summary>
    public static Texel Wallpaper(Vector2 at)
    {
        var fromRoot = new Vector2(at.X - 0.5f, at.Y - 0.5f);
        // Outside the middle fan the root moves to the nearer corner. At (0.5, 0.6) that corner is
        // 0.64 away, beyond the radius of 0.5, so the next test goes back to the middle.
        if (at.Y > 0.5f || fromRoot.Length() > 0.5f)
            fromRoot = new Vector2(Fraction(at.X + 0.5f) - 0.5f, at.Y - (at.Y > 0.5f ? 1 : 0));
        if (fromRoot.Length() > 0.5f)
            fromRoot = new Vector2(at.X - 0.5f, at.Y - 0.5f);
        var ray = Line(Fraction(MathF.Atan2(fromRoot.X, 0.5f - fromRoot.Y) * 4.5f + 0.5f) - 0.5f, 0.06f);
        return new Texel(0.74f + MathF.Max(0.26f * Line(fromRoot.Length() - 0.485f, 0.014f), 0.1f * ray));
    }

    /// <summary>A whole rug: borders around a field of lozenges and a medallion.</summary>
    public static Texel Rug(Vector2 at)
    {
        // Folding about the centre draws one quarter and mirrors it into the others.
        var offset = Vector2.Abs(at - new Vector2(0.5f));
        var (edge, diamond) = (0.5f - MathF.Max(offset.X, offset.Y), offset.X + offset.Y);
        var motif = MathF.Abs(Fraction(offset.X * 20) - 0.5f) + MathF.Abs(Fraction(offset.Y * 20) - 0.5f);
        var (red, blue, sand) = (Rgb(0x6E2224), Rgb(0x1D2A40), Rgb(0xB39A6C));
        var color = edge < 0.1f || diamond is < 0.2f and > 0.07f || diamond > 0.62f ? blue : red;
        var outline = (
            (float[])[edge - 0.022f, edge - 0.1f, edge - 0.118f, diamond - 0.2f, diamond - 0.225f, diamond - 0.07f]
        ).Max(d => Line(d, 0.004f));
        color = Vector3.Lerp(color, sand, MathF.Max(0.8f * outline, 0.4f * Line(motif - 0.25f, 0.06f)));
        return new Texel(color * (0.82f + 0.3f * Noise.Clouds(at, 90, 2)));
    }

    private static float Grain(Vector2 at)
    {
        var rings = Fraction(7 * at.X + 3.5f * Noise.Clouds(at, 4, 3, down: 1));
        return 0.7f + 0.1f * Ramp(0, 0.8f, rings) * Ramp(1, 0.85f, rings) + 0.22f * Noise.Clouds(at, 48, 3, 5, down: 2);
    }
}
