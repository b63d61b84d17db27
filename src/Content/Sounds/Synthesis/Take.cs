using Engine.Content.Packages;

namespace Content.Sounds;

/// <summary>One performance of a sound, and all the chance in it. The same name and number give the same take.</summary>
internal sealed class Take(string name, int number)
{
    private readonly Random _random = new(BitConverter.ToInt32(ContentHash.IdOf($"{name} {number}").ToByteArray()));

    public int Number => number;

    public float Between(float least, float most) => float.Lerp(least, most, _random.NextSingle());

    public float Near(float value, float spread = 0.08f) => value * Between(1 - spread, 1 + spread);

    public Wave Noise(float seconds)
    {
        var wave = Wave.Silence(seconds);
        foreach (ref var sample in wave.Samples.AsSpan())
        {
            sample = Between(-1, 1);
        }

        return wave;
    }

    /// <summary>Noise that dies away.</summary>
    public Wave Burst(float seconds, float attack = 0.0004f) => Noise(seconds).Struck(attack);

    /// <summary>Single sparks of uneven size, so many a second: grit, rain, debris.</summary>
    public Wave Crackle(float seconds, float density)
    {
        var wave = Wave.Silence(seconds);
        for (var count = (int)(seconds * density); count > 0; count--)
        {
            var size = Between(-1, 1);
            wave.Samples[_random.Next(wave.Samples.Length)] += size * size * size;
        }

        return wave;
    }

    /// <summary>Drifts between two values, changing its mind so many times a second.</summary>
    public Course Wander(float least, float most, float hertz)
    {
        float[] stops = [.. Enumerable.Range(0, 256).Select(_ => Between(least, most))];
        return time =>
        {
            var (stop, way) = ((int)(time * hertz), time * hertz % 1);
            return float.Lerp(stops[stop % 256], stops[(stop + 1) % 256], way * way * (3 - 2 * way));
        };
    }
}
