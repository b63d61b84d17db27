using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.SideJobs;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Progression;

public sealed class SideJobStatePresenter : StateActivateSceneObjectPresenter<SideJobState>;

/// <summary>What a side job asks for and what it pays.</summary>
public sealed class SideJobComponentPresenter : InventoryComponentPresenter<SideJobComponent>
{
    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal SideJobStatePresenter _statePresenter = null!;

    [Serialized]
    internal CurrencyGroupPresenter _currencyGroupPresenter = null!;

    [Serialized]
    internal NotificationPipPresenter? _notificationPipPresenter;

    [Serialized]
    internal Image _iconImage = null!;

    [Serialized]
    internal GenericDictionary<SideJobCategory, Sprite> _iconDictionary = [];

    /// <summary>By the ids of jobs for which their group's icon would say little.</summary>
    [Serialized]
    internal GenericDictionary<string, Sprite> _ownIcons = [];

    [Inject]
    private SideJobConfigCatalogue _sideJobConfigCatalogue = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    [Inject]
    private AnimatedReactivePropertyFactory _animations = null!;

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    [Inject]
    private ILogger _logger = null!;

    protected override IEnumerable<IDisposable> BindComponent(SideJobComponent component)
    {
        var job = component.Instance;
        if (!job.TryGetComponent<TrackerComponent>(out var tracker))
        {
            _logger.LogError("Missing component: TrackerComponent");
            yield break;
        }

        yield return component
            .SideJobConfigId.ToTuple(tracker.Required)
            .Subscribe(asked => Describe(asked.Item1, asked.Item2));
        yield return _statePresenter.Bind(
            _animations.GetAnimatedReactiveProperty(component.GetState(_time.CurrentTime))
        );
        yield return component
            .RewardId.ToTuple(component.RewardCount)
            .Subscribe(reward =>
            {
                if (Enum.TryParse<CurrencyCode>(reward.Item1, out var currency))
                {
                    _currencyGroupPresenter.Bind(new PlayFabStoreConfig.CurrencyGroup(currency, reward.Item2));
                }
            });
        if (_notificationPipPresenter.IsAlive())
        {
            yield return _notificationPipPresenter.Bind(_notificationPipsFacade.GetNotificationPip(component));
            yield return _notificationPipsFacade.DismissSideJobNotificationPipsOnDisable(SceneObject, component);
        }
    }

    private void Describe(string id, int required)
    {
        _descriptionText.SetLocaliser(new LocalisationKey(id).LocaliseFormat(required));
        if (
            _ownIcons.TryGetValue(id, out var icon)
            || (
                _sideJobConfigCatalogue.TryGetSideJob(id, out var config)
                && _iconDictionary.TryGetValue(config.SideJobCategory, out icon)
            )
        )
        {
            _iconImage.Sprite = icon;
        }
    }
}

/// <summary>How far a side job has come. What a match has added glides in.</summary>
public sealed class TrackerComponentPresenter : InventoryComponentPresenter<TrackerComponent>
{
    [Serialized]
    internal LocaliseText _progressText = null!;

    [Serialized]
    internal FillBar _progressSlider = null!;

    [Inject]
    private AnimatedReactivePropertyFactory _animations = null!;

    protected override IEnumerable<IDisposable> BindComponent(TrackerComponent component) =>
        [_animations.GetAnimatedReactiveProperty(component.ProgressionState).SubscribeGliding(this, Show)];

    private void Show(float count, int required)
    {
        _progressSlider.Value = count / Math.Max(1, required);
        _progressText.SetLocaliser("SIDE_JOB_PROGRESS".LocaliseFormat((int)count, required));
    }
}
