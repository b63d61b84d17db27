/*
 * Connects the watched character to the whole HUD. BindInternal binds the presenters to the parts
 * of the character's model and hands back what undoes each binding. Its last entry runs Pull in
 * every LateUpdate, which reads the simulation's output and passes it to the views that are drawn
 * from it. Some widgets, such as the hit marker and the reticle, are served both ways.
 * HasNoticeOver stands apart and only compares a rectangle with the notices on the screen.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Time;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The root of the HUD: binds its widgets to the watched character, and feeds its views once in a frame.</summary>
public sealed class HUDCharacterPresenter : CharacterWidget
{
    [AutoGet]
    internal Canvas _canvas = null!;

    [AutoGet]
    internal HUDManager _hudManager = null!;

    [AutoGet]
    internal MarkerRoom _markerRoom = null!;

    [Serialized]
    internal SceneObject _hudMarkerParent = null!;

    /// <summary>What is told in the middle of the view for a moment.</summary>
    [Serialized]
    internal RectTransform[] _notices = [];

    /// <summary>The counters of ammunition, one for each firearm slot.</summary>
    [Serialized]
    internal AmmoPresenter[] _ammoPresenter = [];

    /// <summary>
    /// Paired by position with the character's firearm render models, so the order set in the scene
    /// matters.
    /// </summary>
    [Serialized]
    internal WeaponPresenter[] _weaponPresenter = [];

    [Serialized]
    internal ShortIdLocalisationPresenter _firearmNamePresenter = null!;

    [Serialized]
    internal HealthAndArmourBarPresenter _healthAndArmourBarPresenter = null!;

    [Serialized]
    internal HealthAndArmourTextPresenter _healthAndArmourTextPresenter = null!;

    [Serialized]
    internal BleedOutPresenter _bleedOutPresenter = null!;

    [Serialized]
    internal ReticlePresenter _reticlePresenter = null!;

    [Serialized]
    internal ReticleSpreadPresenter _reticleSpreadPresenter = null!;

    [Serialized]
    internal AutoFirePresenter _autoFirePresenter = null!;

    [Serialized]
    internal StealthIndicatorView _stealthIndicatorView = null!;

    [Serialized]
    internal HitMarkerView _hitMarkerView = null!;

    [Serialized]
    internal ReceivedDamageIndicatorsView _receivedDamageIndicatorsView = null!;

    [Serialized]
    internal DamagePopupsView _damagePopupsView = null!;

    [Serialized]
    internal DamageTintView _damageTintView = null!;

    [Serialized]
    internal DamageBleedEffect _damageBleedEffect = null!;

    [Serialized]
    internal InteractionView _interactionView = null!;

    [Serialized]
    internal InteractionButtonsPresenter _interactionButtonsPresenter = null!;

    [Serialized]
    internal LootInventoryPresenter _lootInventoryPresenter = null!;

    [Serialized]
    internal InventoryItemPresenter _inventoryItemPresenter = null!;

    [Inject]
    private NetworkRunner _networkRunner = null!;

    public SceneObject HUDMarkerParent => _hudMarkerParent;
    public MarkerRoom MarkerRoom => _markerRoom;
    public InteractionView InteractionView => _interactionView;
    public HUDManager HUDManager => _hudManager;
    public Canvas Canvas => _canvas;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        // This method is an iterator: nothing is bound until the caller steps through it. The
        // interaction view is only initialised here and adds nothing to dispose.
        if (model.InteractorModel is { } interactor)
        {
            _interactionView.Initialize(interactor);
        }

        // Zip stops at the shorter side: with two counters and one ammunition model the second
        // counter stays unbound, and without a loadout none is bound.
        foreach (var (presenter, ammo) in _ammoPresenter.Zip(model.LoadoutModel?.AmmoModels ?? []))
        {
            yield return presenter.Bind(ammo);
        }

        foreach (
            var (presenter, firearm) in _weaponPresenter.Zip(model.CharacterRenderRootModel?.FirearmRenderModels ?? [])
        )
        {
            yield return presenter.Bind(firearm);
        }

        // Without a loadout the name presenter is given null, which its Bind has to accept.
        yield return _firearmNamePresenter.Bind(model.LoadoutModel?.FirearmShortId);
        yield return _healthAndArmourBarPresenter.Bind(model.HitPointsModel);
        yield return _healthAndArmourTextPresenter.Bind(model.HitPointsModel);
        yield return _bleedOutPresenter.Bind(model);
        yield return _reticlePresenter.Bind(model);
        yield return _reticleSpreadPresenter.Bind(model.FirearmSimulatorModel);
        yield return _autoFirePresenter.Bind(model.AutoFireModel);
        yield return _interactionButtonsPresenter.Bind(model.InteractorModel);
        yield return _lootInventoryPresenter.Bind(model.LootInventoryModel);
        yield return _inventoryItemPresenter.Bind(model);
        yield return _hitMarkerView.Bind(model.DamageDealerModel);
        // Comes last, so that Pull does not run before the widgets above are bound, and in
        // LateUpdate, once the frame's Update calls are done.
        yield return Streams.EveryFrame(FramePhase.LateUpdate).Subscribe(_ => Pull(model));
    }

    /// <summary>Whether a marker with its distance below it would be half hidden, and so had better be gone meanwhile.</summary>
    /// <param name="marker">In pixels.</param>
    internal bool HasNoticeOver(Rect marker)
    {
        // The rectangle is stretched downwards by half its height to take in the text. A marker
        // from y 100 to 140 is tested from 80 to 140, so a notice that lies between 85 and 95
        // counts as well.
        var withText = Rect.Between(marker.Min - new Vector2(0, marker.Height / 2), marker.Max);
        foreach (var notice in _notices)
        {
            // A notice that is switched off covers nothing, wherever it lies.
            if (notice.SceneObject.IsActiveInHierarchy && notice.ScreenRect.Overlaps(withText))
            {
                return true;
            }
        }

        return false;
    }

    private void Pull(CharacterModel model)
    {
        // Output is read only while the simulation runs and the character has a state machine.
        // Otherwise the views are not called and keep what they last showed.
        if (
            !_networkRunner.IsAlive()
            || !_networkRunner.IsRunning
            || model.CharacterStateMachine is not { } stateMachine
        )
        {
            return;
        }

        var state = stateMachine.GetSimulationOutput();
        // A character without a firearm simulator gives default values, so that the reticle is
        // still rendered.
        var firearm = model.FirearmSimulator?.GetSimulationOutput() ?? default;
        if (model.StealthIndicator is { } stealth)
        {
            _stealthIndicatorView.Render(stealth.GetRenderOutput());
        }

        if (model.Interactor is { } interactor)
        {
            _interactionView.Render(interactor.GetRenderOutput(), state);
        }

        _bleedOutPresenter.Render(state);
        _reticlePresenter.Render(firearm);
        if (model.DamageDealer?.GetSimulationOutput() is { } dealt)
        {
            _hitMarkerView.Render(dealt);
            _damagePopupsView.Render(dealt, firearm);
        }

        if (model.DamageReceiver?.GetSimulationOutput() is { } received)
        {
            _receivedDamageIndicatorsView.Render(received);
            _damageTintView.Render(received);
            _damageBleedEffect.Render(received, state);
        }

        // Outside the checks above, as the groups must follow the state whatever parts the
        // character lacks.
        _hudManager.Render(state);
    }
}
