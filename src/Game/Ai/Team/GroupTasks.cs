/*
 * Carries what the team has decided from the agent's TeamResources into the parameters of his
 * behaviour. GroupBehaviour only reads and reserves nothing, while FindCovers locks a cover for
 * the agent and records it as his current one.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Who leads his group, and where it has a cover free.</summary>
public sealed class GroupBehaviour : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<bool> IsLeader { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> Leader { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> CoverPosition { get; init; } = new();

    [field: Serialized]
    public Parameter<WaveDefs.Phase> CurrentPhase { get; init; } = new();

    protected override void Start()
    {
        var resources = Agent.TeamResources;
        (IsLeader.Value, Leader.Value) = (resources.IsGroupLeader, resources.GroupLeader);
        CurrentPhase.Value = resources.GamePhase;
        // Without an objective or a free cover, CoverPosition keeps its earlier value.
        if (resources.GroupObjective?.GetFreeCover() is { } cover)
        {
            CoverPosition.Value = cover.Position;
        }

        End(success: true);
    }
}

/// <summary>Takes a cover of his group's place. If all of them are held, he keeps the one that he has.</summary>
public sealed class FindCovers : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> CoverPosition { get; init; } = new();

    protected override void Start()
    {
        var resources = Agent.TeamResources;
        if (resources.GroupObjective is { } objective)
        {
            if (objective.GetFreeCover() is { } cover)
            {
                // UnlockCover works on CurrentCover, so it has to run before the new cover is
                // stored, or the old one would stay locked.
                resources.UnlockCover(Agent);
                resources.CurrentCover = cover;
                cover.Lock(Agent);
                CoverPosition.Value = cover.Position;
            }
            else
            {
                // Changes the phase for this agent alone. It lasts until the phase is written
                // again, as by SetTeamPhase, and GroupBehaviour passes it on at its next run.
                resources.GamePhase = WaveDefs.Phase.Build;
            }
        }

        End(success: true);
    }
}
