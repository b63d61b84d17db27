/*
 * Keeps a record for each agent the computer plays and compares it with the world once a tick,
 * turning lasting misbehaviour into a list of offences. Watch sends those on their feet to Follow
 * and the rest to CheckClaims. Both feed yes or no answers into Count, whose timers in the record
 * grow while the answer is yes and fall to zero when it is no. The wall check alone reports at
 * once, without a timer. Time is measured in calls, so skipping or doubling a call of Watch
 * distorts the limits.
 */
using Engine.Behaviours;
using Engine.Physics;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>
/// Watches all whom the computer plays in a match, on the authority, and notes what no player should see: who goes through
/// a wall, stands about, stands in a door or in somebody else, or keeps what he no longer needs.
/// </summary>
public sealed class Conduct(MatchPlayer host)
{
    private const float Touching = 0.35f;
    private static readonly Vector3 Chest = new(0, 1.1f, 0);

    private readonly Dictionary<AiAgent, Record> _records = [];
    /// <summary>
    /// Gathered once, when the watcher is made, so covers and doorways that come into the scenes
    /// later are not looked at.
    /// </summary>
    private readonly List<Cover> _covers = host.Application.Scenes.FindAll<Cover>();
    private readonly List<Doorway> _doorways = host.Application.Scenes.FindAll<Doorway>();

    /// <summary>Seconds for which anybody may do nothing.</summary>
    public float Patience { get; init; } = 15;

    /// <summary>
    /// A timed offence is entered once for each unbroken stretch; going through a wall is entered
    /// in every tick in which it is seen.
    /// </summary>
    public List<Offence> Offences { get; } = [];

    /// <summary>Now and then two step into each other whatever their heads do; whoever breaks those heads finds dozens.</summary>
    public bool IsSound => Offences.Count < 8;

    /// <summary>To be called in every tick.</summary>
    public void Watch()
    {
        var agents = host.All<AiAgent>().FindAll(static agent => agent is { IsPlayer: false });
        foreach (var agent in agents)
        {
            if (!_records.TryGetValue(agent, out var record))
            {
                // Starts where he stands now, so that his first step is zero and not the way from
                // the origin.
                _records[agent] = record = new() { Place = agent.Transform.Position };
            }

            // An agent without a status, or with a LastUpdateTime still below zero, is handled
            // like one who is down.
            if (agent.Status is { LastUpdateTime: >= 0, IsAliveAndNotBleedingOut: true })
            {
                Follow(agent, record, agents);
            }
            else
            {
                CheckClaims(agent, record);
                record.Rest(agent.Transform.Position);
            }
        }
    }

    private void Follow(AiAgent agent, Record record, List<AiAgent> agents)
    {
        var (from, to) = (record.Place, agent.Transform.Position);
        var step = Vector3.Distance(from, to);

        // Further than anybody runs in a tick: he has been put there.
        if (step is > 0.01f and < 0.5f && host.Application.Physics.Linecast(from + Chest, to + Chest, new LayerMask(1)))
        {
            Report("goes through a wall", agent);
        }

        record.Place = to;
        var cover = _covers.Find(cover => cover.IsLockedBy(agent));
        // IsBusy comes last and so runs only while the rest holds. It also stores the ammunition,
        // so shots fired on the move make him busy in the first still tick.
        var isIdle =
            step < 0.003f && agent.TeamId != NetworkTeamId.Civilians && !IsAt(cover, to) && !IsBusy(agent, record);
        Count(ref record.Standing, isIdle, Patience, "stands about", agent);
        var isInDoor = _doorways.Exists(door => Vector3.Distance(door.Transform.Position, to) < 0.5f);
        Count(ref record.InDoor, isInDoor && step < 0.003f, 4, "blocks a door", agent);
        // Two who overlap are each checked against the other, so one collision can yield two
        // offences.
        var isInSomebody = agents.Exists(other =>
            other != agent
            && other.Status is { IsAliveAndNotBleedingOut: true }
            && Vector3.Distance(other.Transform.Position, to) < Touching
        );
        Count(ref record.Overlapping, isInSomebody, 2, "stands in somebody", agent);

        // He may be held up by a fight on his way there.
        var hasLeft =
            cover is not null && IsFar(to) && IsFar(agent.Status!.DestWorldPosition ?? to) && !SeesEnemy(agent);
        // Both his place and his destination must be over 20 metres from the cover, so a man still
        // running towards it is not blamed. Without a destination, his own place stands in for it.
        Count(ref record.HoldingFar, hasLeft, 12, "keeps a cover that he has left", agent);

        bool IsFar(Vector3 place) => Vector3.Distance(cover!.Position, place) > 20;
    }

