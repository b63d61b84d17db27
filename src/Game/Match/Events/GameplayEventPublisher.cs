using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Publishes, on the authority, what happens to an object of the level.</summary>
public sealed class GameplayEventPublisher : KeyedEventPublisher<GameplayEventKey>
{
    /// <summary>The number of the trackers that count its events.</summary>
    [Serialized]
    internal int _specialization;

    public void PublishEvent<TEvent>(TEvent gameplayEvent)
    {
        if (HasStateAuthority)
        {
            Publish(new(Object.Id, _specialization), gameplayEvent);
        }
    }
}
