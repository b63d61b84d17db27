/*
 * Passes a tracker's change on to a trigger once the count is high enough.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class TriggerOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    /// <summary>What the count must have come to.</summary>
    [Serialized]
    internal int _leastValue;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        // With a least value of 3, counts of 1 and 2 do nothing, while 3 and 4 each call the
        // trigger.
        if (tracker.Value >= _leastValue)
        {
            _triggerBehaviour.Trigger();
        }
    }
}
