using System.Diagnostics;
using System.Reactive.Disposables;
using Engine.Diagnostics;

namespace Engine.Time;

/// <summary>Calls whoever works in a phase of the frame. One who throws is logged and the frame goes on.</summary>
public sealed class FrameLoop
{
    internal static readonly int PhaseCount = Enum.GetValues<FramePhase>().Length;

    private readonly EngineLog _log;
    private readonly Worker[][] _workers = [.. Enumerable.Repeat<Worker[]>([], PhaseCount)];
    private readonly TimeSpan[] _costs = new TimeSpan[PhaseCount];
    private readonly long[] _allocations = new long[PhaseCount];

    internal FrameLoop(EngineLog log) => _log = log;

    /// <summary>The phase that is running; null between frames.</summary>
    public FramePhase? Phase { get; private set; }

    /// <summary>Whether frames are measured for <see cref="CostOf"/> and <see cref="AllocatedIn"/>.</summary>
    public bool IsMeasuring { get; set; }

    /// <summary>The real time that a phase took in the last measured frame.</summary>
    public TimeSpan CostOf(FramePhase phase) => _costs[(int)phase];

    /// <summary>The bytes that a phase allocated in the last measured frame.</summary>
    public long AllocatedIn(FramePhase phase) => _allocations[(int)phase];

    /// <summary>Runs <paramref name="work"/> in every frame, after those who came earlier, until it is disposed.</summary>
    public IDisposable On(FramePhase phase, Action work)
    {
        var worker = new Worker(work);
        _workers[(int)phase] = [.. _workers[(int)phase], worker];
        return Disposable.Create(() =>
        {
            worker.Work = null;
            _workers[(int)phase] = Array.FindAll(_workers[(int)phase], other => other != worker);
        });
    }

    internal void Run()
    {
        for (var phase = 0; phase < _workers.Length; phase++)
        {
            Phase = (FramePhase)phase;
            var (start, bytes) = IsMeasuring
                ? (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread())
                : default;
            foreach (var worker in _workers[phase])
            {
                if (worker.Work is { } work)
                {
                    _log.Guard(work);
                }
            }

            if (start != 0)
            {
                _costs[phase] = Stopwatch.GetElapsedTime(start);
                _allocations[phase] = GC.GetAllocatedBytesForCurrentThread() - bytes;
            }
        }

        Phase = null;
    }

    private sealed class Worker(Action work)
    {
        /// <summary>Null once dismissed, which a phase that is under way has to notice.</summary>
        public Action? Work { get; set; } = work;
    }
}
