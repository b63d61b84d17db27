using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Tells a player who looks through somebody else who that is, and when he comes back himself.</summary>
public sealed class SpectationPresenter : MatchWidget, IPresenter<SpectationManager.Model>
{
    /// <summary>The card that says so, with one of the two panels in it.</summary>
    [Serialized]
    internal SceneObject _spectatingLabel = null!;

    [Serialized]
    internal SceneObject _killerPanel = null!;

    [Serialized]
    internal Text _killerName = null!;

    [Serialized]
    internal LocaliseText _killerLevel = null!;

    /// <summary>Left out for anybody but a player.</summary>
    [Serialized]
    internal CharacterPresenter _killerPortrait = null!;

    [Serialized]
    internal SceneObject _weapon = null!;

    [Serialized]
    internal LocaliseText _weaponName = null!;

    [Serialized]
    internal WeaponIconPresenter _weaponIcon = null!;

    [Serialized]
    internal SceneObject _teammatePanel = null!;

    [Serialized]
    internal Text _teammateName = null!;

    [Serialized]
    internal LocaliseText _teammateLevel = null!;

    /// <summary>Stands in whichever of the two panels is shown.</summary>
    [Serialized]
    internal LocaliseText _respawnText = null!;

    [Serialized]
    internal SmartButton _leftButton = null!;

    [Serialized]
    internal SmartButton _rightButton = null!;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    private Respawner? _respawner;
    private (int Seconds, bool IsJammed)? _wait;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(SpectationManager.Model model) =>
        [
            model.SpectationType.Subscribe(OnSpectationTypeChanged),
            model.CurrentSpectatble.Subscribe(_ => OnCurrentSpectatableChanged(model.SpectationType.Value)),
        ];

    internal void UpdateKillerSpectationValues(string name, int level, ShortId weapon)
    {
        (_killerName.Value, _weapon.IsActive) = (name, weapon.IsValid);
        _killerLevel.SetLocaliser("XP_LEVEL".LocaliseFormat(Math.Max(level, 1)));
        _weaponName.SetLocaliser(weapon.IsValid ? weapon.Value!.Localise() : Localiser.Empty);
    }

    internal void UpdateTeammateSpectationValues(string name, int level)
    {
        _teammateName.Value = name;
        _teammateLevel.SetLocaliser("SPECTATING_LEVEL".LocaliseFormat(Math.Max(level, 1)));
    }

    internal void UpdateRespawnTimer(int seconds, bool isJammed)
    {
        if (_wait != (seconds, isJammed))
        {
            _wait = (seconds, isJammed);
            _respawnText.SetLocaliser(
                isJammed ? "RESPAWN_JAMMED".Localise() : "SPECTATING_RESPAWN".LocaliseFormat(seconds)
            );
        }
    }

    internal void OnSpectationTypeChanged(SpectationType type)
    {
        _spectatingLabel.IsActive = type != SpectationType.Default;
        _respawnText.SceneObject.SetParent(
            type == SpectationType.Killer ? _killerPanel : _teammatePanel,
            keepWorldPose: false
        );
        _killerPanel.IsActive = type == SpectationType.Killer;
        _teammatePanel.IsActive = type == SpectationType.Teammate;
        OnCurrentSpectatableChanged(type);
    }

    protected override void Start()
    {
        base.Start();
        _leftButton.OnClickAsObservable().Subscribe(_ => WatchNext(decrement: true)).AddTo(this);
        _rightButton.OnClickAsObservable().Subscribe(_ => WatchNext(decrement: false)).AddTo(this);
        this.Bind(_spectationManager.GetModel()).AddTo(this);
    }

    protected override void Update()
    {
        if (_respawner?.HasValidObject() == true)
        {
            UpdateRespawnTimer(Math.Max(0, (int)MathF.Round(_respawner.RespawnTime)), _respawner.IsHacked);
        }
    }

    private void OnCurrentSpectatableChanged(SpectationType type)
    {
        var fallen = type == SpectationType.Default ? null : _simulationModel.LocalPlayer.Value?.DamageReceiver;
        // In a heist nobody comes back by waiting.
        _respawner = Mode is { PlayerVersusPlayer: true } ? fallen?.Respawner : null;
        _respawnText.SceneObject.IsActive = _respawner is not null;
        if (type == SpectationType.Teammate && _spectationManager.CurrentSpectatable is { } mate)
        {
            UpdateTeammateSpectationValues(_localisation.GetCharacterName(mate.SceneObject), LevelOf(mate));
        }
        else if (type == SpectationType.Killer && fallen?.LastDamageDealer.OrNull() is { } killer)
        {
            var weapon = fallen.DamageDealtById == ShortId.Null ? default : fallen.DamageDealtById;
            UpdateKillerSpectationValues(_localisation.GetCharacterName(killer.SceneObject), LevelOf(killer), weapon);
            _weaponIcon.Bind(weapon);
            var looks = killer.SceneObject.Get<PlayFabDataBehaviour>() is null
                ? default
                : killer.SceneObject.Get<Loadout>()?.GetModel().CharacterShortId.Value ?? default;
            _killerPortrait.SceneObject.IsActive = looks.IsValid;
            _killerPortrait.Bind(looks);
        }
    }

    private void WatchNext(bool decrement) =>
        _spectationManager.SpectateNext(_simulationModel.LocalPlayerTeam.Value.Id, decrement, SpectationType.Teammate);

    private static int LevelOf(Component character) =>
        character.SceneObject.Get<PlayFabDataBehaviour>()?.GetModel().Level.Value ?? 1;
}
