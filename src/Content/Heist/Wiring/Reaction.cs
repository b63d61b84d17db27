using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What happens in a level, on every peer and in this order, whenever the crew causes a signal.</summary>
internal sealed class Reaction
{
    private readonly NetworkedGenericGameEventTracker _count;

    /// <param name="owner">An object for this reaction alone.</param>
    /// <param name="signal">What it waits for.</param>
    public Reaction(SceneObject owner, Signal signal)
    {
        owner.Add<NetworkObject>();
        _count = owner.Add<NetworkedGenericGameEventTracker>();
        owner.Add(new GenericGameEventListener { _genericGameEventTracker = signal.Tracker() });
    }

    /// <param name="door">Opens whichever way it is caused.</param>
    /// <param name="afterCount">How often the signal has to come first.</param>
    public Reaction Open(Door door, int afterCount = 1) =>
        Fire(door.SceneObject.Require<TriggerBehaviour>(), afterCount);

    public Reaction Fire(TriggerBehaviour trigger, int afterCount = 1) =>
        Do(new TriggerOnNetworkValueChanged { _triggerBehaviour = trigger, _leastValue = afterCount });

    /// <summary>It is hidden until then.</summary>
    public Reaction Show(SceneObject thing)
    {
        thing.IsActive = false;
        return Do(new EnableOnNetworkValueChanged { _objectToEnable = thing });
    }

    public Reaction Hide(SceneObject thing) => Do(new DisableOnNetworkValueChanged { _objectToDisable = thing });

    /// <summary>Adds any other reactor.</summary>
    public Reaction Do<T>(T reactor)
        where T : Component, IHandleNetworkValueChanges => Tell(_count.SceneObject.Add(reactor));

    /// <summary>For what stands elsewhere.</summary>
    public Reaction Tell(IHandleNetworkValueChanges thing)
    {
        _count._networkValueChangeHandlers = [.. _count._networkValueChangeHandlers, thing];
        return this;
    }
}
