using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows what the next level of an item brings and costs. It stays open for the one after it.</summary>
public sealed class AsyncUpgradeInventoryPopup : AsyncUIPopup<AsyncUpgradeInventoryPopup.Input, bool>
{
    /// <summary>What the next level changes, while there is one.</summary>
    [Serialized]
    internal SceneObject _changes = null!;

    /// <summary>Says how much reputation the upgrade earns, and leads to where it counts.</summary>
    [Serialized]
    internal SmartButton _goToProgressionTrackButton = null!;

    /// <summary>Leads by itself to where missing copies are sold.</summary>
    [Serialized]
    internal SmartButton _goToCounterButton = null!;

    [Inject]
    private InventoryUpgradeTable _inventoryUpgradeTable = null!;

    [Inject]
    private ProgressionTrackFacade _tracks = null!;

    [Inject]
    private UiGraphRoot _menus = null!;

    protected override void OnConfigure(Input input)
    {
        var instance = input.Instance;
        Subscriptions.Add(GetComponentsBinder<InventoryInstance>.BindComponents(SceneObject, instance));
        Subscriptions.Add(_goToProgressionTrackButton.OnClickAsObservable().Subscribe(_ => GoToProgressionTrack()));
        Subscriptions.Add(_goToCounterButton.OnClickAsObservable().Subscribe(_ => Close(false)));
        if (instance.TryGetComponent<UpgradableInventoryComponent>(out var upgradable))
        {
            Subscriptions.Add(upgradable.Level.Subscribe(level => ShowXp(instance.Config, level)));
        }
    }

    private void ShowXp(InventoryConfig item, int level)
    {
        var hasNext = _inventoryUpgradeTable.TryGetUpgradeData(item, level, out var next);
        _goToProgressionTrackButton.SceneObject.IsActive = hasNext && !_tracks.Primary.IsComplete;
        _changes.IsActive = hasNext;
        if (hasNext)
        {
            _goToProgressionTrackButton.SetText("XP_GRANTED".LocaliseFormat(next.XpGranted));
        }
    }

    private void GoToProgressionTrack()
    {
        _menus.SafeGoToNode(ProgressionTrackFacade.XpProgressionTrackNodeName);
        Close(false);
    }

    public readonly record struct Input(InventoryInstance Instance) : IHaveAnalyticsId
    {
        public string Id => $"Upgrade_{Instance.Config.Id}";
    }
}
