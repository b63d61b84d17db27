using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows what the next level of an item brings and costs. It stays open for the one after it.</summary>
public sealed class AsyncUpgradeInventoryPopup : AsyncUIPopup<AsyncUpgradeInventoryPopup.Input, bool>
{
    protected override void OnConfigure(Input input) =>
        Subscriptions.Add(GetComponentsBinder<InventoryInstance>.BindComponents(SceneObject, input.Instance));

    public readonly record struct Input(InventoryInstance Instance) : IHaveAnalyticsId
    {
        public string Id => $"Upgrade_{Instance.Config.Id}";
    }
}
