using static Content.Materials.Texel;

namespace Content.Materials;

/// <summary>Patterns that show a thing rather than a stuff.</summary>
internal static class Pictures
{
    /// <summary>The number of rooms across and down <see cref="LitWindows"/>.</summary>
    public const int WindowKinds = 4;

    /// <summary>Rooms seen from the street at night, behind curtains and blinds.</summary>
    public static Texel LitWindows(Vector2 at)
    {
        var (_, chance, p) = Bond.At(at, WindowKinds, WindowKinds);
        var other = Fraction(chance * 37);
        var light = 0.42f + 0.58f * Ramp(0.9f, 0, Vector2.Distance(p, new Vector2(0.2f + 0.6f * other, 0.3f)));
        var furniture = 0.72f + 0.3f * Noise.Hash((int)(p.X * 4), (int)(chance * 99));
        light *= p.Y > furniture ? 0.55f : 1;
        if (chance < 0.4f && p.Y < 0.25f + 0.6f * other)
            light = 0.62f + 0.14f * float.SinPi(p.Y * 36);
        else if (chance > 0.5f && MathF.Abs(p.X - 0.5f) > 0.1f + 0.2f * other + 0.14f * p.Y * p.Y)
            light *= 0.62f + 0.1f * float.SinPi(p.X * 30);
        return new Texel(new Vector3(light, MathF.Pow(light, 1.15f), MathF.Pow(light, 1.3f)));
    }

    /// <summary>Sixteen storeys of a far tower, some of them working late.</summary>
    public static Texel Tower(Vector2 at)
    {
        var (_, chance, p) = Bond.At(at, 32, 16);
        if (p.X is < 0.24f or > 0.76f || p.Y is < 0.31f or > 0.69f)
            return new Texel(Rgb(0x141A28));

        var busy = 0.55f * Ramp(0.35f, 0.9f, Noise.Hash((int)(at.X * 4), (int)(at.Y * 16), 3)) + 0.14f;
        var lamp = Fraction(chance * 53) < 0.7f ? Rgb(0xFFCB88) : Rgb(0xB4D4FF);
        return new Texel(chance < busy ? lamp * (0.45f + 0.55f * Fraction(chance * 91)) : Rgb(0x0C101A));
    }

    /// <summary>The door of a deposit box: a rim, a number plate and two locks.</summary>
    public static Texel DepositDoor(Vector2 at)
    {
        var p = (at - new Vector2(0.5f)) * new Vector2(1.6f, 1);
        var rim = MathF.Max(MathF.Abs(p.X) - 0.7f, MathF.Abs(p.Y) - 0.4f);
        var plate = Ramp(0.01f, -0.01f, MathF.Max(MathF.Abs(p.X) - 0.2f, MathF.Abs(p.Y + 0.19f) - 0.075f));
        var digits = Line(p.Y + 0.19f, 0.04f) * Line(p.X, 0.13f) * Ramp(0.3f, 0.5f, Fraction(p.X * 13));
        var fromLock = new Vector2(MathF.Abs(p.X) - 0.2f, p.Y - 0.13f);
        var (boss, keyhole) = (
            Ramp(0.115f, 0.085f, fromLock.Length()),
            Line(fromLock.X, 0.016f) * Line(fromLock.Y, 0.05f)
        );
        var grey =
            (0.86f + 0.1f * Noise.Clouds(at, 2, 2, down: 40))
            * (1 - 0.3f * Line(rim, 0.012f))
            * (1 - 0.7f * plate * (1 - digits));
        grey *= (1 - 0.9f * keyhole) * (1 - 0.55f * Line(fromLock.Length() - 0.115f, 0.014f));
        return new Texel(grey, 0.012f * boss + 0.004f * plate - 0.003f * Line(rim, 0.016f), 1 - 0.3f * boss);
    }

    /// <summary>The upper half is the face of a banknote, the lower half the edge of a bundle.</summary>
    public static Texel Banknotes(Vector2 at)
    {
        var (paper, ink) = (Rgb(0xCFD3B4), Rgb(0x3F6448));
        if (at.Y > 0.5f)
            return new Texel(Vector3.Lerp(paper, ink, 0.1f + 0.55f * Noise.Blotches(at, 2, 28)));

        var p = Vector2.Abs(new Vector2((at.X - 0.5f) * 2.3f, at.Y * 2 - 0.5f));
        var border = Line(MathF.Max(p.X - 1.04f, p.Y - 0.39f), 0.04f);
        var rosettes = MathF.Max(
            Line(Vector2.Distance(p, new(0.62f, 0)) - 0.17f, 0.04f),
            Line(Vector2.Distance(p, new(0.92f, 0.27f)), 0.09f)
        );
        var engraving = 0.22f + 0.14f * MathF.Sin(p.Y * 60 + 3 * MathF.Sin(p.X * 22));
        return new Texel(Vector3.Lerp(paper, ink, MathF.Max(engraving, 0.9f * MathF.Max(border, rosettes))));
    }

    /// <summary>A terminal: a title bar, lines of figures and a chart.</summary>
    public static Texel Screen(Vector2 at)
    {
        var (line, within) = ((int)(at.Y * 14), Fraction(at.Y * 14));
        var text =
            at.X > 0.06f
            && at.X < 0.2f + 0.32f * Noise.Hash(line, 0)
            && line is > 1 and < 13
            && within < 0.5f
            && Noise.Hash((int)(at.X * 36), line) > 0.2f;
        var chart =
            at.X is > 0.58f and < 0.94f
            && Fraction(at.X * 17) < 0.7f
            && at.Y < 0.9f
            && at.Y > 0.25f + 0.5f * Noise.Hash((int)(at.X * 17), 3);
        return new Texel(
            text ? 1
            : chart ? 0.75f
            : at.Y < 0.08f ? 0.6f
            : 0.2f
        );
    }
}
