using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Gives each team of players a <see cref="Score"/>, which outlasts its members.</summary>
public sealed class ScoreKeeper : SimulationBehaviour, IScoreTeams, IProvideModelOutput<ScoreKeeper.Model>
{
    [Serialized]
    internal Score _scorePrefab = null!;

    /// <summary>Points ahead of the others with which a team need not worry.</summary>
    [Serialized]
    internal int _comfortableLead = 1;

    [Inject]
    private ILogger _logger = null!;

    private readonly Dictionary<NetworkTeamId, Score> _scoreLookup = [];
    private readonly Model _model = new();

    /// <summary>The teams' scores. Only the authority has any.</summary>
    public IReadOnlyDictionary<NetworkTeamId, Score> ScoreLookup => _scoreLookup;

    public Model GetModel() => _model;

    /// <summary>Spawns the team's score, whose own listener finds the events by its team.</summary>
    public void LinkTeamScoreToForwardedEvents(NetworkTeamId team, ForwardingGameEventPublisher events)
    {
        if (_scoreLookup.ContainsKey(team))
        {
            _logger.LogWarning("Team has already been added to the scorekeeper");
        }
        else if (HasStateAuthority && !team.IsNPC)
        {
            _scoreLookup[team] = Runner.Spawn(
                _scorePrefab,
                beforeSpawned: score => score.SceneObject.Require<TeamOwner>().Team = team
            )!;
        }
    }

    /// <summary>Adds the score of a team that has none yet, or throws.</summary>
    public void AddTeamScore(NetworkTeamId team, Score.Model score) => _model.ScoreLookup.Add(team, score);

    /// <summary>The teams with the highest score: more than one if they share it.</summary>
    public List<NetworkTeamId> GetTeamWithHighestScore()
    {
        var best = _model.ScoreLookup.Max(team => (int?)team.Value.Score.Value);
        return [.. _model.ScoreLookup.Where(team => team.Value.Score.Value == best).Select(team => team.Key)];
    }

    /// <summary>
    /// From 0 for a team that is not ahead of the others' average to 1 for one with a comfortable lead. Only the authority knows.
    /// </summary>
    public float GetComfort(NetworkTeamId team)
    {
        if (_scoreLookup.Count < 2 || !_scoreLookup.TryGetValue(team, out var own))
        {
            return 0;
        }

        var others = -(float)own.Value;
        foreach (var score in _scoreLookup.Values)
        {
            others += score.Value;
        }

        return Scalars.Clamp01((own.Value - others / (_scoreLookup.Count - 1)) / _comfortableLead);
    }

    internal bool HasAnyTeamReached(int points)
    {
        foreach (var score in _scoreLookup.Values)
        {
            if (score.Value >= points)
            {
                return true;
            }
        }

        return false;
    }

    public sealed class Model
    {
        public ReactiveDictionary<NetworkTeamId, Score.Model> ScoreLookup { get; } = [];
    }
}
