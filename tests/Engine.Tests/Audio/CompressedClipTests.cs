/*
 * Compresses generated mono clips and demands that the energy of the error stays a given number of
 * decibels below that of the signal, so a codec change that costs too much quality fails here.
 */
using Engine.Audio;

namespace Engine.Tests.Audio;

public sealed class CompressedClipTests
{
    [Theory]
    [InlineData("tone", 5000, 60)]
    [InlineData("noise", 5000, 21)]
    [InlineData("clicks", 1024, 30)]
    [InlineData("tone", 3, 60)]
    public void What_is_lost_lies_far_below_the_sound(string kind, int length, float decibels)
    {
        var random = new Random(1);
        float[] samples =
        [
            .. Enumerable
                .Range(0, length)
                .Select(i =>
                    kind switch
                    {
                        "tone" => MathF.Cos(i * 0.06f),
                        "noise" => 2 * random.NextSingle() - 1,
                        _ => i % 300 == 299 ? 1 : 0,
                    }
                ),
        ];

        var clip = AudioClip.Mono(kind, samples).Compressed();

        clip.Frames.ShouldBe(length);
        // Sums the squared error; the next step takes ten times the logarithm of signal energy
        // over it, so a bound of 60 allows an error energy of one millionth of the signal's.
        var lost = samples.Select((sample, i) => MathF.Pow(sample - clip[i], 2)).Sum();
        (10 * MathF.Log10(samples.Sum(sample => sample * sample) / lost)).ShouldBeGreaterThan(decibels);
    }
}
