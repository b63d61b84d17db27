/*
 * Holds back the start of the match until the injected nav mesh builder reports its scans done.
 */
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class BuildNavMeshStartCondition : Component, IMatchStartCondition
{
    [Inject]
    private LevelNavMeshBuilder _levelNavMeshBuilder = null!;

    public bool CheckMatchStarted(MatchMode matchMode) => _levelNavMeshBuilder.ScansAreDone;
}
