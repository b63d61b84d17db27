namespace Content.Sounds;

/// <summary>A piece in the making: parts that are played one by one, then mixed, each at its own loudness.</summary>
/// <param name="take">Makes the players human.</param>
/// <param name="tempo">Beats a minute.</param>
/// <param name="swing">Where the off-beat falls: 0.5 is straight, 0.66 swings.</param>
internal sealed class Score(Take take, float tempo, float swing = 0.5f)
{
    private readonly List<Part> _parts = [];

    public Take Take => take;
    public float BeatSeconds => 60 / tempo;

    public static double SecondsOf(int bars, float tempo) => bars * Notation.BeatsInBar * 60.0 / tempo;

    /// <param name="level">The loudness of its loudest moment, against the other parts.</param>
    /// <param name="pan">From -1, left, to 1.</param>
    /// <param name="wet">How much of it goes to the hall.</param>
    /// <param name="echo">How strongly it comes back from the other side, a dotted quaver later.</param>
    public Part Part(float level, float pan = 0, float wet = 0, float echo = 0)
    {
        _parts.Add(new Part(this, level, pan, wet, echo));
        return _parts[^1];
    }

    public double TimeOf(float beat)
    {
        var within = beat % 1;
        var swung = within < 0.5f ? 2 * within * swing : swing + (2 * within - 1) * (1 - swing);
        return (Math.Floor(beat) + swung) * BeatSeconds;
    }

    public Track Mix()
    {
        var (mix, hall) = (Track.Stereo(), Wave.Silence());
        foreach (var part in _parts)
        {
            var gain = Loudness.GainTo(part.Level, part.Wave);
            mix.Add(part.Wave, gain, pan: part.Pan);
            hall.Add(part.Wave, gain * part.Wet, at: 0.02);
            if (part.Echo > 0)
            {
                var delay = TimeOf(0.75f);
                part.Wave.HighPass(300).LowPass(2600);
                mix.Add(part.Wave, gain * part.Echo, delay, part.Pan > 0 ? -0.8f : 0.8f);
                mix.Add(part.Wave, gain * part.Echo / 2, 2 * delay, part.Pan > 0 ? 0.8f : -0.8f);
            }
        }

        return mix.Add(Room.Hall.Answer(hall)).Widened(1.4f);
    }
}
