namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A producer's end of one channel of the <see cref="PubSub"/>.</summary>
public interface IPublisher<in TValue> : IObserver<TValue>;
