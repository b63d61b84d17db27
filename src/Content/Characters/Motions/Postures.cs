using static Content.Characters.Keys;

namespace Content.Characters;

/// <summary>Ways of keeping still.</summary>
internal static class Postures
{
    public static Posture Standing { get; } = new();

    /// <summary>With the weight on the right leg, the hip pushed out over it, and the other leg loose.</summary>
    public static Posture AtEase { get; } =
        new()
        {
            Hips = new(0.062f, 0.962f, 0),
            Pelvis = new(0, -10, 6.5f),
            Torso = new(-1, 3, -4),
            Gaze = new(0, 6, 2),
            LeftFoot = Feet.Planted(-0.17f, 0.12f, -30),
            RightFoot = Feet.Planted(0.085f, -0.02f, 8),
            RightArm = Arm.Swung(bend: 26, outward: 5),
            LeftArm = Arm.Swung(forward: 3, bend: 20, outward: 4).On(Bone.Left),
        };

    /// <summary>On both feet, a little apart, and looking about.</summary>
    public static Posture Watchful { get; } =
        AtEase with
        {
            Hips = new(0, 0.955f, -0.01f),
            Pelvis = new(0, 8, 0),
            Torso = new(2, -6, 0),
            Gaze = new(-2, -20, 0),
            LeftFoot = Feet.Planted(-0.18f, 0.03f, -18),
            RightFoot = Feet.Planted(0.19f, -0.03f, 24),
        };

    /// <summary>Left foot forward, knees soft.</summary>
    public static Posture Braced { get; } =
        new()
        {
            Hips = new(0, 0.935f, -0.02f),
            Pelvis = new(4, 26, 0),
            Torso = new(6, 14, 0),
            LeftFoot = Feet.Planted(-0.13f, 0.17f, 6),
            RightFoot = Feet.Planted(0.17f, -0.2f, 42),
        };

    /// <summary>Behind something heavy: feet wide apart, leaning into it.</summary>
    public static Posture Planted { get; } =
        Braced with
        {
            Hips = new(-0.03f, 0.87f, -0.05f),
            Pelvis = new(8, 14, -3),
            Torso = new(13, 8, 2),
            LeftFoot = Feet.Planted(-0.25f, 0.2f, -14),
            RightFoot = Feet.Planted(0.25f, -0.19f, 38),
        };

    /// <summary>Side-on and upright, with the weight on the rear leg: for who takes his time.</summary>
    public static Posture SideOn { get; } =
        Braced with
        {
            Hips = new(0.03f, 0.955f, -0.08f),
            Pelvis = new(-2, 42, 4),
            Torso = new(-2, 26, -3),
            LeftFoot = Feet.Planted(-0.06f, 0.2f, 14),
            RightFoot = Feet.Planted(0.12f, -0.17f, 66),
        };

    public static Posture Crouched { get; } =
        new Posture
        {
            Hips = new(0, 0.56f, -0.14f),
            Pelvis = new(20, 14, 0),
            Torso = new(24, 6, 0),
            Gaze = new(4, 0, 0),
            LeftFoot = Feet.Planted(-0.15f, 0.14f, -4),
            RightFoot = Feet.Planted(0.15f, -0.26f, 22, 34),
        }.WithArms(Arm.Swung(34, 56, 14));

    public static Posture Airborne { get; } =
        new Posture
        {
            Pelvis = new(6, 0, 0),
            Torso = new(9, 0, 0),
            LeftFoot = Feet.At(-0.11f, 0.4f, 0.14f, pitch: 20),
            RightFoot = Feet.At(0.11f, 0.3f, -0.24f, pitch: 55),
        }.WithArms(Arm.Swung(14, 55, 36));

    public static Posture Kneeling { get; } =
        new()
        {
            Hips = new(0, 0.48f, -0.04f),
            Pelvis = new(4, 0, 0),
            Torso = new(8, 0, 0),
            Gaze = new(16, 0, 0),
            LeftFoot = Feet.At(-0.11f, 0.15f, -0.34f, pitch: 82),
            RightFoot = Feet.At(0.11f, 0.15f, -0.34f, pitch: 82),
        };

    public static Posture Surrendering { get; } =
        (Standing with { Hips = new(0, 0.955f, -0.02f), Torso = new(-3, 0, 0), Gaze = new(6, 0, 0) }).WithArms(
            Arm.At(new(0.37f, 0.42f, 0.13f), new(0.08f, 1, 0.05f), new(0.15f, 0, -1), HandShape.Flat, new(1, -1, 0.2f))
        );

    /// <summary>On the knees, wrists crossed behind the back.</summary>
    public static Posture Tied { get; } =
        (
            Kneeling with
            {
                Hips = new(0, 0.37f, -0.2f),
                Pelvis = new(-4, 0, 0),
                Torso = new(16, 0, 0),
                Gaze = new(26, 0, 0),
            }
        ).WithArms(Arm.At(new(0.035f, -0.25f, -0.2f), new(-0.7f, -0.7f, -0.2f), new(0, 0, 1), elbow: new(1, 0, -0.7f)));

