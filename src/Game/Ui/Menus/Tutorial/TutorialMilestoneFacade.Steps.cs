using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

public sealed partial class TutorialMilestoneFacade
{
    private static readonly ShortId StarterRifleId = "Drover";

    /// <summary>Spares players the steps that they are past. Call it at each start, with the version of the previous run.</summary>
    public void MigrateTutorialMilestones(string? previousVersion)
    {
        if (previousVersion == "2022.1.0")
        {
            Array.ForEach(globalAssetReferences._frontendTutorialMilestones, milestone => Complete(milestone));
        }

        FixUpgradeStarterRifleMilestone();
    }

    /// <summary>Whoever plays with others is past the heist that every new player starts with.</summary>
    public void SkipHeist() => Complete(globalAssetReferences.TutorialHeistMilestone, force: true);

    /// <summary>Nobody can be shown the first upgrade of a rifle that is upgraded already.</summary>
    public void FixUpgradeStarterRifleMilestone()
    {
        if (!HasLevel0StarterRifle())
        {
            Array.ForEach(
                globalAssetReferences._upgradeStarterRifleMilestones,
                milestone => Complete(milestone, force: true)
            );
        }
    }

    public bool HasLevel0StarterRifle()
    {
        if (!firearmCatalogue.TryGetInstance(StarterRifleId, out var rifle))
        {
            logger.LogCritical("The starter rifle {0} was not found in the inventory.", StarterRifleId);
            return false;
        }

        return rifle.TryGetOrCreateComponent<UpgradableInventoryComponent>(jsonSerializer, out var upgradable)
            ? upgradable.Level.Value == 0
            : throw new InvalidOperationException($"The starter rifle {StarterRifleId} has no upgradable component.");
    }

    public void CompleteOpenSafeMilestone() => CompleteTutorialEndMilestone("Tutorial_04_OpenSafe_End");

    public void CompleteTutorialEndMilestone(string name)
    {
        var milestones = globalAssetReferences._tutorialEndMilestones;
        if (milestones.FirstOrDefault(each => each.Name == name) is { } milestone)
        {
            Complete(milestone);
            return;
        }

        logger.LogError(
            "Cannot CompleteOpenSafeMilestone GlobalAssetReferences TutorialEndMilestones {0}",
            milestones.Length == 0 ? "has no entries" : $"{name} not found"
        );
    }

    [Inject]
    private void Inject(PlayFabInventoryFacade inventory) =>
        inventory.OnSafeOpened.Subscribe(_ => CompleteOpenSafeMilestone());
}
