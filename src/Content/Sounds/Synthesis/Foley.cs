namespace Content.Sounds;

/// <summary>The small noises that larger ones are put together from.</summary>
internal static class Foley
{
    private static readonly float[] PlateRatios = [1, 1.47f, 2.09f, 2.56f, 3.39f, 4.18f, 5.43f, 6.71f];

    /// <summary>Metal or glass that is struck and left to ring.</summary>
    public static Wave Clang(this Take take, float hertz, float seconds) =>
        Wave.Ringing(
                PlateRatios.Select(ratio => new Mode(
                    take.Near(hertz * ratio, 0.04f),
                    take.Near(seconds, 0.25f) / MathF.Sqrt(ratio),
                    take.Between(0.4f, 1) / MathF.Sqrt(ratio)
                ))
            )
            .Normalised();

    /// <summary>One part of a mechanism that meets another.</summary>
    public static Wave Clack(this Take take, float hertz, float seconds = 0.09f) =>
        take.Clang(hertz, seconds)
            .Layer(take.Burst(seconds / 3).BandPass(2.5f * hertz, 0.6f), 1.3f)
            .Layer(take.Burst(seconds).BandPass(hertz / 2, 1.5f), 0.6f);

    /// <summary>A dull blow on wood or on a body.</summary>
    public static Wave Knock(this Take take, float hertz, float seconds) =>
        take.Clang(hertz, seconds).LowPass(4 * hertz).Layer(take.Burst(seconds / 2).LowPass(5 * hertz), 0.8f);

    /// <summary>One part that slides along another.</summary>
    public static Wave Scrape(this Take take, float seconds, float from, float to) =>
        take.Noise(seconds)
            .Shaped(take.Wander(0.3f, 1, 140))
            .BandPass(Wave.Sweep(from, to, seconds), 2.5f)
            .Swelling(0.4f);

    public static Wave Rustle(this Take take, float seconds) =>
        take.Noise(seconds).Shaped(take.Wander(0.15f, 1, 45)).BandPass(1700, 0.5f).LowPass(5000).Swelling(0.2f);

    /// <summary>Small hard things that come down one after another, ever more softly.</summary>
    public static Wave Scatter(this Take take, int count, float seconds, float hertz, float ring)
    {
        var wave = Wave.Silence();
        for (var i = 0; i < count; i++)
        {
            var way = i == 0 ? 0 : take.Between(0, 1);
            wave.Layer(
                take.Clang(take.Near(hertz, 0.35f), ring),
                take.Between(0.4f, 1) * (1.1f - way),
                seconds * way * way
            );
        }

        return wave;
    }

    public static Wave Latch(this Take take) =>
        take.Clack(1300, 0.04f).Normalised(0.6f).Layer(take.Clack(750, 0.09f), 1, take.Near(0.07f));

    public static Wave Creak(this Take take, float seconds, float hertz) =>
        Wave.Saw(seconds, take.Wander(hertz, 2 * hertz, 5)).BandPass(900, 5).Boosted(1900, 6, 6).Swelling(0.35f);

    /// <summary>A zip, a cable tie or a thumb along banknotes.</summary>
    public static Wave Ratchet(this Take take, float seconds, float teeth, float hertz) =>
        Wave.Saw(seconds, Wave.Sweep(0.6f * teeth, take.Near(1.4f * teeth), seconds), phase: 0.9f)
            .HighPass(hertz / 2)
            .Layer(take.Noise(seconds), 0.12f)
            .BandPass(hertz, 1.2f)
            .Faded(0.01f, seconds / 3);

    /// <summary>An electric motor and its gears. Whole numbers of hertz repeat after two seconds.</summary>
    public static Wave Motor(float seconds, Course hertz) =>
        Wave.Saw(seconds, hertz)
            .LowPass(2600)
            .Boosted(900, 2.5f, 2)
            .Add(Wave.Saw(seconds, time => hertz(time) / 2).LowPass(400), 0.7f)
            .Add(Wave.Sine(seconds, time => 11 * hertz(time)), 0.18f)
            .Add(Wave.Sine(seconds, time => 17 * hertz(time)), 0.08f);

    public static Wave Beep(float hertz, float seconds) =>
        Wave.Square(seconds, hertz).LowPass(2.2f * hertz).Faded(0.003f, 0.015f);

    /// <summary>A soft glassy note.</summary>
    public static Wave Chime(float hertz, float seconds) =>
        Wave.Ringing(new(hertz, seconds), new(2 * hertz, seconds / 2, 0.25f), new(4.02f * hertz, seconds / 5, 0.12f))
            .Faded(0.0015f, 0);

    /// <summary>Notes such as "D5 A5", one after another.</summary>
    public static Wave Chimes(string notes, float pace, float ring) =>
        Notation
            .Chord(notes)
            .Index()
            .Aggregate(
                Wave.Silence(),
                (wave, note) => wave.Add(Chime(Notation.Hertz(note.Item), ring), at: note.Index * pace)
            );
}
