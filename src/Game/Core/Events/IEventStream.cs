namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A consumer's end of one or more channels of the <see cref="PubSub"/>; disposing it leaves them.</summary>
public interface IEventStream<out TValue> : IObservable<TValue>, IDisposable;
