/*
 * Builds the sound of each pitched instrument from sines, saws, squares and noise. The public
 * methods fit the Instrument delegate, so scores hand them to a Part by name. Part calls one once
 * for each pitch and length, normalises the result and plays it again from its store, so only the
 * shape and balance made here matter, not the overall loudness. Plucked and Section are the shared
 * sources for strings that are plucked and for groups of players; Released ends a note after it is
 * let go.
 */
namespace Content.Sounds;

/// <summary>The band. Each is an <see cref="Instrument"/>.</summary>
internal static class Instruments
{
    /// <summary>Seconds that a note goes on for after it has been let go.</summary>
    private const float LongestRelease = 0.55f;

    /// <summary>
    /// Lets go at 92% of the length: a note of 0.5 s is held for 0.46 s and dies away over 0.07 s.
    /// The short burst of noise gives the touch of the finger.
    /// </summary>
    public static Wave UprightBass(Take take, float hertz, float seconds) =>
        Plucked(hertz, seconds, sustain: 3.2f, place: 0.2f, overtones: 14, dulling: 0.35f)
            .Boosted(230, 2.4f, 0.8f)
            .Layer(take.Burst(0.05f).BandPass(700, 0.8f), 0.14f)
            .Released(0.92f * seconds, 0.07f)
            .Faded(0.004f, 0)
            .Driven(1.3f);

    /// <summary>
    /// A second, slightly mistuned pluck comes 9 ms later, so that it sounds like more than one
    /// player. Even the shortest note rings 0.2 s longer than written.
    /// </summary>
    public static Wave Pizzicato(Take take, float hertz, float seconds) =>
        Plucked(hertz, seconds, sustain: 0.7f, place: 0.27f, overtones: 10, dulling: 0.6f)
            .Add(Plucked(take.Near(hertz, 0.004f), seconds, 0.55f, 0.19f, 8, 0.7f), 0.6f, at: 0.009)
            .Released(seconds + 0.2f, 0.15f)
            .Faded(0.002f, 0);

    /// <summary>Picked near the bridge, through a warm amplifier whose volume trembles.</summary>
    public static Wave Guitar(Take take, float hertz, float seconds) =>
        Plucked(hertz, seconds, sustain: 5, place: 0.13f, overtones: 26, dulling: 0.16f)
            .Boosted(2100, 2.6f)
            .Layer(take.Burst(0.012f).BandPass(2500), 0.15f)
            .Released(seconds, 0.12f)
            .Driven(2.2f)
            .LowPass(3800)
            .Shaped(time => 1 + 0.3f * Math.Min(2 * time, 1) * float.CosPi(2 * 5.6f * time));

    public static Wave ElectricPiano(Take take, float hertz, float seconds) =>
        Wave.Modulated(3.5f + seconds, take.Near(hertz, 0.001f), 1, Wave.Glide(1.9f, 0.55f, 0.9f))
            .Struck(0.002f)
            .Add(Wave.Ringing(new Mode(7.03f * hertz, 0.22f)), 0.1f)
            .Released(seconds, 0.14f)
            .HighPass(90);

    /// <summary>
    /// Holds 0.1 s longer and fades over 0.45 s, which uses up LongestRelease exactly; a longer
    /// tail here needs a larger constant. The upper modes die first, leaving the plain note.
    /// </summary>
    public static Wave Vibraphone(Take take, float hertz, float seconds) =>
        Wave.RingingFor(
                seconds + LongestRelease,
                new(hertz, 5),
                new(4 * hertz, 1.1f, 0.3f),
                new(10.05f * hertz, 0.22f, 0.09f)
            )
            .Layer(take.Burst(0.015f).LowPass(2200), 0.12f)
            .Released(seconds + 0.1f, 0.45f)
            .Faded(0.0015f, 0)
            .Shaped(time => 1 + 0.22f * float.CosPi(2 * 4.4f * time));

