/*
 * Starts the hints of the HintSystemManager on its own object when the match enters a phase of
 * waiting, and stops them when it leaves those phases.
 */
using Engine.Scenes;
using Legacy.Texts;

namespace Legacy.Arcade.Match;

/// <summary>Has whoever waits for the others read what to do.</summary>
internal sealed class LobbyHints : Component
{
    private bool _areShown;

    public ArcadeEyes Eyes { get; set; } = null!;

    protected override void Update()
    {
        var areWanted = Eyes.Guest?.Phase is MatchPhase.Joining or MatchPhase.Lobby or MatchPhase.Versus;
        if (_areShown == areWanted || SceneObject.Get<HintSystemManager>() is not { } hints)
        {
            return;
        }

        // Noted only once a manager has been found, so one that is added late still gets its call.
        _areShown = areWanted;
        if (areWanted)
        {
            hints.StartShowingPersonalHints();
        }
        else
        {
            hints.StopShowingHints();
        }
    }
}
