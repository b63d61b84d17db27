using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Lobby;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Belongs to the screen on which skill points are spent: once that is seen, they are no news any more.</summary>
public sealed class SkillPointsSeen : Component
{
    [Inject]
    private NotificationPipsFacade _pips = null!;

    // Not as it is enabled, since screens are put up hidden. It is updated again each time that it comes into sight.
    protected override void Update()
    {
        PauseUpdates();
        _pips.DismissSkillPoints();
    }
}
