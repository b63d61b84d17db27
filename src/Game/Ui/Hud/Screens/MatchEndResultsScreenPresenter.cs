/*
 * Turns the match output into the closing screen. OnLocated registers for the output and wires the
 * button; OnMatchOver then works out the scores, calls Show and adds the sounds. Show sets the
 * texts and colours at once and leaves the rest to one sequence, which fades the HUD out, brings
 * in the caption, then the cash or the bars, the scores and the button that ends the match.
 * OnMatchOver adds the announcer to the sequence Show returns, so that the voice keeps time with
 * the picture.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Tells the player how it has ended for him: with a rain of cash, or behind bars.</summary>
public sealed class MatchEndResultsScreenPresenter : MatchWidget, IMatchOutputCalculatedHandler
{
    /// <summary>
    /// Counted from the start of the sequence: the caption is at full size after 0.85 seconds, the
    /// scores and the button come at 1.85, and the button may take the focus one beat later, at
    /// 2.1.
    /// </summary>
    private const float CaptionSeconds = 0.85f;
    private const float VerdictTime = 1.85f;
    private const float BeatSeconds = 0.25f;

    /// <summary>Where the jail bars come to rest, in the space of their parent.</summary>
    internal static readonly Vector2 JailBarsShut = new(0, 232.9f);

    [Serialized]
    internal HUDManager _hudManager = null!;

    [Serialized]
    internal SceneObject _resultsPanel = null!;

    [Serialized]
    internal CanvasGroup _backgroundPanel = null!;

    [Serialized]
    internal LocaliseText _winStatusText = null!;

    [Serialized]
    internal RectTransform _winStatusBackdrop = null!;

    [Serialized]
    internal Graphic[] _tintedParts = [];

    [Serialized]
    internal CanvasGroup _pvpScores = null!;

    [Serialized]
    internal Text _friendlyScoreText = null!;

    [Serialized]
    internal Text _enemyScoreText = null!;

    [Serialized]
    internal CanvasGroup _jailBars = null!;

    [Serialized]
    internal SceneObject _cashExplosion = null!;

    [Serialized]
    internal SceneObject _cashRain = null!;

    [Serialized]
    internal Image _policeSiren = null!;

    [Serialized]
    internal SmartButton _continueButton = null!;

    [Inject]
    private UISounds _uiSounds = null!;

    private SoundManager _soundManager = null!;
    private Tween? _outro;

    public void OnMatchOutputCalculated(MatchOutput matchOutput) => OnMatchOver(matchOutput);

    /// <param name="standing">Null where nobody plays against other players.</param>
    internal Sequence Show(MatchOutcome outcome, (string Own, string Rival)? standing)
    {
        _resultsPanel.IsActive = true;
        SetWinStatus(outcome);
        (_friendlyScoreText.Value, _enemyScoreText.Value) = standing ?? ("", "");
        return StartOutroSequence(outcome, showsScores: standing is not null);
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        _soundManager = match.Resolve<SoundManager>();
        _continueButton.OnClickAsObservable().Subscribe(_ => GoOn(mode)).AddTo(this);
        mode.AddMatchOutputCalculatedHandler(this);
        // Undoes the registration when this component goes, so that the mode does not call a
        // screen that is no longer there.
        Disposable.Create(() => mode.RemoveMatchOutputCalculatedHandler(this)).AddTo(this);
    }

    /// <summary>
    /// The button's parent is hidden before the call, which keeps a second click from ending the
    /// match again.
    /// </summary>
    private void GoOn(MatchMode mode)
    {
        // It may take a moment, until he is paid or his guests have looked at their results.
        _continueButton.SceneObject.Parent!.IsActive = false;
        mode.ClientEndMatchAsync();
    }

    private void OnMatchOver(MatchOutput matchOutput)
    {
        // Without a summary there is no outcome to tell, and the HUD stays as it is.
        if (matchOutput.MatchSummaryModel is not { } summary || Mode is not { } mode)
        {
            return;
        }

        _hudManager.CloseSettingsScreen();
        var standing = Standing.Of(summary.MatchResults.TeamScoreLookup, summary.LocalPlayerTeam);
        // A null standing leaves both score texts empty and the score panel switched off.
        var outro = Show(
            summary.LocalPlayerMatchOutcome,
            mode.PlayerVersusPlayer ? standing.Written(mode.MatchModeCategory) : null
        );
        var hasWon = summary.LocalPlayerMatchOutcome == MatchOutcome.Victory;
        // In a heist the match's audio sources are left alone and no announcer is added; the
        // victory or defeat sound below plays in every mode.
        if (mode.MatchModeCategory != MatchModeCategory.Heist)
        {
            _soundManager.ReleaseAllAudioSources();
            outro.InsertCallback(
                VerdictTime,
                () => _uiSounds.PlayObjectiveClipSoundBank(hasWon ? "AnnouncerVictory" : "AnnouncerDefeat")
            );
        }

        _uiSounds.PlayMatchSoundBank(hasWon ? "MatchVictory" : "MatchDefeat");
    }

    private void SetWinStatus(MatchOutcome localPlayerMatchOutcome)
    {
        // An outcome outside these three throws, so a new one needs its caption and colour here.
        var (key, color) = localPlayerMatchOutcome switch
        {
            MatchOutcome.Victory => ("MATCH_RESULT_VICTORY", UiColors.Gold),
            MatchOutcome.Defeat => ("MATCH_RESULT_DEFEAT", UiColors.Danger),
            MatchOutcome.Tie => ("MATCH_RESULT_TIE", UiColors.Text),
            _ => throw new ArgumentOutOfRangeException(nameof(localPlayerMatchOutcome)),
        };
        _winStatusText.SetLocalisationKey(key);
        Array.ForEach(_tintedParts, part => part.Color = color);
    }

    private Sequence StartOutroSequence(MatchOutcome outcome, bool showsScores)
    {
        // An earlier sequence would go on writing the same scales and alphas, so it is stopped
        // before they are reset.
        _outro?.Kill();
        _winStatusText.Transform.LocalScale = _winStatusBackdrop.LocalScale = Vector3.Zero;
        _backgroundPanel.Alpha = 0;
        // The joined tweens start together with the first, each with a length of its own, while
        // the inserted steps lie at fixed times. At 0.85 seconds a victory gets both explosion and
        // rain, a tie only the rain and a defeat neither. The last step gives the button the focus
        // only if nothing else is selected.
        var outro = Tween
            .Sequence()
            .Append(_backgroundPanel.TweenAlpha(1, 1))
            .Join(_hudManager.GameModePanelsCanvasGroup.TweenAlpha(0, 1))
            .Join(Tween.Progress(faded => _hudManager.HudScreenCanvasGroupAlpha = 1 - faded, 0.3f))
            .Join(_winStatusText.Transform.TweenScale(Vector3.One, CaptionSeconds, Ease.OutBack))
            .Join(_winStatusBackdrop.TweenScale(Vector3.One, 0.5f, Ease.OutExpo))
            .InsertCallback(
                CaptionSeconds,
                () =>
                    (_cashExplosion.IsActive, _cashRain.IsActive) = (
                        outcome == MatchOutcome.Victory,
                        outcome != MatchOutcome.Defeat
                    )
            )
            .InsertCallback(
                VerdictTime,
                () =>
                    (_pvpScores.SceneObject.IsActive, _continueButton.SceneObject.Parent!.IsActive) = (
                        showsScores,
                        true
                    )
            )
            .Insert(VerdictTime, _pvpScores.TweenAlpha(1, BeatSeconds))
            .InsertCallback(VerdictTime + BeatSeconds, () => Ui.Focus.Selected ??= _continueButton.Button);
        if (outcome == MatchOutcome.Defeat)
        {
            LockUp(outro);
        }

        // Unscaled, so the screen still plays out while game time is slowed or stopped.
        _outro = outro.SetUnscaled().SetTarget(this);
        return outro;
    }

    private void LockUp(Sequence outro)
    {
        // The siren loops without end and is not part of the sequence, so killing the sequence
        // does not stop it. The check keeps a second defeat from starting another loop on top.
        if (!_policeSiren.Enabled)
        {
            (_policeSiren.Enabled, _policeSiren.Color) = (true, UiColors.Danger.WithAlpha(0.9f));
            _policeSiren
                .TweenColor(UiColors.Info.WithAlpha(0.9f), 0.6f, Ease.InOutSine)
                .SetLoops(Tween.Endless, yoyo: true)
                .SetUnscaled();
        }

        // The bars start to appear at 1.7 seconds and are still fading in when they begin to move
        // at 1.85. They are fully visible at 1.95 and shut at 2.1.
        outro
            .Insert(1.7f, _jailBars.TweenAlpha(1, BeatSeconds))
            .Insert(
                VerdictTime,
                _jailBars.RectTransform.TweenAnchoredPosition(JailBarsShut, BeatSeconds, Ease.InOutBounce)
            );
    }
}
