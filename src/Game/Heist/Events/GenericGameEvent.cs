namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Something that has happened in the heist, and with what.</summary>
public record struct GenericGameEvent : IGameEvent
{
    public Dictionary<MetaDataType, int> MetaData { get; private set; }

    public void Construct(int capacity) => MetaData = new(capacity);

    public readonly void Dispose() => MetaData.Clear();
}

public readonly record struct GenericGameEventBuildInfo(GameEventVariant Variant, MetaDataRoot? MetaDataRoot)
    : IGameEventBuildInfo;
