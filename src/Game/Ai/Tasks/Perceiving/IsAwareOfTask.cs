/*
 * Compares the agent's awareness of Target with RequiredAwareness, once both are alive and not
 * bleeding out and have their perceiving and perceived sides.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether his awareness of somebody who stands is above a level.</summary>
public sealed class IsAwareOfTask : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> RequiredAwareness { get; init; } = new();

    public override string Label => $"Is Aware Of {Target}";

    /// <summary>
    /// Without a perception the awareness is null, and a comparison with null is false, so an
    /// unperceived target fails whatever the level.
    /// </summary>
    protected override bool Check() =>
        Agent is { Status.IsAliveAndNotBleedingOut: true, Perceiver: { } perceiver }
        && Target.Value is { Status.IsAliveAndNotBleedingOut: true, Perceived: { } target }
        && Agent.PerceptionController.GetCurrentPerceptionOfTarget(perceiver, target)?.Awareness
            > RequiredAwareness.Value;
}
