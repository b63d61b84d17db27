namespace Engine.Tweening;

public enum Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InOutQuint,
    OutExpo,
    InBack,
    OutBack,
    OutBounce,
    InOutBounce,

    /// <summary>Reaches its end, falls back and reaches it again, faster each time.</summary>
    InFlash,
}

public static class Easing
{
    /// <summary>How far a value has come when <paramref name="t"/> of its time has passed; 0 at 0 and 1 at 1.</summary>
    public static float At(this Ease ease, float t) =>
        t <= 0 ? 0
        : t >= 1 ? 1
        : ease switch
        {
            Ease.InSine => 1 - float.CosPi(t / 2),
            Ease.OutSine => Reversed(Ease.InSine, t),
            Ease.InOutSine => Mirrored(Ease.OutSine, t),
            Ease.InQuad => t * t,
            Ease.OutQuad => Reversed(Ease.InQuad, t),
            Ease.InOutQuad => Mirrored(Ease.OutQuad, t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => Reversed(Ease.InCubic, t),
            Ease.InOutCubic => Mirrored(Ease.OutCubic, t),
            Ease.InOutQuint => t < 0.5f ? 16 * MathF.Pow(t, 5) : 1 - 16 * MathF.Pow(1 - t, 5),
            Ease.OutExpo => 1 - MathF.Pow(2, -10 * t),
            Ease.InBack => t * t * (2.70158f * t - 1.70158f),
            Ease.OutBack => Reversed(Ease.InBack, t),
            Ease.OutBounce => Bounce(t * 2.75f),
            Ease.InOutBounce => Mirrored(Ease.OutBounce, t),
            Ease.InFlash => 1 - Math.Abs(t * t * 3 % 2 - 1),
            _ => t,
        };

    private static float Reversed(Ease ease, float t) => 1 - ease.At(1 - t);

    /// <summary>The ease in the second half, and backwards in the first.</summary>
    private static float Mirrored(Ease easeOut, float t) =>
        0.5f + MathF.CopySign(easeOut.At(Math.Abs(2 * t - 1)), t - 0.5f) / 2;

    /// <summary>A fall that takes 1, and three hops of half the length each.</summary>
    private static float Bounce(float time)
    {
        var (apex, halfLength) = time switch
        {
            < 1 => (0, 1),
            < 2 => (1.5f, 0.5f),
            < 2.5f => (2.25f, 0.25f),
            _ => (2.625f, 0.125f),
        };
        return 1 - halfLength * halfLength + (time - apex) * (time - apex);
    }
}
