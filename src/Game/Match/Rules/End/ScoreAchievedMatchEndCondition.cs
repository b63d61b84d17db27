/*
 * Asks the score keeper, whose lookup of spawned scores is filled only on the state authority, so
 * elsewhere this stays false.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class ScoreAchievedMatchEndCondition : Component, IMatchEndedCondition
{
    [AutoGet]
    internal ScoreKeeper _scoreKeeper = null!;

    [Serialized]
    internal int _maxScore;

    public bool CheckMatchEnded() => _scoreKeeper.HasAnyTeamReached(_maxScore);
}
