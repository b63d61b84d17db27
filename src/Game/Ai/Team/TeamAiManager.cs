/*
 * Keeps teams, their groups and their lists of enemies in step as agents come and go, and runs the
 * recurring team pass. Update starts a pass with UpdateTeamAi, which renews centres and known
 * enemies, merges groups and queues the teams. The following updates take one team each from the
 * queue and let its TeamBehaviour hand out targets. Register and Unregister must be called in
 * pairs with the same team and isAi.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Knows on the authority who is in which team, in small groups that share what they notice. About three times a second
/// it tells everybody who is with him, of whom they know, and whom he had better fight.
/// </summary>
public sealed partial class TeamAiManager : SimulationBehaviour
{
    /// <summary>Seconds for which a group knows of somebody whom one of them has seen or heard.</summary>
    public const float GroupStimuliValidity = 10;

    private const float Rest = 0.3f;

    /// <summary>
    /// A team's entry stays when its last member is unregistered.
    /// </summary>
    private readonly Dictionary<NetworkTeamId, TeamData> _teams = new(10);
    /// <summary>
    /// Teams still waiting in the current pass, taken from the end. No new pass begins until it is
    /// empty.
    /// </summary>
    private readonly List<TeamData> _turns = new(10);
    private readonly List<Group> _groups = new(50);

    [AutoGet]
    internal PerceptionController _perceptionController = null!;

    [Serialized]
    internal int _maximumInGroup = 4;

    private Grouping? _grouping;
    private WaveDefs.Phase _wavePhase;
    private int _humanPlayerCount;
    private int _groupIdCounter;
    /// <summary>
    /// Put off after each team's turn, so the rest counts from the last team and not from the start
    /// of the pass.
    /// </summary>
    private double _nextPass;

    /// <summary>
    /// Made at first use, so a later change of _maximumInGroup or a manager that appears afterwards
    /// has no effect.
    /// </summary>
    private Grouping Grouping =>
        _grouping ??= new(_maximumInGroup, Application.Scenes.FindFirst<GroupObjectiveManager>());

    public void RegisterAiAgent(AiAgent agent, NetworkTeamId team, bool isAi)
    {
        // Has to come first: a new team collects the enemies who are already there, and the loop
        // below then adds this agent to the teams hostile to him.
        var data = GetOrAddTeam(team);
        _humanPlayerCount += isAi ? 0 : 1;
        var groupId = Grouping.GetNearestOpenGroupId(_groups, agent, data);
        var group = Grouping.CreateOrGetGroup(_groups, groupId < 0 ? GetUniqueGroupId() : groupId, data);
        var member = new TeammateData(agent, group);
        data.Teammates.Add(member);
        // The group must have a member before UpdateCenter divides by their number.
        group.Add(member);
        // Phases are sent out only when they change, so a latecomer has to be given the current
        // one.
        agent.TeamResources.GamePhase = _wavePhase;
        Grouping.UpdateCenter(group);
        foreach (var other in _teams.Values)
        {
            // Enmity is not mutual, so each other team is asked for its own view. Civilians may
            // count a team as enemies that does not count them.
            if (other.IsEnemy(team))
            {
                other.Enemies.Add(agent);
            }
        }
    }

    public void UnregisterAiAgent(AiAgent agent, NetworkTeamId team, bool isAi)
    {
        if (!_teams.TryGetValue(team, out var data))
        {
            Application.Log.Error("Agent has no team!", this);
            return;
        }

        if (data.Find(agent) is { } member)
        {
            data.Teammates.Remove(member);
            LeaveGroup(member);
        }
        else
        {
            Application.Log.Error("Agent is not registered!", this);
        }

        // Goes through all teams without asking about enmity; where he is not listed, Remove does
        // nothing.
        foreach (var other in _teams.Values)
        {
            other.Enemies.Remove(agent);
        }

        _humanPlayerCount -= isAi ? 0 : 1;
    }

    /// <summary>Null for guards and civilians, who belong to none.</summary>
    public TeamData? GetTeamData(AiAgent agent) => _teams.GetValueOrDefault(agent.TeamId);

    public TeammateData? GetTeammateData(AiAgent agent) => GetTeamData(agent)?.Find(agent);

    /// <summary>Whether anybody knows of them or not.</summary>
    public List<AiAgent>? GetMyTeamEnemies(AiAgent agent) => GetTeamData(agent)?.Enemies;

    public List<AiAgent>? GetMyKnownEnemies(AiAgent agent) => GetTeammateData(agent)?.Group.KnownEnemies;

    /// <summary>
    /// Also overwrites a phase that FindCovers has set for a single agent.
    /// </summary>
    public void SetTeamPhase(WaveDefs.Phase phase)
    {
        _wavePhase = phase;
        foreach (var group in _groups)
        {
            group.Groupmates.ForEach(member => member.AiAgent.TeamResources.GamePhase = phase);
        }
    }

    /// <summary>The living.</summary>
    public int GetAgentsCount(NetworkTeamId team) =>
        _teams.TryGetValue(team, out var data)
            ? data.Teammates.Count(static member => member.AiAgent.Status is { IsAlive: true })
            : 0;

    public int GetHumanPlayersCount() => _humanPlayerCount;

    public IReadOnlyList<Group> GetGroups() => _groups;

    /// <summary>
    /// Begins at 1, which keeps -1 free as the sign for no open group.
    /// </summary>
    public int GetUniqueGroupId() => ++_groupIdCounter;

    protected override void Update()
    {
        if (_turns is [.., var next])
        {
            // One team in a frame.
            _turns.RemoveAt(_turns.Count - 1);
            next.TeamBehaviour.UpdateTeam(next);
            _nextPass = Application.Clock.Time + Rest;
        }
        else if (_groups.Count > 0 && Application.Clock.Time >= _nextPass)
        {
            UpdateTeamAi();
        }
    }

    /// <summary>
    /// The order matters: merging compares the fresh centres and unites the fresh lists of known
    /// enemies, and the queued teams then work with the merged groups.
    /// </summary>
    private void UpdateTeamAi()
    {
        foreach (var group in _groups)
        {
            Grouping.UpdateCenter(group);
            UpdateGroupPerception(group);
        }

        Grouping.GroupTeammates(_groups);
        _turns.AddRange(_teams.Values);
    }

    private void UpdateGroupPerception(Group group)
    {
        // At 25 seconds, notices since 15 count. At 4 seconds the limit is 0 and not -6, so
        // negative timestamps are left out.
        var threshold = Math.Max(0, Runner.SimulationTime - GroupStimuliValidity);
        group.KnownEnemies.Clear();
        foreach (var enemy in group.TeamData.Enemies)
        {
            foreach (var member in group.Groupmates)
            {
                if (Notices(member.AiAgent, enemy, threshold))
                {
                    group.KnownEnemies.Add(enemy);
                    // One member who notices is enough, and stopping here keeps the enemy from
                    // being listed twice.
                    break;
                }
            }
        }
    }

    /// <summary>
    /// Hearing or seeing alone suffices. Without a perceiver or something to be perceived, nothing
    /// is noticed.
    /// </summary>
    private bool Notices(AiAgent agent, AiAgent enemy, float since) =>
        agent.Perceiver is { } perceiver
        && enemy.Perceived is { } perceived
        && _perceptionController.GetPerceptionForTarget(perceiver, perceived) is var noticed
        && (noticed.LastHeardTimestamp >= since || noticed.LastSeenTimestamp >= since);

    /// <summary>
    /// A new team starts with the members of the teams that it regards as enemies, since they
    /// registered before it was there.
    /// </summary>
    private TeamData GetOrAddTeam(NetworkTeamId team)
    {
        if (!_teams.TryGetValue(team, out var data))
        {
            data = new(team);
            foreach (var other in _teams.Values.Where(other => data.IsEnemy(other.TeamId)))
            {
                data.Enemies.AddRange(other.Teammates.Select(static member => member.AiAgent));
            }

            _teams.Add(team, data);
        }

        return data;
    }

    private void LeaveGroup(TeammateData member)
    {
        member.Group.Remove(member);
        // An empty group must go, or UpdateCenter would divide by zero and its objective would
        // stay in use.
        if (member.Group.Groupmates.Count == 0)
        {
            Grouping.RemoveGroup(_groups, member.Group);
        }
    }
}
