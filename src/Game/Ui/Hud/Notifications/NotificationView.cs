/*
 * Queues messages for the banner and plays them one after another. Other code reaches it through
 * the four interfaces that Announce registers; their methods turn an event into a type and a
 * localised body and add it to _notificationQueue, save for the team-mate alerts, which go
 * straight to the AlertView. Update takes the head of the queue when the banner is free, Show
 * fills in the texts, and OpenWaitClose builds the tween that runs it. Whether the banner is free
 * is read from its scene object being active, so ResetNotification must switch that off before the
 * next message can come.
 */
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

/// <summary>The large banner. It shows one message at a time, in their order, and only while the match is played and seen.</summary>
public sealed class NotificationView : MatchWidget, IObjectiveBanner, ICasualtyAlerts, IAlarmBanner, IHeatBanner
{
    private static readonly LocalisationKey LootSecuredString = "LOOT_SECURED";
    private static readonly LocalisationKey ObjectiveActivatedString = "OBJECTIVE_ACTIVATED";
    private static readonly LocalisationKey PoliceAlertedString = "POLICE_ALERTED";
    private static readonly LocalisationKey CivilianKilledString = "CIVILIAN_KILLED";
    private static readonly LocalisationKey CivilianKilledDeductionString = "CIVILIAN_KILLED_DEDUCTION";
    private static readonly LocalisationKey ObtainedMissionEquipmentString = "OBTAINED_MISSION_EQUIPMENT";
    private static readonly LocalisationKey NotorietyIncreasedHeaderString = "NOTORIETY_INCREASED_HEADER";
    private static readonly LocalisationKey NotorietyIncreasedBodyString = "NOTORIETY_INCREASED_BODY";
    private static readonly LocalisationKey NotorietyMaxedHeaderString = "NOTORIETY_MAXED_HEADER";
    private static readonly LocalisationKey NotorietyMaxedBodyString = "NOTORIETY_MAXED_BODY";

    /// <summary>
    /// Seconds from opening to the end of closing, both included. It has to exceed
    /// _openAnimationDuration by more than a second, as the header's last flash is placed by
    /// counting back from its end.
    /// </summary>
    [Serialized]
    internal float _notificationDuration = 3;

    [Serialized]
    internal float _openAnimationDuration = 0.15f;

    /// <summary>Seconds that a closing banner takes to fly to its panel.</summary>
    [Serialized]
    internal float _closeAnimationDuration = 0.5f;

    /// <summary>The width that the banner needs besides that of its longer text.</summary>
    [Serialized]
    internal float _notificationWidthPadding = 25;

    /// <summary>Shown while there is something to tell.</summary>
    [Serialized]
    internal RectTransform _rectTransform = null!;

    [Serialized]
    internal Image _backgroundImage = null!;

    [Serialized]
    internal Color _backgroundDefaultColor;

    [Serialized]
    internal Color _backgroundFlashColor;

    [Serialized]
    internal LocaliseText _headerText = null!;

    /// <summary>Its rectangle is as wide as a text may be; longer ones shrink.</summary>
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

    [Inject(Optional = true)]
    private LoadingPresenterManager? _loadingScreens;

    /// <summary>
    /// Oldest first. A message leaves it when its turn comes, not when its banner has closed.
    /// </summary>
    private readonly List<(NotificationType Type, ILocaliser Body)> _notificationQueue = [];
    /// <summary>
    /// Null until ReadLevel has both the match's configuration and its instance data.
    /// </summary>
    private LevelConfig? _levelConfig;
    private Tween? _notification;
    /// <summary>
    /// The type shown last. It keeps its value after the banner closes, so it means something only
    /// together with NotificationInProgress.
    /// </summary>
    private NotificationType _shown;

    private bool NotificationInProgress => _rectTransform.SceneObject.IsActive;

    /// <summary>
    /// Only queues; the banner comes in a later Update, when those before it are done.
    /// </summary>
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

    /// <summary>
    /// The deduction is put into the text now, not when the banner opens. Before the level is read
    /// it is given as 0.
    /// </summary>
    public void CreateCivilianKilledNotification() =>
        CreateGenericNotification(
            NotificationType.CivilianKilled,
            CivilianKilledDeductionString.LocaliseFormat(_levelConfig?.CleaningCostPerCivilian ?? 0)
        );

    public void CreateHeatMilestoneReachedNotification() =>
        CreateGenericNotification(NotificationType.NotorietyIncreased, NotorietyIncreasedBodyString.Localise());

    public void CreateMaxHeatMilestoneReachedNotification() =>
        CreateGenericNotification(NotificationType.NotorietyMaxed, NotorietyMaxedBodyString.Localise());

    /// <summary>Takes the banner away, so that the next one may come.</summary>
    public void ResetNotification()
    {
        _notification?.Kill();
        _rectTransform.SceneObject.IsActive = false;
    }

