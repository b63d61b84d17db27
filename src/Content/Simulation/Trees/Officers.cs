using Content.Baking;
using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Simulation.Fighting;
using static Engine.Behaviours.Trees;
using static RadazUvodarIderezi.Scripts.Ai.SquadManager;

namespace Content.Simulation;

/// <summary>Policemen, alone or in a squad.</summary>
[Package("Characters")]
internal static class Officers
{
    /// <summary>Below this he no longer looks for somebody. It takes seven seconds to get there from certainty.</summary>
    private const float StillOnHisMind = 0.3f;

    /// <summary>A glimpse makes nobody certain, and is reason enough.</summary>
    private const float SecondsOfSearch = 12;

    private static readonly Variable<bool> LeadsGroup = new(nameof(LeadsGroup));
    private static readonly Variable<AiAgent> Chief = new(nameof(Chief));
    private static readonly Variable<Waypoint> Post = new(nameof(Post));
    private static readonly Variable<Vector3> Place = new(nameof(Place));
    private static readonly Variable<Vector3> View = new(nameof(View));

    public static Entry<BehaviourTree> Patrol { get; } = new(() => Tree(nameof(Patrol), Temper.Patrol));

    public static Entry<BehaviourTree> Pistol { get; } = new(() => Tree(nameof(Pistol), Temper.Pistol));

    public static Entry<BehaviourTree> Riot { get; } = new(() => Tree(nameof(Riot), Temper.Riot));

    public static Entry<BehaviourTree> Marksman { get; } =
        new(() => Tree(nameof(Marksman), Temper.Marksman, sight: 60));

    /// <summary>He takes no cover: he keeps coming while he fires.</summary>
    public static Entry<BehaviourTree> Plate { get; } =
        new(() =>
            BehaviourTree.Of(
                nameof(Plate),
                Parallel(
                    Watch(range: 40),
                    Squads.Listen(),
                    Repeat(
                        Priorities(
                            While(Is(Squads.Order, SquadTask.Retreat), Squads.Leave()),
                            Approach(Foe, Temper.Plate.Distance.Near, Temper.Plate.Distance.Far, patience: 8),
                            Squads.Hunt()
                        )
                    ),
                    Repeat(Priorities(While(SeesFoe(), Volley(Temper.Plate)), Wait(0.4f)))
                )
            )
        );

    private static BehaviourTree Tree(string name, Temper temper, float sight = 40) =>
        BehaviourTree.Of(
            name,
            Parallel(
                Watch(sight),
                Squads.Listen(),
                Sequence(
                    RunIn(),
                    Repeat(
                        Priorities(
                            Sequence(new IsNearDamageDealerProxy(), Flee()),
                            While(Is(Squads.Order, SquadTask.Retreat), Squads.Leave()),
                            While(FacesFoe(), Sequence(Try(Squads.PressOn(temper)), Fight(temper))),
                            TurnRound(temper),
                            FreeSomebody(),
                            While(Is(Squads.Order, SquadTask.SecureObjective), Squads.Hold(isObjective: true)),
                            While(Is(Squads.Order, SquadTask.FormPerimeter), Squads.Hold(isObjective: false)),
                            Sequence(KnowsOfFoe(), Search(temper)),
                            While(Is(Squads.Order, SquadTask.HuntHeister), Squads.Hunt(temper.GoesRound)),
                            Guard()
                        )
                    )
                )
            )
        );

    private static Node KnowsOfFoe() =>
        Selector(
            new HasSeenLately { Target = Foe, Seconds = SecondsOfSearch },
            new IsAwareOfTask { Target = Foe, RequiredAwareness = StillOnHisMind }
        );

    /// <summary>Into the open before anything else, or all would stop and fall at the corner that they come round.</summary>
    private static Node RunIn() =>
        Try(
            Sequence(
                new GetWaypointForGuard { Waypoint = Post, TargetPosition = Place },
                new Say { Line = VoiceLines.Arriving, Rest = 60 },
                GoTo(Place, patience: 2.2f, sprint: true)
            )
        );

    /// <summary>Somebody else goes ahead of his group.</summary>
    private static Node IsLed() =>
        Sequence(new GroupBehaviour { IsLeader = LeadsGroup, Leader = Chief }, Is(LeadsGroup, false));

    /// <summary>
    /// He has heard or seen him, and closes in, right up to him where walls and furniture leave no room; if there is no
    /// way, he waits for him to show himself. Of those who go round, only the leader comes straight on.
    /// </summary>
    private static Node Search(Temper temper) =>
        Sequence(
            new Say { Line = VoiceLines.Wonder, Rest = 15 },
            LeaveCover(),
            Try(FlushOut()),
            Try(temper.GoesRound ? Selector(Sequence(IsLed(), GoRound(temper)), CloseIn(temper)) : CloseIn(temper)),
            LookOut((1, 2))
        );

    private static Node CloseIn(Temper temper) =>
        Selector(Approach(Foe, 3, temper.Distance.Near, patience: 8), Approach(Foe, 0.5f, 3, patience: 8));

    /// <summary>
    /// From post to post, or about the place if there are none, as long as he knows of nobody. One of each group goes ahead,
    /// and the others keep up with him.
    /// </summary>
    private static Node Guard() =>
        Sequence(
            LeaveCover(),
            Selector(
                Sequence(
                    IsLed(),
                    Not(new IsNear { OtherAgent = Chief, DistanceToBeNear = 8f }),
                    Approach(Chief, 2, 6, patience: 6)
                ),
                Sequence(
                    new GetWaypointForGuard { Waypoint = Post, TargetPosition = Place },
                    GoTo(Place, patience: 12),
                    new GetWaypointLookLocation { Waypoint = Post, WaypointLookLocation = View },
                    new AimAt
                    {
                        AimAtPosition = View,
                        MinDuration = 1.5f,
                        MaxDuration = 3f,
                    }
                ),
                Sequence(Race(new RandomMove(), Wait(6)), Wait(1))
            ),
            new UnregisterWaypoint { Waypoint = Post }
        );
}
