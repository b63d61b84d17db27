using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The large banner. It shows one message at a time, in their order, and only while the match is played.</summary>
public sealed class NotificationView : MatchWidget, IObjectiveBanner, ICasualtyAlerts, IAlarmBanner, IHeatBanner
{
    [Serialized]
    internal float _notificationDuration = 3;

    [Serialized]
    internal float _openAnimationDuration = 0.15f;

    /// <summary>Seconds that a closing banner takes to fly to its panel.</summary>
    [Serialized]
    internal float _closeAnimationDuration = 0.5f;

    [Serialized]
    internal CanvasGroup _banner = null!;

    [Serialized]
    internal Image _backgroundImage = null!;

    [Serialized]
    internal Color _backgroundDefaultColor;

    [Serialized]
    internal Color _backgroundFlashColor;

    [Serialized]
    internal LocaliseText _headerText = null!;

    [Serialized]
    internal LocaliseText _notificationText = null!;

    [Serialized]
    internal Graphic[] _tintedParts = [];

    [Serialized]
    internal ObjectivePresenter _objectivePresenter = null!;

    [Serialized]
    internal AlertView _alertView = null!;

    [Serialized]
    internal AssaultPresenter _assaultPresenter = null!;

    [Inject]
    private UISounds _uiSounds = null!;

    [Inject]
    private CameraManager _cameraManager = null!;

    private readonly List<(NotificationType Type, ILocaliser Body)> _notificationQueue = [];
    private LevelConfig? _levelConfig;

    public void CreateGenericNotification(NotificationType notificationType, ILocaliser localiser) =>
        _notificationQueue.Add((notificationType, localiser));

    public void CreateLootSecuredNotification(LocalisationKey lootItemName, int cashValueInThousands) =>
        CreateGenericNotification(
            NotificationType.LootSecured,
            "LOOT_SECURED_NOTIFICATION_FORMAT".LocaliseFormat(
                lootItemName,
                CashValueConverter.ConvertToDollars(cashValueInThousands)
            )
        );

    void IObjectiveBanner.ShowObjectiveActivated(LocalisationKey description)
    {
        // One that still waits for its banner has been done meanwhile.
        _notificationQueue.RemoveAll(static waiting => waiting.Type == NotificationType.ObjectiveActivated);
        CreateGenericNotification(NotificationType.ObjectiveActivated, description.Localise());
    }

    void IAlarmBanner.ShowPoliceAlerted(LocalisationKey message) =>
        CreateGenericNotification(NotificationType.PoliceAlerted, message.Localise());

    void IHeatBanner.ShowHeatMilestoneReached(bool isLast) =>
        CreateGenericNotification(
            isLast ? NotificationType.NotorietyMaxed : NotificationType.NotorietyIncreased,
            (isLast ? "NOTORIETY_MAXED_BODY" : "NOTORIETY_INCREASED_BODY").Localise()
        );

    void ICasualtyAlerts.ShowCivilianKilled()
    {
        var cost = _levelConfig?.CleaningCostPerCivilian ?? 0;
        CreateGenericNotification(NotificationType.CivilianKilled, "CIVILIAN_KILLED_DEDUCTION".LocaliseFormat(cost));
        _uiSounds.QueueCivilianKillClip();
    }

    void ICasualtyAlerts.ShowDowned(CharacterModel teamMate) =>
        _alertView.CreatePlayerDownedAlert(teamMate.PlayFabDataModel?.DisplayName.Value ?? "");

    void ICasualtyAlerts.ShowEnteredCustody(CharacterModel teamMate) =>
        _alertView.CreatePlayerEnteredCustodyAlert(teamMate.PlayFabDataModel?.DisplayName.Value ?? "");

