/*
 * Holds one Vector4 per finger, X for spread and Y, Z and W for the curls, as named presets and as
 * new shapes derived from them.
 */
namespace Content.Characters;

/// <summary>The angles of five fingers, from the thumb on, as <see cref="HandBones"/> counts them.</summary>
internal sealed class HandShape(params Vector4[] fingers)
{
    /// <summary>
    /// Anatomy builds the skeleton's bind pose from this shape, so changing it moves the finger
    /// bones there.
    /// </summary>
    public static HandShape Bind { get; } =
        new(new(-46, 22, 8, 8), new(-9, 8, 10, 6), new(0, 8, 10, 6), new(9, 8, 10, 6), new(20, 8, 10, 6));

    public static HandShape Flat { get; } =
        new(new(-42, 8, 4, -6), new(-4, 0, 4, 2), new(0, 0, 4, 2), new(4, 0, 4, 2), new(10, 0, 4, 2));

    public static HandShape Relaxed { get; } =
        new(new(-22, 22, 10, 16), new(-1, 16, 24, 12), new(0, 22, 32, 16), new(1, 26, 38, 18), new(3, 30, 42, 20));

    /// <summary>
    /// Index spreads by 4 and little by -6, which draws both towards the middle finger.
    /// </summary>
    public static HandShape Fist { get; } =
        new(new(-22, 42, 36, 40), new(4, 80, 95, 50), new(0, 82, 95, 50), new(-3, 82, 95, 50), new(-6, 82, 95, 50));

    public static HandShape Pinch { get; } =
        new(new(-18, 44, 12, 18), new(0, 44, 42, 22), new(0, 50, 48, 24), new(0, 62, 70, 35), new(0, 68, 80, 40));

    public Vector4 this[int finger] => fingers[finger];

    /// <summary>
    /// Halfway from Flat to Fist, the index finger's first curl is 40, between 0 and 80.
    /// </summary>
    public static HandShape Lerp(HandShape from, HandShape to, float amount) =>
        new([.. Enumerable.Range(0, HandBones.Fingers).Select(i => Vector4.Lerp(from[i], to[i], amount))]);

    /// <summary>
    /// Copies the angles, so shared presets stay unchanged.
    /// </summary>
    public HandShape With(int finger, Vector4 angles) =>
        new([.. fingers.Select((own, i) => i == finger ? angles : own)]);
}
