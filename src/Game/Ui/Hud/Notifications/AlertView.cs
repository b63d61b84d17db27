using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>One line of news about the players at a time.</summary>
public sealed class AlertView : Component, IPlayerAlerts
{
    private const float ShutWidth = 15;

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

    private readonly Queue<string> _alertQueue = [];

    public void CreatePlayerJoinedAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_JOINED".LocaliseFormat(displayName));

    public void CreatePlayerLeftAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_LEFT".LocaliseFormat(displayName));

    public void CreatePlayerDownedAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_DOWNED".LocaliseFormat(displayName));

    public void CreatePlayerEnteredCustodyAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_CUSTODY".LocaliseFormat(displayName));

    public void CreateItemLootedAlert(LocalisationKey itemName, int itemQuantity, bool passedBetweenPlayers)
    {
        var key = (passedBetweenPlayers, itemQuantity > 1) switch
        {
            (true, true) => "ALERT_LOOT_RECEIVED_MULTIPLE",
            (true, false) => "ALERT_LOOT_RECEIVED_ONE",
            (false, true) => "ALERT_LOOT_TAKEN_MULTIPLE",
            _ => "ALERT_LOOT_TAKEN_ONE",
        };

        // A table is cleared faster than its alerts are read.
        if (
            _localisation.Localise(key.LocaliseFormat(itemName, itemQuantity)) is var alert
            && !_alertQueue.Contains(alert)
        )
        {
            _alertQueue.Enqueue(alert);
        }
    }

    public void CreateBonusLootItemAlert(int cashValue) => CreateAlert("ALERT_BONUS_LOOT".LocaliseFormat(cashValue));

    public void CreateCasingModeAlert() => CreateAlertIfQuiet("ALERT_NO_SUSPICIOUS_ACTIONS");

    public void CreateSafeRobbedAlert() => CreateAlertIfQuiet("ALERT_SAFE_ROBBED");

    public void CreateAlert(ILocaliser alert) => _alertQueue.Enqueue(_localisation.Localise(alert));

    protected override void Update()
    {
        if (!_alertRectTransform.SceneObject.IsActive && _alertQueue.TryDequeue(out var alert))
        {
            Show(alert);
        }
    }

    private void CreateAlertIfQuiet(string key)
    {
        if (_alertQueue.Count == 0 && !_alertRectTransform.SceneObject.IsActive)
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
        Tween
            .Sequence()
            .Append(line.TweenSizeDelta(open, _alertOpenSeconds))
            .Insert(_alertDuration - _alertCloseSeconds, line.TweenSizeDelta(shut, _alertCloseSeconds))
            .OnComplete(blink.Kill)
            .OnComplete(() => _alertRectTransform.SceneObject.IsActive = false)
            .SetTarget(this);
    }

    [Inject]
    private void Announce(Locator<IPlayerAlerts> locator) => locator.SetInstance(this);
}
