using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using static Content.Characters.Keys;

namespace Content.Firearms;

/// <summary>The clips of the arms that hold a firearm before their owner's eye, which is at the origin.</summary>
internal sealed partial class FirstPersonMotions(FirearmDesign design)
{
    private static readonly (float, string)[] PumpSounds =
    [
        (0.4f, "ActionBack"),
        (0.55f, "Eject"),
        (0.76f, "ActionForward"),
    ];

    /// <summary>From the right hand along its forearm where a magazine is right behind the grip, as the firearm sees it.</summary>
    private static readonly Vector3 BesideMagazine = new Vector3(0.62f, -0.2f, -0.78f).Normalized;

    private bool IsLong => design.Butt is not null;

    private Pose AtHip => IsLong ? Place(0.175f, -0.19f, 0.4f, -2, -3, 5) : Place(0.125f, -0.115f, 0.42f, -1, -5, 4);
    private Pose AtEye => new(new Vector3(0, -design.Sight.Y, design.EyeRelief - design.Sight.Z) / 1000);
    private Pose Running =>
        IsLong ? Place(0.14f, -0.2f, 0.36f, 12, -40, 24) : Place(0.17f, -0.115f, 0.38f, -40, -22, 10);
    private Pose Tilted =>
        IsLong
            ? Place(0.11f, -0.09f, 0.41f, -13, -24, design.IsPumped ? -48 : -26)
            : Place(0.085f, -0.02f, 0.42f, -22, -24, -28);

    /// <summary>The bones that hold a thing like a grip, with the left arm out of sight.</summary>
    public static Pose[] InRightHand(Pose thing)
    {
        Pose[] bones = [.. Anatomy.Bind];
        bones[Bone.Firearm] = thing;
        PoseArm(bones, Bone.Right, thing * Grips.OnTrigger);
        PoseArm(bones, Bone.Left, Arm.At(new(0.3f, -0.6f, 0.1f), Vector3.UnitZ, Vector3.UnitY).On(Bone.Left));
        return bones;
    }

    private static Pose Place(float x, float y, float z, float pitch = 0, float yaw = 0, float roll = 0) =>
        new(new Vector3(x, y, z), Quaternion.Euler(pitch, yaw, roll));

    /// <summary>The arm comes from wherever its hand is best reached, or along a way of length 1 that leads there.</summary>
    public static void PoseArm(Pose[] bones, int side, Arm arm, Vector3? toShoulder = null)
    {
        // Nobody sees the shoulders, so they go as far forward as the hands need them to.
        var hand = arm.Hand.Position;
        var best = new Vector3(0.22f, -0.32f - 0.6f * Math.Max(hand.Z - 0.25f, 0), -0.1f).On(side) - hand;
        var shoulder = hand + (toShoulder ?? best.Normalized) * 0.548f;
        Anatomy.PoseArm(bones, side, shoulder, arm with { Elbow = new Vector3(0.5f, -1, 0).On(side) });
        var upperArm = Bone.Of(side, Limb.UpperArm);
        bones[Bone.Of(side, Limb.Clavicle)] =
            bones[upperArm] * Anatomy.Bind[upperArm].Inverse() * Anatomy.BindOf(side, Limb.Clavicle);
    }

    private static Pose Bob(float phase, float size) =>
        Place(
            0.007f * size * Wave(phase),
            -0.005f * size * Wave(phase, 2),
            0,
            0.5f * size * Wave(phase, 2, 0.15f),
            0.7f * size * Wave(phase, 1, 0.1f),
            1.1f * size * Wave(phase)
        );

    /// <summary>Arms drop hard with each step of a sprint, and the muzzle follows them.</summary>
    private Pose Pounding(float phase)
    {
        var (across, held) = (Wave(phase), Running);
        var sway = Quaternion.Euler(4 * Drop(phase - 1 / 24f), 3 * across, 4 * across);

        // In the eye's space: along a firearm that is held askew, every second step would be half as deep.
        return new Pose(
            held.Position + new Vector3(0.026f * across, 0.012f - 0.036f * Drop(phase), 0),
            held.Rotation * sway
        );
    }

    /// <summary>From 0 to 1 in a fifth of each step, and back in the rest of it.</summary>
    private static float Drop(float phase)
    {
        var step = Scalars.Repeat(2 * phase, 1);
        return Scalars.SmoothStep(step < 0.2f ? 0 : 1, 0.2f, step);
    }

    private AnimationClip Reloading(string name, Reload reload) =>
        Clip(
            name,
            design.ReloadSeconds,
            time => (Pose.Lerp(AtHip, Tilted, reload.At(time).Tilt), reload.At(time)),
            events: reload.Sounds
        );

    private AnimationClip Drawing()
    {
        var course = Of(
            Pose.Lerp,
            (-0.5f, Place(0.2f, -0.55f, 0.15f, 60, -30, 30)),
            (0.75f, AtHip * Place(0, 0.006f, 0, -1.5f)),
            (1, AtHip)
        );
        return Clip("Draw", design.DrawSeconds, time => (course(time), design.AtRest), events: [(0, "Draw")]);
    }

    /// <summary>Thrown back and up by a shot, and rocked by the pump: about the rear sight, which stays on the target.</summary>
    private Pose Jolt(float seconds, Handling cycling)
    {
        var (kick, amount) = (design.Kick, design.Kick.At(seconds));
        var rack = design.IsWorked ? cycling.Action : 0;
        var sight = new Pose(design.Sight / 1000);
        return sight
            * Place(0, 0, -kick.Back * amount, -kick.Up * amount - 3 * rack, 0, kick.Roll * amount - 6 * rack)
            * sight.Inverse();
    }

    private AnimationClip Clip(
        string name,
        float seconds,
        Func<float, (Pose Firearm, Handling Handling)> course,
        bool loops = false,
        (float, string)[]? events = null
    ) =>
        Clips.Bake(
            Skeletons.FirstPersonArms.Value,
            name,
            seconds,
            time => Bones(course(time).Firearm, course(time).Handling),
            loops,
            events: events
        );

    private Pose[] Bones(Pose firearm, Handling handling)
    {
        Pose[] bones = [.. Anatomy.Bind];
        bones[Bone.Firearm] = firearm;
        PoseArm(
            bones,
            Bone.Right,
            firearm * handling.RightHand,
            design.IsFedBehindGrip ? firearm.TransformDirection(BesideMagazine) : null
        );
        PoseArm(bones, Bone.Left, firearm * handling.LeftHand);
        return bones;
    }
}