    /// <summary>
    /// The cutoff rises with the pitch, 2200 Hz for A4, up to 4200. Short notes swell for half
    /// their length, so that they still reach full volume.
    /// </summary>
    public static Wave Strings(Take take, float hertz, float seconds) =>
        Section(take, hertz, seconds + 0.7f, players: 4, detune: 0.006f, scoop: 0)
            .LowPass(Math.Min(1100 + 2.5f * hertz, 4200), 0.55f)
            .Faded(Math.Min(0.7f, seconds / 2), 0.9f);

    public static Wave Brass(Take take, float hertz, float seconds)
    {
        // One curve drives both filter and loudness, so the tone darkens as it gets softer. The
        // filter also opens during the first 30 ms or so, which makes the attack.
        var blow = Wave.Glide(1, 0.45f, 0.35f);
        return Section(take, hertz, seconds + 0.08f, players: 3, detune: 0.004f, scoop: 0.035f)
            .LowPass(time => hertz + 4600 * blow(time) * Math.Min(time / 0.035f + 0.1f, 1), 0.9f)
            .Boosted(1250, 1.8f)
            .Shaped(blow)
            .Faded(0.012f, 0.1f)
            .Driven(1.5f);
    }

    /// <summary>
    /// The second saw is a little sharp of the octave, so the two drift against each other. The
    /// sine comes in after the filter, which therefore cannot thin out the lowest tone.
    /// </summary>
    public static Wave SynthBass(Take take, float hertz, float seconds) =>
        Wave.Saw(seconds, hertz)
            .Add(Wave.Saw(seconds, 2.006f * hertz), 0.35f)
            .LowPass(Wave.Glide(take.Near(2000), 330, 0.16f), 1.6f)
            .Add(Wave.Sine(seconds, hertz), 0.7f)
            .Driven(2)
            .Faded(0.003f, 0.03f);

    /// <summary>A short dark blip for sequences.</summary>
    public static Wave Pulse(Take take, float hertz, float seconds) =>
        Wave.Square(seconds + 0.2f, hertz)
            .LowPass(Wave.Glide(take.Near(7 * hertz), 1.5f * hertz, 0.1f), 1.8f)
            .Struck(0.002f);

    /// <summary>A string that is plucked at a <paramref name="place"/> along its length; its overtones die first.</summary>
    private static Wave Plucked(float hertz, float seconds, float sustain, float place, int overtones, float dulling) =>
        Wave.RingingFor(
                seconds + LongestRelease,
                Enumerable
                    .Range(1, overtones)
                    .Select(n => new Mode(
                        n * hertz * (1 + 0.00004f * n * n),
                        sustain / (1 + dulling * (n - 1)),
                        float.SinPi(n * place) / MathF.Pow(n, 1.3f)
                    ))
            )
            .Normalised();

    /// <summary>Several players on one note, none quite in tune or steady, who slide up into it by <paramref name="scoop"/>.</summary>
    private static Wave Section(Take take, float hertz, float seconds, int players, float detune, float scoop)
    {
        var wave = Wave.Silence(seconds);
        for (var i = 0; i < players; i++)
        {
            // Spreads the players evenly from flat to sharp: three get -1, 0 and 1 times the
            // detune, each scaled at random. It divides by players - 1, so there must be at least
            // two.
            var own = hertz * (1 + detune * (2f * i / (players - 1) - 1) * take.Between(0.6f, 1));
            // SinPi takes half turns, so this pace gives 4.75 to 6 wavers a second. Their depth
            // grows over the first second.
            var (slide, pace) = (Wave.Glide(own * (1 - scoop), own, 0.06f), take.Between(9.5f, 12));
            wave.Add(
                Wave.Saw(
                    seconds,
                    time => slide(time) * (1 + 0.003f * Math.Min(time, 1) * float.SinPi(pace * time)),
                    take.Between(0, 1)
                )
            );
        }

        return wave;
    }

    /// <summary>
    /// Cuts the wave to the held time plus the release and fades out over the release alone.
    /// </summary>
    private static Wave Released(this Wave wave, float held, float release) =>
        wave.Lasting(held + release).Faded(0, release);
}
