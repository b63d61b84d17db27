using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Opens the upgrade of the item in view at a click.</summary>
public sealed class OpenUpgradePopup : Component, IPostInject
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public void PostInject() => _smartButton.OnClickAsObservable().Subscribe(_ => Open()).AddTo(this);

    /// <summary>A fitting has no levels. Those of its firearm unlock it.</summary>
    internal static InventoryInstance? FindUpgradable(LoadoutPresetsModel presets) =>
        presets.ViewedInventoryInstance.Value is { Config: not AttachmentInventoryConfig } viewed
            ? viewed
            : presets.LastViewedFirearmInventoryInstance.Value;

    internal void Open()
    {
        if (FindUpgradable(_globalModel.LoadoutPresetsModel) is { } item)
        {
            _asyncPopupUtils.ShowInventoryUpgradePopup(item).Forget();
        }
    }
}
