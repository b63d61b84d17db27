namespace Content.Sounds;

/// <summary>Plays one note of so many hertz, held for so many seconds.</summary>
internal delegate Wave Instrument(Take take, float hertz, float seconds);

/// <summary>One player of a score. Bars count from 0.</summary>
internal sealed class Part(Score score, float level, float pan, float wet, float echo)
{
    private const int Steps = 16;
    private const float Looseness = 0.006f;
    private const float Strum = 0.005f;

    private readonly Dictionary<(Instrument, int, float), Wave> _notes = [];

    public Wave Wave { get; } = Wave.Silence();
    public float Level => level;
    public float Pan => pan;
    public float Wet => wet;
    public float Echo => echo;

    /// <summary>Plays what <see cref="Notation.Read"/> reads, moved by so many semitones.</summary>
    public Part Play(Instrument instrument, int bar, string bars, int by = 0, float force = 1)
    {
        foreach (var strike in Notation.Read(bars))
        {
            Sound(instrument, strike with { Beat = bar * Notation.BeatsInBar + strike.Beat }, by, force);
        }

        return this;
    }

    /// <summary>Plays one figure in bar after bar, each time moved by the next of <paramref name="moves"/>.</summary>
    public Part Riff(Instrument instrument, int bar, string figure, int[] moves, int by = 0, float force = 1)
    {
        foreach (var (i, move) in moves.Index())
        {
            Play(instrument, bar + i, figure, by + move, force);
        }

        return this;
    }

    /// <summary>
    /// Plays one chord in each bar, or in each <paramref name="barsEach"/>, to a rhythm of sixteen steps: x strikes it,
    /// a digit plucks that note of it, a dash holds and a dot rests. Several rhythms, parted by spaces, take turns.
    /// </summary>
    public Part Comp(
        Instrument instrument,
        int bar,
        string[] chords,
        string rhythms,
        int by = 0,
        float force = 1,
        int barsEach = 1
    )
    {
        var (turns, step) = (rhythms.Split(' '), barsEach * Notation.BeatsInBar / (float)Steps);
        foreach (var (i, chord) in chords.Select(Notation.Chord).Index())
        {
            var rhythm = turns[i % turns.Length];
            foreach (var (at, sign) in rhythm.Index().Where(each => each.Item is not ('.' or '-')))
            {
                var held = 1 + rhythm.Skip(at + 1).TakeWhile(next => next == '-').Count();
                var beat = (bar + i * barsEach) * Notation.BeatsInBar + at * step;
                Sound(instrument, new Strike(sign == 'x' ? chord : [chord[sign - '1']], beat, held * step), by, force);
            }
        }

        return this;
    }

    /// <summary>Beats a drum for some bars to rhythms of sixteen steps that take turns: X is hard, x plain and o a ghost.</summary>
    public Part Beat(Func<Take, Wave> drum, int bar, int bars, string rhythms, float force = 1)
    {
        Wave[] strokes = [drum(score.Take), drum(score.Take), drum(score.Take)];
        var (turns, count) = (rhythms.Split(' '), 0);
        for (var i = 0; i < bars; i++)
        {
            foreach (var (at, sign) in turns[i % turns.Length].Index().Where(each => each.Item != '.'))
            {
                var weight = sign switch
                {
                    'X' => 1,
                    'x' => 0.62f,
                    _ => 0.27f,
                };
                var time = score.TimeOf((bar + i + at / (float)Steps) * Notation.BeatsInBar);
                Put(strokes[count++ % strokes.Length], score.Take.Near(force * weight), time);
            }
        }

        return this;
    }

    /// <summary>A rush of air that lasts some bars and breaks off at the end of them.</summary>
    public Part Rise(int bar, int bars)
    {
        var seconds = bars * Notation.BeatsInBar * score.BeatSeconds;
        var air = score.Take.Noise(seconds).BandPass(Wave.Sweep(300, 6000, seconds), 1.6f).Faded(seconds, 0.02f);
        Put(air, 1, score.TimeOf(bar * Notation.BeatsInBar));
        return this;
    }

    private void Sound(Instrument instrument, Strike strike, int by, float force)
    {
        var time = score.TimeOf(strike.Beat);
        var seconds = MathF.Round((float)(score.TimeOf(strike.Beat + strike.Beats) - time), 3);
        time += score.Take.Between(0, Looseness);
        foreach (var (i, note) in strike.Notes.Index())
        {
            if (!_notes.TryGetValue((instrument, note + by, seconds), out var wave))
            {
                wave = instrument(score.Take, Notation.Hertz(note + by), seconds).Normalised();
                _notes.Add((instrument, note + by, seconds), wave);
            }

            Put(wave, score.Take.Near(force, 0.12f), time + i * Strum);
        }
    }

    private void Put(Wave sound, float gain, double time)
    {
        // Growing in strides spares it from being copied for every note.
        if (time + sound.Seconds > Wave.Seconds)
        {
            Wave.Lasting(time + sound.Seconds + Math.Min(Wave.Seconds, 6));
        }

        Wave.Add(sound, gain, time);
    }
}
