using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Ends a buff some time after it was last applied or refreshed.</summary>
public sealed class DurationBuffRemoveCondition : BuffComponent, IBuffRemoveCondition, IBuffProgressTracker
{
    /// <summary>Seconds.</summary>
    [field: Serialized]
    public float Duration { get; init; }

    private float EndTime => _buff.StartTime + Duration;

    public bool ShouldBeRemoved() => Runner.SimulationTime >= EndTime;

    public float GetProgress() => Scalars.InverseLerp(_buff.StartTime, EndTime, Runner.SimulationTime);
}
