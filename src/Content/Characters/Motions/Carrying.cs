using Content.Firearms;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Puts a firearm into the hands of any posture, as others see it.</summary>
internal sealed class Carrying(FirearmDesign design)
{
    private static readonly Vector3 ShoulderPocket = new(0.105f, 0.195f, 0.095f);

    /// <summary>Shouldered or at arm's length, pointing along z.</summary>
    public Posture Raised(Posture body) => Raised(body, design.AtRest, Pose.Identity);

    public Posture Firing(Posture body, float time)
    {
        var kick = design.Recoil * Keys.Kick(time, 0.14f);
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
        return Raised(
            body,
            handling,
            Pose.Lerp(Pose.Identity, new Pose(nearer, Quaternion.Euler(-10, -14, -24)), handling.Tilt)
        );
    }

    /// <summary>Ready, with the muzzle towards the ground.</summary>
    public Posture Lowered(Posture body)
    {
        body = body with { Torso = body.Torso with { Y = 0.5f * body.Torso.Y + (design.Butt is null ? 0 : 12) } };
        var firearm = design.Butt is null
            ? new Pose(new Vector3(0.03f, -0.17f, 0.33f), Quaternion.Euler(42, -8))
            : new Pose(new Vector3(0.09f, -0.085f, 0.245f), Quaternion.Euler(27, -58, 8));
        return Holding(body, firearm, design.AtRest, new Vector3(1, -0.7f, -0.5f));
    }

    /// <summary>Pointing upwards in one hand, to be looked at.</summary>
    public Posture Shown(Posture body)
    {
        var firearm = design.Butt is null
            ? new Pose(new Vector3(0.27f, 0.17f, 0.22f), Quaternion.Euler(-68, 20, 10))
            : new Pose(new Vector3(0.29f, 0.03f, 0.27f), Quaternion.Euler(-74, 38, -14));
        return Holding(body, firearm, design.AtRest, new Vector3(0.3f, -1, -0.3f)) with { LeftArm = body.LeftArm };
    }

    private Posture Raised(Posture body, Handling handling, Pose jolt)
    {
        var isLong = design.Butt is not null;
        body = body with
        {
            Torso = new Vector3(0.8f * body.Torso.X + 4, isLong ? 38 : 6, 0),
            Gaze = isLong ? new Vector3(11, 4, -11) : new Vector3(5, 0, 0),
        };
        var grip = design.Butt is { } butt
            ? body.Chest.TransformPoint(ShoulderPocket) - butt / 1000
            : body.Chest.TransformPoint(new Vector3(0, 0.17f, 0)) + new Vector3(0.03f, 0.13f, 0.56f);
        return Holding(body, body.Chest.Inverse() * new Pose(grip) * jolt, handling, new Vector3(0.8f, -1, -0.3f));
    }

    private static Posture Holding(Posture body, Pose firearm, Handling handling, Vector3 rightElbow) =>
        body with
        {
            RightArm = (firearm * Grips.OnTrigger) with { Elbow = rightElbow },
            LeftArm = (firearm * handling.LeftHand) with { Elbow = new Vector3(-0.5f, -1, -0.1f) },
        };
}
