/*
 * Builds tweens of a value from a reader, a writer and an end. Each To overload only picks the
 * blend function for its type and leaves the rest to ValueTween, which reads the start in Begin,
 * blends by the eased progress and writes the end itself when the time is up. Progress is a To
 * that starts from 0.
 */
using Engine.Mathematics;

namespace Engine.Tweening;

public abstract partial class Tween
{
    public const Ease DefaultEase = Ease.OutQuad;

    /// <summary>Tells <paramref name="show"/> how far it has come, from 0 to 1.</summary>
    public static Tween Progress(Action<float> show, float seconds, Ease ease = Ease.Linear) =>
        To(static () => 0f, show, 1f, seconds, ease);

    /// <summary>
    /// float.Lerp does not clamp, so an ease that overshoots carries the value past its end:
    /// OutBack at half time gives about 1.088, which is 10.88 on the way from 0 to 10.
    /// </summary>
    public static Tween To(Func<float> read, Action<float> write, float end, float seconds, Ease ease = DefaultEase) =>
        new ValueTween<float>(read, write, float.Lerp, end, seconds, ease);

    /// <summary>
    /// Rounds a half to the even neighbour: from 0 to 5, a linear ease at half time gives 2.5,
    /// written as 2.
    /// </summary>
    public static Tween To(Func<int> read, Action<int> write, int end, float seconds, Ease ease = DefaultEase) =>
        new ValueTween<int>(read, write, static (a, b, t) => (int)Math.Round(double.Lerp(a, b, t)), end, seconds, ease);

    public static Tween To(
        Func<Vector2> read,
        Action<Vector2> write,
        Vector2 end,
        float seconds,
        Ease ease = DefaultEase
    ) => new ValueTween<Vector2>(read, write, Vector2.Lerp, end, seconds, ease);

    public static Tween To(
        Func<Vector3> read,
        Action<Vector3> write,
        Vector3 end,
        float seconds,
        Ease ease = DefaultEase
    ) => new ValueTween<Vector3>(read, write, Vector3.Lerp, end, seconds, ease);

    public static Tween To(Func<Color> read, Action<Color> write, Color end, float seconds, Ease ease = DefaultEase) =>
        new ValueTween<Color>(read, write, Color.Lerp, end, seconds, ease);

    /// <summary>Turns the shortest way.</summary>
    public static Tween To(
        Func<Quaternion> read,
        Action<Quaternion> write,
        Quaternion end,
        float seconds,
        Ease ease = DefaultEase
    ) => new ValueTween<Quaternion>(read, write, Quaternion.Slerp, end, seconds, ease);
}
