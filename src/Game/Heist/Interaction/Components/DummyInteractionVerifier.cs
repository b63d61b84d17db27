/*
 * Answers whether an interaction may start from a single switch, with a matching text for either
 * answer.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A verifier that is only its texts and a switch, which a count of game events can flip.</summary>
public sealed class DummyInteractionVerifier : Component, IVerifyInteractionCanStart, IHandleNetworkValueChanges
{
    [Serialized]
    internal string _interactionPermittedText = "Hold interact to X";

    [Serialized]
    internal string _interactionDeniedText = "Need X to interact";

    [Serialized]
    internal string _interactionInProgressText = "X";

    /// <summary>
    /// Not networked: each peer flips its own copy when its tracker calls.
    /// </summary>
    [Serialized]
    internal bool _interactionPermitted = true;

    public string InteractionInProgressText => _interactionInProgressText;

    /// <summary>
    /// Flips on each change, whatever the count is: starting from true, the first change forbids
    /// the interaction and the second permits it again.
    /// </summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _interactionPermitted = !_interactionPermitted;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = _interactionPermitted ? _interactionPermittedText : _interactionDeniedText;
        return _interactionPermitted;
    }
}
