namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A component of the match mode's object that follows the state of the match.</summary>
public interface IMatchStateChangedHandler
{
    void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState);
}
