using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Marks a character or an object of the level as the source of the game events below it.</summary>
public sealed class GameEventRoot : Component
{
    private readonly Dictionary<Type, object> _eventStreamLookup = [];

    public GameEventPublisher<TEvent> GetPublisher<TEvent>()
        where TEvent : struct, IGameEvent
    {
        if (!_eventStreamLookup.TryGetValue(typeof(TEvent), out var publisher))
        {
            _eventStreamLookup[typeof(TEvent)] = publisher = new GameEventPublisher<TEvent>();
        }

        return (GameEventPublisher<TEvent>)publisher;
    }

    public GameEventPublisher<GenericGameEvent> GetGenericGameEventPublisher() => GetPublisher<GenericGameEvent>();

    public void Subscribe<TEvent>(IGameEventSubscriber<TEvent> subscriber)
        where TEvent : struct, IGameEvent => GetPublisher<TEvent>().Subscribe(subscriber);
}
