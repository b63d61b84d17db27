using Engine.Mathematics;

namespace Content.Characters;

/// <summary>A way of walking. A foot on the ground goes back at exactly the speed, so it does not slide.</summary>
/// <param name="Name">Begins the names of its clips.</param>
/// <param name="Speed">Metres a second.</param>
/// <param name="Seconds">For two steps; the right foot lands at the start.</param>
/// <param name="Contact">The part of that time for which a foot is on the ground.</param>
/// <param name="Lift">How high a foot swings.</param>
/// <param name="HipHeight">On average.</param>
/// <param name="Lean">Degrees forward.</param>
internal sealed record Gait(
    string Name,
    float Speed,
    float Seconds,
    float Contact,
    float Lift,
    float HipHeight,
    float Lean
)
{
    public static Gait Stroll { get; } = new("Stroll", 0.6f, 1.2f, 0.62f, 0.035f, 0.958f, 1);
    public static Gait Walk { get; } = new("Walk", 1.1f, 1.06f, 0.58f, 0.06f, 0.95f, 3);
    public static Gait Jog { get; } = new("Jog", 2.7f, 0.76f, 0.38f, 0.17f, 0.93f, 8);
    public static Gait Run { get; } = new("Run", 4, 0.68f, 0.31f, 0.26f, 0.925f, 11);
    public static Gait Sprint { get; } = new("Sprint", 6, 0.58f, 0.24f, 0.36f, 0.915f, 19);
    public static Gait Creep { get; } = new("Creep", 1.6f, 0.86f, 0.56f, 0.07f, 0.66f, 30);

    private bool Flies => Contact < 0.5f;
    private bool IsLow => HipHeight < 0.8f;

    /// <summary>The body at a phase from 0 to 1, looking along z and going so many degrees to the right of that.</summary>
    public Posture At(float phase, float heading)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, heading));

        // Hips turn into a sideways step, and away from one that goes backwards, so that the legs never cross.
        var isBackwards = way.Z < -0.1f;
        var turn = isBackwards ? 0.8f * Scalars.DeltaAngle(180, heading) : 0.72f * Scalars.DeltaAngle(0, heading);
        var stride = MathF.Cos(2 * MathF.PI * phase) * (isBackwards ? -1 : 1);
        var support = MathF.Cos(2 * MathF.PI * (phase - Contact / 2));
        var bounce = (Flies ? -0.03f : 0.017f) * MathF.Cos(4 * MathF.PI * (phase - Contact / 2));
        var lean = Lean * (IsLow ? 1 : 0.4f + 0.6f * way.Z);
        var posture = new Posture
        {
            Hips = new Vector3(Flies ? 0 : 0.016f * support, HipHeight + bounce, IsLow ? -0.1f : 0),
            Pelvis = new Vector3(0.7f * lean, turn - 7 * stride, 2.5f * support),
            Torso = new Vector3(lean, 0.35f * turn + (Flies ? 8 : 4) * stride, -0.4f * Lean * way.X * (Flies ? 1 : 0)),
            Gaze = new Vector3(0.15f * lean, 0, 0),
            RightFoot = Foot(Bone.Right, phase, way, turn, isBackwards),
            LeftFoot = Foot(Bone.Left, phase + 0.5f, way, turn, isBackwards),
            RightArm = Swing(-stride * (0.5f + 0.5f * Math.Abs(way.Z))),
            LeftArm = Swing(stride * (0.5f + 0.5f * Math.Abs(way.Z))).On(Bone.Left),
        };
        return posture with
        {
            Hips =
                posture.Hips - Vector3.UnitY * Math.Max(Shortfall(posture, Bone.Right), Shortfall(posture, Bone.Left)),
        };
    }

    /// <summary>How far the hips have to come down for a leg to reach its foot.</summary>
    private static float Shortfall(Posture posture, int side)
    {
        const float reach = Anatomy.Thigh + Anatomy.Shin - 0.004f;
        var leg = posture.HipOf(side) - (side == Bone.Right ? posture.RightFoot : posture.LeftFoot).Position;
        return Math.Max(0, leg.Y - MathF.Sqrt(reach * reach - leg.Flat.LengthSquared()));
    }

    private Arm Swing(float swing) =>
        Flies
            ? Arm.Swung(
                -8 + (24 + Lean) * swing,
                88 + 16 * swing,
                13,
                HandShape.Lerp(HandShape.Relaxed, HandShape.Fist, 0.7f)
            )
        : IsLow ? Arm.Swung(30 + 10 * swing, 62, 16)
        : Arm.Swung(-2 + 17 * swing, 20 + 9 * swing);

    private Pose Foot(int side, float phase, Vector3 way, float turn, bool isBackwards)
    {
        phase = Scalars.Repeat(phase, 1);
        var stroke = Speed * Seconds * Contact;
        var swing = Scalars.InverseLerp(Contact, 1, phase);

        // In the air the foot leaves and arrives with some of the ground's speed, so there is no jerk at either end.
        var overshoot = Math.Min(Speed * Seconds * (1 - Contact), 1.1f) * swing * (1 - swing) * (1 - 2 * swing);
        var along =
            phase < Contact
                ? stroke * (0.5f - phase / Contact)
                : stroke * (Scalars.SmoothStep(0, 1, swing) - 0.5f) - overshoot;
        var (landing, leaving) =
            isBackwards ? (24, -8)
            : Flies ? (-6, 48)
            : (-17, 40);
        var pitch = Keys.Of(
            (0, landing),
            (0.22f * Contact, 0),
            (0.48f * Contact, 0),
            (Contact + 0.04f, leaving * 1.25f),
            (1, landing)
        )(phase);
        var track = Vector3.Transform(
            new Vector3(side * (IsLow ? 0.13f : 0.085f), 0, -0.02f - (Flies ? 0.1f : 0.04f) * stroke),
            Quaternion.Euler(0, turn)
        );
        var place = track + way * along;
        var foot = Feet.Planted(place.X, place.Z, turn + 5 * side, pitch);
        var lift = Lift * (isBackwards ? 0.6f : 1) * MathF.Pow(Math.Abs(float.SinPi(MathF.Pow(swing, 0.8f))), 1.4f);
        return foot with { Position = foot.Position + Vector3.UnitY * lift };
    }
}
