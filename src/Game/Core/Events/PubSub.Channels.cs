/*
 * Carries events from publishers to streams, with a router for a pair of key and value types. The
 * router creates a publisher when its key is first asked for, by a producer or a consumer, and
 * reuses it afterwards. A stream owns a subject and subscribes it to one publisher, or to each one
 * whose key passes a filter. Disposing the stream ends those subscriptions and leaves the
 * publishers running.
 */
using System.Reactive.Disposables;
using System.Reactive.Subjects;

namespace RadazUvodarIderezi.Scripts.Core;

public sealed partial class PubSub
{
    private sealed class Router<TKey, TValue>
        where TKey : notnull
    {
        private readonly OrderedDictionary<TKey, Publisher<TKey, TValue>> _publisherCache = [];
        /// <summary>
        /// The filter streams not yet disposed, kept so that publishers created later can be
        /// offered to them.
        /// </summary>
        private readonly List<KeyFilterEventStream<TKey, TValue>> _compositePublishers = [];

        public Publisher<TKey, TValue> GetCachedPublisher(TKey key)
        {
            if (!_publisherCache.TryGetValue(key, out var publisher))
            {
                publisher = new Publisher<TKey, TValue>(key);
                // Runs before the publisher is handed out, so that matching filter streams get its
                // first event too.
                _compositePublishers.ForEach(stream => stream.TryAddPublisher(publisher));
                _publisherCache.Add(key, publisher);
            }

            return publisher;
        }

        public KeyFilterEventStream<TKey, TValue> GetEventStream(Func<TKey, bool> keyFilter)
        {
            var stream = new KeyFilterEventStream<TKey, TValue>(keyFilter);
            foreach (var publisher in _publisherCache.Values)
            {
                stream.TryAddPublisher(publisher);
            }

            _compositePublishers.Add(stream);
            // Without this the router would go on offering new publishers to a disposed stream.
            stream.CompositeDisposable.Add(Disposable.Create(() => _compositePublishers.Remove(stream)));
            return stream;
        }
    }

    private sealed class Publisher<TKey, TValue>(TKey key) : IPublisher<TValue>, IObservable<TValue>
    {
        private readonly Subject<TValue> _subject = new();

        public TKey Key { get; } = key;

        public void OnNext(TValue value) => _subject.OnNext(value);

        public void OnError(Exception error) => _subject.OnError(error);

        public void OnCompleted() => _subject.OnCompleted();

        public IDisposable Subscribe(IObserver<TValue> observer) => _subject.Subscribe(observer);
    }

    private abstract class EventStream<TValue> : IEventStream<TValue>
    {
        private readonly Subject<TValue> _subject = new();

        public CompositeDisposable CompositeDisposable { get; } = [];

        public IDisposable Subscribe(IObserver<TValue> observer) => _subject.Subscribe(observer);

        public void Dispose()
        {
            // Leaves the channels first, because an event that reached the disposed subject would
            // throw into the publisher's OnNext.
            CompositeDisposable.Dispose();
            _subject.Dispose();
        }

        /// <summary>
        /// The subject also receives completion and errors, so one publisher that ends will end the
        /// stream for its other channels.
        /// </summary>
        protected void Join(IObservable<TValue> publisher) => CompositeDisposable.Add(publisher.Subscribe(_subject));
    }

    private sealed class SingleKeyEventStream<TKey, TValue> : EventStream<TValue>
    {
        public SingleKeyEventStream(Publisher<TKey, TValue> publisher) => Join(publisher);
    }

    private sealed class KeyFilterEventStream<TKey, TValue>(Func<TKey, bool> keyFilter) : EventStream<TValue>
    {
        public void TryAddPublisher(Publisher<TKey, TValue> publisher)
        {
            if (keyFilter(publisher.Key))
            {
                Join(publisher);
            }
        }
    }
}
