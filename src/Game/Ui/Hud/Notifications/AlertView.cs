using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>One line of news about the players at a time.</summary>
public sealed class AlertView : Component, IPlayerAlerts
{
    private const float ShutWidth = 15;

    /// <summary>Between two times that the radio says whose safe is being emptied.</summary>
    private const float SafeCallSeconds = 20;

    [Serialized]
    internal float _alertDuration = 3;

    [Serialized]
    internal float _alertOpenSeconds = 0.35f;

    [Serialized]
    internal float _alertCloseSeconds = 0.35f;

    [Serialized]
    internal float _typingHeadFadeSeconds = 0.25f;

    /// <summary>The width that the line needs besides that of its text.</summary>
    [Serialized]
    internal float _alertWidthPadding = 35;

    /// <summary>Its pivot is its left edge, and it hides what does not fit in it yet.</summary>
    [Serialized]
    internal RectTransform _alertRectTransform = null!;

    [Serialized]
    internal Image _typingHeadImage = null!;

    [Serialized]
    internal Text _alertText = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    [Inject]
    private UISounds _uiSounds = null!;

    private float _nextSafeCall;
    private readonly Queue<string> _alertQueue = [];
    private Tween? _alert;

    private bool AlertInProgress => _alertRectTransform.SceneObject.IsActive;

    public void CreatePlayerJoinedAlert(string playerName) =>
        CreateAlert("ALERT_PLAYER_JOINED".LocaliseFormat(playerName));

    public void CreatePlayerMissingAlert(string playerName) =>
        CreateAlert("ALERT_PLAYER_MISSING".LocaliseFormat(playerName));

    public void CreatePlayerLeftAlert(string playerName) => CreateAlert("ALERT_PLAYER_LEFT".LocaliseFormat(playerName));

    public void CreatePlayerDownedAlert(string playerName) =>
        CreateAlert("ALERT_PLAYER_DOWNED".LocaliseFormat(playerName));

    public void CreatePlayerEnteredCustodyAlert(string playerName) =>
        CreateAlert("ALERT_PLAYER_CUSTODY".LocaliseFormat(playerName));

    public void CreateItemLootedAlert(LocalisationKey itemName, int itemQuantity, bool passedBetweenPlayers)
    {
        var key = (passedBetweenPlayers, itemQuantity > 1) switch
        {
            (true, true) => "ALERT_LOOT_RECEIVED_MULTIPLE",
            (true, false) => "ALERT_LOOT_RECEIVED_ONE",
            (false, true) => "ALERT_LOOT_TAKEN_MULTIPLE",
            _ => "ALERT_LOOT_TAKEN_ONE",
        };
        var name = ToUpper(_localisation.Localise(itemName.Localise()));
        var alert = _localisation.Localise(key.LocaliseFormat(name, itemQuantity));

        // A table is cleared faster than its alerts are read.
        if (!_alertQueue.Contains(alert))
        {
            CreateAlert(alert, toUpperCase: false);
        }
    }

    public void CreateBonusLootItemAlert(int cashValue) => CreateAlert("ALERT_BONUS_LOOT".LocaliseFormat(cashValue));

    public void CreateCasingModeAlert() => CreateAlertIfQuiet("ALERT_NO_SUSPICIOUS_ACTIONS");

    public void CreateCrewWaitsAlert() => CreateAlert("ALERT_CREW_WAITS".Localise());

    public void CreateSafeRobbedAlert()
    {
        CreateAlertIfQuiet("ALERT_SAFE_ROBBED");
        if (Clock.Time >= _nextSafeCall)
        {
            _nextSafeCall = Clock.Time + SafeCallSeconds;
            _uiSounds.QueueObjectiveClip("SafeUnderAttack");
        }
    }

    public void CreateDrillDoneAlert() => CreateAlert("ALERT_DRILL_DONE".Localise());

    public void CreateHackDoneAlert(string key) => CreateAlert(key.Localise());

    public void CreateTimeShortAlert(int minutesLeft, int missing) =>
        CreateAlert(
            missing > 0
                ? "ALERT_MONEY_SHORT".LocaliseFormat(minutesLeft, missing)
                : "ALERT_TIME_SHORT".LocaliseFormat(minutesLeft)
        );

    public void CreateAlert(string alertText, bool toUpperCase) =>
        _alertQueue.Enqueue(toUpperCase ? ToUpper(alertText) : alertText);

    /// <summary>Takes the line away, so that the next one may come.</summary>
    public void ResetNotification()
    {
        _alert?.Kill();
        _alertRectTransform.SceneObject.IsActive = false;
    }

    protected override void Update()
    {
        if (!AlertInProgress && _alertQueue.TryDequeue(out var alert))
        {
            Show(alert);
        }
    }

    private void CreateAlert(ILocaliser alert) => CreateAlert(_localisation.Localise(alert), toUpperCase: true);

    private string ToUpper(string words) => words.ToUpper(Cultures.Of(Application.Ui.Language));

    private void CreateAlertIfQuiet(string key)
    {
        if (_alertQueue.Count == 0 && !AlertInProgress)
        {
            CreateAlert(key.Localise());
        }
    }

    private void Show(string alert)
    {
        var line = _alertRectTransform;

        (_alertText.Value, _typingHeadImage.Alpha, line.SceneObject.IsActive) = (alert, 1, true);
        var open = line.SizeDelta with { X = _alertText.PreferredWidth + _alertWidthPadding };
        var shut = open with { X = ShutWidth };
        (line.SizeDelta, line.AnchoredPosition) = (shut, line.AnchoredPosition with { X = -open.X / 2 });
        var blink = _typingHeadImage
            .TweenAlpha(0, _typingHeadFadeSeconds, Ease.InOutSine)
            .SetLoops(Tween.Endless, yoyo: true);
        _alert = Tween
            .Sequence()
            .Append(line.TweenSizeDelta(open, _alertOpenSeconds))
            .Insert(_alertDuration - _alertCloseSeconds, line.TweenSizeDelta(shut, _alertCloseSeconds))
            .OnKill(blink.Kill)
            .OnComplete(blink.Kill)
            .OnComplete(ResetNotification)
            .SetTarget(this);
    }

    [Inject]
    private void Announce(Locator<IPlayerAlerts> locator) => locator.SetInstance(this);
}
