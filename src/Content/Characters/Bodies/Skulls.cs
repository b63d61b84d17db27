/*
 * Models the bare heads as clay from a shared cranium and a few measures of jaw, chin, brow, nose
 * and neck. Sculpt places eyes and mouth by the constants, which Face also uses to lay its
 * patches, so the two stay aligned when a constant changes. Cranium must stay above the three
 * heads, because their initializers read it.
 */
using static Content.Characters.Clay;

namespace Content.Characters;

/// <summary>Bare heads with their necks, in millimetres from the head's bone. Eyes and mouth are at the same place in all.</summary>
internal static class Skulls
{
    public const float EyeX = 31;
    public const float EyeY = 84;
    public const float MouthY = 19;

    /// <summary>What hair and hats lie on.</summary>
    public static Clay Cranium { get; } = Egg(new(0, 112, -3), new(75, 86, 96));

    public static Sculpture Square { get; } = Sculpt(jaw: 52, chin: 15, brow: 9, nose: 1.05f, neck: 55);
    public static Sculpture Lean { get; } = Sculpt(jaw: 46, chin: 9, brow: 8, nose: 1, neck: 50);
    /// <summary>
    /// Face compares its skull with this one to choose heavier lashes and thinner brows.
    /// </summary>
    public static Sculpture Fine { get; } = Sculpt(jaw: 40, chin: 3, brow: 4, nose: 0.85f, neck: 44);

    private static Sculpture Sculpt(float jaw, float chin, float brow, float nose, float neck)
    {
        var ear = Egg(default, new(7, 27, 16)).Carve(Egg(new(8, -1, 2), new(7, 17, 9)), 4).At(76, 72, -6, -22, -12, -8);
        // Only one half is modelled, and Mirrored gives the other, so paired parts are added once
        // and before it. For a jaw of 52 the lower face is 52 / 2 + 42 = 68 wide to each side. The
        // last cut ends the neck at y = -130.
        var clay = Cranium
            .Add(Egg(new(0, 56, 26), new(jaw / 2 + 42, 68, 64)), 14)
            .Add(Limb(new(jaw - 8, 28, 10), 17, new(chin, -4 - chin / 3, 68), 18), 22)
            .Add(Egg(new(32, 50, 52), new(24, 26, 28)), 14)
            .Add(Egg(new(0, 22, 72), new(28, 26, 22)), 14)
            .Add(Limb(new(8, 104, 84), brow, new(44, 105, 70), brow), 12)
            .Carve(Egg(new(EyeX + 2, EyeY + 1, 97), new(21, 11, 17)), 12)
            .Add(Egg(new(EyeX - 1, EyeY, 68), new(19, 14, 14)), 4)
            .Add(Limb(new(0, 96, 84), 6, new(0, 60, 91 + 14 * nose), 8 * nose), 13)
            .Add(Egg(new(0, 55, 92 + 13 * nose), new(10 * nose, 9, 10)), 8)
            .Add(Ball(new(10 * nose, 52, 95), 6.5f * nose), 8)
            .Add(Egg(new(0, MouthY + 3, 91), new(20, 5, 7)), 4)
            .Add(Egg(new(0, MouthY - 5, 89), new(16, 6, 8)), 4)
            .Add(Limb(new(0, 50, -16), neck - 3, new(0, -115, -18), neck + 2), 10)
            .Add(ear, 4)
            .Mirrored()
            .Where(point => -130 - point.Y);
        // The face, before z = 55 and between y = -20 and 120, weighs six times as much as the
        // rest.
        return new Sculpture(clay, 3, 1000)
        {
            Care = point => point.Z > 55 && point.Y is > -20 and < 120 ? 6 : 1,
            Crease = 85,
        };
    }
}
