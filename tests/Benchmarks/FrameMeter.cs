/*
 * Switches on the measuring of a frame loop and copies the cost of each phase into a list once a
 * frame, from a handler in the destruction phase. Print sums the chosen phases frame by frame
 * before it takes medians and means, so it can be asked for several groupings of the same frames.
 */
using Engine;
using Engine.Time;

namespace Benchmarks;

/// <summary>Notes what each phase of an application's frames costs, from now until it is disposed.</summary>
internal sealed class FrameMeter : IDisposable
{
    private static readonly FramePhase[] Phases = Enum.GetValues<FramePhase>();

    private readonly List<(double Microseconds, long Bytes)[]> _frames = [];
    private readonly FrameLoop _loop;
    private readonly IDisposable _noting;

    public FrameMeter(Application application)
    {
        _loop = application.Loop;
        _loop.IsMeasuring = true;
        _noting = _loop.On(FramePhase.Destruction, Note);
    }

    /// <summary>Of these phases together, or of the whole frame.</summary>
    public void Print(string name, params FramePhase[] phases)
    {
        phases = phases is [] ? Phases : phases;
        // The cast makes the phase an index, which holds as long as the values of the enum run
        // from 0 without gaps. At least one frame must have been noted.
        var times = _frames.Select(frame => phases.Sum(phase => frame[(int)phase].Microseconds)).Order().ToList();
        var bytes = _frames.Select(frame => phases.Sum(phase => frame[(int)phase].Bytes)).Order().ToList();
        Figures.Print($"{name}.median", times[times.Count / 2], "us");
        // Of 200 sorted frames this takes index 198, the second slowest.
        Figures.Print($"{name}.p99", times[times.Count * 99 / 100], "us");
        Figures.Print($"{name}.allocated_median", bytes[bytes.Count / 2], "bytes");
        Figures.Print($"{name}.allocated_mean", bytes.Average(), "bytes");
    }

    /// <summary>
    /// Ends the noting as well as the measuring, while the frames noted so far can still be
    /// printed.
    /// </summary>
    public void Dispose()
    {
        _noting.Dispose();
        _loop.IsMeasuring = false;
    }

    private void Note()
    {
        _frames.Add(
            Array.ConvertAll(
                Phases,
                // This very note is part of the last phase.
                phase =>
                    (
                        _loop.CostOf(phase).TotalMicroseconds,
                        phase == FramePhase.Destruction ? 0 : _loop.AllocatedIn(phase)
                    )
            )
        );
    }
}
