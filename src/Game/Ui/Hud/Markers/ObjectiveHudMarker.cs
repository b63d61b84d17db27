using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Shows the marker of its spawner during some of the level's objectives, or between two events.</summary>
public sealed class ObjectiveHudMarker
    : ComponentPresenter<LevelObjectiveDirector.Model>,
        IHandleNetworkValueChanges,
        IPostInject
{
    [AutoGet]
    internal HUDMarkerSpawner _hudMarkerSpawner = null!;

    /// <summary>The counts of completed objectives at which it is shown; without any, the count plays no part.</summary>
    [Serialized]
    internal List<int> _activeObjectiveIntegers = [];

    [Serialized]
    internal List<GenericGameEventListener> _activationListeners = [];

    [Serialized]
    internal List<GenericGameEventListener> _deactivationListeners = [];

    [Serialized]
    internal List<EventTrackerBehaviour> _activationEventTrackerBehaviours = [];

    [Serialized]
    internal List<EventTrackerBehaviour> _deactivationEventTrackerBehaviours = [];

    /// <summary>What it points at is done with, whatever the objectives say.</summary>
    private bool _isOver;

    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    public override IEnumerable<IDisposable> BindInternal(LevelObjectiveDirector.Model model) =>
        _activeObjectiveIntegers.Count > 0 && _matchInput.GameMode.IsClientMode()
            ? [model.CompleteObjectiveCount.Subscribe(CheckObjectiveIntegerConditions)]
            : [];

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (_deactivationListeners.Exists(listener => listener.SceneObject == tracker.SceneObject))
        {
            _isOver = true;
            _hudMarkerSpawner.DestroyHudMarker();
        }

        // Whatever began it may come last: a crew has its own order, and who joins late is told in another.
        if (!_isOver && _activationListeners.Exists(listener => listener.SceneObject == tracker.SceneObject))
        {
            _hudMarkerSpawner.SpawnHudMarker();
        }
    }

    // Not at Start, which in a level may come before the injection.
    public void PostInject()
    {
        this.Bind(_levelObjectiveDirector.GetModel());
        foreach (var tracker in _activationEventTrackerBehaviours)
        {
            tracker.CurrentEventsObservable.Subscribe(OnActivationEventListened).AddTo(this);
        }

        foreach (var tracker in _deactivationEventTrackerBehaviours)
        {
            tracker.CurrentEventsObservable.Subscribe(OnDeactivationEventListened).AddTo(this);
        }
    }

    private void OnActivationEventListened(int count) => _hudMarkerSpawner.SpawnHudMarker();

    private void OnDeactivationEventListened(int count) => _hudMarkerSpawner.DestroyHudMarker();

    private void CheckObjectiveIntegerConditions(int completeObjectiveCount)
    {
        if (!_isOver && _activeObjectiveIntegers.Contains(completeObjectiveCount))
        {
            _hudMarkerSpawner.SpawnHudMarker();
        }
        else
        {
            _hudMarkerSpawner.DestroyHudMarker();
        }
    }
}