    void IObjectiveBanner.ShowObjectiveActivated(LocalisationKey description)
    {
        // The one before has been done, be it that its banner still waits or that it is there.
        _notificationQueue.RemoveAll(static waiting => waiting.Type == NotificationType.ObjectiveActivated);
        // Both tests are needed: _shown alone may speak of a banner that closed long ago, and a
        // banner of another type is left to finish.
        if (NotificationInProgress && _shown == NotificationType.ObjectiveActivated)
        {
            ResetNotification();
        }

        CreateGenericNotification(NotificationType.ObjectiveActivated, description.Localise());
    }

    void IAlarmBanner.ShowPoliceAlerted(LocalisationKey message) =>
        CreateGenericNotification(NotificationType.PoliceAlerted, message.Localise());

    void IHeatBanner.ShowHeatMilestoneReached(bool isLast)
    {
        if (isLast)
        {
            CreateMaxHeatMilestoneReachedNotification();
        }
        else
        {
            CreateHeatMilestoneReachedNotification();
        }
    }

    /// <summary>
    /// The clip is queued at once, though the banner may still have to wait behind others.
    /// </summary>
    void ICasualtyAlerts.ShowCivilianKilled()
    {
        CreateCivilianKilledNotification();
        _uiSounds.QueueCivilianKillClip();
    }

    /// <summary>
    /// Goes to the AlertView and so neither waits for the banner nor holds it up.
    /// </summary>
    void ICasualtyAlerts.ShowDowned(CharacterModel teamMate) =>
        _alertView.CreatePlayerDownedAlert(teamMate.PlayFabDataModel?.DisplayName.Value ?? "");

    void ICasualtyAlerts.ShowEnteredCustody(CharacterModel teamMate) =>
        _alertView.CreatePlayerEnteredCustodyAlert(teamMate.PlayFabDataModel?.DisplayName.Value ?? "");

    /// <summary>
    /// Expects the banner to be free, which Update makes sure of before it calls.
    /// </summary>
    internal void Show(NotificationType type, ILocaliser body)
    {
        var (header, color, hasStinger) = StyleOf(type);
        if (hasStinger)
        {
            _uiSounds.ObjectiveStingerSoundPlayer.Play3D(_cameraManager.MainCamera.Transform.Position);
        }

        // An objective's banner ends by flying to the objective panel, so without that panel it
        // isn't opened. The message has already left the queue and is dropped; as the banner stays
        // inactive, Update can go on to the next one in the following frame.
        if (type == NotificationType.ObjectiveActivated && !_objectivePresenter.SceneObject.IsActive)
        {
            return;
        }

        // Both texts must be set before OpenWaitClose, which measures them to find the banner's
        // width.
        _headerText.SetLocalisationKey(header);
        _notificationText.SetLocaliser(body);
        Array.ForEach(_tintedParts, part => part.Color = color);
        _rectTransform.SceneObject.IsActive = true;
        _shown = type;
        _notification = OpenWaitClose(type).OnComplete(ResetNotification).SetTarget(this);
    }

    protected override void OnLocated(MatchMode mode, Scope match) => ReadLevel(match).Forget();

    protected override void Update()
    {
        // While any of these fails the messages stay queued in their order. Without a loading
        // screen manager, _loadingScreens is null and the splash test passes. The list pattern
        // also rules out an empty queue, so RemoveAt(0) has something to remove.
        if (
            Mode is { CurrentState: MatchMode.State.InProgress }
            && !NotificationInProgress
            && _loadingScreens is not { IsSplashShown: true }
            && _notificationQueue is [var next, ..]
        )
        {
            _notificationQueue.RemoveAt(0);
            Show(next.Type, next.Body);
        }
    }

    /// <summary>
    /// A new NotificationType needs a line here, or Show throws once its message comes up.
    /// </summary>
    private static (LocalisationKey Header, Color Color, bool HasStinger) StyleOf(NotificationType type) =>
        type switch
        {
            NotificationType.LootSecured => (LootSecuredString, UiColors.Gold, true),
            NotificationType.ObjectiveActivated => (ObjectiveActivatedString, UiColors.Accent, true),
            NotificationType.PoliceAlerted => (PoliceAlertedString, UiColors.Danger, false),
            NotificationType.CivilianKilled => (CivilianKilledString, UiColors.Danger, false),
            NotificationType.ObtainedMissionEquipment => (ObtainedMissionEquipmentString, UiColors.Good, true),
            NotificationType.NotorietyIncreased => (NotorietyIncreasedHeaderString, UiColors.Danger, true),
            NotificationType.NotorietyMaxed => (NotorietyMaxedHeaderString, UiColors.Danger, true),
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };

