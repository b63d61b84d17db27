using MessagePack;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Names an asset in one word of networked state. It means the same on all peers of one build; 0 is none.</summary>
[MessagePackObject]
public readonly record struct NetworkAssetId([property: Key(0)] int Value)
{
    [IgnoreMember]
    public bool IsValid => Value != 0;

    public static implicit operator NetworkAssetId(int value) => new(value);

    public override string ToString() => $"[NetworkAssetId: {Value}]";
}
