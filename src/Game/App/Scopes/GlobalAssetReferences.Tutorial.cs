using Engine.Content;
using RadazUvodarIderezi.Scripts.Lobby;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalAssetReferences
{
    [Serialized]
    internal TutorialMilestoneAsset _tutorialHeistMilestone = null!;

    [Serialized]
    internal TutorialMilestoneAsset[] _tutorialEndMilestones = [];

    /// <summary>Each after its dependencies.</summary>
    [Serialized]
    internal TutorialMilestoneAsset[] _frontendTutorialMilestones = [];

    [Serialized]
    internal TutorialMilestoneAsset[] _upgradeStarterRifleMilestones = [];

    /// <summary>Until it is completed, the game starts into the tutorial heist.</summary>
    public TutorialMilestoneAsset TutorialHeistMilestone => _tutorialHeistMilestone;
}