    /// <summary>He holds his post.</summary>
    private static bool IsAt(Cover? cover, Vector3 place) =>
        cover is not null && Vector3.Distance(cover.Position, place) < 1.5f;

    /// <summary>He fires, works, or watches somebody.</summary>
    private static bool IsBusy(AiAgent agent, Record record)
    {
        // Compares with the last call, not the last tick, and a reload counts as much as a shot.
        var (status, rounds) = (agent.Status!, record.Rounds);
        record.Rounds = status.CurrentAmmoPercentFull;
        return rounds != record.Rounds
            || SeesEnemy(agent)
            || status.CharacterStateMachine.CurrentState is not (CharacterState.Ready or CharacterState.Sprinting);
    }

    private static bool SeesEnemy(AiAgent agent) =>
        agent.TeamResources.Enemies.Exists(enemy => agent.PerceptionController.IsTargetVisible(enemy, agent));

    private void CheckClaims(AiAgent agent, Record record)
    {
        // An agent without a network object can only be found holding a cover, since reservations
        // are matched by network id.
        var keeps =
            _covers.Exists(cover => cover.IsLockedBy(agent))
            || host.All<Interactable>().Exists(each => agent.Object is { } one && each.ReservedAgent == one.Id);
        Count(ref record.Claiming, keeps, 0.5f, "keeps a claim though he is down", agent);
        // Applies to the bleeding, not the dead. The friend may change from tick to tick: the time
        // runs on while anybody fit for it is near.
        var isForsaken =
            agent.Status?.CharacterStateMachine.CurrentState == CharacterState.BleedingOut
            && host.All<AiAgent>()
                .Exists(friend =>
                    friend is { IsPlayer: false, Status: { IsAliveAndNotBleedingOut: true } status }
                    && friend.TeamId == agent.TeamId
                    && agent.DistanceTo(friend) < 4
                    && status.CharacterStateMachine.CurrentState == CharacterState.Ready
                    && !SeesEnemy(friend)
                );
        Count(ref record.Forsaken, isForsaken, 6, "lies beside an idle friend", agent);
    }

    private void Count(ref float seconds, bool offends, float atMost, string offence, AiAgent agent)
    {
        // Reports only in the tick that crosses the limit. With a limit of 4, going from 3.99 to
        // 4.01 reports and going on to 4.03 does not; a single no sets the timer to zero, and a
        // new stretch can be reported.
        var before = seconds;
        seconds = offends ? seconds + TickLoop.Seconds : 0;
        if (before <= atMost && seconds > atMost)
        {
            Report(offence, agent);
        }
    }

    private void Report(string offence, AiAgent agent) =>
        Offences.Add(
            new(offence, agent.Name, agent.Transform.Position, (float)host.Application.Clock.Time, Describe(agent))
        );

    /// <summary>Only what runs.</summary>
    private static string Describe(AiAgent agent) =>
        string.Join(
            '\n',
            agent
                .SceneObject.Require<BehaviourTreeOwner>()
                .Describe()
                .Split('\n')
                .Where(line => line.EndsWith(nameof(Status.Running)))
        );

    /// <param name="Mind">What his tree was at.</param>
    public sealed record Offence(string Kind, string Name, Vector3 Place, float Time, string Mind);

    /// <summary>
    /// A class, so that the ref given to Count reaches the very record that the dictionary holds.
    /// </summary>
    private sealed class Record
    {
        public Vector3 Place;
        public float Standing;
        public float InDoor;
        public float Overlapping;
        public float HoldingFar;
        public float Claiming;
        public float Forsaken;
        public float Rounds;

        /// <summary>
        /// Leaves Claiming and Forsaken alone: CheckClaims has counted them just before, and
        /// zeroing them here would keep them from ever reaching their limits.
        /// </summary>
        public void Rest(Vector3 place) => (Place, Standing, InDoor, Overlapping, HoldingFar) = (place, 0, 0, 0, 0);
    }
}
