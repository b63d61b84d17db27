/*
 * Opens and closes the score tables by a toggle or their close button, and closes them by itself
 * when the mode is in any state but InProgress. Each of these ways ends in SetOpen, which sets the
 * flag, freezes or frees the input and starts a fade. Show applies the steps of that fade to the
 * tables and, reversed, to the HUD.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The tables of the running match. They take the HUD's place, and the player's hands off his character.</summary>
public sealed class ScoreScreenPresenter : MatchWidget, IScoreScreen
{
    [Serialized]
    internal CanvasGroup _canvasGroup = null!;

    [Serialized]
    internal HUDManager _hudManager = null!;

    [Serialized]
    internal LocaliseText _title = null!;

    [Serialized]
    internal LocaliseText _description = null!;

    [Serialized]
    internal KillDeathStatsPresenter _ownStats = null!;

    [Serialized]
    internal SmartButton _closeButton = null!;

    [Serialized]
    internal float _fadeInSeconds = 0.5f;

    [Serialized]
    internal float _fadeOutSeconds = 0.5f;

    [Inject]
    private FreezeInput _freezeInput = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private Tween? _fade;

    /// <summary>False from the moment at which it begins to fade out.</summary>
    public bool CanvasGroupVisible { get; private set; }

    public void ToggleScoreScreen()
    {
        // A toggle during a fade is ignored, so quick presses cannot make the tables flicker.
        // Update calls SetOpen directly, so the end of play closes them even in the middle of
        // fading in.
        if (_fade is not { IsActive: true })
        {
            SetOpen(!CanvasGroupVisible);
        }
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        _title.SetLocalisationKey(mode.MatchInput.MatchmakingQueueEntry.MatchmakingQueueName);
        _description.SetLocalisationKey(mode.MatchModeDescription);
        _closeButton
            .OnClickAsObservable()
            .Where(_ => CanvasGroupVisible)
            .Subscribe(_ => ToggleScoreScreen())
            .AddTo(this);
        // The local player may be missing or change, so the stats are bound to a stream of his
        // models and not to one model. The type argument picks which of the two bindings is meant.
        _ownStats
            .Bind<DamageDealer.Model>(_simulationModel.LocalPlayer.Select(player => player?.DamageDealerModel))
            .AddTo(this);
        _ownStats
            .Bind<DamageReceiver.Model>(_simulationModel.LocalPlayer.Select(player => player?.DamageReceiverModel))
            .AddTo(this);
    }

    protected override void Update()
    {
        if (CanvasGroupVisible && Mode is { CurrentState: not MatchMode.State.InProgress })
        {
            SetOpen(false);
        }
    }

    private void SetOpen(bool isOpen)
    {
        CanvasGroupVisible = isOpen;
        // Closing the tables must not unfreeze the game while the settings screen is still open.
        _freezeInput.FreezeAndPauseGame(isOpen || _hudManager.IsSettingsScreenOpen);
        _fade?.Kill();
        // Starts from the present alpha, so a fade cut off halfway turns back from there without a
        // jump.
        _fade = Tween
            .To(
                () => _canvasGroup.Alpha,
                Show,
                isOpen ? 1 : 0,
                isOpen ? _fadeInSeconds : _fadeOutSeconds,
                Ease.InOutSine
            )
            .SetUnscaled()
            .SetTarget(this);
    }

    /// <summary>
    /// The two alphas add up to 1: with the tables at 0.3 the HUD stands at 0.7. At 0 the tables'
    /// object is switched off altogether.
    /// </summary>
    private void Show(float alpha) =>
        (_canvasGroup.Alpha, _canvasGroup.SceneObject.IsActive, _hudManager.HudScreenCanvasGroupAlpha) = (
            alpha,
            alpha > 0,
            1 - alpha
        );
}
