using Engine.Audio;
using Engine.Mathematics;

namespace Legacy.Arcade.Match;

/// <summary>The match's noises: a hiss that dies away over a falling tone.</summary>
internal static class ArcadeSounds
{
    private const int SampleRate = 24_000;

    public static AudioClip Pistol { get; } = Make("Pistol", 0.35f, hiss: 0.8f, hissFade: 26, tone: 190, toneFade: 18);
    public static AudioClip Rifle { get; } = Make("Rifle", 0.45f, hiss: 0.9f, hissFade: 20, tone: 130, toneFade: 15);
    public static AudioClip Shotgun { get; } = Make("Shotgun", 0.7f, hiss: 1, hissFade: 10, tone: 80, toneFade: 9);
    public static AudioClip Sentry { get; } = Make("Sentry", 0.2f, hiss: 0.6f, hissFade: 34, tone: 420, toneFade: 30);
    public static AudioClip Throw { get; } = Make("Throw", 0.3f, hiss: 0.25f, hissFade: 9, tone: 0, toneFade: 1);
    public static AudioClip Explosion { get; } = Make("Explosion", 1.6f, hiss: 1, hissFade: 4, tone: 52, toneFade: 3);
    public static AudioClip Stone { get; } = Make("Stone", 0.2f, hiss: 0.5f, hissFade: 40, tone: 300, toneFade: 50);
    public static AudioClip Metal { get; } = Make("Metal", 0.5f, hiss: 0.2f, hissFade: 60, tone: 2300, toneFade: 11);
    public static AudioClip Wood { get; } = Make("Wood", 0.2f, hiss: 0.3f, hissFade: 50, tone: 520, toneFade: 34);
    public static AudioClip Glass { get; } = Make("Glass", 0.5f, hiss: 0.3f, hissFade: 30, tone: 4100, toneFade: 13);
    public static AudioClip Flesh { get; } = Make("Flesh", 0.2f, hiss: 0.35f, hissFade: 38, tone: 110, toneFade: 24);
    public static AudioClip Hit { get; } = Make("Hit", 0.09f, hiss: 0, hissFade: 1, tone: 1500, toneFade: 45);
    public static AudioClip HeadHit { get; } = Make("HeadHit", 0.2f, hiss: 0, hissFade: 1, tone: 2600, toneFade: 24);
    public static AudioClip Ability { get; } = Make("Ability", 0.6f, hiss: 0.06f, hissFade: 5, tone: 660, toneFade: 6);
    public static AudioClip Cheer { get; } = Make("Cheer", 0.5f, hiss: 0.1f, hissFade: 6, tone: 880, toneFade: 5);

    /// <param name="name">What it is.</param>
    /// <param name="seconds">Its length.</param>
    /// <param name="hiss">How loud the noise is, 0 to 1.</param>
    /// <param name="hissFade">How fast it dies away.</param>
    /// <param name="tone">In hertz at the start; it falls by a third.</param>
    /// <param name="toneFade">How fast that dies away.</param>
    private static AudioClip Make(string name, float seconds, float hiss, float hissFade, float tone, float toneFade)
    {
        var (random, samples, phase) = (new SeededRandom(name.Length), new float[(int)(seconds * SampleRate)], 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / SampleRate;
            phase += MathF.Tau * tone * (0.67f + 0.33f * MathF.Exp(-12 * time)) / SampleRate;
            samples[i] =
                hiss * random.Range(-1f, 1f) * MathF.Exp(-hissFade * time)
                + (tone > 0 ? 0.7f * MathF.Sin(phase) * MathF.Exp(-toneFade * time) : 0);
            samples[i] *= MathF.Min(1, (seconds - time) * 40);
        }

        return AudioClip.Mono(name, samples, SampleRate);
    }
}
