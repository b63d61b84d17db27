namespace Engine.Audio;

/// <summary>
/// Turns the mix down while it would clip, and slowly up again. It looks ahead within a block only, so it delays nothing.
/// </summary>
internal sealed class Limiter
{
    public const float Ceiling = 0.76f;

    private const float AttackPerFrame = 1 / 64f;
    private const float ReleasePerFrame = 1 / (0.15f * AudioWorld.SampleRate);

    private readonly float[] _allowed = new float[AudioRenderer.BlockFrames];
    private float _reduction;

    public void Apply(ReadOnlySpan<float> left, ReadOnlySpan<float> right, Span<float> stereo)
    {
        var allowed = 1f;
        for (var i = left.Length - 1; i >= 0; i--)
        {
            var peak = float.MaxNative(Math.Abs(left[i]), Math.Abs(right[i]));
            _allowed[i] = allowed = float.MinNative(allowed + AttackPerFrame, peak > Ceiling ? Ceiling / peak : 1);
        }

        var reduction = _reduction;
        for (var i = 0; i < left.Length; i++)
        {
            reduction = float.MaxNative(reduction * (1 - ReleasePerFrame), 1 - _allowed[i]);
            (stereo[2 * i], stereo[2 * i + 1]) = (left[i] * (1 - reduction), right[i] * (1 - reduction));
        }

        _reduction = reduction < 1e-5f ? 0 : reduction;
    }
}
