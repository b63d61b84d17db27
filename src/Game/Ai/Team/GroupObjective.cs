using Engine.Content;
using Engine.Scenes;
using static RadazUvodarIderezi.Scripts.Ai.TeamAiManager;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Covers that a group of a team has for its own, as long as there are enough such places for all.</summary>
public sealed class GroupObjective : Component
{
    private readonly List<Group> _usedByGroups = new(5);

    [Serialized]
    internal CoverGroup _coverGroup = null!;

    public int GetUsedCount() => _usedByGroups.Count;

    public bool IsUsedBy(Group group) => _usedByGroups.Contains(group);

    public void UseObjective(Group group)
    {
        if (!IsUsedBy(group))
        {
            _usedByGroups.Add(group);
        }
    }

    public void ReleaseObjective(Group group) => _usedByGroups.Remove(group);

    /// <summary>Null if all are locked.</summary>
    public Cover? GetFreeCover() => Array.Find(_coverGroup.Covers, static cover => !cover.IsLocked);
}

public sealed class GroupObjectiveManager : Component
{
    [Serialized]
    internal GroupObjective[] _groupObjectives = [];

    /// <summary>The one with the fewest users.</summary>
    public GroupObjective? GetFreeObjective() => _groupObjectives.MinBy(static objective => objective.GetUsedCount());
}
