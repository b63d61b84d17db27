/*
 * Copies each team's points from the score keeper's model into the results, then adds the teams
 * the keeper finds on top: with 3, 7 and 7, both sevens win.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The highest score wins, and all who share it.</summary>
public sealed class PopulateWinningTeamsBasedOnScore : ResultsRule
{
    [AutoGet]
    internal ScoreKeeper _scoreKeeper = null!;

    protected override void Populate(MatchResults results)
    {
        foreach (var (team, score) in _scoreKeeper.GetModel().ScoreLookup)
        {
            results.TeamScoreLookup.Add(team, score.Score.Value);
        }

        results.WinningTeams.AddRange(_scoreKeeper.GetTeamWithHighestScore());
    }
}
