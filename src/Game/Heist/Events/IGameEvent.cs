namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A record that its publisher fills anew for each event. Disposing empties it.</summary>
public interface IGameEvent : IDisposable
{
    void Construct(int capacity);
}

/// <summary>What an event is made from.</summary>
public interface IGameEventBuildInfo
{
    GameEventVariant Variant { get; }
}

public interface IGameEventSubscriber<in TEvent>
    where TEvent : IGameEvent
{
    GameEventVariant GetRequiredVariant();

    /// <summary>The facts that a subscriber needs. Only what somebody asks for is gathered.</summary>
    IEnumerable<MetaDataType> GetRequiredMetaDataTypes();

    /// <summary>The record is good until this returns. Neither publish nor subscribe from here.</summary>
    void HandleEvent(TEvent gameEvent);
}

/// <summary>The number by which a publisher finds an event's subscribers.</summary>
public readonly record struct GameEventVariant(int Value)
{
    public static implicit operator GameEventVariant(GenericGameEventVariant variant) => new((int)variant);

    public override int GetHashCode() => Value;
}
