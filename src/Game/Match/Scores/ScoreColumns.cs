using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The columns of a match mode's scoreboard, from the left. It gives each hero his cells when he joins a team.</summary>
public sealed class ScoreColumns : Component, IScoreTeams
{
    [Serialized]
    internal ScoreBehaviour[] _scoreBehaviourTemplates = [];

    public IReadOnlyList<ScoreBehaviour> ScoreBehaviourTemplates => _scoreBehaviourTemplates;

    void IScoreTeams.SpawnScoreBehaviours(NetworkTeamId team, TeamMember member)
    {
        foreach (var (index, template) in _scoreBehaviourTemplates.Index())
        {
            member.Runner.Spawn(
                template,
                beforeSpawned: score =>
                    (score.CharacterNetworkId, score.CharacterNetworkTeamId, score.SortOrder) = (
                        member.Object.Id,
                        team,
                        index
                    )
            );
        }
    }
}
