using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What an agent's team and squad have decided for him, and let him know.</summary>
public sealed class TeamResources
{
    /// <summary>Whom he had better fight, of those of whom his group knows.</summary>
    public AiAgent? RecommendedTarget { get; set; }

    public float RecommendedTargetDesirability { get; set; }

    public WaveDefs.Phase GamePhase { get; set; }

    /// <summary>The others of his group.</summary>
    public List<AiAgent> Teammates { get; } = new(4);

    /// <summary>Those of whom his group knows.</summary>
    public List<AiAgent> Enemies { get; } = new(20);

    public bool IsGroupLeader { get; set; }

    public AiAgent? GroupLeader { get; set; }

    public GroupObjective? GroupObjective { get; set; }

    /// <summary>The cover that is meant for him. He has to give it up himself.</summary>
    public Cover? CurrentCover { get; set; }

    /// <summary>Where his squad leaves.</summary>
    public DespawnPoint? DespawnPoint { get; set; }

    public SquadManager.Squad? Squad { get; set; }

    /// <summary>Leaves alone what somebody else holds.</summary>
    public void UnlockCover(AiAgent agent)
    {
        if (CurrentCover is { } cover && cover.IsLockedBy(agent))
        {
            cover.Unlock(agent);
        }
    }

    public void RemoveFromSquad(AiAgent agent) => Squad?.RemoveMember(agent);

    public void OnDeathReset(AiAgent agent)
    {
        UnlockCover(agent);
        RemoveFromSquad(agent);
    }

    /// <summary>The pool may bring him back as somebody else.</summary>
    public void Reset(AiAgent agent)
    {
        OnDeathReset(agent);
        Teammates.Clear();
        Enemies.Clear();
        (RecommendedTarget, RecommendedTargetDesirability, GamePhase) = (null, 0, WaveDefs.Phase.Invalid);
        (IsGroupLeader, GroupLeader, GroupObjective) = (false, null, null);
        (CurrentCover, DespawnPoint, Squad) = (null, null, null);
    }

    internal void Follow(AiAgent agent, TeamAiManager.Group group)
    {
        Teammates.Clear();
        foreach (var member in group.Groupmates)
        {
            if (member.AiAgent != agent)
            {
                Teammates.Add(member.AiAgent);
            }
        }

        Enemies.Clear();
        Enemies.AddRange(group.KnownEnemies);
    }
}
