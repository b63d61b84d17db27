using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Succeeds when the way is over, also if there was none.</summary>
public sealed class MoveToPos : ActionTask<AiAgent>
{
    private AiMoveRequest _move = null!;
    private CharacterStateChangeRequest _sprint = null!;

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

    protected override void Start()
    {
        if (Agent.AiConfigAsset.AiConfig.FlankingLevel is not FlankingLevel.UseBehaviourTreeDefaultValues and var level)
        {
            UseSwatPath.Value = level >= FlankingLevel.SwatPath;
            UseFullFlankSwatPath.Value = level >= FlankingLevel.FullFlank;
            Sprint.Value = level == FlankingLevel.SprintFlank;
        }

        _move = new(TargetPosition.Value, UseSwatPath.Value, UseFullFlankSwatPath.Value, Walk.Value);
        _sprint = new(CharacterState.Ready, CharacterState.Sprinting);
    }

    protected override void Update()
    {
        if (_move.HasFinished)
        {
            End(success: true);
            return;
        }

        Agent.Resources.TrySetMovementRequest(_move);
        if (Sprint.Value)
        {
            Agent.Resources.TrySetStateChangeRequest(_sprint);
        }
        else if (Crouch.Value)
        {
            Agent.Resources.GetDirectOutput().Crouching = true;
        }
    }
}
