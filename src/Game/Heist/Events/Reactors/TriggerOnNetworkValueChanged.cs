using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class TriggerOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _triggerBehaviour.Trigger();
}
