/*
 * Holds back the start of the match until the injected set piece spawner reports that its set
 * pieces are spawned.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class SetPiecesSpawnedMatchStartCondition : Component, IMatchStartCondition
{
    [Inject]
    private LevelSetPieceSpawner _levelSetPieceSpawner = null!;

    public bool CheckMatchStarted(MatchMode matchMode) => _levelSetPieceSpawner.SpawnedSetPieces;
}
