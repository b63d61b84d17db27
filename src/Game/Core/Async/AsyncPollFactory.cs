namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Makes polls, and stops them all when it is disposed.</summary>
public sealed class AsyncPollFactory : IDisposable
{
    private readonly List<AsyncPoll> _polls = [];

    /// <summary>A poll that is not running yet.</summary>
    public AsyncPoll Create(Func<CancellationToken, Task> pollFunction, TimeSpan interval)
    {
        var poll = new AsyncPoll(pollFunction, interval) { Disposed = ended => _polls.Remove(ended) };
        _polls.Add(poll);
        return poll;
    }

    public void Dispose() => _polls.ForEach(poll => poll.StopPolling());
}