    internal void Show(NotificationType type, ILocaliser body)
    {
        var (header, color, hasStinger) = StyleOf(type);
        if (hasStinger)
        {
            _uiSounds.ObjectiveStingerSoundPlayer.Play3D(_cameraManager.MainCamera.Transform.Position);
        }

        if (type == NotificationType.ObjectiveActivated && !_objectivePresenter.SceneObject.IsActive)
        {
            return;
        }

        _headerText.SetLocalisationKey(header);
        _notificationText.SetLocaliser(body);
        Array.ForEach(_tintedParts, part => part.Color = color);
        var banner = _banner.RectTransform;
        (banner.AnchoredPosition, banner.LocalScale, _banner.Alpha) = (Vector2.Zero, new(0.2f, 1, 1), 0);
        _banner.SceneObject.IsActive = true;

        Transform? panel = type switch
        {
            NotificationType.ObjectiveActivated => _objectivePresenter._descriptionText.Transform,
            NotificationType.NotorietyIncreased or NotificationType.NotorietyMaxed => _assaultPresenter.Transform,
            _ => null,
        };
        var closing = panel is not null ? _closeAnimationDuration : _openAnimationDuration;
        var sequence = Tween
            .Sequence()
            .Append(banner.TweenScale(Vector3.One, _openAnimationDuration))
            .Join(_banner.TweenAlpha(1, _openAnimationDuration))
            .Insert(_notificationDuration - closing, _banner.TweenAlpha(0, closing, Ease.InQuad));
        if (panel is not null)
        {
            sequence
                .Insert(_notificationDuration - closing, banner.TweenPosition(panel.Position, closing, Ease.InOutCubic))
                .Insert(_notificationDuration - closing, banner.TweenScale(new(0.5f), closing))
                .OnComplete(
                    type == NotificationType.ObjectiveActivated ? _objectivePresenter.StartOpenPanelTweener : ShowHeat
                );
        }

        Flash(sequence);
        sequence.OnComplete(() => _banner.SceneObject.IsActive = false).SetTarget(this);
    }

    protected override void OnLocated(MatchMode mode, Scope match) => ReadLevel(match).Forget();

    protected override void Update()
    {
        if (
            Mode is { CurrentState: MatchMode.State.InProgress }
            && !_banner.SceneObject.IsActive
            && _notificationQueue is [var next, ..]
        )
        {
            _notificationQueue.RemoveAt(0);
            Show(next.Type, next.Body);
        }
    }

    private static (LocalisationKey Header, Color Color, bool HasStinger) StyleOf(NotificationType type) =>
        type switch
        {
            NotificationType.LootSecured => ("LOOT_SECURED", UiColors.Gold, true),
            NotificationType.ObjectiveActivated => ("OBJECTIVE_ACTIVATED", UiColors.Accent, true),
            NotificationType.PoliceAlerted => ("POLICE_ALERTED", UiColors.Danger, false),
            NotificationType.CivilianKilled => ("CIVILIAN_KILLED", UiColors.Danger, false),
            NotificationType.NotorietyIncreased => ("NOTORIETY_INCREASED_HEADER", UiColors.Danger, true),
            NotificationType.NotorietyMaxed => ("NOTORIETY_MAXED_HEADER", UiColors.Danger, true),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };

    private void ShowHeat()
    {
        _assaultPresenter.UpdateHeatMilestone();
        _assaultPresenter.StartHeatMilestoneBlinkSequence();
    }

    /// <summary>Of the words only the header flashes, so that the message can be read all the time.</summary>
    private void Flash(Sequence banner)
    {
        _backgroundImage.Color = _backgroundDefaultColor;
        var blink = _backgroundImage.TweenColor(_backgroundFlashColor, 0.5f).SetLoops(10, yoyo: true);
        banner
            .Insert(_openAnimationDuration, WordFlash())
            .Insert(_notificationDuration - _openAnimationDuration - 1, WordFlash())
            .OnComplete(blink.Kill);

        Tween WordFlash() => _headerText.Text.TweenAlpha(0, 0.1f).SetLoops(10, yoyo: true);
    }

    [Inject]
    private void Announce(
        Locator<IObjectiveBanner> objectives,
        Locator<ICasualtyAlerts> casualties,
        Locator<IAlarmBanner> alarms,
        Locator<IHeatBanner> heat
    )
    {
        alarms.SetInstance(this);
        heat.SetInstance(this);
        objectives.SetInstance(this);
        casualties.SetInstance(this);
    }

    private async Task ReadLevel(Scope match)
    {
        var config = await match.Resolve<Locator<MatchConfig>>().ToTask(DestroyToken);
        var instance = await match.Resolve<Locator<MatchInstanceData>>().ToTask(DestroyToken);
        _levelConfig = config.GetLevelConfig(instance.Difficulty);
    }
}
