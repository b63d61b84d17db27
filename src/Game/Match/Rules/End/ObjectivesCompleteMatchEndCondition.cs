using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Ends the match when all objectives are met; never in a level without any.</summary>
public sealed class ObjectivesCompleteMatchEndCondition : Component, IMatchEndedCondition
{
    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    public bool CheckMatchEnded() => _levelObjectiveDirector.CheckObjectivesComplete();
}
