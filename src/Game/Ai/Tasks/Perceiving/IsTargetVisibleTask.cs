/*
 * Asks the perception controller whether the agent sees the target, and answers false while none
 * is set.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether he sees somebody, or did a moment ago.</summary>
public sealed class IsTargetVisibleTask : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> target { get; init; } = new();

    public override string Label => $"Can See {target}";

    protected override bool Check() =>
        target.Value is { } whom && Agent.PerceptionController.IsTargetVisible(whom, Agent);
}
