namespace Content.Sounds;

/// <summary>How loud a sound seems: LUFS of its loudest 0.4 seconds, with the channels averaged.</summary>
internal static class Loudness
{
    private const int BlockFrames = Wave.Rate / 50;
    private const int BlocksInWindow = 20;

    public static float Of(Track track)
    {
        var blocks = new double[track.Channels.Max(channel => channel.Samples.Length) / BlockFrames + BlocksInWindow];
        foreach (var channel in track.Channels)
        {
            var weighted = Weighted(channel).Samples;
            for (var i = 0; i < weighted.Length; i++)
            {
                blocks[i / BlockFrames] += weighted[i] * weighted[i];
            }
        }

        var loudest = Enumerable
            .Range(0, blocks.Length - BlocksInWindow + 1)
            .Max(first => blocks.Skip(first).Take(BlocksInWindow).Sum());
        return -0.691f + 10 * (float)Math.Log10(loudest / (BlocksInWindow * BlockFrames * track.Channels.Length));
    }

    /// <summary>What is left of a wave after the ear's own filter.</summary>
    public static Wave Weighted(Wave wave) => wave.Copy().HighPass(38, q: 0.5f).Brightened(1680, 1.585f);

    public static float GainTo(float loudness, Track track) => MathF.Pow(10, (loudness - Of(track)) / 20);
}
