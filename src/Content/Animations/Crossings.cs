/*
 * Describes four ways over an obstacle, each as a posture over time and two lists of keys for the
 * way ahead and the height. All of it is in shares, which Clip, Advance and Height turn into a
 * clip and curves for a real duration, distance and rise. The clip shows only the body while the
 * curves tell how far it has come, so a key moved in one usually has to move in the others too.
 * Static fields initialise from top to bottom, so postures must stand above the crossings that use
 * them, and those above All.
 */
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using static Content.Characters.Keys;
using static Content.Characters.Postures;

namespace Content.Animations;

/// <summary>How somebody gets over what cannot be walked. Times run from 0 to 1, and ways are shares of the whole.</summary>
/// <param name="Ahead">How much of the way to the end is behind him, seen from above.</param>
/// <param name="Up">How much of the rise or fall is, and metres on top of that.</param>
internal sealed record Crossing(
    string Name,
    Func<float, Posture> Posture,
    (float Time, float Share)[] Ahead,
    (float Time, float Share, float Lift)[] Up
)
{
    /// <summary>
    /// Lift is not mirrored because it comes on top of the straight share. With the rise negated
    /// for the way back, a key gives the same height above the ground as before: share 0.25 of a 4
    /// m rise is 1 m up, and 0.75 of -4 m from the top is 1 m up as well.
    /// </summary>
    public Crossing Reversed =>
        new(
            $"{Name} back",
            time => Posture(1 - time),
            [.. Ahead.Select(key => (1 - key.Time, 1 - key.Share))],
            [.. Up.Select(key => (1 - key.Time, 1 - key.Share, key.Lift))]
        );

    /// <summary>
    /// The duration is part of the name, so clips of one crossing with different lengths have
    /// different names.
    /// </summary>
    public AnimationClip Clip(float seconds) => Clips.Once($"{Name} {seconds}", seconds, Posture);

    /// <summary>
    /// For a Vault of 2 m in 1.5 s, the key (0.2, 0.2) becomes 0.4 m at 0.3 s.
    /// </summary>
    public Curve Advance(float distance, float seconds) =>
        new(Ahead.Select(key => new CurveKey(key.Time * seconds, key.Share * distance)));

    /// <summary>
    /// Only the share grows with the rise. The middle of a Vault is 0.75 m up on level ground, and
    /// 1.25 m if the far side is 1 m higher.
    /// </summary>
    public Curve Height(float rise, float seconds) =>
        new(Up.Select(key => new CurveKey(key.Time * seconds, key.Share * rise + key.Lift)));
}

internal static class Crossings
{
    private const int Rungs = 5;

    /// <summary>So much of the way is behind whoever hangs on a rope, and so far before him is it.</summary>
    private const float ShareToRope = 0.95f;
    /// <summary>
    /// The hands in OnRope are this far forward and RopeOf adds the same distance, so the rope runs
    /// through the fists.
    /// </summary>
    private const float ToRope = 0.25f;

    private static readonly Posture Gathered = Crouched.WithArms(Arm.Swung(50, 70, 20));

    /// <summary>Sideways over a sill, on one hand.</summary>
    private static readonly Posture Over = (
        Airborne with
        {
            Hips = new(0, 0.85f, 0),
            Pelvis = new(20, 0, -34),
            Torso = new(26, 0, -16),
            Gaze = new(10, 0, 0),
            LeftFoot = Feet.At(-0.2f, 0.5f, 0.3f, pitch: 10),
            RightFoot = Feet.At(0.3f, 0.62f, -0.1f, pitch: 40),
        }
    ).Reaching(left: Arm.At(new(0.4f, 0.4f, 0.25f), new(0, -0.3f, 1), new(0, 1, 0), HandShape.Flat).On(Bone.Left));

    private static readonly Posture OnRope = (
        Standing with
        {
            Hips = new(0, 0.95f, -0.1f),
            Pelvis = new(-14, 0, 0),
            Torso = new(-10, 0, 0),
            Gaze = new(34, 0, 0),
            LeftFoot = Feet.At(-0.14f, 0.3f, 0.3f, pitch: -20),
            RightFoot = Feet.At(0.14f, 0.42f, 0.34f, pitch: -20),
        }
    ).Reaching(
        Arm.At(new(0.06f, 1.15f, ToRope), new(-1, 0, 0.3f), new(0, 0, 1), HandShape.Fist),
        Arm.At(new(0.02f, 1.62f, ToRope), new(-1, 0, 0.3f), new(0, 0, 1), HandShape.Fist).On(Bone.Left)
    );

    /// <summary>
    /// Both feet stay on the ground until 0.2, and the highest point at 0.5 coincides with the
    /// posture over the sill.
    /// </summary>
    private static readonly Crossing Vault = new(
        "Vault",
        Of((0, Standing), (0.2f, Gathered), (0.5f, Over), (0.8f, Gathered), (1, Standing)),
        [(0, 0), (0.2f, 0.2f), (0.8f, 0.9f), (1, 1)],
        [(0, 0, 0), (0.2f, 0, 0), (0.5f, 0.5f, 0.75f), (0.8f, 1, 0), (1, 1, 0)]
    );

