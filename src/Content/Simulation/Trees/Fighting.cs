using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static Engine.Behaviours.Trees;

namespace Content.Simulation;

/// <summary>What all with a firearm have in common, as words for their trees.</summary>
internal static class Fighting
{
    /// <summary>Whom he fights, or would if he knew of him.</summary>
    public static readonly Variable<AiAgent> Foe = new(nameof(Foe));

    public const float UntilInterrupted = -1;

    /// <summary>Whoever hid at once would have lost sight of the other before he had fired.</summary>
    private const float SecondsUntilHiding = 1.5f;

    /// <summary>For so long he reckons that whoever has ducked will show himself again.</summary>
    private const float SecondsOfPatience = 3;

    /// <summary>Whom his squad is after.</summary>
    public static readonly Variable<AiAgent> Mark = new(nameof(Mark));

    /// <summary>Where he is going; he may give up on the way.</summary>
    public static readonly Variable<Vector3> Spot = new(nameof(Spot));

    private static readonly Variable<AiAgent> Attacker = new(nameof(Attacker));
    private static readonly Variable<Vector3> Here = new(nameof(Here));
    private static readonly Variable<Vector3> View = new(nameof(View));
    private static readonly Variable<PositionQuery> Places = new(nameof(Places));
    private static readonly Variable<Cover> Shelter = new(nameof(Shelter));

    /// <summary>Runs beside the tree and never ends.</summary>
    public static Node Watch(float range) =>
        Repeat(
            Sequence(
                new UpdateOperationalTarget
                {
                    TacticalTarget = Mark,
                    OperationalTarget = Foe,
                    MaxDistanceOfTarget = range,
                },
                new MindWhoeverIsClose { Target = Foe, Hunted = Mark },
                Wait(0.4f)
            )
        );

    /// <summary>And he is near enough to fire at.</summary>
    public static Node SeesFoe() =>
        Sequence(new IsTargetVisibleTask { target = Foe }, new IsWithinEngagementRange { target = Foe });

    /// <summary>As <see cref="SeesFoe"/>, also while one of the two has ducked for a moment.</summary>
    public static Node FacesFoe() =>
        Sequence(
            new HasSeenLately { Target = Foe, Seconds = SecondsOfPatience },
            new IsWithinEngagementRange { target = Foe }
        );

    /// <summary>
    /// The barrel comes round, and he fires on his way to where he can go on with that: whoever stays where he has first seen
    /// somebody is hit there. Then so many bursts in all, and he ducks to reload. Whatever the hands do not need for that, they
    /// spend on keeping the firearm up.
    /// </summary>
    public static Node Fight(Temper temper) =>
        Race(
            Sequence(
                new Say { Line = VoiceLines.Spotted, Rest = 12 },
                Parallel(
                    Sequence(AimWhereFoeIs(temper.Reaction), Burst(temper)),
                    Sequence(Wait(SecondsUntilHiding), Try(FindFooting(temper)))
                ),
                Repeat(Burst(temper), temper.Bursts - 1),
                ReloadInCrouch()
            ),
            AimWhereFoeIs((UntilInterrupted, UntilInterrupted))
        );

    /// <summary>The barrel comes round, and then burst after burst.</summary>
    public static Node Volley(Temper temper) =>
        Sequence(AimWhereFoeIs(temper.Reaction), Repeat(Burst(temper), temper.Bursts));

    /// <summary>To somewhere between so many metres before him, by a way that he can walk straight from there.</summary>
    public static Node Approach(
        Variable<AiAgent> whom,
        float near,
        float far,
        float patience,
        bool goesRound = false
    ) =>
        Sequence(
            new AngularGeneratorFromTarget
            {
                Query = Places,
                Target = whom,
                MinDistance = near,
                MaxDistance = far,
                DistanceStep = 2f,
                NumRays = 6,
            },
            KeepApart(),
            new AssignBestPos { Query = Places, FinalPos = Spot },
            Race(new MoveToPos { TargetPosition = Spot, UseSwatPath = goesRound }, Wait(patience))
        );

