using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine.Net;

/// <summary>The form in which floats are shared unless they are marked raw.</summary>
public static class Thousandths
{
    public const float InOne = 1000;

    /// <summary>Rounds half away from zero. Not-a-number gives 0, and what is too large the largest word.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int From(float value) => From(Vector128.CreateScalar(value))[0];

    /// <summary>The same for four at once.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<int> From(Vector128<float> values)
    {
        // The largest float below a half: a whole half would lift 0.49999997 to 1.
        var scaled = values * 999.99994f;
        return Vector128.ConvertToInt32(scaled + Vector128.CopySign(Vector128.Create(0.49999997f), scaled));
    }

    /// <summary>Turns those of the words that are floats, by <see cref="StructShape{T}.FloatBits"/>, into thousandths.</summary>
    internal static void FromFloats(Span<int> words, ReadOnlySpan<int> floatBits)
    {
        var index = 0;
        for (; index <= words.Length - Vector128<int>.Count; index += Vector128<int>.Count)
        {
            var (before, isFloat) = (Vector128.Create(words[index..]), Vector128.Create(floatBits[index..]));
            Vector128.ConditionalSelect(isFloat, From(before.AsSingle()), before).CopyTo(words[index..]);
        }

        for (; index < words.Length; index++)
        {
            words[index] = floatBits[index] == 0 ? words[index] : From(BitConverter.Int32BitsToSingle(words[index]));
        }
    }

    /// <summary>The way back.</summary>
    internal static void ToFloats(Span<int> words, ReadOnlySpan<int> floatBits)
    {
        var index = 0;
        for (; index <= words.Length - Vector128<int>.Count; index += Vector128<int>.Count)
        {
            var (before, isFloat) = (Vector128.Create(words[index..]), Vector128.Create(floatBits[index..]));
            var floats = Vector128.ConvertToSingle(before) / InOne;
            Vector128.ConditionalSelect(isFloat, floats.AsInt32(), before).CopyTo(words[index..]);
        }

        for (; index < words.Length; index++)
        {
            words[index] = floatBits[index] == 0 ? words[index] : BitConverter.SingleToInt32Bits(ToFloat(words[index]));
        }
    }

    /// <summary>The float nearest to the number, so that what was written as 1.8 comes back as just that.</summary>
    public static float ToFloat(int word) => word / InOne;
}
