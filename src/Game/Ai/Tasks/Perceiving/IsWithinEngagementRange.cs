/*
 * Compares the agent's distance to the target with MaxEngagementRange from his AI config, where
 * the limit itself still counts as within.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class IsWithinEngagementRange : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> target { get; init; } = new();

    public override string Label => $"{target} Within Engagement Range";

    protected override bool Check() =>
        Agent.DistanceTo(target.Value) <= Agent.AiConfigAsset.AiConfig.MaxEngagementRange;
}
