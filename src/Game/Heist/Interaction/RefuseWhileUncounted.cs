using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Refuses an interaction, and says what is missing, until something has happened often enough. After that it leaves the
/// answer to another verifier; without one there is nothing more to be seen.
/// </summary>
public sealed class RefuseWhileUncounted : Component, IVerifyInteractionCanStart, IVerifyInteractionVisibility
{
    [AutoGet]
    internal NetworkedGenericGameEventTracker _count = null!;

    /// <summary>The texts' keys, for each count from 0 on.</summary>
    [Serialized]
    internal string[] _refusals = [];

    [Serialized]
    internal IVerifyInteractionCanStartContainer _then;

    public string InteractionInProgressText => _then.Result?.InteractionInProgressText ?? "";

    private bool IsRefusing => _count.Value < _refusals.Length;

    public bool VerifyInteractionVisible(Interactor interactor) => IsRefusing || _then.Result is not null;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        if (IsRefusing || _then.Result is not { } next)
        {
            textToDisplay = IsRefusing ? _refusals[_count.Value] : "";
            return false;
        }

        return next.VerifyInteractionCanStart(interactor, out textToDisplay);
    }
}
