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
    [Serialized]
    internal float _alertDuration = 3;

    [Serialized]
    internal float _alertOpenSeconds = 0.35f;

    [Serialized]
    internal float _alertCloseSeconds = 0.35f;

    [Serialized]
    internal CanvasGroup _line = null!;

    [Serialized]
    internal Text _alertText = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    private readonly Queue<string> _alertQueue = [];

    public void CreatePlayerJoinedAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_JOINED".LocaliseFormat(displayName));

    public void CreatePlayerLeftAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_LEFT".LocaliseFormat(displayName));

    public void CreatePlayerEnteredCustodyAlert(string displayName) =>
        CreateAlert("ALERT_PLAYER_CUSTODY".LocaliseFormat(displayName));

    public void CreateAlert(ILocaliser alert) => _alertQueue.Enqueue(_localisation.Localise(alert));

    protected override void Update()
    {
        if (_line.SceneObject.IsActive || !_alertQueue.TryDequeue(out var alert))
        {
            return;
        }

        (_alertText.Value, _line.Alpha, _line.SceneObject.IsActive) = (alert, 0, true);
        Tween
            .Sequence()
            .Append(_line.TweenAlpha(1, _alertOpenSeconds))
            .Insert(_alertDuration - _alertCloseSeconds, _line.TweenAlpha(0, _alertCloseSeconds))
            .OnComplete(() => _line.SceneObject.IsActive = false)
            .SetTarget(this);
    }

    [Inject]
    private void Announce(Locator<IPlayerAlerts> locator) => locator.SetInstance(this);
}