    /// <summary>
    /// The whole way ahead is done by 0.35, before any height is lost, so that the body clears the
    /// edge first. The fall then gathers speed: equal steps of 0.15 in time cover 0.25, 0.35 and
    /// 0.4 of it.
    /// </summary>
    private static readonly Crossing Drop = new(
        "Drop",
        Of((0, Standing), (0.25f, Gathered), (0.45f, Airborne), (0.75f, Airborne), (0.85f, Crouched), (1, Standing)),
        [(0, 0), (0.35f, 1), (1, 1)],
        [(0, 0, 0), (0.25f, 0, 0.1f), (0.35f, 0, 0.1f), (0.5f, 0.25f, 0), (0.65f, 0.6f, 0), (0.8f, 1, 0), (1, 1, 0)]
    );

    /// <summary>
    /// The ladder phase maps 0.1 to 0.8 onto 0 to 1, so 0.45 is halfway through OnLadder. The
    /// second blend starts only when the first has ended, at 0.9, which keeps the posture free of
    /// jumps. The body waits at 0.07 of the way until it has the full height, then moves over the
    /// top.
    /// </summary>
    private static readonly Crossing Climb = new(
        "Climb",
        time =>
            time < 0.1f ? Posture.Lerp(Standing, OnLadder(0), time * 10)
            : time < 0.8f ? OnLadder((time - 0.1f) / 0.7f)
            : Posture.Lerp(
                Posture.Lerp(OnLadder(1), Gathered, Scalars.SmoothStep(0.8f, 0.9f, time)),
                Standing,
                Scalars.SmoothStep(0.9f, 1, time)
            ),
        [(0, 0), (0.1f, 0.07f), (0.85f, 0.07f), (1, 1)],
        [(0, 0, 0), (0.1f, 0, 0), (0.85f, 1, 0), (1, 1, 0)]
    );

    /// <summary>
    /// The share ahead stays the same from 0.2 to 0.9, so the descent is plumb beside the rope that
    /// RopeOf places.
    /// </summary>
    private static readonly Crossing Rappel = new(
        "Rappel",
        Of((0, Standing), (0.15f, OnRope), (0.85f, OnRope), (0.93f, Crouched), (1, Standing)),
        [(0, 0), (0.2f, ShareToRope), (0.9f, ShareToRope), (1, 1)],
        [(0, 0, 0), (0.15f, 0, 0.2f), (0.9f, 1, 0), (1, 1, 0)]
    );

    /// <summary>
    /// For searches only these; a way back is had through Reversed, not by its name.
    /// </summary>
    private static readonly Crossing[] All = [Vault, Drop, Climb, Rappel];

    /// <summary>By the name of the way in a plan.</summary>
    public static Crossing For(string kind) =>
        Array.Find(All, each => each.Name.Equals(kind, StringComparison.OrdinalIgnoreCase))
        ?? throw new ArgumentException(
            $"Nobody knows how to {kind}, only: {string.Join(", ", All.Select(each => each.Name))}."
        );

    /// <summary>Where the rope has to hang, on the ground.</summary>
    public static Vector3 RopeOf(Vector3 from, Vector3 to)
    {
        // Over 10 m the body hangs at 9.5 m and the rope at 9.75 m. Height counts only for the
        // result, which takes that of the end.
        var way = (to - from).Flat;
        return (from + way * ShareToRope + way.Normalized * ToRope) with { Y = to.Y };
    }

    /// <summary>The left hand and both feet climb; the right one has the firearm.</summary>
    private static Posture OnLadder(float time)
    {
        // The two offsets are opposite, so one foot rises while the other sinks. The left hand
        // shares its offset with the right foot, as in a diagonal climb.
        var (right, left) = (0.16f * Wave(time, Rungs / 2f), -0.16f * Wave(time, Rungs / 2f));
        return (
            Standing with
            {
                Hips = new(0, 0.95f, -0.05f),
                Pelvis = new(6, 0, 8 * right),
                Torso = new(4, 0, 0),
                Gaze = new(-24, 0, 0),
                RightFoot = Feet.At(0.13f, 0.3f + left, 0.22f, pitch: 8),
                LeftFoot = Feet.At(-0.13f, 0.3f + right, 0.22f, pitch: 8),
            }
        )
            .WithArms(Arm.Swung(26, 100, 24))
            .Reaching(
                left: Arm.At(new(0.14f, 1.62f + left, 0.36f), new(-0.3f, 0.5f, 1), new(0, 0.6f, -1), HandShape.Fist)
                    .On(Bone.Left)
            );
    }
}
