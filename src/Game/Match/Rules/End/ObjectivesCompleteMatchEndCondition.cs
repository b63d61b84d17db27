using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Never holds in a level without objectives.</summary>
public sealed class ObjectivesCompleteMatchEndCondition : Component, IMatchEndedCondition
{
    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    public bool CheckMatchEnded() => _levelObjectiveDirector.CheckObjectivesComplete();
}
