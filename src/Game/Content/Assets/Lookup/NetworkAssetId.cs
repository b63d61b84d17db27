namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Names an asset in one word of networked state. It means the same on all peers of one build; 0 is none.</summary>
public readonly record struct NetworkAssetId(int Value)
{
    public bool IsValid => Value != 0;

    public static implicit operator NetworkAssetId(int value) => new(value);

    public override string ToString() => $"[NetworkAssetId: {Value}]";
}
