using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Values at moments, with an eased passage from each to the next.</summary>
internal static class Keys
{
    public static Func<float, T> Of<T>(Func<T, T, float, T> lerp, params (float Time, T Value)[] keys) =>
        time =>
        {
            var next = Array.FindIndex(keys, 1, key => key.Time >= time) is >= 0 and var found
                ? found
                : keys.Length - 1;
            var (from, to) = (keys[next - 1], keys[next]);
            return lerp(from.Value, to.Value, Scalars.SmoothStep(from.Time, to.Time, time));
        };

    public static Func<float, Posture> Of(params (float, Posture)[] keys) => Of(Posture.Lerp, keys);

    public static Func<float, float> Of(params (float, float)[] keys) => Of(float.Lerp, keys);

    /// <summary>A sine that goes round so many times from 0 to 1.</summary>
    public static float Wave(float time, float turns = 1, float lag = 0) => float.SinPi(2 * (turns * time - lag));

    /// <summary>Rises to 1 at <paramref name="peak"/>, and dies away by 1.</summary>
    public static float Kick(float time, float peak) =>
        time < peak ? float.SinPi(time / peak / 2) : MathF.Pow(Scalars.SmoothStep(1, peak, time), 2);
}
