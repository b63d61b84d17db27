using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine.Net;

/// <summary>The form in which floats are shared unless they are marked raw.</summary>
public static class Thousandths
{
    public const float Step = 0.001f;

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

    public static float ToFloat(int word) => word * Step;
}

public sealed class FloatCodec : WordCodec<float>
{
    public override int Size => 1;

    public override float Read(ReadOnlySpan<int> words, NetworkRunner? runner) => Thousandths.ToFloat(words[0]);

    public override void Write(Span<int> words, float value) => words[0] = Thousandths.From(value);
}

public sealed class Vector2Codec : WordCodec<Vector2>
{
    public override int Size => 2;

    public override Vector2 Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        new(Thousandths.ToFloat(words[0]), Thousandths.ToFloat(words[1]));

    public override void Write(Span<int> words, Vector2 value)
    {
        words[1] = Thousandths.From(value.Y);
        words[0] = Thousandths.From(value.X);
    }
}

public sealed class Vector3Codec : WordCodec<Vector3>
{
    public override int Size => 3;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public override Vector3 Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        (Vector128.ConvertToSingle(Vector128.Create(words[0], words[1], words[2], 0)) * Thousandths.Step).AsVector3();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public override void Write(Span<int> words, Vector3 value)
    {
        var rounded = Thousandths.From(value.AsVector128());
        (words[2], words[1], words[0]) = (rounded[2], rounded[1], rounded[0]);
    }
}
