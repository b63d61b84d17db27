namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The events of one match, on channels by key. They are delivered at once and not kept for latecomers.</summary>
public sealed partial class PubSub
{
    private readonly Dictionary<(Type Key, Type Value), object> _routerLookup = [];

    /// <summary>Always the same for equal keys, so a producer asks once and keeps it.</summary>
    public IPublisher<TValue> GetPublisher<TKey, TValue>(TKey key)
        where TKey : notnull => GetRouter<TKey, TValue>().GetCachedPublisher(key);

    public IEventStream<TValue> GetEventStream<TKey, TValue>(TKey key)
        where TKey : notnull =>
        new SingleKeyEventStream<TKey, TValue>(GetRouter<TKey, TValue>().GetCachedPublisher(key));

    /// <summary>The events of every key that passes the filter, also of those that appear later.</summary>
    public IEventStream<TValue> GetEventStream<TKey, TValue>(Func<TKey, bool> keyFilter)
        where TKey : notnull => GetRouter<TKey, TValue>().GetEventStream(keyFilter);

    private Router<TKey, TValue> GetRouter<TKey, TValue>()
        where TKey : notnull
    {
        var pair = (typeof(TKey), typeof(TValue));
        if (!_routerLookup.TryGetValue(pair, out var router))
        {
            _routerLookup[pair] = router = new Router<TKey, TValue>();
        }

        return (Router<TKey, TValue>)router;
    }
}
