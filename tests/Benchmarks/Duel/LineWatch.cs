using Engine.Physics;
using Support;

namespace Benchmarks;

/// <summary>What a bad line does to two guests: where one is put back, and how he moves on the other's screen.</summary>
internal sealed class LineWatch(MatchPlayer shooter, MatchPlayer runner)
{
    /// <summary>Metres between where one went and where he is; he may gain a part of that by changing his pace.</summary>
    private const float LeastPutBack = 0.05f;

    /// <summary>Metres by which the way of one frame differs from that of the last. A sprinter who stalls makes 0.1.</summary>
    private const float LeastJerk = 0.05f;

    private readonly CharacterController _own = runner.Hero.Require<CharacterController>();
    private readonly CharacterController _seen = shooter.Sees(runner).Require<CharacterController>();
    private LineReport _report;
    private int _frames;
    private int _tick;
    private MotionState _place;
    private MotionState _shown;
    private Vector3 _stride;

    public void Begin() => (_report, _frames) = (default, 0);

    public LineReport End() => _report with { Lateness = _report.Lateness / _frames };

    /// <summary>After each frame.</summary>
    public void Note()
    {
        var (tick, place, shown) = (runner.Runner.Tick, _own.FixedData, _seen.RenderData);
        var expected = _place.Position + place.RealVelocity * ((tick - _tick) * runner.Runner.DeltaTime);
        var putBack = place.Teleports == _place.Teleports ? Vector3.Distance(place.Position, expected) : 0;
        var stride = shown.Teleports == _shown.Teleports ? shown.Position - _shown.Position : _stride;
        _frames++;
        _report = new(
            0,
            0,
            _report.Lateness + shooter.Runner.SimulationRenderTime - shooter.Runner.InterpolationRenderTime,
            _report.TimesPutBack + (putBack > LeastPutBack ? 1 : 0),
            Math.Max(_report.FurthestPutBack, putBack),
            _report.Jerks + (Vector3.Distance(stride, _stride) > LeastJerk ? 1 : 0)
        );
        (_tick, _place, _shown, _stride) = (tick, place, shown, stride);
    }
}

/// <param name="Seen">Hits that the shooter saw.</param>
/// <param name="NotCounted">Those among them that his host did not count in the same tick.</param>
/// <param name="Lateness">Seconds from what the shooter sees of others to his own present.</param>
/// <param name="TimesPutBack">How often the runner was.</param>
/// <param name="FurthestPutBack">Metres.</param>
/// <param name="Jerks">Frames in which the runner, as the shooter sees him, goes on otherwise than before.</param>
internal readonly record struct LineReport(
    int Seen,
    int NotCounted,
    double Lateness,
    int TimesPutBack,
    float FurthestPutBack,
    int Jerks
);
