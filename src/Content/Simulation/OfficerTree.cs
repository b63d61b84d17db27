using Content.Baking;
using Engine.Behaviours;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static Engine.Behaviours.Trees;

namespace Content.Simulation;

/// <summary>A policeman on his own, who knows nothing of squads.</summary>
[Package("Characters")]
internal static class OfficerTree
{
    private const float UntilInterrupted = -1;

    private static readonly Variable<AiAgent> Opponent = new(nameof(Opponent));
    private static readonly Variable<Vector3> LastKnown = new(nameof(LastKnown));
    private static readonly Variable<Vector3> LastKnownEye = new(nameof(LastKnownEye));
    private static readonly Variable<Vector3> Spot = new(nameof(Spot));
    private static readonly Variable<Vector3> View = new(nameof(View));
    private static readonly Variable<Cover> Shelter = new(nameof(Shelter));

    public static Entry<BehaviourTree> Officer { get; } =
        new(() =>
            BehaviourTree.Of(
                nameof(Officer),
                Parallel(
                    new KeepWatch
                    {
                        Opponent = Opponent,
                        LastKnownPosition = LastKnown,
                        LastKnownEye = LastKnownEye,
                    },
                    Sequence(
                        RunIn(),
                        Repeat(
                            Priorities(
                                While(new HadContact { Within = 2.5f }, Fight()),
                                While(new HadContact { Within = 14f }, Follow()),
                                Patrol()
                            )
                        )
                    )
                )
            )
        );

    /// <summary>Into the open before anything else, or all would stop and fall at the corner that they come round.</summary>
    private static Node RunIn() =>
        Try(
            Sequence(
                Repeat(new PickPost { Position = Spot }, times: 3, until: Status.Success),
                Race(new MoveToPos { TargetPosition = Spot, Sprint = true }, Pause(1.8f, 2.4f))
            )
        );

    /// <summary>Whatever the hands do not need for a burst, they spend on keeping the firearm up.</summary>
    private static Node Fight() =>
        Race(
            Sequence(
                Parallel(new React(), Try(Sequence(new IsCrowded(), StepAside()))),
                Repeat(
                    Sequence(
                        Repeat(
                            Sequence(
                                Try(While(new SeesOpponent(), new ShootAtByBullet { Target = Opponent })),
                                Pause(0.4f, 0.9f)
                            ),
                            times: 2
                        ),
                        Try(
                            Sequence(
                                new IsLowOnRounds(),
                                Race(
                                    new Reload
                                    {
                                        DefaultState = CharacterState.Ready,
                                        ActionState = CharacterState.Reloading,
                                    },
                                    new RandomWaitInCrouch()
                                )
                            )
                        ),
                        StepAside()
                    )
                )
            ),
            Repeat(Priorities(While(new SeesOpponent(), AimAtOpponent()), LookAt(LastKnownEye)))
        );

    /// <summary>To where he was last seen, and then about that place, warily.</summary>
    private static Node Follow() =>
        Sequence(
            LeaveCover(),
            GoTo(LastKnown, patience: 8),
            Repeat(Sequence(Pause(0.5f, 1.2f), StepAside(walk: true)))
        );

    private static Node Patrol() =>
        Sequence(
            LeaveCover(),
            new PickPost { Position = Spot, View = View },
            GoTo(Spot, patience: 12),
            Race(Pause(1.5f, 3), LookAt(View))
        );

    /// <summary>Ducks behind it for a moment, and comes up to fire.</summary>
    private static Node TakeCover() =>
        Sequence(
            LeaveCover(),
            new GetAndLockCover { Cover = Shelter, CoverPosition = Spot },
            GoTo(Spot, patience: 4),
            new RandomWaitInCrouch { MinDuration = 0.5f, MaxDuration = 1.2f }
        );

    private static UnlockCover LeaveCover() => new() { Cover = Shelter };

    private static Node StepAside(bool walk = false) =>
        Try(Sequence(new PickFiringSpot { Spot = Spot }, GoTo(Spot, patience: 3, walk)));

    /// <summary>He gives up after so many seconds, since a player may be standing in his way.</summary>
    private static Node GoTo(Variable<Vector3> place, float patience, bool walk = false) =>
        Race(new MoveToPos { TargetPosition = place, Walk = walk }, Wait(patience));

    private static RandomWait Pause(float least, float most) => new() { MinDuration = least, MaxDuration = most };

    private static AimAt AimAtOpponent() =>
        new()
        {
            Target = Opponent,
            MinDuration = UntilInterrupted,
            MaxDuration = UntilInterrupted,
        };

    private static AimAt LookAt(Variable<Vector3> point) =>
        new()
        {
            AimAtPosition = point,
            MinDuration = UntilInterrupted,
            MaxDuration = UntilInterrupted,
        };
}