    /// <summary>Face down, hands on the head.</summary>
    public static Posture Prone { get; } =
        new Posture
        {
            Hips = new(0, 0.125f, -0.05f),
            Pelvis = new(90, 0, 0),
            Torso = new(86, 0, 0),
            Gaze = new(78, 0, 0),
            LeftFoot = Feet.At(-0.16f, 0.16f, -0.93f, pitch: 125),
            RightFoot = Feet.At(0.16f, 0.16f, -0.93f, pitch: 125),
        }.WithArms(Arm.At(new(0.13f, 0.43f, -0.08f), new(-1, 0.25f, -0.45f), new(0.5f, 0, -1), elbow: new(1, 0, 0.5f)));

    /// <summary>Sitting on the floor, propped on the left arm, the right hand pressed to a wound.</summary>
    public static Posture Downed { get; } =
        new Posture
        {
            Hips = new(0, 0.15f, -0.1f),
            Pelvis = new(-52, 0, 0),
            Torso = new(-26, -10, 9),
            Gaze = new(10, 4, 4),
            LeftFoot = Feet.At(-0.2f, 0.08f, 0.75f, -20, -58),
            RightFoot = Feet.Planted(0.17f, 0.42f, 12),
            RightArm = Arm.At(
                new(0.09f, -0.13f, 0.15f),
                new(-1, -0.15f, 0.05f),
                new(0.1f, 0, 1),
                elbow: new(1, -0.5f, -0.2f)
            ),
        }.Reaching(
            left: Arm.At(
                    new(0.36f, 0.035f, -0.46f),
                    new(0.9f, -0.08f, -0.3f),
                    new(0, 1, 0),
                    HandShape.Flat,
                    new(0.3f, 0, -1)
                )
                .On(Bone.Left)
        );

    public static Posture Dead { get; } =
        new Posture
        {
            Hips = new(0, 0.125f, -0.45f),
            Pelvis = new(-90, 0, 0),
            Torso = new(-89, 0, 4),
            Gaze = new(-94, 0, 16),
            LeftFoot = Feet.At(-0.2f, 0.07f, 0.43f, -35, -52),
            RightFoot = Feet.At(0.16f, 0.07f, 0.36f, 55, -40),
        }.Reaching(
            Arm.At(new(0.58f, 0.045f, -0.64f), new(0.6f, 0, 0.8f), new(0, 1, 0), elbow: new(1, 0, -1)),
            Arm.At(new(0.5f, 0.045f, -1.2f), new(0.1f, 0, -1), new(0, -1, 0), elbow: new(1, -0.05f, 0.6f)).On(Bone.Left)
        );

    /// <summary>On a seat 0.48 high.</summary>
    public static Posture Seated { get; } =
        new Posture
        {
            Hips = new(0, 0.61f, -0.04f),
            Pelvis = new(-8, 0, 0),
            Torso = new(7, 0, 0),
            LeftFoot = Feet.Planted(-0.14f, 0.42f, -6),
            RightFoot = Feet.Planted(0.13f, 0.34f, 8),
        }.WithArms(Arm.At(new(0.15f, -0.23f, 0.24f), new(-0.25f, -0.05f, 1), new(0.2f, 1, 0)));

    public static Posture ArmsFolded { get; } =
        AtEase with
        {
            RightArm = Arm.At(
                new(-0.085f, -0.03f, 0.205f),
                new(-0.85f, 0.12f, -0.52f),
                new(-0.55f, 0.15f, 1),
                elbow: new(0.8f, -1, 0.5f)
            ),
            LeftArm = Arm.At(
                    new(-0.06f, -0.09f, 0.175f),
                    new(-1, 0.1f, -0.45f),
                    new(-0.3f, 0, 1),
                    elbow: new(0.8f, -1, 0.4f)
                )
                .On(Bone.Left),
        };

    /// <summary>Out of a window, over the arms on its sill.</summary>
    public static Posture LeaningOut { get; } =
        ArmsFolded with
        {
            Hips = new(0, 0.94f, -0.08f),
            Pelvis = new(12, 0, 0),
            Torso = new(38, 0, 0),
            Gaze = new(12, 0, 0),
            LeftFoot = Feet.Planted(-0.12f, -0.3f),
            RightFoot = Feet.Planted(0.12f, -0.34f),
        };

    public static Posture HandsBehindBack { get; } =
        (
            Standing with
            {
                LeftFoot = Feet.Planted(-0.16f, 0, -12),
                RightFoot = Feet.Planted(0.16f, 0, 12),
                Hips = new(0, 0.968f, 0),
                Torso = new(-2, 0, 0),
            }
        ).WithArms(
            Arm.At(new(0.075f, -0.335f, -0.15f), new(-0.7f, -0.7f, -0.1f), new(0, 0, 1), elbow: new(1, 0, -0.6f))
        );

    /// <summary>The posture as it breathes and glances about; it repeats from 0 to 1.</summary>
    public static Posture Alive(this Posture posture, float time, float glance = 0) =>
        posture with
        {
            Hips = posture.Hips + new Vector3(0.005f * Wave(time), 0.002f * Wave(time, 2), 0),
            Torso = posture.Torso + new Vector3(0.8f * Wave(time, 2, 0.1f), 0, 0),
            Gaze =
                posture.Gaze
                + new Vector3(0.8f * Wave(time, 2, 0.2f), glance * MathF.Tanh(2.5f * MathF.Pow(Wave(time), 3)), 0),
        };
}
