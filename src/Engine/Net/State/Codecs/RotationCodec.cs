/*
 * Stores the components in steps of 1/4096, with W as its distance from 1, so that the identity is
 * all zeros and cleared words read as no rotation.
 */
namespace Engine.Net;

/// <summary>A rotation to about a fiftieth of a degree.</summary>
public sealed class RotationCodec : WordCodec<Quaternion>
{
    private const float Steps = 4096;

    public override int Size => 4;

    /// <summary>
    /// Zero X, Y and Z give the identity whatever W holds, so a zero quaternion, which W at -4096
    /// would make, is never normalized.
    /// </summary>
    public override Quaternion Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        (words[0] | words[1] | words[2]) == 0
            ? Quaternion.Identity
            : Quaternion.Normalize(new Quaternion(words[0], words[1], words[2], words[3] + Steps));

    public override void Write(Span<int> words, Quaternion value)
    {
        var steps = Vector4.Round((value.AsVector4() - Vector4.UnitW) * Steps);
        (words[3], words[2], words[1], words[0]) = ((int)steps.W, (int)steps.Z, (int)steps.Y, (int)steps.X);
    }
}
