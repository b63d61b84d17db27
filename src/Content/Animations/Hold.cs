using Content.Characters;
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;

namespace Content.Animations;

/// <summary>The clips that others see of a body, shared by all firearms that are held alike, or for empty hands.</summary>
internal sealed class Hold
{
    private const string Prefix = "3pv_anim_";

    /// <summary>About what crouching leaves of a run.</summary>
    private const float CreepSpeed = 2.1f;

    /// <summary>Degrees between hips that go left and shoulders that are behind a stock; more would wring the waist.</summary>
    private const float WidestTwist = 60;

    private static readonly string[] Compass = ["N", "NE", "E", "SE", "S", "SW", "W", "NW"];

    private readonly Carrying? _carry;
    private readonly Posture _stance;
    private readonly Posture _crouch;
    private readonly Firearm3PVAsset _shared;

    /// <param name="design">The firearm that stands for its kind; null for empty hands.</param>
    public Hold(FirearmDesign? design)
    {
        _carry = design is null ? null : new Carrying(design);
        _stance = Raised(Still);
        _crouch = Raised(Postures.Crouched);
        var runs = Enumerable
            .Range(0, 8)
            .Select(point => Stride(Gait.Run, $"run{Compass[point]}", 45 * point))
            .ToArray();
        _shared = new Firearm3PVAsset
        {
            StandingMoveAnimations = Standing(runs),
            CrouchMoveAnimations = Crouching(),
            SprintingAnimations = Sprinting(runs),
            VerticalAimAnimations = [Aim("aimUp", -1), Aim("aimIdle", 0), Aim("aimDown", 1)],
            AimDownSightAnimations = CheekToStock(),
            TurningStandingAnimations = [Turn("l180", _stance, -1), Turn("r180", _stance, 1)],
            TurningCrouchingAnimations =
            [
                Turn("leftTurn180Crouch", _crouch, -1),
                Turn("rightTurn180Crouch", _crouch, 1),
            ],
            Dying = Clips.Once("Dying", 0.5f, Falls.Collapsing(_stance)),
            Reviving = Clips.Once(
                "Reviving",
                1.5f,
                Of((0, Postures.Downed), (0.55f, Lowered(Postures.Crouched)), (1, _stance))
            ),
            Alerting = Clips.Once("Alerting", 1.5f, Of((0, _stance), (0.2f, Alarmed), (0.85f, Alarmed), (1, _stance))),
        };
    }

    private static Skeleton Figure => Skeletons.Figure.Value;

    private Posture Still => _carry is null ? Postures.AtEase : Postures.Braced;

    /// <summary>Speaking into the radio at the shoulder, or with the hands up.</summary>
    private Posture Alarmed =>
        _carry is null
            ? Postures.Surrendering
            : Lowered(Postures.Braced) with
            {
                Gaze = new(14, -24, 0),
                LeftArm = Arm.At(new(0.17f, 0.1f, 0.2f), new(-0.3f, 1, -0.4f), new(0.6f, 0.2f, 1), HandShape.Pinch)
                    .On(Bone.Left),
            };

    /// <summary>A set with all that is shared; what the hands do with one firearm is left empty.</summary>
    /// <param name="stance">How one stands with that firearm, if not as with the others of its kind.</param>
    public Firearm3PVAsset NewSet(Posture? stance = null)
    {
        var set = Falls.AddTo(BlankSets.ThirdPerson(Figure));
        set.StandingMoveAnimations = [.. _shared.StandingMoveAnimations];
        if (stance is not null)
        {
            set.StandingMoveAnimations[0] = Breathing($"{Prefix}hipFireIdle", stance, Raised);
        }

        set.CrouchMoveAnimations = [.. _shared.CrouchMoveAnimations];
        set.SprintingAnimations = [.. _shared.SprintingAnimations];
        set.VerticalAimAnimations = [.. _shared.VerticalAimAnimations];
        set.VerticalADSAnimations = [.. _shared.VerticalAimAnimations];
        set.AimDownSightAnimations = [.. _shared.AimDownSightAnimations];
        set.TurningStandingAnimations = [.. _shared.TurningStandingAnimations];
        set.TurningCrouchingAnimations = [.. _shared.TurningCrouchingAnimations];
        (set.Dying, set.Reviving, set.Alerting) = (_shared.Dying, _shared.Reviving, _shared.Alerting);
        set.Spawning = Reel.Still(Figure, "Spawning", _stance.Bones());
        return set;
    }

