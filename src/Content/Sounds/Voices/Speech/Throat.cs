namespace Content.Sounds;

/// <summary>Cries, gasps and murmurs: pulses and breath through five resonances that move from sound to sound.</summary>
/// <param name="Hertz">The pitch at rest.</param>
/// <param name="Tract">1 for a man, about 1.16 for a woman's shorter throat.</param>
/// <param name="Rasp">From 0 to 1.</param>
internal sealed record Throat(float Hertz, float Tract, float Rasp)
{
    /// <summary>Sounds as <see cref="Phoneme.Read"/> spells them.</summary>
    public Wave Utter(Take take, string line, Cry cry)
    {
        var sounds = Phoneme.Read(line);
        var pace = take.Near(1, 0.05f);

        // People slow down at the end of what they say.
        int[] lengths =
        [
            .. sounds.Select((sound, i) => (int)(1000 * sound.Seconds / pace * (i >= sounds.Length - 3 ? 1.3f : 1))),
        ];
        var seconds = lengths.Sum() / 1000f + 0.04f;
        Course Follow(Func<Phoneme, float> value, float lag, float? rest = null) =>
            Smoothed(
                [
                    .. sounds.SelectMany((sound, i) => Enumerable.Repeat(value(sound), lengths[i])),
                    .. Enumerable.Repeat(rest ?? value(sounds[^1]), 42),
                ],
                lag
            );

        var (stress, shake) = (Follow(sound => sound.IsStressed ? 1 : 0, 45), take.Wander(-1, 1, 22));
        var hertz = take.Near(Hertz * cry.Pitch, 0.05f);
        float Pitch(float time) =>
            hertz
            * float.Lerp(1, cry.Fall, time * time / (seconds * seconds))
            * (1 + 0.24f * stress(time) + cry.Tremble * shake(time));

        var (voice, breath) = (Follow(sound => sound.Voice, 7, 0), Follow(sound => sound.Breath, 5, 0));
        var throat = Wave.Saw(seconds, Pitch)
            .Brightened(900, 0.5f + 1.1f * cry.Effort)
            .Shaped(take.Wander(1 - 0.6f * Rasp, 1, 95))
            .Shaped(time => voice(time) * (1 - cry.Air) * (0.75f + 0.25f * stress(time)))
            .Add(take.Noise(seconds).HighPass(500).Shaped(time => breath(time) + cry.Air * voice(time)), 0.55f);

        // A raised voice opens the jaw.
        var jaw = Tract * (1 + 0.12f * cry.Effort);
        var mouth = throat
            .LowPass(Follow(sound => jaw * sound.Formants.X, 14), 5.5f)
            .LowPass(Follow(sound => Tract * sound.Formants.Y, 19), 11)
            .LowPass(Follow(sound => Tract * sound.Formants.Z, 19), 14)
            .LowPass(3400 * Tract, 12)
            .LowPass(4300 * Tract, 9)
            .Brightened(1500, 2.6f)
            .Driven(1.2f + cry.Effort);
        var hiss = take.Noise(seconds)
            .BandPass(Follow(sound => sound.HissHertz, 2), 2)
            .Shaped(Follow(sound => sound.Hiss, 3, 0));
        return mouth.Add(hiss, 0.7f).HighPass(110);
    }

    /// <summary>Runs through a value for each millisecond, with the corners rounded over <paramref name="lag"/> of them.</summary>
    private static Course Smoothed(float[] values, float lag)
    {
        for (var i = 1; i < values.Length; i++)
        {
            values[i] = float.Lerp(values[i - 1], values[i], 1 / lag);
        }

        for (var i = values.Length - 2; i >= 0; i--)
        {
            values[i] = float.Lerp(values[i + 1], values[i], 1 / lag);
        }

        return time => float.Lerp(values[(int)(time * 1000)], values[(int)(time * 1000) + 1], time * 1000 % 1);
    }
}
