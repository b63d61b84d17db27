/*
 * Builds three behaviour trees: one for guards, one for escorts, one for civilians. Guard and
 * Escort share GuardWho, which runs Watch beside a repeated list of branches in falling order of
 * urgency, and differ in what he does when nothing is amiss. Civilian has a list of its own, from
 * being tied up down to passing the time. The nodes hand values on through the static variables:
 * one step fills a variable and later steps read it, so the order within a Sequence matters. Foe,
 * the walking and the fighting come from Fighting.
 */
using Content.Baking;
using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Simulation.Fighting;
using static Engine.Behaviours.Trees;
using static RadazUvodarIderezi.Scripts.Ai.GuardpointController;

namespace Content.Simulation;

/// <summary>What guards and civilians do before and after they know of the heist.</summary>
[Package("Characters")]
internal static class HouseTrees
{
    /// <summary>So sure is he of somebody whom he calls to.</summary>
    private const float Suspicion = 0.5f;

    /// <summary>
    /// Where his suspicion points. UpdateSuspiciousLocation comes right before each use, so that he
    /// looks at the latest sign and not at an old one.
    /// </summary>
    private static readonly Variable<Vector3> Sign = new(nameof(Sign));
    /// <summary>
    /// The goal of whatever walk is under way. Patrol, Investigate, PassTheTime, RunToTheButton,
    /// GetOut and CreepOutOfTheWay all use it, so whoever needs it has to fill it first and cannot
    /// count on it after another branch has run.
    /// </summary>
    private static readonly Variable<Vector3> Place = new(nameof(Place));
    /// <summary>
    /// Where he stood when his tree began. Escort and Civilian fill it once, ahead of their loop;
    /// Guard does not, so nothing in Patrol may read it.
    /// </summary>
    private static readonly Variable<Vector3> Home = new(nameof(Home));
    /// <summary>
    /// What he looks at once he has arrived, at a waypoint or at a pastime. Fighting keeps a
    /// private variable of the same name for its lookouts.
    /// </summary>
    private static readonly Variable<Vector3> View = new(nameof(View));
    /// <summary>
    /// The spectacle that he has noticed, for guards and civilians alike.
    /// </summary>
    private static readonly Variable<Vector3> Wonder = new(nameof(Wonder));
    /// <summary>
    /// From where a civilian sees the spectacle better. Marvel alone asks for it, since guards look
    /// from where they are.
    /// </summary>
    private static readonly Variable<Vector3> Nearer = new(nameof(Nearer));
    /// <summary>
    /// The waypoint of the current patrol. The stop reads its manner, wait and view from it, so it
    /// is given back only after that.
    /// </summary>
    private static readonly Variable<Waypoint> Point = new(nameof(Point));
    /// <summary>
    /// How the guard treats his waypoint; with WalkThrough he skips the stop.
    /// </summary>
    private static readonly Variable<GuardAction> Manner = new(nameof(Manner));
    /// <summary>
    /// The candidate places while CreepOutOfTheWay weighs them: the grid fills it, the scoring
    /// nodes rate them, and AssignBestPos picks one.
    /// </summary>
    private static readonly Variable<PositionQuery> Places = new(nameof(Places));
    /// <summary>
    /// The wait that the waypoint asks for. Patrol knows 20 and 10, and takes anything else as 5
    /// seconds.
    /// </summary>
    private static readonly Variable<int> Stay = new(nameof(Stay));

    /// <summary>
    /// Needs no Home, unlike Escort, because Patrol gets each goal from a waypoint or a subzone.
    /// </summary>
    public static Entry<BehaviourTree> Guard { get; } = new(() => BehaviourTree.Of(nameof(Guard), GuardWho(Patrol())));

    /// <summary>He stays where he is put, beside whoever pays him.</summary>
    public static Entry<BehaviourTree> Escort { get; } =
        new(() =>
            BehaviourTree.Of(
                nameof(Escort),
                Sequence(
                    Wait(1),
                    new GetCurrentPos { Position = Home },
                    GuardWho(Sequence(Try(GoTo(Home, patience: 20, walk: true)), LookOut((4, 8))))
                )
            )
        );

