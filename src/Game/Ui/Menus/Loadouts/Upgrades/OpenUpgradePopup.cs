using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Opens the upgrade of the item in view at a click.</summary>
public sealed class OpenUpgradePopup : Component, IPostInject
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Inject]
    private AsyncPopupManager _popups = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public void PostInject() => _smartButton.OnClickAsObservable().Subscribe(_ => Open()).AddTo(this);

    internal void Open()
    {
        if (_globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Value is { } viewed)
        {
            _popups
                .AddToQueue<AsyncUpgradeInventoryPopup, AsyncUpgradeInventoryPopup.Input, bool>(new(viewed))
                .Forget();
        }
    }
}