    /// <summary>The banner grows open, holds and shrinks shut. What belongs to a panel flies there meanwhile.</summary>
    private Sequence OpenWaitClose(NotificationType type)
    {
        (_rectTransform.AnchoredPosition, _rectTransform.LocalScale) = (Vector2.Zero, Vector3.One);
        // The wider text decides, but no more than the body's rectangle. If that is 300 wide,
        // texts of 180 and 400 give 300 + 25 = 325, and texts of 180 and 200 give 200 + 25 = 225.
        var width = Math.Max(_headerText.Text.PreferredWidth, _notificationText.Text.PreferredWidth);
        var open = _rectTransform.SizeDelta with
        {
            X = Math.Min(width, _notificationText.Text.RectTransform.SizeDelta.X) + _notificationWidthPadding,
        };
        // Only the width closes; the height stays as it was laid out.
        var shut = open with { X = 0 };
        _rectTransform.SizeDelta = shut;
        // The words are hidden while the banner is narrower than they are: the callbacks below
        // show them once it is open and hide them again as closing begins.
        SetTextEnabled(false);

        (Transform Panel, Action Arrive)? flight = type switch
        {
            NotificationType.ObjectiveActivated => (_objectivePresenter._descriptionText.Transform, OpenObjective),
            NotificationType.NotorietyIncreased or NotificationType.NotorietyMaxed => (
                _assaultPresenter.Transform,
                ShowHeat
            ),
            _ => null,
        };
        // Closing is counted back from the end, so that every banner lasts _notificationDuration.
        // With the default values a plain one begins to close at 3 - 0.15 = 2.85 seconds, and one
        // that flies to a panel at 3 - 0.5 = 2.5 seconds.
        var closing = flight is null ? _openAnimationDuration : _closeAnimationDuration;
        var closes = _notificationDuration - closing;
        var sequence = Tween
            .Sequence()
            .Append(_rectTransform.TweenSizeDelta(open, _openAnimationDuration))
            .InsertCallback(_openAnimationDuration, () => SetTextEnabled(true))
            .InsertCallback(closes, () => SetTextEnabled(false))
            .Insert(closes, _rectTransform.TweenSizeDelta(shut, closing));
        // Flight and shrinking share the start and length of the closing. The panel's position is
        // read here, as the banner opens, and not at take-off.
        if (flight is { } to)
        {
            sequence
                .Insert(closes, _rectTransform.TweenPosition(to.Panel.Position, closing, Ease.InOutCubic))
                .Insert(closes, _rectTransform.TweenScale(new(0.5f), closing))
                .OnComplete(to.Arrive);
        }

        return Flash(sequence);
    }

    /// <summary>Of the words only the header flashes, so that the message can be read all the time.</summary>
    private Sequence Flash(Sequence banner)
    {
        const float BlinkSeconds = 0.5f;
        // A banner that was killed midway leaves its colour and alpha wherever they stood, so both
        // are set anew before they are tweened.
        _backgroundImage.Color = _backgroundDefaultColor;
        _headerText.Text.Alpha = 1;
        // With the default 3 seconds the background makes 3 / 0.5 = 6 passes, there and back three
        // times, and ends in its default colour. The header flashes from 0.15 to 1.15 seconds and
        // again from 3 - 0.15 - 1 = 1.85 to 2.85 seconds.
        return banner
            .Insert(
                0,
                _backgroundImage
                    .TweenColor(_backgroundFlashColor, BlinkSeconds)
                    .SetLoops((int)(_notificationDuration / BlinkSeconds), yoyo: true)
            )
            .Insert(_openAnimationDuration, WordFlash())
            .Insert(_notificationDuration - _openAnimationDuration - 1, WordFlash());

        // Ten passes of 0.1 seconds make one second; the number is even, so the header ends
        // visible.
        Tween WordFlash() => _headerText.Text.TweenAlpha(0, 0.1f).SetLoops(10, yoyo: true);
    }

    private void SetTextEnabled(bool enable) => _headerText.Text.Enabled = _notificationText.Text.Enabled = enable;

    private void OpenObjective()
    {
        _objectivePresenter.StartOpenPanelTweener();
        _objectivePresenter.StartIconJumpTweener();
    }

    private void ShowHeat()
    {
        _assaultPresenter.UpdateHeatMilestone();
        _assaultPresenter.StartHeatMilestoneBlinkSequence();
    }

    /// <summary>
    /// Puts this view into the locators through which others find the banner, as CashGrabTask does
    /// with IObjectiveBanner.
    /// </summary>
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

    /// <summary>
    /// Runs unawaited from OnLocated, since either locator may be filled only later. DestroyToken
    /// ends the waiting when the view is destroyed.
    /// </summary>
    private async Task ReadLevel(Scope match)
    {
        var config = await match.Resolve<Locator<MatchConfig>>().ToTask(DestroyToken);
        var instance = await match.Resolve<Locator<MatchInstanceData>>().ToTask(DestroyToken);
        _levelConfig = config.GetLevelConfig(instance.Difficulty);
    }
}
