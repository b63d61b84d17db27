using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Gives the loading screen the time to go.</summary>
public sealed class DelayMatchStartCondition : Component, IMatchStartCondition
{
    private const float LoadingScreenWaitSeconds = 3;

    public bool CheckMatchStarted(MatchMode matchMode) => matchMode.TimeSinceLaunch > LoadingScreenWaitSeconds;
}