    /// <summary>
    /// He calls it out, and goes by a way that keeps away from all of the crew to where he can fire from beside or behind the
    /// place that he has seen him at.
    /// </summary>
    public static Node GoRound(Temper temper) =>
        Sequence(
            new GetWhereSeen { Target = Foe, Position = Here },
            new GridGenerator
            {
                Query = Places,
                CentralPos = Here,
                Radius = temper.Distance.Far,
                Spacing = 2f,
            },
            new AngleFromPos
            {
                Query = Places,
                Pos = Here,
                Weight = -4f,
                MaxAngleDeg = 60f,
            },
            new OpenPlaceForShootingAtTarget
            {
                Query = Places,
                Target = Foe,
                Weight = 3f,
                MaxEnemyDist = 45f,
            },
            new DistanceFromPos
            {
                Query = Places,
                Pos = Here,
                Weight = 2f,
                MinDist = 4,
                MaxDist = temper.Distance.Far,
                Border = 2,
            },
            KeepApart(),
            LeaveDoorsFree(),
            new AssignBestPos { Query = Places, FinalPos = Spot },
            new Say { Line = VoiceLines.Flanking, Rest = 15 },
            Race(new FlankTarget { TargetPosition = Spot }, Wait(10))
        );

    /// <summary>He has lost sight of him, and makes him come out.</summary>
    public static Node FlushOut() => Race(new ThrowGrenade { Target = Foe }, Wait(4));

    public static Node Flee() =>
        Sequence(
            new GetLocationAwayFromDamageDealerProxies { DistanceFromProxy = 7f, SafeLocation = Spot },
            GoTo(Spot, patience: 2.5f, sprint: true)
        );

    /// <summary>He gives up after so many seconds, since somebody may stand in his way.</summary>
    public static Node GoTo(Variable<Vector3> place, float patience, bool sprint = false, bool walk = false) =>
        Race(
            new MoveToPos
            {
                TargetPosition = place,
                Sprint = sprint,
                Walk = walk,
            },
            Wait(patience)
        );

    public static AimWhereSeen AimWhereFoeIs((float Least, float Most) seconds) =>
        new()
        {
            Target = Foe,
            MinDuration = seconds.Least,
            MaxDuration = seconds.Most,
        };

    /// <summary>Whoever is called away keeps his cover, so he gives it up before he goes anywhere else.</summary>
    public static UnlockCover LeaveCover() => new() { Cover = Shelter };

    /// <summary>Nobody fires at the wall behind which the other has gone.</summary>
    private static Node Burst(Temper temper) =>
        Sequence(
            Try(
                While(
                    SeesFoe(),
                    Race(
                        Repeat(new ShootAtByBullet { Target = Foe, BurstOverride = temper.Burst }, temper.Pulls),
                        Wait(2)
                    )
                )
            ),
            new RandomWait { MinDuration = temper.Rest.Least, MaxDuration = temper.Rest.Most }
        );

    private static Node ReloadInCrouch() =>
        Race(
            new Reload { DefaultState = CharacterState.Ready, ActionState = CharacterState.Reloading },
            new RandomWaitInCrouch { MinDuration = 3f, MaxDuration = 3f }
        );

    /// <summary>
    /// The cover that his squad has given him if it is near, another over which he can fire, or else anywhere with a clear
    /// view.
    /// </summary>
    private static Node FindFooting(Temper temper) =>
        temper.TakesCover
            ? Selector(
                Sequence(
                    new GetAssignedCoverPosition { CoverPosition = Spot },
                    new IsNearPosition { Position = Spot, Radius = 8 },
                    LeaveCover(),
                    GoTo(Spot, patience: 4)
                ),
                TakeCover(against: Foe),
                Shift(temper)
            )
            : Shift(temper);

    private static Node GetBehindSomething(Temper temper) =>
        temper.TakesCover ? Selector(TakeCover(), Shift(temper)) : Shift(temper);

    /// <param name="against">At whom he wants to fire over it; without him he hides from all of the crew.</param>
    public static Node TakeCover(Variable<AiAgent>? against = null) =>
        Sequence(
            LeaveCover(),
            new GetAndLockCover
            {
                Cover = Shelter,
                CoverPosition = Spot,
                Target = against ?? new Parameter<AiAgent>(),
            },
            GoTo(Spot, patience: 4)
        );

    /// <summary>
    /// Behind something, with the firearm on the way that they will come. Where he can get behind nothing, he walks about.
    /// </summary>
    public static Node KeepWatch() =>
        Selector(
            Sequence(
                TakeCover(),
                new IsNearPosition { Position = Spot, Radius = 2 },
                new GetCoverAgentLookLocation { Cover = Shelter, LookLocation = View },
                new AimAt
                {
                    AimAtPosition = View,
                    MinDuration = 4f,
                    MaxDuration = 8f,
                }
            ),
            Sequence(LeaveCover(), new GetCurrentPos { Position = Here }, Linger(Here, radius: 7)),
            LookOut((4, 8))
        );

