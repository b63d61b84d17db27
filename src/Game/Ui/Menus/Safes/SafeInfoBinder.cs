using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// Shows the safe in view. When the screen opens and none is, it takes one that is ready, else one that drills, else the
/// first.
/// </summary>
public sealed class SafeInfoBinder : Component, IPostInject
{
    [Serialized]
    internal SafeInfoPresenter _safeInfoPresenter = null!;

    /// <summary>Its false object shows while the player has no safe.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter _hasSafes = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private SafeCatalogue _safeCatalogue = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    [Inject]
    private JsonSerializer _jsonSerializer = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    private bool _hasAppeared;
    private bool _isInSight;

    private ReactiveProperty<InventoryInstance?> Viewed => _globalModel.LoadoutPresetsModel.ViewedInventoryInstance;

    public void PostInject()
    {
        _safeInfoPresenter
            .Bind<InventoryInstance>(modelObservable: Viewed.Where(item => item?.Config is SafeInventoryConfig))
            .AddTo(this);
        _safeCatalogue.AllInstances.ObserveCountChanged(notifyCurrentCount: true).Subscribe(_ => Choose()).AddTo(this);
    }

    protected override void OnEnable() => _hasAppeared = true;

    /// <summary>Screens are put up hidden, and that does not count.</summary>
    protected override void Update()
    {
        if (_hasAppeared)
        {
            _hasAppeared = false;
            _isInSight = true;
            _uiGraphRoot.PreviousProgressionNode = _uiGraphRoot.GetNode("SafeInfo");
            Choose();
        }
    }

    protected override void OnDisable() => _isInSight = false;

    private void Choose()
    {
        _hasSafes.Bind(_safeCatalogue.AllInstances.Count > 0);
        if (_isInSight && (Viewed.Value is not { } viewed || !_safeCatalogue.AllInstances.Contains(viewed)))
        {
            Viewed.Value = _safeCatalogue.AllInstances.OrderBy(Patience).FirstOrDefault() ?? Viewed.Value;
        }

        // What the screen shows by itself has been seen as much as what is clicked.
        if (_isInSight && Viewed.Value is { Config: SafeInventoryConfig } shown)
        {
            _globalModel.ViewedItemsState.SetViewed(shown.NotificationPipPath);
        }
    }

    private int Patience(InventoryInstance safe) =>
        !safe.TryGetOrCreateComponent<DrillableComponent>(_jsonSerializer, out var drill) ? 3
        : drill.IsFinishedDrilling(_time.CurrentTime.Value) ? 0
        : drill.IsDrilling(_time.CurrentTime.Value) ? 1
        : 2;
}
