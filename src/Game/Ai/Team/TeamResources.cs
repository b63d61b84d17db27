using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What an agent's team and squad have decided for him, and let him know.</summary>
public sealed class TeamResources
{
    /// <summary>Those who are on his side, without himself.</summary>
    public List<AiAgent> Teammates { get; } = [];

    public List<AiAgent> Enemies { get; } = [];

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

    public void OnDeathReset(AiAgent agent)
    {
        UnlockCover(agent);
        Squad?.RemoveMember(agent);
    }

    /// <summary>The pool may bring him back as somebody else.</summary>
    public void Reset(AiAgent agent)
    {
        OnDeathReset(agent);
        Teammates.Clear();
        Enemies.Clear();
        (CurrentCover, DespawnPoint, Squad) = (null, null, null);
    }
}
