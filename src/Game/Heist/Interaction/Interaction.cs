using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>One thing that can be done to an <see cref="Interactable"/> by holding a button.</summary>
[Serializable]
public sealed class Interaction
{
    public InteractActionType InteractActionType;
    public float InteractionSeconds = 1;

    /// <summary>What the hands do meanwhile; without it they go on with whatever they did last.</summary>
    public AnimationOverrideAsset? Work;

    public IVerifyInteractionVisibilityContainer[] InteractionVisibilityContainers = [];
    public IVerifyInteractionCanStartContainer InteractionCanStartVerifierContainer;

    /// <summary>What its end brings about, in this order.</summary>
    public IInteractionFinishedHandlerContainer[] InteractionFinishedHandlerContainers = [];

    internal IVerifyInteractionCanStart CanStartVerifier => InteractionCanStartVerifierContainer.Result!;

    public bool IsVisible(Interactor interactor)
    {
        foreach (var container in InteractionVisibilityContainers)
        {
            if (container.Result?.VerifyInteractionVisible(interactor) == false)
            {
                return false;
            }
        }

        return true;
    }
}
