namespace Engine.Content;

/// <summary>What content is asked for by: an address or a reference, either of which converts to this.</summary>
public readonly record struct ContentKey(string Text)
{
    public static implicit operator ContentKey(string address) => new(address);

    public static implicit operator ContentKey(AssetReference reference) => new(reference.AssetGuid);

    public override string ToString() => Text;
}
