namespace Content.Sounds;

/// <summary>A reverberation: eight delay lines that feed each other.</summary>
/// <param name="Seconds">Until it has died away.</param>
/// <param name="Size">1 is a large hall, 0.3 an office.</param>
/// <param name="Brightness">Hertz above which the walls swallow sound.</param>
internal sealed record Room(float Seconds, float Size, float Brightness)
{
    /// <summary>How much of the treble one reflection takes.</summary>
    private const float Absorption = 0.35f;

    public static readonly Room Small = new(0.35f, 0.3f, 6000);
    public static readonly Room Lobby = new(1.3f, 0.7f, 4500);
    public static readonly Room Hall = new(2.4f, 1, 4000);

    private static readonly int[] LineFrames = [1621, 1949, 2273, 2657, 3011, 3461, 3907, 4441];
    private static readonly int[] DiffuserFrames = [211, 349, 557, 883];

    /// <summary>The sound in the middle and the room around it; at a <paramref name="wet"/> of 1 they are as strong.</summary>
    public Track Around(Wave dry, float wet) => Track.Stereo().Add(dry).Add(Answer(dry), wet);

    /// <summary>The same in one channel, for a sound that comes from a place.</summary>
    public Wave Behind(Wave dry, float wet) => dry.Add(Answer(dry).Channels[0], wet);

    /// <summary>The reverberation alone.</summary>
    public Track Answer(Wave dry)
    {
        var input = Diffused(
            dry.Copy().Lasting(dry.Seconds + Seconds).HighPass(140).LowPass(1.5f * Brightness)
        ).Samples;
        var (left, right) = (new float[input.Length], new float[input.Length]);
        var lines = Array.ConvertAll(LineFrames, frames => new float[(int)(frames * Size) | 1]);
        var keeps = Array.ConvertAll(lines, line => MathF.Pow(0.001f, line.Length / (Seconds * Wave.Rate)));
        var (cursors, heard, dulled) = (new int[lines.Length], new float[lines.Length], new float[lines.Length]);
        var opening = 1 - MathF.Exp(-MathF.Tau * Brightness * Wave.Step);
        var level = MathF.Sqrt(1 - keeps[3] * keeps[3]) / 2;
        for (var i = 0; i < input.Length; i++)
        {
            var sum = 0f;
            for (var n = 0; n < lines.Length; n++)
            {
                var returning = lines[n][cursors[n]] * keeps[n];
                dulled[n] += opening * (returning - dulled[n]);
                sum += heard[n] = returning + Absorption * (dulled[n] - returning);
            }

            for (var n = 0; n < lines.Length; n++)
            {
                lines[n][cursors[n]] = heard[(n + 3) % 8] - sum / 4 + (n % 3 == 0 ? -input[i] : input[i]) + 1e-20f;
                cursors[n] = cursors[n] + 1 == lines[n].Length ? 0 : cursors[n] + 1;
            }

            left[i] = level * (heard[0] - heard[3] + heard[4] - heard[7]);
            right[i] = level * (heard[1] - heard[2] + heard[5] - heard[6]);
        }

        return new Track(new Wave(left), new Wave(right));
    }

    private Wave Diffused(Wave wave)
    {
        const float Feedback = 0.62f;
        foreach (var frames in DiffuserFrames)
        {
            var (line, cursor) = (new float[(int)(frames * Size) | 1], 0);
            foreach (ref var sample in wave.Samples.AsSpan())
            {
                var delayed = line[cursor];
                line[cursor] = sample + Feedback * delayed + 1e-20f;
                sample = delayed - Feedback * line[cursor];
                cursor = cursor + 1 == line.Length ? 0 : cursor + 1;
            }
        }

        return wave;
    }
}
