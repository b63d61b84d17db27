/*
 * When triggered, sets whether the interactable may be used to a fixed value, so repeated triggers
 * do not toggle it.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class ChangeInteractionStateOnTrigger : Component, ITriggerable
{
    [AutoGet]
    internal Interactable _interactable = null!;

    [Serialized]
    internal bool _interactionState;

    public void Trigger() => _interactable.Enabled = _interactionState;
}
