/*
 * Synthesises single drum strokes for the scores, which take these methods by name and place their
 * waves on the steps of a pattern. A stroke is usually a falling thump or a ringing body with a
 * short burst of noise for the stick. Randomness comes from the take, so repeated strokes can
 * differ. The cymbals share one builder and the toms another.
 */
namespace Content.Sounds;

/// <summary>Single strokes, each with a peak of 1.</summary>
internal static class Drums
{
    /// <summary>
    /// The pitch falls from 190 to 52 Hz within 50 ms, which gives the punch; the tiny burst adds
    /// the beater's click.
    /// </summary>
    public static Wave Kick(Take take) =>
        Wave.Sine(0.38f, Wave.Glide(190, 52, 0.05f))
            .Struck()
            .Layer(take.Burst(0.014f).BandPass(2800, 0.7f), 0.3f)
            .Driven(2);

    /// <summary>A felt beater, or a heart.</summary>
    public static Wave SoftKick(Take take) => Wave.Thump(0.4f, take.Near(105), 50).Faded(0.004f, 0).Normalised();

    /// <summary>
    /// The body is set to a peak of 0.8 before the noise of the wires joins, so that their balance
    /// is known when both are driven.
    /// </summary>
    public static Wave Snare(Take take) =>
        Wave.Thump(0.16f, 290, 185)
            .Normalised(0.8f)
            .Layer(take.Clang(340, 0.14f), 0.3f)
            .Layer(take.Burst(0.3f).HighPass(1300).LowPass(9000), 1)
            .Driven(2);

    public static Wave Rim(Take take) => take.Knock(470, 0.07f).Layer(take.Clack(1650, 0.04f), 1).Normalised();

    /// <summary>
    /// The skin is added after normalising, so 0.22 is its share against a full-scale swish.
    /// </summary>
    public static Wave Brush(Take take) =>
        take.Burst(0.26f, attack: 0.006f).BandPass(3400, 0.55f).Normalised().Layer(Wave.Thump(0.1f, 230, 185), 0.22f);

    /// <summary>A brush that is drawn across the skin.</summary>
    public static Wave Stir(Take take) =>
        take.Noise(0.6f).BandPass(Wave.Sweep(2600, 4600, 0.6f), 0.7f).Swelling(0.55f).Normalised();

    public static Wave Hat(Take take) => Cymbal(take, 0.08f, 7000);

    /// <summary>
    /// Differs from the closed hat by a longer ring and a slightly lower edge.
    /// </summary>
    public static Wave OpenHat(Take take) => Cymbal(take, 0.42f, 6200);

    /// <summary>
    /// The ring is lowered first so that the tap of the stick stands out.
    /// </summary>
    public static Wave Ride(Take take) =>
        Cymbal(take, 1.7f, 4200).Gain(0.6f).Layer(take.Clack(3300, 0.05f), 0.45f).Normalised();

    public static Wave Crash(Take take) =>
        Cymbal(take, 2.8f, 2600).Layer(take.Burst(2.2f).BandPass(5000, 0.5f), 0.9f).Normalised();

    public static Wave Tick(Take take) => take.Clack(2100, 0.03f).Normalised();

    /// <summary>A hammer on iron.</summary>
    public static Wave Anvil(Take take) =>
        take.Clang(590, 0.8f).Layer(take.Clack(2600, 0.04f), 0.5f).Layer(Wave.Thump(0.15f, 190, 90), 0.4f).Normalised();

    /// <summary>
    /// The pitch is D2, and the high tom's is A2, so the toms fit music in D.
    /// </summary>
    public static Wave LowTom(Take take) => Tom(take, 73.4f);

    public static Wave HighTom(Take take) => Tom(take, 110);

    /// <summary>
    /// The main thump falls by a fifth to the given pitch, for 110 Hz from 165. The shorter one
    /// ends at 1.6 times that pitch, off the harmonics, as on a drumskin.
    /// </summary>
    public static Wave Tom(Take take, float hertz) =>
        Wave.Thump(0.7f, 1.5f * hertz, hertz)
            .Add(Wave.Thump(0.3f, 2.3f * hertz, 1.6f * hertz), 0.4f)
            .Layer(take.Burst(0.07f).LowPass(2200), 0.5f)
            .Driven(1.5f);

    /// <summary>
    /// Seventy random modes give a clang without a clear pitch. They start at 0.6 of the lowest
    /// pitch, 4200 Hz for the hat, and the high-pass then thins those below the edge. The first
    /// normalising fixes the share of the noise, and the last restores the peak that the filter
    /// changed.
    /// </summary>
    private static Wave Cymbal(Take take, float seconds, float lowest) =>
        Wave.Ringing(
                Enumerable
                    .Range(0, 70)
                    .Select(_ => new Mode(
                        take.Between(0.6f * lowest, 14_000),
                        take.Near(seconds, 0.3f),
                        take.Between(-1, 1)
                    ))
            )
            .Normalised()
            .Layer(take.Burst(0.8f * seconds), 0.7f)
            .HighPass(lowest)
            .Normalised();
}
