using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>The sum of all voices for a few milliseconds.</summary>
internal sealed class MixBlock
{
    public float[] Left { get; } = new float[AudioRenderer.BlockFrames];
    public float[] Right { get; } = new float[AudioRenderer.BlockFrames];

    /// <summary>For one channel of one voice on its way in.</summary>
    public float[] Scratch { get; } = new float[AudioRenderer.BlockFrames];

    /// <summary>Adds samples at a gain that changes by <paramref name="slope"/> with each.</summary>
    public static void Add(ReadOnlySpan<float> samples, Span<float> sum, float gain, float slope)
    {
        var wideSamples = MemoryMarshal.Cast<float, Vector<float>>(samples);
        var wideSum = MemoryMarshal.Cast<float, Vector<float>>(sum);
        var gains = Vector.CreateSequence(gain, slope);
        var stride = new Vector<float>(slope * Vector<float>.Count);
        for (var i = 0; i < wideSamples.Length; i++)
        {
            wideSum[i] += wideSamples[i] * gains;
            gains += stride;
        }

        for (var i = wideSamples.Length * Vector<float>.Count; i < samples.Length; i++)
        {
            sum[i] += samples[i] * (gain + slope * i);
        }
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }
}
