/*
 * Turns each trigger into one call that has the event invoker build and publish its event.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class InvokeGenericGameEventOnTrigger : Component, ITriggerable
{
    [AutoGet]
    internal GenericGameEventInvoker _genericGameEventInvoker = null!;

    public void Trigger() => _genericGameEventInvoker.BuildAndPublish();
}
