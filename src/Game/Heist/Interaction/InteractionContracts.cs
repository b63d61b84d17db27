using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

public interface IVerifyInteractionVisibility
{
    /// <summary>Whether this character may see, and so choose, the interaction at all.</summary>
    bool VerifyInteractionVisible(Interactor interactor);
}

public interface IVerifyInteractionCanStart
{
    /// <summary>The key of the text that is shown during the hold.</summary>
    string InteractionInProgressText { get; }

    /// <summary>Whether a hold may start now. Either way it names the prompt's key, which may be empty.</summary>
    bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay);
}

public interface IInteractionFinishedHandler
{
    /// <summary>
    /// Called on the authority. There is no interactor when a game event has completed the interaction.
    /// </summary>
    void OnInteractionFinish(Interactor? interactor);
}

public readonly record struct IVerifyInteractionVisibilityContainer(
    [field: Serialized] IVerifyInteractionVisibility? Result
);

public readonly record struct IVerifyInteractionCanStartContainer(
    [field: Serialized] IVerifyInteractionCanStart? Result
);

public readonly record struct IInteractionFinishedHandlerContainer(
    [field: Serialized] IInteractionFinishedHandler Result
);