    /// <summary>
    /// Home is taken before the loop, so later rounds keep the first place. Among the alerted
    /// branches the order decides: one who has been freed while the heist is known fails the first
    /// branch, and if no gun holds him there he runs for the way out. Before the heist is known,
    /// shots put him on the floor for 10 seconds ahead of any call. Try lets him call even if he
    /// could not run to the button. The last Wait(1) gives a round something to do when all else
    /// fails, as PassTheTime does for who has one place only.
    /// </summary>
    public static Entry<BehaviourTree> Civilian { get; } =
        new(() =>
            BehaviourTree.Of(
                nameof(Civilian),
                Sequence(
                    Wait(1),
                    new GetCurrentPos { Position = Home },
                    Repeat(
                        Priorities(
                            While(new IsTiedDown(), Wait(1)),
                            While(
                                new IsGettingTiedDown(),
                                Priorities(While(new IsAlerted(), LieDown(seconds: 1)), Wait(1))
                            ),
                            While(
                                new IsAlerted(),
                                Priorities(
                                    // In a siege the barrels point at others.
                                    Sequence(new HeistIsAlerted(), Not(new HasBeenFreed()), HearsShots(), LieLow()),
                                    Sequence(IsHeldUp(), LieDown(seconds: 6)),
                                    While(Sequence(new HeistIsAlerted(), new HasBeenFreed()), GetOut(crouching: false)),
                                    Sequence(HearsShots(), LieDown(seconds: 10)),
                                    While(Not(new HeistIsAlerted()), Sequence(Try(RunToTheButton()), CallThePolice())),
                                    Sequence(
                                        LieLow(),
                                        Selector(
                                            Sequence(
                                                new IsUnguarded(),
                                                While(new IsUnguarded { Radius = 6f }, GetOut(crouching: true))
                                            ),
                                            LieDown(seconds: 1)
                                        )
                                    )
                                )
                            ),
                            Sequence(
                                new IsSuspicious(),
                                new UpdateSuspiciousLocation { SuspiciousLocation = Sign },
                                Look(Sign, 2, 3)
                            ),
                            Marvel(),
                            PassTheTime(),
                            Wait(1)
                        )
                    )
                )
            )
        );

    /// <param name="goesOn">What he does as long as nothing is amiss.</param>
    private static Node GuardWho(Node goesOn) =>
        Parallel(
            Watch(range: 25),
            Repeat(
                Priorities(
                    While(new IsTiedDown(), Wait(1)),
                    While(new IsGettingTiedDown(), Wait(1)),
                    While(
                        new IsAlerted(),
                        Priorities(Report(), While(FacesFoe(), Fight(Temper.Guard)), FreeSomebody(), KeepWatch())
                    ),
                    Sequence(new IsSuspicious(), Investigate()),
                    Sequence(new NoticeSpectacle { Place = Wonder }, Look(Wonder, 2, 4)),
                    goesOn
                )
            )
        );

    /// <summary>The barrel of one who stands over him points past him, down at the floor.</summary>
    private static Node IsHeldUp() =>
        Selector(
            new IsEnemyGunPointedAtMe
            {
                Range = 12f,
                MaxAngle = 12f,
                EnemyWithGun = Foe,
            },
            new IsEnemyStandingOverMe()
        );

    /// <summary>Kill him, and nobody has heard of anything.</summary>
    private static Node Report() => While(Not(new HeistIsAlerted()), new AlertEveryone());

    /// <summary>He stops and looks, and if he is not too lazy he goes there.</summary>
    private static Node Investigate() =>
        Sequence(
            new UpdateSuspiciousLocation { SuspiciousLocation = Sign },
            new UpdateInvestigateVars { IsInvestigating = true },
            Look(Sign, 1.5f, 2.5f),
            Try(Challenge()),
            Try(
                Sequence(
                    new WillLeavePathToInvestigate(),
                    new GetPointOnNavMeshNearestPosition
                    {
                        Position = Sign,
                        NearestPosition = Place,
                        DistanceFromPosition = 1.5f,
                    },
                    GoTo(Place, patience: 12, walk: true),
                    new RandomWait { MinDuration = 3f, MaxDuration = 5f }
                )
            ),
            new UpdateInvestigateVars { IsInvestigating = false }
        );

