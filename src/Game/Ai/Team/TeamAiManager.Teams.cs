using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

// Whom it knows.
public sealed partial class TeamAiManager
{
    public sealed class TeamData(NetworkTeamId teamId)
    {
        public NetworkTeamId TeamId => teamId;
        public List<TeammateData> Teammates { get; } = new(20);

        /// <summary>All there are, also those of whom nobody knows.</summary>
        public List<AiAgent> Enemies { get; } = new(20);

        public TeamBehaviour TeamBehaviour { get; } = new();

        /// <summary>How many of its squads have been after whom.</summary>
        public Dictionary<AiAgent, int> Hunts { get; } = [];

        /// <summary>When one of them may throw something again, in simulation time.</summary>
        public float NextThrowTime { get; set; }

        /// <summary>Civilians are nobody's enemies, and have nothing against the police.</summary>
        public bool IsEnemy(NetworkTeamId other) =>
            other != teamId
            && other != NetworkTeamId.Civilians
            && !(teamId == NetworkTeamId.Civilians && other == NetworkTeamId.Cops);

        public TeammateData? Find(AiAgent agent)
        {
            foreach (var member in Teammates)
            {
                if (member.AiAgent == agent)
                {
                    return member;
                }
            }

            return null;
        }
    }

    public sealed class TeammateData(AiAgent agent, Group group)
    {
        public AiAgent AiAgent => agent;
        public Group Group { get; internal set; } = group;
    }

    /// <summary>A few of one team who keep together, and know of whomever one of them knows. The first of them leads.</summary>
    public sealed class Group(int groupId, TeamData teamData)
    {
        public int GroupId => groupId;
        public TeamData TeamData => teamData;
        public List<TeammateData> Groupmates { get; } = new(10);
        public List<AiAgent> KnownEnemies { get; } = new(20);

        /// <summary>The middle of its members.</summary>
        public Vector3 Center { get; internal set; }

        public GroupObjective? Objective { get; internal set; }

        public void Add(TeammateData member)
        {
            member.Group = this;
            Groupmates.Add(member);
            Tell(member);
        }

        public void Remove(TeammateData member)
        {
            Groupmates.Remove(member);
            Groupmates.ForEach(Tell);
        }

        private void Tell(TeammateData member)
        {
            var resources = member.AiAgent.TeamResources;
            resources.GroupLeader = Groupmates[0].AiAgent;
            resources.IsGroupLeader = member == Groupmates[0];
            resources.GroupObjective = Objective;
        }
    }
}
