namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// Delays the showing of simulation events just enough to keep their rhythm. The delay grows at once and shrinks only
/// after a quiet while. Keep it in a field.
/// </summary>
public struct RenderDelayer
{
    private const float LatencyDampDelay = 2;
    private const float LatencyDampRate = 0.5f;

    private float _latency;
    private float _lastEventSimulationTime;

    /// <summary>Seconds to wait before showing the event.</summary>
    public float GetRenderDelay(float eventSimulationTime, float renderTime)
    {
        _lastEventSimulationTime = Math.Max(eventSimulationTime, _lastEventSimulationTime);
        var lead = eventSimulationTime - renderTime;
        var target = Math.Max(lead, 0);
        var quiet = renderTime - _lastEventSimulationTime;
        if (quiet > LatencyDampDelay && target < _latency)
        {
            _latency = Math.Max(target, _latency - (quiet * LatencyDampRate - LatencyDampDelay));
        }

        _latency = Math.Max(_latency, Math.Abs(lead));
        return lead + _latency;
    }
}
