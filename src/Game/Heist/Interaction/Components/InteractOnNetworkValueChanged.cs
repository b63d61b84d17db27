using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Completes the first interaction, by nobody's hand, whenever a count of game events changes.</summary>
public sealed class InteractOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [AutoGet]
    internal Interactable _interactable = null!;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _interactable.OnInteractionFinish(null, 0);
}
