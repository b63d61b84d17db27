namespace Engine.Net;

/// <summary>Two versions of some words, and how far the frame is from the first to the second.</summary>
public readonly ref struct WordBlend(ReadOnlySpan<int> from, ReadOnlySpan<int> to, float alpha)
{
    public ReadOnlySpan<int> From { get; } = from;
    public ReadOnlySpan<int> To { get; } = to;
    public float Alpha { get; } = alpha;

    public float Of(WordCodec<float> codec) => float.Lerp(codec.Read(From, null), codec.Read(To, null), Alpha);

    public Vector2 Of(WordCodec<Vector2> codec) => Vector2.Lerp(codec.Read(From, null), codec.Read(To, null), Alpha);

    public Vector3 Of(WordCodec<Vector3> codec) => Vector3.Lerp(codec.Read(From, null), codec.Read(To, null), Alpha);

    public Quaternion Of(WordCodec<Quaternion> codec) =>
        Quaternion.Lerp(codec.Read(From, null), codec.Read(To, null), Alpha);

    internal WordBlend Skip(int words) => new(From[words..], To[words..], Alpha);
}
