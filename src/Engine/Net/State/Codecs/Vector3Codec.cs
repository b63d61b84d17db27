/*
 * Stores X, Y and Z in three words as rounded thousandths, converting them together in one vector.
 * The fourth lane is only padding: it is filled with 0 on reading and dropped on writing.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine.Net;

public sealed class Vector3Codec : WordCodec<Vector3>
{
    public override int Size => 3;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public override Vector3 Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        (Vector128.ConvertToSingle(Vector128.Create(words[0], words[1], words[2], 0)) / Thousandths.InOne).AsVector3();

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public override void Write(Span<int> words, Vector3 value)
    {
        var rounded = Thousandths.From(value.AsVector128());
        (words[2], words[1], words[0]) = (rounded[2], rounded[1], rounded[0]);
    }
}
