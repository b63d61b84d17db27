using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>What keeps a heist quiet is offered to nobody once that is over.</summary>
public sealed class UsableUntilAlarm : Component, IVerifyInteractionVisibility
{
    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    /// <summary>Whether it still helps.</summary>
    public bool IsOffered =>
        !_matchModeLocator.TryGetInstance(out var mode)
        || mode.SceneObject.Get<GlobalHeistAlertness>() is not { Alerted: true };

    public bool VerifyInteractionVisible(Interactor interactor) => IsOffered;
}
