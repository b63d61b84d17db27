using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A step by which a new player is led through the game. Its name is its id.</summary>
public sealed class TutorialMilestoneAsset : DataAsset, IHaveShortId, IHaveDependencies<TutorialMilestoneAsset>
{
    public ShortId ShortId => Name;

    /// <summary>Without it, the completion is saved along with the next that has it.</summary>
    [field: Serialized]
    public bool SaveWhenComplete { get; init; }

    [field: Serialized]
    public TutorialMilestoneAsset[] Dependencies { get; init; } = [];

    /// <summary>Whether marketing counts it as the end of the tutorial.</summary>
    [field: Serialized]
    public bool WriteCompleteTutorialEvent { get; init; }

    public IEnumerable<TutorialMilestoneAsset> GetDependencies() => Dependencies;

    public bool Equals(TutorialMilestoneAsset? other) => other is not null && ShortId == other.ShortId;
}
