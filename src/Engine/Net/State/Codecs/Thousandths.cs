using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>The form in which floats are shared unless they are marked raw.</summary>
public static class Thousandths
{
    /// <summary>Rounds half away from zero. Not-a-number gives 0, and what is too large the largest word.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static int From(float value)
    {
        var scaled = (double)(value * 999.99994f);
        return (int)(scaled + Math.CopySign(0.5, scaled));
    }

    public static float ToFloat(int word) => word * 0.001f;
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

    public override Vector3 Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        new(Thousandths.ToFloat(words[0]), Thousandths.ToFloat(words[1]), Thousandths.ToFloat(words[2]));

    public override void Write(Span<int> words, Vector3 value)
    {
        words[2] = Thousandths.From(value.Z);
        words[1] = Thousandths.From(value.Y);
        words[0] = Thousandths.From(value.X);
    }
}
