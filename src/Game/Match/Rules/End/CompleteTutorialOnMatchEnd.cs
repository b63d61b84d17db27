using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A tutorial that has been played to its end, won or lost, is not started again.</summary>
public sealed class CompleteTutorialOnMatchEnd : Component, IMatchStateChangedHandler
{
    [Inject]
    private TutorialMilestoneFacade _milestones = null!;

    [Inject]
    private GlobalAssetReferences _references = null!;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        if (newState == MatchMode.State.DisplayingResults)
        {
            _milestones.Complete(_references.TutorialHeistMilestone);
            KnownPlayer.Remember();
        }
    }
}
