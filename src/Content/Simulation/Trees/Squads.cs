using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static Content.Simulation.Fighting;
using static Engine.Behaviours.Trees;
using static RadazUvodarIderezi.Scripts.Ai.SquadManager;

namespace Content.Simulation;

/// <summary>What a squad's order has each of its officers do, as words for their trees.</summary>
internal static class Squads
{
    public static readonly Variable<SquadTask> Order = new(nameof(Order));

    /// <summary>Metres at which the crew no longer minds a squad that watches.</summary>
    private const float OutOfReach = 24;

    private static readonly Variable<bool> Leads = new(nameof(Leads));
    private static readonly Variable<bool> Dense = new(nameof(Dense));
    private static readonly Variable<SquadObjective> Goal = new(nameof(Goal));
    private static readonly Variable<DespawnPoint> Exit = new(nameof(Exit));
    private static readonly Variable<Vector3> Place = new(nameof(Place));

    /// <summary>Runs beside the tree. Nothing comes of it for those without a squad.</summary>
    public static Node Listen() =>
        Repeat(
            Sequence(
                Try(
                    new UpdateSquadInfo
                    {
                        IsLeader = Leads,
                        CurrentTask = Order,
                        SquadTarget = Mark,
                        IsFormationDense = Dense,
                    }
                ),
                Wait(0.4f)
            )
        );

    /// <summary>All go by the same way, and are gone once they are there.</summary>
    public static Node Leave() =>
        Sequence(
            LeaveCover(),
            new FindDespawn { DespawnPoint = Exit, MovementPos = Place },
            new Say { Line = VoiceLines.FallingBack, Rest = 20 },
            Try(
                Sequence(
                    Is(Leads, true),
                    new AssignSquadDespawn { DespawnPoint = Exit },
                    new AssignSquadMemberDespawn()
                )
            ),
            Try(new GetAssignedDespawnPosition { DespawnPosition = Place }),
            GoTo(Place, patience: 15, sprint: true)
        );

    /// <summary>
    /// The leader names one of the crew, whom they keep after until he falls, and all close in on him. Whoever finds the leader
    /// fighting, and nobody named, names him instead.
    /// </summary>
    public static Node Hunt(bool goesRound = false) =>
        Sequence(
            LeaveCover(),
            Try(
                Sequence(
                    Selector(Is(Leads, true), Is(Mark, null!)),
                    Selector(
                        Sequence(
                            new GetLeastHuntedHeister { Target = Mark },
                            new AssignSquadTarget { TargetAgent = Mark }
                        ),
                        new ClearSquadTarget()
                    )
                )
            ),
            Try(ThrowInAhead()),
            Selector(
                Approach(Mark, 5, 11, patience: 8, goesRound: goesRound),
                Approach(Mark, 0.5f, 5, patience: 8, goesRound: goesRound),
                GoToMark(patience: 8),
                Wait(1)
            )
        );

    /// <summary>
    /// A squad fires on its way to the one whom it hunts, past whoever would keep it busy; or nobody would ever get to somebody
    /// who has friends before him.
    /// </summary>
    public static Node PressOn(Temper temper) =>
        Sequence(
            Is(Order, SquadTask.HuntHeister),
            Not(Is(Mark, null!)),
            Not(new IsNear { OtherAgent = Mark, DistanceToBeNear = 9f }),
            LeaveCover(),
            Try(ThrowInAhead()),
            Race(Selector(Approach(Mark, 3, 9, patience: 5), GoToMark(patience: 5)), Repeat(Volley(temper)))
        );

    /// <summary>Before any of them goes in to somebody who is out of their sight, a tin does.</summary>
    private static Node ThrowInAhead() =>
        Sequence(
            new IsNear { OtherAgent = Mark, DistanceToBeNear = 15f },
            Not(new IsTargetVisibleTask { target = Mark }),
            Race(new ThrowGrenade { Target = Mark, TeamRest = 16 }, Wait(4))
        );

    /// <summary>Who stands right against a wall has no free line to any place from which he could be approached.</summary>
    private static Node GoToMark(float patience) =>
        Sequence(new GetPositionOf { Whom = Mark, Position = Place }, GoTo(Place, patience));

    /// <summary>The leader finds a place with covers, and each watches from his own where somebody may come.</summary>
    public static Node Hold(bool isObjective) =>
        Sequence(
            LeaveCover(),
            Try(
                Sequence(
                    Is(Leads, true),
                    Selector(Not(new HasAssignedCover()), new IsSquadLeftBehind { Distance = OutOfReach }),
                    new FreeSquadCoverGroup(),
                    isObjective ? new GetSquadObjective { SquadObjective = Goal } : Wait(0),
                    new GetCoverGroup { IsObjective = isObjective },
                    new AssignSquadMemberCovers()
                )
            ),
            Selector(
                Sequence(
                    new GetAssignedCoverPosition { CoverPosition = Place },
                    GoTo(Place, patience: 25),
                    Selector(Sequence(new IsNearPosition { Position = Place, Radius = 2 }, StandGuard()), Wait(0.4f))
                ),
                // The covers are too few for all of them, not shared out yet, or behind a door that is still shut.
                While(
                    Not(new HasAssignedCover()),
                    isObjective
                        ? Hunt()
                        : Selector(
                            Sequence(
                                TakeCover(),
                                new IsNearPosition { Position = Spot, Radius = 2 },
                                Repeat(StandGuard(), times: 4)
                            ),
                            Sequence(new GetCurrentPos { Position = Place }, Linger(Place, radius: 7))
                        )
                )
            )
        );

    private static Node StandGuard() =>
        Race(LookOut((4, 7)), new RandomWaitInCrouch { MinDuration = 4f, MaxDuration = 7f });
}
