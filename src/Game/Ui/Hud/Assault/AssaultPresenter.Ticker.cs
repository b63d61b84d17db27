using Engine.Mathematics;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

// How the panel opens, and what runs through it.
public sealed partial class AssaultPresenter
{
    /// <summary>What moves is painted anew, so the pause runs out in steps.</summary>
    private const float PauseSteps = 24;

    private Color PhaseColor =>
        _currentMissionPhase == MissionPhase.ActiveAssault ? _activeAssaultColor : _defaultColor;

    protected override void Update()
    {
        // Only the host knows how long the pause is; it stays 0 for the others.
        var passed = _phaseManager?.GetRenderOutput().NormalizedLowTensionTime ?? 0;
        _pauseFillImage.FillAmount =
            _currentMissionPhase == MissionPhase.Fallback && passed > 0
                ? MathF.Ceiling((1 - passed) * PauseSteps) / PauseSteps
                : 0;
        if (
            _isLull
            && Application.Clock.Time > _phaseShownAt + SecondsToRead
            && _lullThrottler.TryTick(Application.Clock.DeltaTime)
        )
        {
            ShowLull();
        }

        if (!_scrollActive)
        {
            return;
        }

        var place = _scrollParentRectTransform.AnchoredPosition;
        place.X -= _scrollSpeed * Application.Clock.DeltaTime;
        if (place.X <= -_preferredWidth - OpenSize.X)
        {
            place.X = -OpenSize.X;

            // Whoever looks around may take his time: only that line runs on.
            if (_currentMissionPhase != MissionPhase.Casing && _messageFade is null)
            {
                StandStill();
            }
        }

        _scrollParentRectTransform.AnchoredPosition = place;
    }

    private void EnterNewPhase(bool isFirst)
    {
        _enterNewPhase?.Kill();
        _iconBlink?.Kill();
        _messageIconCanvasGroup.Alpha = 1;
        _messageIconImage.Color = PhaseColor;
        _iconBlink = Tween
            .Sequence()
            .AppendInterval(0.07f)
            .Append(_messageIconCanvasGroup.TweenAlpha(0, 0.001f))
            .AppendInterval(0.04f)
            .SetLoops(22, yoyo: true)
            .SetTarget(this);
        var sequence = Tween.Sequence().AppendInterval(1).AppendCallback(StopMessage);
        if (!isFirst)
        {
            sequence.AppendCallback(ClosePanel).AppendInterval(0.5f);
        }

        _enterNewPhase = sequence
            .AppendCallback(PreparePanel)
            .Append(_messagePanelRectTransform.TweenSizeDelta(OpenSize, PanelSeconds))
            .AppendCallback(StartTicker)
            .SetTarget(this);
    }

    private void StopMessage()
    {
        _backgroundFlash?.Kill();
        _messageFade?.Kill();
        (_messageFade, _scrollActive) = (null, false);
        (_scrollingMessageCanvasGroup.Alpha, _stationaryMessageText.Text.Alpha) = (0, 0);
    }

    private void ClosePanel()
    {
        (_panelOpen, _progressBar.IsActive) = (false, false);
        _messageBackgroundImage.Color = _defaultBackgroundColor;
        _messagePanelRectTransform.TweenSizeDelta(ClosedSize, PanelSeconds).SetTarget(this);
    }

    private void PreparePanel()
    {
        var isAssault = _currentMissionPhase == MissionPhase.ActiveAssault;
        foreach (var part in _tintedParts)
        {
            part.Color = PhaseColor.WithAlpha(part.Color.A);
        }

        _messageIconImage.Sprite = LookOf(_currentMissionPhase).Icon;
        _messagePanelRectTransform.SizeDelta = ClosedSize;
        _messageBackgroundImage.Color = _defaultBackgroundColor;
        _backgroundFlash = _messageBackgroundImage
            .TweenColor(isAssault ? _activeAssaultFlashBackgroundColor : _defaultFlashBackgroundColor, 1)
            .SetLoops(2, yoyo: true)
            .SetTarget(this);
    }

    private void StartTicker()
    {
        var message = "ASSAULT_PRESENTER_SCROLLING_FORMAT".LocaliseFormat(LookOf(_currentMissionPhase).Scrolling);
        _scrollingMessageTextA.SetLocaliser(message);
        _scrollingMessageTextB.SetLocaliser(message);
        _preferredWidth = _scrollingMessageTextA.Text.PreferredWidth;
        _scrollingMessageTextB.Text.RectTransform.AnchoredPosition = new(_preferredWidth, 0);
        _scrollParentRectTransform.AnchoredPosition = Vector2.Zero;
        (_scrollingMessageCanvasGroup.Alpha, _scrollActive, _panelOpen) = (1, true, true);
        _progressBar.IsActive = true;
    }

    private void StandStill()
    {
        _stationaryMessageText.SetLocalisationKey(LookOf(_currentMissionPhase).Stationary);
        _messageFade = Tween
            .Sequence()
            .Append(_scrollingMessageCanvasGroup.TweenAlpha(0, 1))
            .Append(_stationaryMessageText.Text.TweenAlpha(1, 1))
            .OnComplete(() => _scrollActive = false)
            .SetTarget(this);
    }

    private (LocalisationKey Scrolling, LocalisationKey Stationary, Sprite Icon) LookOf(MissionPhase phase) =>
        phase switch
        {
            MissionPhase.Casing => ("SCROLLING_CASING", "STATIONARY_CASING", _casingModeSprite),
            MissionPhase.Stealth => ("SCROLLING_STEALTH", "STATIONARY_STEALTH", _stealthModeSprite),
            MissionPhase.PoliceInbound => (
                "SCROLLING_POLICE_INBOUND",
                "STATIONARY_POLICE_INBOUND",
                _policeNotifiedSprite
            ),
            MissionPhase.ActiveAssault => (
                "SCROLLING_ACTIVE_ASSAULT",
                "STATIONARY_ACTIVE_ASSAULT",
                _activeAssaultSprite
            ),
            MissionPhase.Fallback => ("SCROLLING_FALLBACK", "STATIONARY_FALLBACK", _fallbackSprite),
            _ => throw new ArgumentOutOfRangeException(nameof(phase), phase, null),
        };
}
