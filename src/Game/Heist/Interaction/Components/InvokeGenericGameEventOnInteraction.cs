/*
 * Builds and publishes a game event when an interaction finishes, which Interactable reports to
 * its handlers on the authority only.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class InvokeGenericGameEventOnInteraction : Component, IInteractionFinishedHandler
{
    [AutoGet]
    internal GenericGameEventInvoker _genericGameEventInvoker = null!;

    public void OnInteractionFinish(Interactor? interactor) => _genericGameEventInvoker.BuildAndPublish();
}
