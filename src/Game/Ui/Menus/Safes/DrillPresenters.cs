using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An object for each state of a safe's drill.</summary>
public sealed class DrillableStatePresenter : InventoryComponentPresenter<DrillableComponent>
{
    [Serialized]
    internal SceneObject _readyToDrillParent = null!;

    [Serialized]
    internal SceneObject _drillingParent = null!;

    [Serialized]
    internal SceneObject _openParent = null!;

    [Inject]
    private DrillableComponentUtils _drillableComponentUtils = null!;

    protected override IEnumerable<IDisposable> BindComponent(DrillableComponent component) =>
        [
            _drillableComponentUtils
                .GetCurrentStateObservable(component)
                .Subscribe(state =>
                {
                    _readyToDrillParent.IsActive = state == DrillableComponent.State.ReadyToDrill;
                    _drillingParent.IsActive = state == DrillableComponent.State.Drilling;
                    _openParent.IsActive = state == DrillableComponent.State.Open;
                }),
        ];
}

/// <summary>The time that a drill still takes, with how much of it is done.</summary>
public sealed class DrillableCountdownPresenter : InventoryComponentPresenter<DrillableComponent>
{
    [Serialized]
    internal CountdownDateTimePresenter _countdownDateTimePresenter = null!;

    [Serialized]
    internal FillBar? _done;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    protected override IEnumerable<IDisposable> BindComponent(DrillableComponent component)
    {
        yield return component.DrillEndTime.Subscribe(end =>
            _countdownDateTimePresenter.SceneObject.IsActive = end is not null
        );
        yield return _countdownDateTimePresenter.Bind(
            component.DrillEndTime.Where(end => end is not null).Select(end => end!.Value)
        );
        if (_done.IsAlive())
        {
            var whole = ((SafeInventoryConfig)component.Instance.Config).DrillTime;
            yield return component
                .DrillEndTime.CombineLatest(_time.CurrentTime, (end, now) => end is null ? 0 : 1 - (end - now) / whole)
                .Subscribe(share => _done.Value = (float)(share ?? 0));
        }
    }
}

/// <summary>How long the whole drill of a safe takes.</summary>
public sealed class TimeToDrillPresenter : ComponentPresenter<InventoryConfig>
{
    [AutoGet]
    internal Text _text = null!;

    [Serialized]
    internal HumanReadableTimeSpan.DisplayStyle _displayStyle;

    [Inject]
    private HumanReadableTimeSpan _humanReadableTimeSpan = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        if (model is SafeInventoryConfig safe)
        {
            _humanReadableTimeSpan.SetHumanReadableTimeSpan(_text, safe.DrillTime, _displayStyle);
        }

        return [];
    }
}

/// <summary>What it costs now to open a safe at once.</summary>
public sealed class SkipDrillCostPresenter : InventoryComponentPresenter<DrillableComponent>
{
    [AutoGet]
    internal CurrencyGroupPresenter _currencyGroupPresenter = null!;

    [Inject]
    private DrillableComponentUtils _drillableComponentUtils = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IEnumerable<IDisposable> BindComponent(DrillableComponent component)
    {
        var price = _drillableComponentUtils.GetSkipDrillCostObservable(component);
        yield return _currencyGroupPresenter.Bind(model: price);
        yield return price
            .ToTuple(_globalModel.PlayerCurrencyModel.GetBalance(CurrencyCode.GO))
            .Subscribe(pair =>
                _currencyGroupPresenter._text.Color = pair.Item2 < pair.Item1.amount ? UiColors.Danger : UiColors.Text
            );
    }
}

/// <summary>Ends a drill at once, for the gold that the rest of it costs. Who is short of that is offered some.</summary>
public sealed class SkipDrillSafeButtonPresenter : InventoryComponentPresenter<DrillableComponent>
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    [Inject]
    private PlayFabInventoryFacade _playFabInventoryFacade = null!;

    [Inject]
    private DrillableComponentUtils _drillableComponentUtils = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    protected override IEnumerable<IDisposable> BindComponent(DrillableComponent component)
    {
        var price = _drillableComponentUtils.GetSkipDrillCostObservable(component);
        yield return _asyncButton.BindClick(() => Skip(component.Instance, price.Value));
    }

    private async Task Skip(InventoryInstance safe, PlayFabStoreConfig.CurrencyGroup price)
    {
        if (await _purchaseManager.CanAttemptPurchase(PurchaseManager.PurchaseType.SafeSkipDrill, safe, price))
        {
            _globalTweenQueue.AddToQueue(
                await _playFabInventoryFacade.SkipDrillSafe(new() { InstanceId = safe.ItemInstance.ItemInstanceId })
            );
        }
    }
}
