using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Delays the start until the loading screen has gone.</summary>
public sealed class DelayMatchStartCondition : Component, IMatchStartCondition
{
    private const float LoadingScreenWaitSeconds = 3;

    public bool CheckMatchStarted(MatchMode matchMode) => matchMode.TimeSinceLaunch > LoadingScreenWaitSeconds;
}
