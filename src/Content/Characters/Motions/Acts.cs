/*
 * Makes the animation clips of figures with empty hands, each from a function that turns a time
 * into a Posture. All collects them once, when the type is initialised, under the names of the
 * clips; a name used twice would make ToDictionary throw there. Many entries only keep a still
 * posture moving with Alive, while the others call the methods below, which place the hands as
 * well. Hit and Nod stand outside the dictionary and change nothing but Torso and Gaze against
 * Standing, since they are meant to be added to another motion.
 */
using Engine.Animation;
using Engine.Mathematics;
using static Content.Characters.Keys;
using static Content.Characters.Postures;

namespace Content.Characters;

/// <summary>What a figure does with its whole body and with empty hands.</summary>
internal static class Acts
{
    /// <summary>By the names of their states.</summary>
    public static IReadOnlyDictionary<string, Motion> All { get; } =
        new[]
        {
            Clips.Once("Die", 1.15f, Falling(), (0.72f, "BodyFall")),
            Clips.Loop("Downed", 3, time => Downed.Alive(time, 12)),
            Clips.Loop("HandsUp", 2.4f, time => Surrendering.Alive(time, 7)),
            Clips.Loop("Tied", 5, time => Tied.Alive(time, 16)),
            Clips.Loop("Prone", 3, time => Prone.Alive(time)),
            Clips.Loop(
                "Interact",
                1.6f,
                time => Fiddling(Braced with { Torso = new(14, 4, 0), Gaze = new(24, 0, 0) }, 1.12f, time)
            ),
            Clips.Loop("InteractLow", 1.6f, time => Fiddling(Crouched with { Gaze = new(26, 0, 0) }, 0.6f, time)),
            Clips.Loop(
                "Serve",
                4,
                time => Typing(Standing with { Torso = new(7, 0, 0), Gaze = new(16, 0, 0) }, 1.1f, time)
            ),
            Clips.Loop("Type", 4, time => Typing(Seated with { Gaze = new(8, 0, 0) }, 0.8f, time)),
            Clips.Loop("Sit", 7, time => Seated.Alive(time, 20)),
            Clips.Loop("Wait", 8, time => AtEase.Mirrored.Alive(time, 26)),
            Clips.Loop("Talk", 4, Talking),
            Clips.Loop("Watch", 9, time => HandsBehindBack.Alive(time, 38)),
            Clips.Loop("LeanOut", 8, time => LeaningOut.Alive(time, 34)),
            Clips.Loop("ArmsFolded", 7, time => ArmsFolded.Alive(time, 10)),
            Clips.Loop("AdjustCuff", 6, AdjustingCuff),
            Clips.Loop("Bid", 11, Bidding),
        }.ToDictionary(clip => clip.Name, Motion (clip) => clip);

    /// <summary>For an additive layer.</summary>
    public static AnimationClip Hit { get; } =
        Clips.Once(
            "Hit",
            0.4f,
            time =>
                Posture.Lerp(
                    Standing,
                    Standing with
                    {
                        Torso = new(-11, 9, 3),
                        Gaze = new(7, 4, -5),
                    },
                    Kick(time, 0.18f)
                )
        );

    /// <summary>Twice, and not for long. For an additive layer, too.</summary>
    public static AnimationClip Nod { get; } =
        Clips.Once("Nod", 1.3f, time => Standing with { Gaze = new(17 * MathF.Abs(Wave(time)), 0, 0) });

    /// <summary>
    /// Works out the key postures once and returns a function that only blends them, which is why
    /// All calls this method but passes Talking uncalled. The time runs from 0 to 1 over the clip.
    /// The sound at 0.72 in All goes with the key at 0.73, where the body reaches the floor, so
    /// move both together.
    /// </summary>
    private static Func<float, Posture> Falling()
    {
        var struck = (
            Standing with
            {
                Hips = new(0, 0.94f, -0.07f),
                Torso = new(-14, 10, 0),
                Gaze = new(-18, 0, 0),
            }
        ).WithArms(Arm.Swung(28, 50, 24));
        // Starts from struck, so whatever is not set here carries over. From struck to seated the
        // hips sink from 0.94 to 0.52 to 0.15 and move back from -0.07 to -0.33 to -0.44, so the
        // figure folds up before it lies down.
        var buckled = (
            struck with
            {
                Hips = new(0, 0.52f, -0.33f),
                Pelvis = new(-22, 6, 0),
                Torso = new(-8, 12, 4),
                Gaze = new(16, 0, 0),
            }
        ).WithArms(Arm.Swung(48, 34, 30));
        // Built on Dead and not on buckled, so that the last stretch of the fall changes only the
        // parts set here and the arms.
        var seated = (
            Dead with
            {
                Hips = new(0, 0.15f, -0.44f),
                Pelvis = new(-62, 0, 0),
                Torso = new(-48, 6, 3),
                Gaze = new(-18, 0, 0),
                LeftFoot = Feet.Planted(-0.16f, 0.2f, -20, -20),
                RightFoot = Feet.Planted(0.14f, 0.1f, 20, -10),
            }
        ).WithArms(Arm.Swung(56, 30, 46));
        // Only the torso and the head rebound; the hips and limbs stay where Dead has them.
        var bounced = Dead with { Torso = new(-85, 0, 4), Gaze = new(-78, 0, 8) };

        // A falling body does not slow down at its keys.
        (float Time, Posture Value)[] keys =
        [
            (0, Standing),
            (0.14f, struck),
            (0.42f, buckled),
            (0.58f, seated),
            (0.73f, Dead),
            (0.83f, bounced),
            (1, Dead),
        ];
        return time =>
        {
            // Starting at index 1 ensures that there is a key before the one found, even at time
            // 0. At 0.5 it finds seated (0.58), with buckled (0.42) before it, and the two are
            // blended half and half. Beyond 1 nothing is found, and the resulting -1 fails as an
            // index.
            var next = Array.FindIndex(keys, 1, key => key.Time >= time);
            var (from, to) = (keys[next - 1], keys[next]);
            return Posture.Lerp(from.Value, to.Value, Scalars.InverseLerp(from.Time, to.Time, time));
        };
    }

