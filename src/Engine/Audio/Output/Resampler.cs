/*
 * Fills a buffer with one channel of a clip at the speed that the step gives. Read moves a
 * fixed-point position through the clip, takes four neighbouring samples at each stop and sums
 * them by weights from a table that WeightsAt fills once. AcrossTheEdge supplies the four where
 * they reach past either end.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Audio;

/// <summary>Reads a clip at any speed, along a Catmull-Rom curve through its samples.</summary>
internal static class Resampler
{
    /// <summary>Positions are whole numbers whose low 32 bits lie between two samples.</summary>
    private const double OneSample = 1L << 32;

    private const int PhaseBits = 10;

    /// <summary>For each place between two samples, the weights of the four around it.</summary>
    private static readonly Vector128<float>[] Weights =
    [
        .. Enumerable.Range(0, 1 << PhaseBits).Select(phase => WeightsAt(phase / (float)(1 << PhaseBits))),
    ];

    public static void Read(ReadOnlySpan<short> clip, double cursor, double step, bool loops, Span<float> output)
    {
        var (position, stride) = ((long)(cursor * OneSample), (long)(step * OneSample));
        var weights = Weights;
        // Counts the places where four samples can be read at once: 10 samples give 7, so first
        // may be 0 to 6. A first of -1 becomes huge as uint and fails the same test.
        var inner = (uint)Math.Max(clip.Length - 3, 0);
        ref var start = ref MemoryMarshal.GetReference(clip);
        for (var i = 0; i < output.Length; i++, position += stride)
        {
            var first = (int)(position >> 32) - 1;
            var packed =
                (uint)first < inner
                    ? Unsafe.ReadUnaligned<long>(ref Unsafe.As<short, byte>(ref Unsafe.Add(ref start, first)))
                    : AcrossTheEdge(clip, first, loops);
            var four = Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.CreateScalar(packed).AsInt16()));
            output[i] = Vector128.Sum(four * weights[(uint)position >> (32 - PhaseBits)]);
        }
    }

    private static long AcrossTheEdge(ReadOnlySpan<short> clip, int first, bool loops)
    {
        Span<short> four = stackalloc short[4];
        for (var i = 0; i < four.Length; i++)
        {
            // Adding the length keeps the remainder from being negative, so -1 wraps to the last
            // sample. Without a loop, places outside the clip are silent.
            var index = loops ? (first + i + clip.Length) % clip.Length : first + i;
            four[i] = (uint)index < clip.Length ? clip[index] : default;
        }

        return MemoryMarshal.Read<long>(MemoryMarshal.AsBytes(four));
    }

    /// <summary>
    /// At t = 0 the weights are 0, 1, 0, 0, which gives the sample itself.
    /// </summary>
    private static Vector128<float> WeightsAt(float t) =>
        Vector128.Create(((2 - t) * t - 1) * t, (3 * t - 5) * t * t + 2, ((4 - 3 * t) * t + 1) * t, (t - 1) * t * t)
        / 2;
}
