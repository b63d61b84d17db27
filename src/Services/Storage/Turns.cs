using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;

namespace Services.Storage;

/// <summary>
/// Work that waits for one thread. Next is whoever has had least of its time while others waited, so that one who asks for
/// much, however often, holds up the rest by no more than a single piece of it.
/// </summary>
internal sealed class Turns<TOwner, TWork>
    where TOwner : notnull
{
    private readonly Dictionary<TOwner, Line> _lines = [];
    private readonly PriorityQueue<Line, (TimeSpan Used, long Number)> _next = new();
    private Line? _current;
    private long _currentSince;
    private TimeSpan _least;
    private long _number;
    private bool _isClosed;

    public void Add(TOwner owner, TWork work)
    {
        lock (_lines)
        {
            ObjectDisposedException.ThrowIf(_isClosed, this);
            if (!_lines.TryGetValue(owner, out var line))
            {
                // Whoever comes back has saved up nothing.
                _lines.Add(owner, line = new Line(owner, _least));
                _next.Enqueue(line, (line.Used, _number++));
            }

            line.Works.Enqueue(work);
            Monitor.Pulse(_lines);
        }
    }

    /// <summary>What the thread is to do next, at its owner's cost until <see cref="EndTurn"/>.</summary>
    /// <returns>False if there is nothing; after a wait, there will never be any more.</returns>
    public bool TryTake([MaybeNullWhen(false)] out TWork work, bool waits)
    {
        lock (_lines)
        {
            EndTurn();
            while (_next.Count == 0 && waits && !_isClosed)
            {
                Monitor.Wait(_lines);
            }

            if (!_next.TryDequeue(out _current, out _))
            {
                work = default;
                return false;
            }

            (_least, _currentSince) = (_current.Used, Stopwatch.GetTimestamp());
            work = _current.Works.Dequeue();
            return true;
        }
    }

    public void EndTurn()
    {
        lock (_lines)
        {
            if (_current is not { } line)
            {
                return;
            }

            _current = null;
            line.Used += Stopwatch.GetElapsedTime(_currentSince);
            if (line.Works.Count > 0)
            {
                _next.Enqueue(line, (line.Used, _number++));
            }
            else
            {
                _lines.Remove(line.Owner);
            }
        }
    }

    /// <summary>Takes no more. What waits is still done.</summary>
    public void Close()
    {
        lock (_lines)
        {
            _isClosed = true;
            Monitor.PulseAll(_lines);
        }
    }

    private sealed class Line(TOwner owner, TimeSpan used)
    {
        public TOwner Owner => owner;
        public Queue<TWork> Works { get; } = [];
        public TimeSpan Used { get; set; } = used;
    }
}