    /// <summary>
    /// The height counts from the ground, because Reaching aims at a place in the figure's space:
    /// 1.12 for the standing body and 0.6 for the crouched one. The right hand bobs and twists
    /// while the left stays almost still, 0.03 higher.
    /// </summary>
    private static Posture Fiddling(Posture body, float height, float time) =>
        body.Alive(time)
            .Reaching(
                Arm.At(
                    new(0.1f, height + 0.012f * Wave(time, 2), 0.42f),
                    new(-0.2f, 0.15f, 1),
                    new(1, 0.7f + 0.8f * Wave(time, 2), 0),
                    HandShape.Pinch
                ),
                Arm.At(
                        new(0.15f, height + 0.03f, 0.45f + 0.008f * Wave(time)),
                        new(-0.2f, 0.9f, 0.6f),
                        new(0.3f, 0.5f, -1)
                    )
                    .On(Bone.Left)
            );

    private static Posture Typing(Posture body, float height, float time)
    {
        // One description serves both hands. On(Bone.Left) takes the second one to the other side,
        // and its lag of 0.4 keeps the two out of step.
        Arm Hand(float lag)
        {
            // The first entry stays relaxed and the other four move. Each has its own rate, 8 to
            // 11, and its own lag, so they do not strike together. For waves between -1 and 1 the
            // bend goes from 0 to 28 and never backwards.
            var shape = new HandShape([
                HandShape.Relaxed[0],
                .. Enumerable
                    .Range(1, 4)
                    .Select(i => new Vector4(3 * i - 6, 14 + 14 * Wave(time, 7 + i, lag + 0.37f * i), 34, 16)),
            ]);
            return Arm.At(
                new(0.11f + 0.015f * Wave(time, 3, lag), height + 0.03f + 0.005f * Wave(time, 9, lag), 0.34f),
                new(-0.25f, 0.1f, 1),
                new(0.25f, 1, 0),
                shape
            );
        }

        return body.Alive(time, 9).Reaching(Hand(0), Hand(0.4f).On(Bone.Left));
    }

    /// <summary>
    /// The right arm is set after Alive and so follows these waves alone. Its place is relative to
    /// the chest, unlike the targets of Reaching, hence a height around -0.1.
    /// </summary>
    private static Posture Talking(float time) =>
        (AtEase with { Gaze = new(2 + 3 * Wave(time, 3), 0, 2 * Wave(time)) }).Alive(time, 6) with
        {
            RightArm = Arm.At(
                new(0.22f + 0.04f * Wave(time, 2), -0.1f + 0.04f * Wave(time, 3), 0.27f),
                new(0.3f, 0.25f, 1),
                new(1, -0.7f + 0.4f * Wave(time, 2), 0),
                HandShape.Lerp(HandShape.Flat, HandShape.Relaxed, 0.4f)
            ),
        };

    /// <summary>A hand goes up, and stays there until it has been seen.</summary>
    private static Posture Bidding(float time)
    {
        var body = AtEase.Alive(time, 24);
        var raised = body.Reaching(Arm.At(new(0.27f, 1.86f, 0.08f), Vector3.UnitY, -Vector3.UnitZ, HandShape.Flat));
        // Turns the wave into a gesture with a hold: up to 0.5 the hand is down, at 0.65 halfway
        // and from 0.8 fully up. Both postures share one body, so nothing but the arm moves
        // between them.
        return Posture.Lerp(body, raised, Scalars.SmoothStep(0.5f, 0.8f, Wave(time)));
    }

    private static Posture AdjustingCuff(float time)
    {
        // The slow wave gates the quick one: no twist up to -0.2, the full twist from 0.5. The
        // gaze below uses the wider range of -0.4 to 0.4, so the head is already going down, from
        // 6 towards 18 degrees, when the hands begin.
        var twist = Wave(time, 4) * Scalars.SmoothStep(-0.2f, 0.5f, Wave(time));
        return (AtEase with { Gaze = new(6 + 12 * Scalars.SmoothStep(-0.4f, 0.4f, Wave(time)), 0, 0) }).Alive(time) with
        {
            LeftArm = Arm.At(
                    new(0.02f, -0.04f, 0.25f),
                    new(-0.75f, 0.45f, 0.45f),
                    new(0.4f, 0.4f + 0.3f * twist, 1),
                    HandShape.Lerp(HandShape.Relaxed, HandShape.Fist, 0.6f)
                )
                .On(Bone.Left),
            RightArm = Arm.At(
                new(0.06f, -0.13f + 0.005f * twist, 0.235f),
                new(-1, 0.25f, 0.35f),
                new(0.2f, -0.6f, 1),
                HandShape.Pinch
            ),
        };
    }
}