    /// <summary>Whoever hears that can still step back.</summary>
    private static Node Challenge() =>
        Sequence(
            new IsAwareOfTask { Target = Foe, RequiredAwareness = Suspicion },
            new IsTargetVisibleTask { target = Foe },
            new Say { Line = VoiceLines.Challenge, Rest = 12 }
        );

    /// <summary>
    /// Clears the flag first, since an Investigate that was cut short has not reached its own last
    /// step. A forced subzone goes before the ordinary waypoint, and gives up the old waypoint
    /// first; if neither walk succeeds, he turns back. IsAtPlace is needed because GoTo also ends
    /// when patience runs out. At the stop the look has no end, so the wait beside it ends the
    /// Race: with Stay at 10 the first test fails and the second waits 10 seconds. Try lets a
    /// skipped stop still reach UnregisterWaypoint.
    /// </summary>
    private static Node Patrol() =>
        Sequence(
            new UpdateInvestigateVars { IsInvestigating = false },
            Selector(
                Sequence(
                    new IsAgentForcedToSubZoneTask(),
                    new UnregisterWaypoint { Waypoint = Point },
                    new ForceToSubzone { Waypoint = Point, TargetPosition = Place },
                    GoTo(Place, patience: 90, walk: true),
                    IsAtPlace(),
                    new ArrivedAtSubzone()
                ),
                Sequence(
                    new GetWaypointForGuard { Waypoint = Point, TargetPosition = Place },
                    GoTo(Place, patience: 60, walk: true),
                    IsAtPlace()
                ),
                Sequence(new TurnBack { Waypoint = Point }, Wait(2))
            ),
            Try(
                Sequence(
                    new GetGuardAction { Waypoint = Point, GuardAction = Manner },
                    Not(Is(Manner, GuardAction.WalkThrough)),
                    new GetWaypointWaitPeriod { Waypoint = Point, WaitPeriod = Stay },
                    new GetWaypointLookLocation { Waypoint = Point, WaypointLookLocation = View },
                    Race(
                        Look(View, UntilInterrupted, UntilInterrupted),
                        Selector(Sequence(Is(Stay, 20), Wait(20)), Sequence(Is(Stay, 10), Wait(10)), Wait(5))
                    )
                )
            ),
            new UnregisterWaypoint { Waypoint = Point }
        );

    /// <summary>A walk is also over when there is no way.</summary>
    private static IsNearPosition IsAtPlace() => new() { Position = Place, Radius = 1.5f };

    /// <summary>He turns to it, and every other one is heard. Who is not bound to his place goes closer for a better look.</summary>
    private static Node Marvel() =>
        Sequence(
            new NoticeSpectacle { Place = Wonder, Nearer = Nearer },
            Look(Wonder, 0.8f, 2),
            new Say
            {
                Line = VoiceLines.FearGasp,
                Rest = 20,
                ByChance = true,
            },
            Try(Sequence(NextPastime(), GoTo(Nearer, patience: 3, walk: true))),
            Look(Wonder, 4, 8),
            Try(Sequence(NextPastime(), GoTo(Home, patience: 6, walk: true)))
        );

    /// <summary>Now and then he goes to another of his places, and looks at what there is to see.</summary>
    private static Node PassTheTime() =>
        Sequence(
            new RandomWait { MinDuration = 5, MaxDuration = 16 },
            NextPastime(),
            GoTo(Place, patience: 12, walk: true),
            Look(View, 5, 14)
        );

    /// <summary>Fails for who has one place only.</summary>
    private static GetPastime NextPastime() =>
        new()
        {
            Home = Home,
            Place = Place,
            View = View,
        };

    /// <summary>He faces what he has noticed meanwhile, or he would not see a gun that is pointed at him.</summary>
    private static Node CallThePolice() =>
        Sequence(
            new UpdateSuspiciousLocation { SuspiciousLocation = Sign },
            Race(new AlertEveryone(), Look(Sign, UntilInterrupted, UntilInterrupted))
        );

