/*
 * Turns a posture into one that holds the given firearm. Each stance finds a pose for the firearm
 * relative to the chest, and Holding derives both arms from that single pose, so the hands keep
 * their grip however it moves. Firing and Reloading go through the private Raised, which points
 * the firearm along z; Lowered and Shown give Holding fixed poses instead. A design with a butt is
 * handled as a long weapon, one without as a short one. Designs measure in millimetres and
 * postures in metres, hence the divisions by 1000.
 */
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Puts a firearm into the hands of any posture, as others see it.</summary>
internal sealed class Carrying(FirearmDesign design)
{
    /// <summary>Millimetres from the grip; what is longer is a rifle.</summary>
    private const float ShortBarrel = 400;

    /// <summary>
    /// In the space of the chest; Raised transforms it before setting the butt there.
    /// </summary>
    private static readonly Vector3 ShoulderPocket = new(0.115f, 0.2f, 0.095f);

    /// <summary>
    /// Described as a right arm, with x positive, and turned into a left one by On where Shown uses
    /// it.
    /// </summary>
    private static readonly Arm OnTheHip = Arm.At(
        new(0.225f, -0.255f, 0),
        new(-0.7f, -0.3f, 0.65f),
        new(0.5f, -0.2f, 1),
        HandShape.Fist,
        new(1, 0, -0.35f)
    );

    /// <summary>How one stands with it as long as nothing happens: armed men side by side are no row of twins.</summary>
    public Posture AtEase =>
        design.Name switch
        {
            "Drayman" or "Stoker" => Postures.AtEase.Mirrored,
            "Tinker" or "Lamplighter" => Postures.Watchful,
            _ => Postures.AtEase,
        };

    /// <summary>And how one stands to fire it.</summary>
    public Posture Braced =>
        design.Name switch
        {
            "Drayman" or "Stoker" => Postures.Planted,
            "Tinker" or "Lamplighter" => Postures.SideOn,
            _ => Postures.Braced,
        };

    /// <summary>In one hand, to be looked at.</summary>
    public AnimationClip MenuPose => Clips.Loop("MenuPose", 7, time => Shown(Postures.AtEase.Alive(time, 10)));

    /// <summary>Shouldered or at arm's length, pointing along z.</summary>
    public Posture Raised(Posture body) => Raised(body, design.AtRest, Pose.Identity);

    public Posture Firing(Posture body, float time)
    {
        var kick = design.Recoil * Keys.Kick(time, 0.14f);
        // Raised keeps only 0.8 of this pitch, so a kick of 2 rocks the body back by 2.4 degrees
        // and not by 3, while the firearm itself moves back 0.024 and climbs 5 degrees.
        var rocked = body with { Torso = body.Torso - new Vector3(1.5f * kick, 0, 0) };
        return Raised(
            rocked,
            design.Cycling(time),
            new Pose(new Vector3(0, 0, -0.012f * kick), Quaternion.Euler(-2.5f * kick, 0))
        );
    }

    public Posture Reloading(Posture body, float time)
    {
        var handling = design.Reload.At(time);
        var nearer = design.Butt is null ? new Vector3(0.03f, -0.2f, -0.17f) : new Vector3(-0.01f, -0.1f, 0);
        // Tilt is the weight of the blend: at 0 the firearm stays raised, at 1 it is fully drawn
        // in and turned.
        return Raised(
            body,
            handling,
            Pose.Lerp(Pose.Identity, new Pose(nearer, Quaternion.Euler(-10, -14, -24)), handling.Tilt)
        );
    }

    /// <summary>Ready, with the muzzle towards the ground.</summary>
    public Posture Lowered(Posture body)
    {
        // Keeps half of the body's own turn and adds 12 for a long weapon: 20 becomes 10 without a
        // butt and 22 with one.
        body = body with { Torso = body.Torso with { Y = 0.5f * body.Torso.Y + (design.Butt is null ? 0 : 12) } };
        var firearm = design.Butt is null
            ? new Pose(new Vector3(0.03f, -0.17f, 0.33f), Quaternion.Euler(42, -8))
            : new Pose(new Vector3(0.09f, -0.085f, 0.245f), Quaternion.Euler(27, -58, 8));
        return Holding(body, firearm, design.AtRest, new Vector3(1, -0.7f, -0.5f));
    }

