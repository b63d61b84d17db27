/*
 * Publishes a door-opened event when an interaction finishes, even one completed by nobody's hand;
 * if no publisher was found, nothing is sent.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Match.Events;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class PublishDoorOpenedEventOnInteraction : Component, IInteractionFinishedHandler
{
    [AutoGet]
    internal GameplayEventPublisher? _gameplayEventPublisher;

    public void OnInteractionFinish(Interactor? interactor) =>
        _gameplayEventPublisher?.PublishEvent(new DoorOpenedEvent());
}