    /// <summary>Rocks from foot to foot and gives at the knees: each is elsewhere in it, so that no two stand alike.</summary>
    private static AnimationClip Breathing(string name, Posture still, Func<Posture, Posture> carry) =>
        Clips.Loop(
            name,
            1,
            time =>
                carry(
                    still with
                    {
                        Hips =
                            still.Hips
                            + new Vector3(0.03f * Wave(time, 1, 0.25f), 0.018f * (Wave(time) - 1), 0.02f * Wave(time)),
                        Pelvis = still.Pelvis + new Vector3(0, 5 * Wave(time, 1, 0.25f), 0),
                        Torso = still.Torso + new Vector3(2 * Wave(time, 1, 0.1f), 0, 0),
                    }
                )
        );

    /// <summary>Stepping from foot to foot, with the hips leading the turn.</summary>
    private static AnimationClip Turn(string name, Posture still, int side)
    {
        Pose Lifted(Pose foot, float swing) =>
            new(
                foot.Position + new Vector3(0, 0.06f * Math.Max(swing, 0), 0),
                Quaternion.Euler(0, 16 * side * Math.Max(swing, 0)) * foot.Rotation
            );

        Posture At(float time) =>
            still with
            {
                Hips = still.Hips + new Vector3(-0.015f * Wave(time), -0.01f, 0),
                Pelvis = still.Pelvis + new Vector3(0, 6 * side, 0),
                RightFoot = Lifted(still.RightFoot, Wave(time)),
                LeftFoot = Lifted(still.LeftFoot, -Wave(time)),
            };
        return Reel.Difference(Figure, name, 0.65f, still.Bones(), time => At(time).Bones(), loops: true);
    }

    private Posture Raised(Posture body) => _carry?.Raised(body) ?? body;

    private Posture Lowered(Posture body) => _carry?.Lowered(body) ?? body;

    private Motion[] Standing(AnimationClip[] runs)
    {
        var walks = BothWays(point => Stride(Gait.Walk, $"walk{Compass[point]}", 45 * point));
        var idle = Breathing($"{Prefix}hipFireIdle", Still, Raised);
        return [idle, .. runs, .. walks[..8], runs[6], runs[2], .. walks[8..]];
    }

    private Motion[] Crouching() =>
        [
            Breathing("crouchIdle", Postures.Crouched, Raised),
            .. BothWays(point => Stride(Gait.Creep, $"crouch{45 * point}", 45 * point)),
        ];

    private Motion[] Sprinting(AnimationClip[] runs)
    {
        AnimationClip Towards(int point) => Stride(Gait.Sprint, $"sprint{Compass[point]}", 45 * point);

        var ahead = Towards(0);
        return [ahead, ahead, Towards(1), .. runs[2..7], Towards(7)];
    }

    /// <summary>Round the compass and then just behind each side. Going back is the opposite clip, which time reverses.</summary>
    private static Motion[] BothWays(Func<int, AnimationClip> towards)
    {
        var (n, ne, e, w, nw) = (towards(0), towards(1), towards(2), towards(6), towards(7));
        return [n, ne, e, nw, n, ne, w, nw, w, e];
    }

    private AnimationClip Stride(Gait gait, string name, float heading)
    {
        var speed =
            gait == Gait.Creep ? CreepSpeed
            : gait == Gait.Run ? Blends.RunSpeed(heading)
            : gait.Speed;
        var timed = gait with { Seconds = Reel.StrideAt(speed) / gait.Speed };
        var isReversed = heading is > 90 and < 270;
        return Reel.Steps(
            Figure,
            Prefix + name,
            phase =>
            {
                var body = timed.At(isReversed ? gait.Contact - phase : phase, heading);
                body = gait == Gait.Sprint ? Lowered(body) : Raised(body);
                var hips = Math.Max(body.Pelvis.Y, body.Torso.Y - WidestTwist);
                return (body with { Pelvis = body.Pelvis with { Y = hips } }).Bones();
            }
        );
    }

    /// <summary>Bent at the waist, so that both hands stay on the firearm; with empty hands it is mostly the head.</summary>
    private AnimationClip Aim(string name, int way)
    {
        Vector3 Pitched(Vector3 turn, float share) =>
            (
                Quaternion.Euler(way * share * Blends.SteepestAim, 0) * Quaternion.Euler(turn.X, turn.Y, turn.Z)
            ).EulerAngles;

        var bent = _stance with
        {
            Torso = Pitched(_stance.Torso, _carry is null ? 0.2f : 1),
            Gaze = Pitched(_stance.Gaze, _carry is null ? 0.8f : 1),
        };
        return Reel.Offset(Figure, name, _stance.Bones(), bent.Bones());
    }

    /// <summary>The same in every direction: it is added to the walk, whose clock it does not share.</summary>
    private Motion[] CheekToStock()
    {
        var aimed = (_stance with { Gaze = _stance.Gaze + new Vector3(9, 0, -6) }).Bones();
        AnimationClip Named(string name) => Reel.Offset(Figure, name, _stance.Bones(), aimed);

        return [Named("adsIdle"), .. BothWays(point => Named($"ads{45 * point}"))];
    }
}