    /// <summary>Each kind in a way of its own, which can be told from the outline.</summary>
    private Posture Shown(Posture body)
    {
        // Has to come first: a design without a butt leaves here even if it is pumped, and the
        // code after it can rely on butt.
        if (design.Butt is not { } butt)
        {
            var beside = new Pose(new Vector3(0.285f, 0.15f, 0.2f), Quaternion.Euler(-74, 34, 6));
            return Holding(body, beside, design.AtRest, new Vector3(0.5f, -1, -0.3f)) with { LeftArm = body.LeftArm };
        }

        if (design.IsPumped)
        {
            // Like a cane, with the other hand at the lapel.
            var cane = new Pose(new Vector3(0.3f, -0.25f, 0.12f), Quaternion.Euler(82, 24, 0));
            return Holding(body, cane, design.AtRest, new Vector3(1, 0.2f, -0.6f)) with
            {
                LeftArm = Arm.At(
                        new(0.02f, 0.02f, 0.235f),
                        new(-0.75f, 0.62f, 0.1f),
                        new(0.3f, 0.4f, 1),
                        HandShape.Lerp(HandShape.Relaxed, HandShape.Fist, 0.6f),
                        new(0.9f, -1, 0)
                    )
                    .On(Bone.Left),
            };
        }

        var isShort = design.Muzzle.Z < ShortBarrel;
        var upright = isShort ? Quaternion.Euler(-82, 20, 0) : Quaternion.Euler(-70, 70, 0);
        // A long weapon is placed by its butt. Subtracting the turned offset brings the butt, not
        // the grip, to (0.225, -0.27, 0.1), whatever the length of the stock.
        var place = isShort
            ? new Vector3(0.3f, -0.02f, 0.2f)
            : new Vector3(0.225f, -0.27f, 0.1f) - Vector3.Transform(butt / 1000, upright);
        return Holding(body, new Pose(place, upright), design.AtRest, new Vector3(0.8f, -1, -0.5f)) with
        {
            LeftArm = isShort ? OnTheHip.On(Bone.Left) : body.LeftArm,
        };
    }

    private Posture Raised(Posture body, Handling handling, Pose jolt)
    {
        var isLong = design.Butt is not null;
        // Must happen before Chest is read below, so that the shoulder is found on the turned
        // body. Only the pitch of the old torso survives, 10 becoming 12; its turn and roll are
        // replaced.
        body = body with
        {
            Torso = new Vector3(0.8f * body.Torso.X + 4, isLong ? 38 : 6, 0),
            Gaze = isLong ? new Vector3(11, 4, -11) : new Vector3(5, 0, 0),
        };
        var grip = design.Butt is { } butt
            ? body.Chest.TransformPoint(ShoulderPocket) - butt / 1000
            : body.Chest.TransformPoint(new Vector3(0, 0.17f, 0)) + new Vector3(0.03f, 0.13f, 0.56f);
        // The inverse brings the grip back into the space of the chest, as Holding expects, and
        // cancels the chest's turn so that the muzzle stays on z. The jolt comes last and thus
        // acts along the firearm's own axes.
        return Holding(body, body.Chest.Inverse() * new Pose(grip) * jolt, handling, new Vector3(0.8f, -1, -0.3f));
    }

    /// <summary>
    /// Expects the firearm relative to the chest. The elbows given here replace those of the
    /// handling, and everything but the arms stays as it was.
    /// </summary>
    private static Posture Holding(Posture body, Pose firearm, Handling handling, Vector3 rightElbow) =>
        body with
        {
            RightArm = (firearm * handling.RightHand) with { Elbow = rightElbow },
            LeftArm = (firearm * handling.LeftHand) with { Elbow = new Vector3(-0.5f, -1, -0.1f) },
        };
}
