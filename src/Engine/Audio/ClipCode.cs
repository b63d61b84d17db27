using Engine.Content;

namespace Engine.Audio;

/// <summary>
/// Samples in a form that a package compresses to about a third. Each is predicted from the four before it, and only
/// the surprise is kept, in steps that follow its size; so what is lost lies far below the sound's own treble.
/// </summary>
internal sealed class ClipCode
{
    private const int Order = 4;
    private const int BlockLength = 256;
    private const int HeadLength = Order + 1;
    private const int WeightBits = 12;

    /// <summary>Into how many steps an ordinary surprise is divided.</summary>
    private const double Fineness = 4;

    /// <summary>The first samples as they are, since nothing comes before them.</summary>
    [Serialized]
    internal short[] _first = [];

    /// <summary>For each block, the weights of its prediction and its step.</summary>
    [Serialized]
    internal short[] _heads = [];

    [Serialized]
    internal sbyte[] _surprises = [];

    public static ClipCode Of(short[] samples)
    {
        var code = new ClipCode { _first = samples[..Math.Min(Order, samples.Length)] };
        code._surprises = new sbyte[samples.Length];
        code._heads = new short[(samples.Length / BlockLength + 1) * HeadLength];
        short[] heard = [.. samples];
        for (var block = 0; block * BlockLength < samples.Length; block++)
        {
            var head = code._heads.AsSpan(block * HeadLength, HeadLength);
            var (start, end) = code.RangeOf(block);
            FindWeights(samples.AsSpan(Math.Max(start - Order, 0)..end), head);
            var power = 0.0;
            for (var i = start; i < end; i++)
            {
                power += Math.Pow(samples[i] - Predict(samples, i, head), 2) / (end - start);
            }

            head[Order] = (short)Math.Clamp(Math.Sqrt(power) / Fineness, 1, short.MaxValue / 2);
            while (!code.TryEncode(samples, heard, block, head))
            {
                head[Order] *= 2;
            }
        }

        return code;
    }

    public short[] Decode()
    {
        var samples = new short[_surprises.Length];
        _first.CopyTo(samples, 0);
        for (var block = 0; block * BlockLength < samples.Length; block++)
        {
            var head = _heads.AsSpan(block * HeadLength, HeadLength);
            var (start, end) = RangeOf(block);
            for (var i = start; i < end; i++)
            {
                samples[i] = short.CreateSaturating(Predict(samples, i, head) + _surprises[i] * head[Order]);
            }
        }

        return samples;
    }

    private static int Predict(short[] samples, int i, ReadOnlySpan<short> weights) =>
        (int)(
            (
                (long)weights[3] * samples[i - 4]
                + (long)weights[2] * samples[i - 3]
                + (long)weights[1] * samples[i - 2]
                + (long)weights[0] * samples[i - 1]
            ) >> WeightBits
        );

    /// <summary>By the Levinson recursion over the block's autocorrelation.</summary>
    private static void FindWeights(ReadOnlySpan<short> block, Span<short> result)
    {
        Span<double> windowed = stackalloc double[block.Length];
        Span<double> alike = stackalloc double[Order + 1];
        for (var i = 0; i < block.Length; i++)
        {
            var way = (i + 0.5) / block.Length;
            windowed[i] = block[i] * way * (1 - way);
            for (var lag = 0; lag <= Math.Min(Order, i); lag++)
            {
                alike[lag] += windowed[i] * windowed[i - lag];
            }
        }

        Span<double> weights = stackalloc double[Order];
        Span<double> earlier = stackalloc double[Order];

        // A trace of noise keeps the weights of a pure tone or of silence tame.
        var error = alike[0] * 1.00001 + 1e-3;
        for (var order = 0; order < Order; order++)
        {
            var reflection = alike[order + 1];
            for (var j = 0; j < order; j++)
            {
                reflection -= weights[j] * alike[order - j];
            }

            weights.CopyTo(earlier);
            weights[order] = reflection /= error;
            for (var j = 0; j < order; j++)
            {
                weights[j] -= reflection * earlier[order - 1 - j];
            }

            error *= 1 - reflection * reflection;
        }

        for (var j = 0; j < Order; j++)
        {
            result[j] = short.CreateSaturating(Math.Round(weights[j] * (1 << WeightBits)));
        }
    }

    private (int Start, int End) RangeOf(int block) =>
        (Math.Max(block * BlockLength, _first.Length), Math.Min((block + 1) * BlockLength, _surprises.Length));

    /// <summary>Predicts from what the decoder will have, so that errors don't add up. False if the step is too fine.</summary>
    private bool TryEncode(short[] samples, short[] heard, int block, ReadOnlySpan<short> head)
    {
        var (start, end) = RangeOf(block);
        for (var i = start; i < end; i++)
        {
            var predicted = Predict(heard, i, head);
            var steps = (int)MathF.Round((samples[i] - predicted) / (float)head[Order]);
            if (Math.Abs(steps) > sbyte.MaxValue)
            {
                return false;
            }

            _surprises[i] = (sbyte)steps;
            heard[i] = short.CreateSaturating(predicted + steps * head[Order]);
        }

        return true;
    }
}
