using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Tells the player how it has ended for him: with a rain of cash, or behind bars.</summary>
public sealed class MatchEndResultsScreenPresenter : MatchWidget, IMatchOutputCalculatedHandler
{
    private const float CaptionSeconds = 0.85f;
    private const float VerdictTime = 1.85f;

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
    internal SceneObject _pvpScores = null!;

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

    public void OnMatchOutputCalculated(MatchOutput matchOutput)
    {
        if (matchOutput.MatchSummaryModel is not { } summary || Mode is not { } mode)
        {
            return;
        }

        var hasWon = summary.LocalPlayerMatchOutcome == MatchOutcome.Victory;
        if (mode.MatchModeCategory != MatchModeCategory.Heist)
        {
            _soundManager.ReleaseAllAudioSources();
            Tween
                .Call(
                    VerdictTime,
                    () => _uiSounds.PlayObjectiveClipSoundBank(hasWon ? "AnnouncerVictory" : "AnnouncerDefeat")
                )
                .SetUnscaled()
                .SetTarget(this);
        }

        _uiSounds.PlayMatchSoundBank(hasWon ? "MatchVictory" : "MatchDefeat");
        var standing = Standing.Of(summary.MatchResults.TeamScoreLookup, summary.LocalPlayerTeam);
        Show(summary.LocalPlayerMatchOutcome, mode.PlayerVersusPlayer ? standing : null);
    }

    internal void Show(MatchOutcome outcome, Standing? standing)
    {
        var (key, color) = outcome switch
        {
            MatchOutcome.Victory => ("MATCH_RESULT_VICTORY", UiColors.Gold),
            MatchOutcome.Defeat => ("MATCH_RESULT_DEFEAT", UiColors.Danger),
            MatchOutcome.Tie => ("MATCH_RESULT_TIE", UiColors.Text),
            _ => throw new ArgumentOutOfRangeException(nameof(outcome)),
        };
        _winStatusText.SetLocalisationKey(key);
        Array.ForEach(_tintedParts, part => part.Color = color);
        (_friendlyScoreText.Value, _enemyScoreText.Value) = ($"{standing?.Own}", $"{standing?.Rival}");
        _winStatusText.Transform.LocalScale = _winStatusBackdrop.LocalScale = Vector3.Zero;
        (_backgroundPanel.Alpha, _resultsPanel.IsActive) = (0, true);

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
                () => (_pvpScores.IsActive, _continueButton.SceneObject.Parent!.IsActive) = (standing is not null, true)
            );
        if (outcome == MatchOutcome.Defeat)
        {
            LockUp(outro);
        }

        outro.SetUnscaled().SetTarget(this);
    }

    protected override void OnLocated(MatchMode mode, Scope match)
    {
        _soundManager = match.Resolve<SoundManager>();
        _continueButton.OnClickAsObservable().Subscribe(_ => Mode?.ClientEndMatchAsync()).AddTo(this);
        mode.AddMatchOutputCalculatedHandler(this);
        Disposable.Create(() => mode.RemoveMatchOutputCalculatedHandler(this)).AddTo(this);
    }

    private void LockUp(Sequence outro)
    {
        (_policeSiren.Enabled, _policeSiren.Color) = (true, UiColors.Danger.WithAlpha(0.9f));
        _policeSiren
            .TweenColor(UiColors.Info.WithAlpha(0.9f), 0.6f, Ease.InOutSine)
            .SetLoops(Tween.Endless, yoyo: true)
            .SetUnscaled();
        outro
            .Insert(1.7f, _jailBars.TweenAlpha(1, 0.25f))
            .Insert(VerdictTime, _jailBars.RectTransform.TweenAnchoredPosition(Vector2.Zero, 0.25f, Ease.InOutBounce));
    }
}
