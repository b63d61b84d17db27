/*
 * Holds back the start of the match until the injected objective director reports that the level's
 * objectives are spawned.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class ObjectivesSpawnedMatchStartCondition : Component, IMatchStartCondition
{
    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    public bool CheckMatchStarted(MatchMode matchMode) => _levelObjectiveDirector.SpawnedObjectives;
}