    /// <summary>He has been hit by somebody whom he does not see: he gets away from there, and looks where that came from.</summary>
    public static Node TurnRound(Temper temper) =>
        Sequence(
            new GetAttackerAsTarget { Target = Attacker },
            Not(Is(Attacker, null!)),
            Race(
                Sequence(Wait(0.6f), Try(GetBehindSomething(temper))),
                new AimAt
                {
                    Target = Attacker,
                    MinDuration = UntilInterrupted,
                    MaxDuration = UntilInterrupted,
                }
            )
        );

    /// <summary>Whom the crew has tied up near by he cuts loose.</summary>
    public static Node FreeSomebody() =>
        Sequence(
            new FindCaptive { CaptivePosition = Spot },
            LeaveCover(),
            GoTo(Spot, patience: 5),
            new IsNearPosition { Position = Spot, Radius = 1 },
            new Interact()
        );

    private static Node Shift(Temper temper) =>
        Sequence(
            LeaveCover(),
            new GetCurrentPos { Position = Here },
            new GridGenerator
            {
                Query = Places,
                CentralPos = Here,
                Radius = 7f,
                Spacing = 1.5f,
            },
            new OpenPlaceForShootingAtTarget
            {
                Query = Places,
                Target = Foe,
                Weight = 3f,
                MaxEnemyDist = 45f,
            },
            new DistanceFromCurrentTarget
            {
                Query = Places,
                Target = Foe,
                Weight = 2f,
                MinDist = temper.Distance.Near,
                MaxDist = temper.Distance.Far,
                Border = 5,
            },
            new DistanceFromActivePlayers
            {
                Query = Places,
                Weight = temper.StaysWithPlayer ? 3f : 0f,
                MaxDist = 6,
                Border = 4,
            },
            MoveOn(weight: -1.5f),
            KeepApart(),
            LeavePlayersRoom(),
            LeaveDoorsFree(),
            new AssignBestPos { Query = Places, FinalPos = Spot },
            GoTo(Spot, patience: 4)
        );

    /// <summary>
    /// About a place, behind something if there are enemies, and never where a friend stands. There he watches for a while
    /// where they might come from.
    /// </summary>
    public static Node Linger(Variable<Vector3> place, float radius) =>
        Sequence(
            new GridGenerator
            {
                Query = Places,
                CentralPos = place,
                Radius = radius,
                Spacing = 1.5f,
            },
            new CoveredPlaceForFight
            {
                Query = Places,
                Weight = 2f,
                MaxEnemyDist = 25f,
                MaxEnemiesSeenForAttack = 1,
            },
            new DistanceFromTeammates
            {
                Query = Places,
                Weight = -1f,
                MaxDist = 3,
                Border = 1,
            },
            MoveOn(weight: -3),
            LeavePlayersRoom(),
            LeaveDoorsFree(),
            new AssignBestPos { Query = Places, FinalPos = Spot },
            GoTo(Spot, patience: 5),
            // Otherwise he is still on his way, perhaps in a door.
            Selector(Sequence(new IsNearPosition { Position = Spot, Radius = 2 }, LookOut((4, 7))), Wait(0.2f))
        );

    /// <summary>For so many seconds he watches where somebody may come from.</summary>
    public static Node LookOut((float Least, float Most) seconds) =>
        Sequence(
            new GetLookout { Position = View },
            new AimAt
            {
                AimAtPosition = View,
                MinDuration = seconds.Least,
                MaxDuration = seconds.Most,
            }
        );

    /// <summary>However good a place is: whoever works there sees nothing but the face of one who stands beside him.</summary>
    private static DistanceFromActivePlayers LeavePlayersRoom() =>
        new()
        {
            Query = Places,
            Weight = -6f,
            MaxDist = 2,
            Border = 1,
        };

    private static DistanceFromTeammates KeepApart() =>
        new()
        {
            Query = Places,
            Weight = -1f,
            MaxDist = 2,
            Border = 1,
        };

    /// <summary>Wherever he goes, not where he stands.</summary>
    private static DistanceFromCurrentPos MoveOn(float weight) =>
        new()
        {
            Query = Places,
            Weight = weight,
            MaxDist = 2,
            Border = 1,
        };

    private static DistanceFromDoorways LeaveDoorsFree() =>
        new()
        {
            Query = Places,
            Weight = -5f,
            MaxDist = 0.8f,
            Border = 0.4f,
        };
}
