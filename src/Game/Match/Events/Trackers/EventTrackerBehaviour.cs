using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Turns the match's events into the steps of one count.</summary>
public interface IProvideTrackerEvents
{
    IObservable<int> GetEventCountStream(NetworkId characterId);
}

/// <summary>Lets a side job's events through, or not, by what match this is.</summary>
public interface IFilterEventStream
{
    IObservable<T> ApplyFilter<T>(
        IObservable<T> events,
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    );
}

/// <summary>Is asked at each of a side job's events whether it counts.</summary>
public interface IValidateEvents
{
    bool EventValid();
}

/// <summary>Sums up, on the authority, what the tracker beside it yields until the match is decided. All peers see the sum.</summary>
public sealed partial class EventTrackerBehaviour : NetworkBehaviour, IPostInject
{
    /// <summary>Whether it counts for its own object from the start, without being asked to.</summary>
    [Serialized]
    internal bool _specializationTracker;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private IDisposable? _eventSubscription;

    [Networked(nameof(Mirror))]
    public partial int CurrentEvents { get; private set; }

    public ReactiveProperty<int> CurrentEventsObservable { get; } = new();
    public bool TrackEventsAfterMatchEndConditionsMet { get; set; }

    public void StartTrackingSpec() => StartTrackingScore(Object.Id);

    /// <summary>Counts for that character from now on, beginning at 0.</summary>
    public void StartTrackingScore(NetworkId characterId)
    {
        if (HasStateAuthority)
        {
            Count(StreamOf(characterId));
        }
    }

    /// <summary>The same, but of events that pass all filters and validators on this object.</summary>
    public void StartTrackingSideJob(
        NetworkId characterId,
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    )
    {
        if (!HasStateAuthority)
        {
            return;
        }

        var steps = StreamOf(characterId);
        foreach (var filter in SceneObject.GetAll<IFilterEventStream>())
        {
            steps = filter.ApplyFilter(steps, matchConfig, matchMode, matchInstanceData, matchInput);
        }

        var validators = SceneObject.GetAll<IValidateEvents>();
        Count(steps.Where(_ => validators.TrueForAll(static validator => validator.EventValid())));
    }

    /// <summary>Counts no further. The count stays as it is.</summary>
    public void StopTracking()
    {
        _eventSubscription?.Dispose();
        _eventSubscription = null;
    }

    void IPostInject.PostInject() => StopAtMatchEndAsync().Forget();

    protected override void Spawned()
    {
        Mirror();
        if (_specializationTracker)
        {
            StartTrackingSpec();
        }
    }

    protected override void Despawned() => StopTracking();

    private IObservable<int> StreamOf(NetworkId characterId)
    {
        var tracker =
            SceneObject.Get<IProvideTrackerEvents>()
            ?? throw new InvalidOperationException(
                $"{SceneObject.Scene?.Name}.{Name}.EventTrackerBehaviour could not find component implementing IProvideTrackerEvents on the same SceneObject."
            );
        return tracker.GetEventCountStream(characterId);
    }

    private void Count(IObservable<int> steps)
    {
        StopTracking();
        CurrentEvents = 0;
        _eventSubscription = steps.Subscribe(step => CurrentEvents += step);
    }

    private void Mirror() => CurrentEventsObservable.Value = CurrentEvents;

    private async Task StopAtMatchEndAsync()
    {
        var match = await _matchModeLocator.ToTask(DestroyToken);
        match.MatchEndConditionsMet.Subscribe(_ => { }, OnMatchDecided).AddTo(this);
    }

    private void OnMatchDecided()
    {
        if (!TrackEventsAfterMatchEndConditionsMet)
        {
            StopTracking();
        }
    }
}
