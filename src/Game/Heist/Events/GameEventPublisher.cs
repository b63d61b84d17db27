/*
 * Keeps subscribers by variant, together with a count of the metadata types they need.
 * BuildAndPublish has the caller's delegate fill one reused record with just those types, passes
 * it to each listener of the variant in turn, and empties it again. Subscribe and Unsubscribe must
 * see the same variant and types from a subscriber, because the counts are raised by one and
 * lowered by the other.
 */
using Engine;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Delivers one root's events of one type, at once and in the order of subscription.</summary>
public sealed class GameEventPublisher<TEvent>
    where TEvent : struct, IGameEvent
{
    private const int Capacity = 4;

    private readonly Dictionary<GameEventVariant, List<IGameEventSubscriber<TEvent>>> _listeners = [];
    private readonly Dictionary<GameEventVariant, MetaDataDependencies> _requiredMetaDataTypes = [];
    /// <summary>
    /// Reused for every event. As a struct it is passed by value, so populate can fill it only
    /// through a reference it holds, as GenericGameEvent does with its MetaData dictionary.
    /// </summary>
    private TEvent _pooledGameEvent;

    public GameEventPublisher() => _pooledGameEvent.Construct(Capacity);

    public delegate void PopulateEventDelegate<in TBuildInfo>(
        TBuildInfo buildInfo,
        TEvent gameEvent,
        IReadOnlyList<MetaDataType> requiredTypes
    );

    public void Subscribe(IGameEventSubscriber<TEvent> subscriber)
    {
        var variant = subscriber.GetRequiredVariant();
        var dependencies = GetMetaDataDependencies(variant);
        if (!_listeners.TryGetValue(variant, out var listeners))
        {
            _listeners[variant] = listeners = new(Capacity);
        }

        listeners.Add(subscriber);
        foreach (var type in subscriber.GetRequiredMetaDataTypes())
        {
            dependencies.Add(type);
        }
    }

    public void Unsubscribe(IGameEventSubscriber<TEvent> subscriber)
    {
        var variant = subscriber.GetRequiredVariant();
        if (!_listeners.TryGetValue(variant, out var listeners))
        {
            Application.Current.Log.Error("Unsubscribing listener, but no listeners found for variant");
            return;
        }

        if (!listeners.Remove(subscriber))
        {
            Application.Current.Log.Error("Unsubscribing listener, but listener not found for variant");
            return;
        }

        foreach (var type in subscriber.GetRequiredMetaDataTypes())
        {
            // Relies on the types being those given at subscription: lowering the count of a type
            // that was never added throws KeyNotFoundException.
            _requiredMetaDataTypes[variant].Remove(type);
        }

        // The emptied list stays in _listeners, which is why BuildAndPublish also checks Count.
        // The next Subscribe starts a new MetaDataDependencies.
        if (listeners.Count == 0)
        {
            _requiredMetaDataTypes.Remove(variant);
        }
    }

    /// <summary>Builds nothing if nobody listens.</summary>
    public void BuildAndPublish<TBuildInfo>(TBuildInfo buildInfo, PopulateEventDelegate<TBuildInfo> populate)
        where TBuildInfo : IGameEventBuildInfo
    {
        if (!_listeners.TryGetValue(buildInfo.Variant, out var listeners) || listeners.Count == 0)
        {
            return;
        }

        try
        {
            populate(buildInfo, _pooledGameEvent, _requiredMetaDataTypes[buildInfo.Variant].Dependencies);
            // The list is walked directly, so a listener that subscribes or unsubscribes for this
            // variant meanwhile makes the loop throw. A nested publish would refill and then empty
            // the record that later listeners still have to read.
            foreach (var listener in listeners)
            {
                listener.HandleEvent(_pooledGameEvent);
            }
        }
        finally
        {
            // Runs even if populate or a listener throws, so no values leak into the next event.
            _pooledGameEvent.Dispose();
        }
    }

    /// <summary>
    /// Creates and stores an empty entry on a miss, so Subscribe can add to the result straight
    /// away.
    /// </summary>
    public MetaDataDependencies GetMetaDataDependencies(GameEventVariant variant) =>
        _requiredMetaDataTypes.TryGetValue(variant, out var dependencies)
            ? dependencies
            : _requiredMetaDataTypes[variant] = new();

    /// <summary>The metadata that the subscribers of one variant read.</summary>
    public sealed class MetaDataDependencies
    {
        private readonly Dictionary<MetaDataType, int> _dependencyCount = new(Capacity);
        private readonly List<MetaDataType> _dependencies = new(Capacity);

        public IReadOnlyList<MetaDataType> Dependencies => _dependencies;

        internal void Add(MetaDataType type)
        {
            // Only the first request lists the type. If two subscribers need Kills, the count goes
            // 1, 2 and Kills is listed once; Remove takes it to 1, then to 0, and only then drops
            // it from the list.
            if ((_dependencyCount[type] = _dependencyCount.GetValueOrDefault(type) + 1) == 1)
            {
                _dependencies.Add(type);
            }
        }

        internal void Remove(MetaDataType type)
        {
            if (--_dependencyCount[type] < 1)
            {
                _dependencyCount.Remove(type);
                _dependencies.Remove(type);
            }
        }
    }
}
