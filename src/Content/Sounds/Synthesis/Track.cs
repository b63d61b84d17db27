namespace Content.Sounds;

/// <summary>A sound in one channel or in two.</summary>
internal sealed class Track(params Wave[] channels)
{
    public Wave[] Channels => channels;

    public static implicit operator Track(Wave mono) => new(mono);

    public static Track Stereo() => new(Wave.Silence(), Wave.Silence());

    /// <summary>Two makings of the same, one for each ear: as wide as a sound can be.</summary>
    public static Track Wide(Func<Wave> make) => new(make(), make());

    /// <summary>Mixes a wave into a stereo track, with <paramref name="pan"/> from -1 (left) to 1.</summary>
    public Track Add(Wave wave, float gain = 1, double at = 0, float pan = 0)
    {
        channels[0].Add(wave, gain * MathF.Sqrt(1 - pan), at);
        channels[1].Add(wave, gain * MathF.Sqrt(1 + pan), at);
        return this;
    }

    public Track Add(Track other, float gain = 1, double at = 0)
    {
        foreach (var (i, channel) in channels.Index())
        {
            channel.Add(other.Channels[i % other.Channels.Length], gain, at);
        }

        return this;
    }

    /// <summary>Multiplies what the two ears hear apart, and leaves alone what they hear together.</summary>
    public Track Widened(float factor)
    {
        var (left, right) = (channels[0].Samples, channels[1].Samples);
        for (var i = 0; i < Math.Min(left.Length, right.Length); i++)
        {
            var (middle, side) = ((left[i] + right[i]) / 2, factor * (left[i] - right[i]) / 2);
            (left[i], right[i]) = (middle + side, middle - side);
        }

        return this;
    }

    /// <summary>Mixes another in at a loudness in LUFS.</summary>
    public Track AddAt(float loudness, Track other, double at = 0) => Add(other, Loudness.GainTo(loudness, other), at);
}