    /// <summary>
    /// Only from within 12 of it; from 15 away the check fails and he calls from where he stands.
    /// Nothing tests whether he arrived, so after 6 seconds he calls from wherever he has got to.
    /// </summary>
    private static Node RunToTheButton() =>
        Sequence(
            new GetMusterPosition { MusterPosition = Place },
            new IsNearPosition { Position = Place, Radius = 12f },
            GoTo(Place, patience: 6, sprint: true)
        );

    /// <summary>
    /// Has a Race of its own because GoTo cannot crouch. Freed people sprint upright; the unguarded
    /// creep, and their caller lets them go on only while nobody guards them within 6. After 40
    /// seconds he gives up, and the tree chooses again.
    /// </summary>
    private static Node GetOut(bool crouching) =>
        Sequence(
            new FindWayOut { WayOut = Place },
            Race(
                new MoveToPos
                {
                    TargetPosition = Place,
                    Crouch = crouching,
                    Sprint = !crouching,
                },
                Wait(40)
            )
        );

    /// <summary>
    /// A shot 3 seconds ago at 15 away counts, one 5 seconds ago or 25 away does not. Lying down
    /// for 10 seconds therefore outlasts the shot that caused it.
    /// </summary>
    private static HasGunShotBeenFiredNearMeRecently HearsShots() =>
        new() { SecondsToBeConsideredRecent = 4f, Range = 20f };

    /// <summary>Where he is, until he has dared to look for a better place.</summary>
    private static Node LieLow() => Sequence(LieDown(1, 5), Try(CreepOutOfTheWay()), LieDown(8, 20));

    /// <summary>
    /// To the foot of a wall that those with firearms don't see, and never where people go through or another lies. Whoever
    /// has such a place stays there.
    /// </summary>
    private static Node CreepOutOfTheWay() =>
        Sequence(
            new GetCurrentPos { Position = Place },
            new GridGenerator
            {
                Query = Places,
                CentralPos = Place,
                Radius = 10f,
                Spacing = 1.5f,
            },
            new OpenPlaceInLineOfFire
            {
                Query = Places,
                Weight = -4f,
                MaxEnemyDist = 30f,
            },
            new BesideWall { Query = Places, Weight = 2f },
            new DistanceFromDoorways
            {
                Query = Places,
                Weight = -4f,
                MaxDist = 1.3f,
                Border = 0.7f,
            },
            new DistanceFromOthers
            {
                Query = Places,
                Weight = -3f,
                MaxDist = 1.3f,
                Border = 0.5f,
            },
            new DistanceFromCurrentPos
            {
                Query = Places,
                Weight = 1f,
                MaxDist = 1.5f,
                Border = 8,
            },
            new AssignBestPos { Query = Places, FinalPos = Place },
            Not(new IsNearPosition { Position = Place, Radius = 1.5f }),
            Race(new MoveToPos { TargetPosition = Place, Crouch = true }, Wait(8))
        );

    /// <summary>
    /// Repeat without a count does not end by itself, so the wait ends the Race. LieLow uses this
    /// twice, 1 to 5 and 8 to 20 seconds, which makes 9 to 25 on the floor, with up to 8 of
    /// creeping between.
    /// </summary>
    private static Node LieDown(float least, float most) =>
        Race(
            Repeat(new UpdateDirectOutputs { Prone = true }),
            new RandomWait { MinDuration = least, MaxDuration = most }
        );

    /// <summary>
    /// As above, but for a fixed time. Callers pass 1 second where they want their conditions
    /// tested again soon.
    /// </summary>
    private static Node LieDown(float seconds) => Race(Repeat(new UpdateDirectOutputs { Prone = true }), Wait(seconds));

    /// <summary>
    /// He turns to a place and stays where he is. With UntilInterrupted for both it has no end of
    /// its own, so it then belongs in a Race beside something that ends, as in Patrol and
    /// CallThePolice; in a plain Sequence the next step would not come.
    /// </summary>
    private static AimAt Look(Variable<Vector3> place, float least, float most) =>
        new()
        {
            AimAtPosition = place,
            MinDuration = least,
            MaxDuration = most,
        };
}
