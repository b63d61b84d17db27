/*
 * Hides the HUD behind a panel as soon as the match is located and gives it back when the play
 * begins. During the countdown Update works out the seconds left and passes them on to the number
 * and its animation. Once the state reaches InProgress, a flag ends the polling and a tween
 * uncovers the HUD; a mode without a countdown goes straight from one to the other.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Covers the HUD until the play begins, and counts the last seconds down.</summary>
public sealed class MatchStartCountdownScreenPresenter : MatchWidget
{
    private const int FirstNumber = 5;

    [Serialized]
    internal HUDManager _hudManager = null!;

    [Serialized]
    internal CanvasGroup _backgroundPanel = null!;

    [Serialized]
    internal CanvasGroup _textPanel = null!;

    [Serialized]
    internal Text _numberText = null!;

    [Serialized]
    internal RectTransform _flare = null!;

    [Serialized]
    internal float _fadeOutSeconds = 1;

    [Serialized]
    internal float _textFadeInSeconds = 1;

    [Inject]
    private UISounds _uiSounds = null!;

    private bool _flareRotationActivated;
    private bool _textPanelActivated;
    private bool _matchStarted;
    private Tween? _numberChange;

    /// <summary>The number last shown. The sound that starts with the first covers all five.</summary>
    public int CachedCountdownSeconds
    {
        get;
        // Setting the same number again would restart its sound and animation, so the caller
        // compares first. The running animation is killed because two of them would write the same
        // alpha.
        private set
        {
            field = value;
            if (value == FirstNumber)
            {
                _uiSounds.PlayMatchSoundBank("MatchCountdown");
            }

            _numberChange?.Kill();
            _numberChange = StartNumberChangeSequence();
        }
    }

    internal void Cover() => (_backgroundPanel.SceneObject.IsActive, _hudManager.HudScreenCanvasGroupAlpha) = (true, 0);

    internal void UpdateCountdownSeconds(int remaining)
    {
        // The panel starts to fade in one second ahead of the first number: 6 opens it, 5 is the
        // first to be written. If the first value seen is already 4, that call only opens the
        // panel, and the next one with 4 writes the number.
        if (remaining <= FirstNumber + 1 && !_textPanelActivated)
        {
            _textPanelActivated = true;
            _textPanel.TweenAlpha(1, _textFadeInSeconds);
        }
        else if (remaining is >= 1 and <= FirstNumber && remaining != CachedCountdownSeconds)
        {
            (CachedCountdownSeconds, _numberText.Value) = (remaining, $"{remaining}");
        }
    }

    protected override void OnLocated(MatchMode mode, Scope match) => Cover();

    protected override void Update() => CheckStartCountdownScreenDeactivationConditions();

    private void CheckStartCountdownScreenDeactivationConditions()
    {
        if (_matchStarted || Mode is not { } mode)
        {
            return;
        }

        if (mode is { CurrentState: MatchMode.State.Countdown, CountdownSeconds: > 0 })
        {
            if (!_flareRotationActivated)
            {
                _flareRotationActivated = true;
                _flare.TweenLocalRotation(Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(50)), 8);
            }

            // Rounded up, so a number stands for the second still running: 4.2 seconds left show
            // as 5. Zero or less, when the time is up, writes no number.
            UpdateCountdownSeconds(
                (int)MathF.Ceiling(mode.MatchCountdownStartTime + mode.CountdownSeconds - mode.Runner.SimulationTime)
            );
        }
        else if (mode.CurrentState >= MatchMode.State.InProgress)
        {
            _matchStarted = true;
            Tween.Progress(Uncover, _fadeOutSeconds, Tween.DefaultEase).SetUnscaled().SetTarget(this);
        }
    }

    /// <summary>
    /// Lasts 0.9 seconds, 0.1 to appear, 0.3 to stand and 0.5 to fade, so it is over before the
    /// next number is due.
    /// </summary>
    private Tween StartNumberChangeSequence() =>
        Tween
            .Sequence()
            .Append(_numberText.TweenAlpha(1, 0.1f, Ease.OutExpo))
            .AppendInterval(0.3f)
            .Append(_numberText.TweenAlpha(0, 0.5f, Ease.InQuad))
            .SetTarget(this);

    private void Uncover(float progress)
    {
        (_backgroundPanel.Alpha, _backgroundPanel.SceneObject.IsActive) = (1 - progress, progress < 1);
        // The score screen hides the HUD while it is open, and this fade must not bring the HUD
        // back beneath it.
        _hudManager.HudScreenCanvasGroupAlpha = _hudManager.IsScoreScreenOpen ? 0 : progress;
    }
}
