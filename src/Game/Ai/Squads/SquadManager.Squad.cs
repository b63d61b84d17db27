/*
 * The state of one squad: its members, leader, task and whatever it holds for that task.
 * SquadManager takes it from a pool, calls Initialize and Reset, and later updates its centroid or
 * takes it back once nobody stands. GetTaskAssignment asks the manager for a task, and a change of
 * task gives up target, covers and objective. A new phase only marks the squad, so that
 * RefreshTask tells the leader to ask again.
 */
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed partial class SquadManager
{
    /// <summary>Officers who came in together. Their leader asks for the task that all of them have.</summary>
    public sealed class Squad : ISquad, IHandlePvePhaseChanges, ICanReset
    {
        /// <summary>So few, if nothing better is known for them, would rather leave.</summary>
        public const int SquadMemberCountToRetreat = 2;

        /// <summary>In square metres.</summary>
        public const float NearCentroidFactor = 0.3f;

        private readonly HashSet<AiAgent> _squadMembers = new(8);
        private SquadManager _squadManager = null!;
        private SquadObjective? _objective;

        public IReadOnlyCollection<AiAgent> SquadMembers => _squadMembers;
        public AiAgent? Leader { get; private set; }
        /// <summary>
        /// Also tells SquadManager in which of its lists the squad stands, so it changes only after
        /// RequestTask has moved the squad.
        /// </summary>
        public SquadTask CurrentTask { get; private set; }

        /// <summary>Whom they are after.</summary>
        public AiAgent? TargetHeister { get; set; }
        public CoverGroup? SquadCoverGroup { get; private set; }
        public DespawnPoint? DespawnPoint { get; set; }

        /// <summary>The middle of its members.</summary>
        public Vector3 Centroid { get; private set; }

        /// <summary>Whether more than half of them stand together.</summary>
        public bool InDenseFormation { get; private set; }

        /// <summary>Whether the leader has to ask for a task.</summary>
        public bool RefreshTask => _forceRefreshTask || CurrentTask == SquadTask.None;

        private bool _forceRefreshTask;

        public void Initialize(SquadManager squadManager) => _squadManager = squadManager;

        public void AddMember(AiAgent agent, bool isLeader)
        {
            _squadMembers.Add(agent);
            // A later leader replaces the earlier one; anybody else leaves the leader as he is.
            Leader = isLeader ? agent : Leader;
        }

        public void RemoveMember(AiAgent agent)
        {
            if (_squadMembers.Remove(agent) && Leader == agent)
            {
                AssignNewLeader();
            }
        }

        /// <summary>The dearest of those who stand; null if none of them costs anything.</summary>
        public void AssignNewLeader()
        {
            // Starting at 0 with a strict comparison shuts out members without a cost. Of costs 2,
            // 5 and 5, the first 5 met in the set wins.
            var highest = 0;
            Leader = null;
            foreach (var member in _squadMembers)
            {
                if (IsStanding(member) && member.TicketCost?.Cost > highest)
                {
                    (Leader, highest) = (member, member.TicketCost.Cost);
                }
            }
        }

        public void GetTaskAssignment()
        {
            // Without a leader this is None, and a squad that has no task yet then takes whatever
            // the manager finds free.
            var preferred = Leader?.PreferredSquadTask ?? SquadTask.None;
            var request = CurrentTask switch
            {
                // Who has watched the doors for a phase goes in with the next.
                SquadTask.FormPerimeter when preferred != SquadTask.FormPerimeter => SquadTask.HuntHeister,
                SquadTask.None => preferred,
                _ => CurrentTask,
            };
            // Retreat goes before any other wish, but it is still only a request: if the phase has
            // none to give, the manager answers with another task.
            SetCurrentTask(_squadManager.RequestTask(this, WantsToRetreat() ? SquadTask.Retreat : request));
            _forceRefreshTask = false;
        }

        /// <summary>
        /// Counts the members in the set, standing or not. A squad of two whose leader prefers
        /// HuntHeister stays; with None it asks to leave.
        /// </summary>
        public bool WantsToRetreat() =>
            Leader is { PreferredSquadTask: SquadTask.None } && _squadMembers.Count <= SquadMemberCountToRetreat;

        public void TakeCoverGroup(CoverGroup? group)
        {
            // The old group is freed before the new one is taken, so passing null just lets go,
            // and taking the same group again ends with it in use.
            SquadCoverGroup?.ResetCoverGroup();
            SquadCoverGroup = group;
            group?.UseCoverGroup(this);
        }

        public void TakeObjective(SquadObjective? objective)
        {
            _objective?.FreeObjective();
            _objective = objective;
            objective?.UseObjective(this);
        }

        /// <summary>Gives up whatever belongs to a task.</summary>
        public void ResetSquadResources()
        {
            TargetHeister = null;
            foreach (var member in _squadMembers)
            {
                member.Status?.RequestingDespawn = false;
                // Unlocked while CurrentCover is still set; only then is the reference dropped.
                member.TeamResources.UnlockCover(member);
                member.TeamResources.CurrentCover = null;
            }

            TakeCoverGroup(null);
            TakeObjective(null);
        }

        public void Reset()
        {
            // Has to come before the members are cleared, because it walks them to free their
            // covers.
            ResetSquadResources();
            _squadMembers.Clear();
            (Leader, DespawnPoint, _forceRefreshTask, CurrentTask) = (null, null, false, SquadTask.None);
        }

        /// <summary>
        /// An empty squad counts as dead, so the manager takes it back at its next update.
        /// </summary>
        public bool IsAlive()
        {
            foreach (var member in _squadMembers)
            {
                if (IsStanding(member))
                {
                    return true;
                }
            }

            return false;
        }

        public void OnPvePhaseChanged(PhaseManager.Phase previousPhase, PhaseManager.Phase newPhase) =>
            _forceRefreshTask = true;

        public void UpdateCentroid()
        {
            // Avoids a division by zero and leaves the last centroid as it was.
            if (_squadMembers.Count == 0)
            {
                return;
            }

            var (near, sum) = (0, Vector3.Zero);
            foreach (var member in _squadMembers)
            {
                var place = member.Transform.Position;
                // Measured against the centroid of the update before, as the new one is not known
                // yet. 0.3 square metres is a radius of about 0.55 metres.
                near += Vector3.DistanceSquared(place, Centroid) < NearCentroidFactor ? 1 : 0;
                sum += place;
            }

            // Whole-number division: of 5 members at least 3 have to be near, of 4 also 3.
            InDenseFormation = near > _squadMembers.Count / 2;
            Centroid = sum / _squadMembers.Count;
        }

        /// <summary>On the squad's side of the crew, as far from it as the leader likes.</summary>
        public Vector3 DetermineOptimalCoverPosition(IReadOnlyList<TeamMember> heisters)
        {
            var (count, sum) = (0, Vector3.Zero);
            foreach (var heister in heisters)
            {
                if (heister.HasValidObject())
                {
                    (count, sum) = (count + 1, sum + heister.Transform.Position);
                }
            }

            if (count == 0)
            {
                // With no crew to keep away from, the squad holds where it is.
                return Centroid;
            }

            var crew = sum / count;
            // With the crew's middle at (0, 0, 0), the squad at (20, 0, 0) and a distance of 9,
            // this gives (9, 0, 0). Without a leader it is the crew's middle itself.
            return crew + (Centroid - crew).Normalized * (Leader?.IdealPerimeterDistance ?? 0);
        }

        private void SetCurrentTask(SquadTask task)
        {
            // A squad that gets the same task again keeps its covers, target and objective.
            if (task != CurrentTask)
            {
                ResetSquadResources();
                CurrentTask = task;
            }
        }

        /// <summary>Of one who has only just come nothing is known yet.</summary>
        private static bool IsStanding(AiAgent agent) =>
            agent.Status is { LastUpdateTime: < 0 } or { IsAliveAndNotBleedingOut: true };
    }
}
