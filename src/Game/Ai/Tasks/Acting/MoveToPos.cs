/*
 * Turns its parameters into a movement request, which MoveTask then submits until the way is over.
 * CreateRequest settles the path flags and Sprint first, and the updates that follow read Sprint
 * and Crouch again.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class MoveToPos : MoveTask
{
    /// <summary>Read once, at the start.</summary>
    [field: Serialized]
    public Parameter<Vector3> TargetPosition { get; init; } = new();

    /// <summary>Keeps away from known enemies on the way. The agent's <see cref="FlankingLevel"/> overrules it, if it has one.</summary>
    [field: Serialized]
    public Parameter<bool> UseSwatPath { get; init; } = false;

    /// <summary>From all enemies. Overruled likewise.</summary>
    [field: Serialized]
    public Parameter<bool> UseFullFlankSwatPath { get; init; } = false;

    /// <summary>Overruled likewise.</summary>
    [field: Serialized]
    public Parameter<bool> Sprint { get; init; } = false;

    [field: Serialized]
    public Parameter<bool> Walk { get; init; } = false;

    [field: Serialized]
    public Parameter<bool> Crouch { get; init; } = false;

    protected override AiMoveRequest CreateRequest()
    {
        // The comparisons rely on the order of FlankingLevel. FullFlank, for example, sets both
        // path flags and clears Sprint. The results are written into the parameters themselves,
        // because WantsToSprint and Update read Sprint later.
        if (Agent.AiConfigAsset.AiConfig.FlankingLevel is not FlankingLevel.UseBehaviourTreeDefaultValues and var level)
        {
            UseSwatPath.Value = level >= FlankingLevel.SwatPath;
            UseFullFlankSwatPath.Value = level >= FlankingLevel.FullFlank;
            Sprint.Value = level == FlankingLevel.SprintFlank;
        }

        return new(TargetPosition.Value, UseSwatPath.Value, UseFullFlankSwatPath.Value, Walk.Value);
    }

    protected override bool WantsToSprint() => Sprint.Value;

    protected override void Update()
    {
        base.Update();
        // The base update may just have ended the task, hence the look at IsRunning. Sprinting
        // wins where both are set.
        if (IsRunning && Crouch.Value && !Sprint.Value)
        {
            Agent.Resources.GetDirectOutput().Crouching = true;
        }
    }
}
