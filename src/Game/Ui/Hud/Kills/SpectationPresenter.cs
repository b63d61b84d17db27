using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What a dead player sees: who killed him, or whom he is watching, and when he comes back.</summary>
public sealed class SpectationPresenter : MatchWidget
{
    [Serialized]
    internal SceneObject _panel = null!;

    [Serialized]
    internal LocaliseText _caption = null!;

    [Serialized]
    internal Text _name = null!;

    [Serialized]
    internal LocaliseText _level = null!;

    [Serialized]
    internal SceneObject _weapon = null!;

    [Serialized]
    internal LocaliseText _weaponName = null!;

    [Serialized]
    internal WeaponIconPresenter _weaponIcon = null!;

    [Serialized]
    internal LocaliseText _respawnText = null!;

    [Serialized]
    internal SceneObject _switches = null!;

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

    private (Component? Subject, ShortId Weapon, bool IsTeamMate)? _shown;
    private (int Seconds, bool IsJammed)? _wait;

    /// <param name="level">Null for somebody who is no player.</param>
    internal void Show(LocalisationKey caption, Color color, string name, int? level, ShortId weapon = default)
    {
        _caption.SetLocalisationKey(caption);
        (_caption.Text.Color, _name.Value, _name.SceneObject.Parent!.IsActive) = (color, name, name.Length > 0);
        _level.SetLocaliser(
            level is { } known
                ? (_switches.IsActive ? "SPECTATING_LEVEL" : "XP_LEVEL").LocaliseFormat(Math.Max(known, 1))
                : Localiser.Empty
        );
        _weaponName.SetLocaliser(weapon.IsValid ? weapon.Value!.Localise() : Localiser.Empty);
        (_weapon.IsActive, _panel.IsActive) = (weapon.IsValid, true);
    }

    internal void ShowWait(int seconds, bool isJammed)
    {
        if (_wait != (seconds, isJammed))
        {
            _wait = (seconds, isJammed);
            _respawnText.SetLocaliser(
                isJammed ? "RESPAWN_JAMMED".Localise() : "SPECTATING_RESPAWN".LocaliseFormat(seconds)
            );
        }
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        _respawnText.SceneObject.IsActive = mode.PlayerVersusPlayer;
        _leftButton.OnClickAsObservable().Subscribe(_ => WatchNext(decrement: true)).AddTo(this);
        _rightButton.OnClickAsObservable().Subscribe(_ => WatchNext(decrement: false)).AddTo(this);
    }

    protected override void Update()
    {
        if (Mode is not { } mode)
        {
            return;
        }

        if (mode.CurrentState != MatchMode.State.InProgress || FallenPlayer() is not { } fallen)
        {
            (_panel.IsActive, _shown) = (false, null);
            return;
        }

        Follow(fallen);
        if (fallen.Respawner is { } respawner)
        {
            ShowWait(Math.Max(0, (int)MathF.Round(respawner.RespawnTime)), respawner.IsHacked);
        }
    }

    private DamageReceiver? FallenPlayer() =>
        _simulationModel.LocalPlayer.Value
            is { DamageReceiver: { Object.IsValid: true, NumDeaths: > 0 } receiver } player
        && player.CharacterStateMachine?.GetSimulationOutput().CurrentState
            is CharacterState.Dying
                or CharacterState.Dead
            ? receiver
            : null;

    private void Follow(DamageReceiver fallen)
    {
        var isTeamMate = _spectationManager.CurrentSpectationtype == SpectationType.Teammate;
        var killer =
            fallen.LastDamageDealer is { Object.IsValid: true } dealer && dealer.SceneObject != fallen.SceneObject
                ? dealer
                : null;
        Component? subject = isTeamMate ? _spectationManager.CurrentSpectatable : killer;
        var weapon =
            isTeamMate || killer is null || fallen.DamageDealtById == ShortId.Null ? default : fallen.DamageDealtById;
        if (_shown == (subject, weapon, isTeamMate))
        {
            return;
        }

        (_shown, _switches.IsActive) = ((subject, weapon, isTeamMate), isTeamMate);
        _weaponIcon.Bind(weapon);
        Show(
            isTeamMate ? "SPECTATING_LABEL"
                : killer is null ? "DIED_LABEL"
                : "KILLER_LABEL",
            isTeamMate ? UiColors.Accent : UiColors.Danger,
            subject is null ? "" : _localisation.GetCharacterName(subject.SceneObject),
            subject?.SceneObject.Get<PlayFabDataBehaviour>()?.GetModel().Level.Value,
            weapon
        );
    }

    private void WatchNext(bool decrement) =>
        _spectationManager.SpectateNext(_simulationModel.LocalPlayerTeam.Value.Id, decrement, SpectationType.Teammate);
}
