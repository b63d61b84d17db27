using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>A track as a whole: what waits on it, and its season.</summary>
public sealed class ProgressionTrackPresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal NotificationPipPresenter? _unclaimedRewards;

    [Serialized]
    internal ProgressionTrackStatePresenter? _state;

    [Serialized]
    internal LocaliseText? _seasonNumber;

    [Serialized]
    internal CountdownDateTimePresenter? _seasonEnd;

    /// <summary>Its true object shows in the last weeks: before them a countdown would only hurry.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter? _endsSoon;

    /// <summary>Its true object shows while the season runs, and something can be bought in it.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isOpen;

    private static readonly TimeSpan LastWeeks = TimeSpan.FromDays(28);

    [Inject]
    private NotificationPipsFacade _notificationPips = null!;

    [Inject]
    private PlayFabTimeFacade _time = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model)
    {
        if (_unclaimedRewards.IsAlive())
        {
            yield return _unclaimedRewards.Bind(_notificationPips.GetNotificationPip(model));
        }

        if (_state.IsAlive())
        {
            yield return _state.Bind(modelObservable: model.GetProgressionTrackState(_time));
        }

        if (_seasonEnd.IsAlive())
        {
            yield return _seasonEnd.Bind(model.Config.SeasonEndTime);
        }

        if (_endsSoon.IsAlive())
        {
            yield return _endsSoon.Bind(
                _time
                    .CurrentTime.Select(now => model.Config.SeasonEndTime - now)
                    .Select(left => left > TimeSpan.Zero && left < LastWeeks)
                    .DistinctUntilChanged()
            );
        }

        if (_isOpen.IsAlive())
        {
            yield return _isOpen.Bind(
                _time
                    .CurrentTime.Select(now => now >= model.Config.SeasonStartTime && now < model.Config.SeasonEndTime)
                    .DistinctUntilChanged()
            );
        }

        _seasonNumber.OrNull()?.SetLocaliser("TESSEL_PASS_SEASON_TITLE".LocaliseFormat(model.Config.SeasonNumber));
    }
}

public sealed class ProgressionTrackStatePresenter : StateActivateSceneObjectPresenter<ProgressionTrackState>;

/// <summary>Shows a track's levels from the first look on: a hundred of them with their pictures take a moment to make.</summary>
public sealed class ProgressionTrackLevelsPresenter : AppearingPresenter<ProgressionTrackComponent>
{
    [Serialized]
    internal ProgressionTrackLevelModelCollectionPresenter _levels = null!;

    protected override void OnAppeared(ProgressionTrackComponent model)
    {
        if (_levels.SubPresenterCount == 0)
        {
            _levels.Bind(model.GetLevelModels());
        }
    }
}

/// <summary>The levels of a track in their order, or from the last to the first.</summary>
public sealed class ProgressionTrackLevelModelCollectionPresenter
    : CollectionPresenter<LevelModel, ProgressionTrackLevelModelPresenter>
{
    [field: Serialized]
    public bool ReverseOrder { get; set; }

    public override int Compare(LevelModel? x, LevelModel? y) =>
        x is null || y is null ? 0
        : ReverseOrder ? y.CompareTo(x)
        : x.CompareTo(y);
}
