namespace Engine.Net;

/// <summary>A networked object by its id. It reads as null where that object is not spawned.</summary>
public sealed class ObjectCodec : WordCodec<NetworkObject?>
{
    public override int Size => 1;

    public override NetworkObject? Read(ReadOnlySpan<int> words, NetworkRunner? runner) =>
        runner?.FindObject(new NetworkId((uint)words[0]));

    public override void Write(Span<int> words, NetworkObject? value) => words[0] = (int)(value?.Id.Raw ?? 0);
}
