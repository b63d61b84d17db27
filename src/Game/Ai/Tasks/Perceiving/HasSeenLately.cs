using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether he has seen somebody within so many seconds, who may have hidden since.</summary>
public sealed class HasSeenLately : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Seconds { get; init; } = new();

    public override string Label => $"Has Seen {Target} Lately";

    protected override bool Check() =>
        Target.Value is { Status.IsAliveAndNotBleedingOut: true } target
        && Agent.PerceptionController.GetLastView(target, Agent) is { } view
        && Agent.Runner.SimulationTime - view.TimeStamp <= Seconds.Value;
}
