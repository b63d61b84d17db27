using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Something of a level that is on during some of its objectives, or between two events. The authority decides.</summary>
public abstract class ObjectiveSwitch : NetworkBehaviour, IHandleNetworkValueChanges
{
    /// <summary>The counts of completed objectives at which it is on; without any, the count plays no part.</summary>
    [Serialized]
    internal List<int> _activeObjectiveIntegers = [];

    [Serialized]
    internal List<GenericGameEventListener> _activationListeners = [];

    [Serialized]
    internal List<GenericGameEventListener> _deactivationListeners = [];

    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    /// <summary>Ends when it is despawned.</summary>
    protected CompositeDisposable Bindings { get; } = [];

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (!this.HasValidObject() || !HasStateAuthority)
        {
            return;
        }

        if (_deactivationListeners.Exists(listener => listener.SceneObject == tracker.SceneObject))
        {
            Switch(false);
        }
        else if (_activationListeners.Exists(listener => listener.SceneObject == tracker.SceneObject))
        {
            Switch(true);
        }
    }

    protected abstract void Switch(bool isOn);

    protected override void Spawned()
    {
        if (HasStateAuthority && _activeObjectiveIntegers is not [])
        {
            Bindings.Add(
                _levelObjectiveDirector
                    .GetModel()
                    .CompleteObjectiveCount.Subscribe(count => Switch(_activeObjectiveIntegers.Contains(count)))
            );
        }
    }

    protected override void Despawned() => Bindings.Clear();
}
