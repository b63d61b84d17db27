using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Puts its object's events on the match's bus, under one key.</summary>
public abstract class KeyedEventPublisher<TKey> : SimulationBehaviour
    where TKey : notnull
{
    private readonly Dictionary<Type, object> _publisherLookUp = [];

    [Inject]
    private PubSub _pubSub = null!;

    // It may come back from the pool with another id.
    protected override void Despawned() => _publisherLookUp.Clear();

    protected void Publish<TEvent>(TKey key, TEvent record)
    {
        if (!_publisherLookUp.TryGetValue(typeof(TEvent), out var publisher))
        {
            _publisherLookUp[typeof(TEvent)] = publisher = _pubSub.GetPublisher<TKey, TEvent>(key);
        }

        ((IPublisher<TEvent>)publisher).OnNext(record);
    }
}
