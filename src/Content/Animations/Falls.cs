/*
 * Makes the third-person clips for jumping, dying, giving up, lying down and being tied, and AddTo
 * puts them into a set. The clips are built once from keyed postures and shared by all sets that
 * pass through AddTo. They start and end in the postures that the neighbouring states hold, such
 * as Prone, Tied or Downed, so a changed first or last key would show as a jump. Collapsing makes
 * the fall from any stance, and Dropping uses it for Braced.
 */
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;
using static Content.Characters.Postures;

namespace Content.Animations;

/// <summary>Leaving the feet and getting back on them, which looks the same whatever is in the hands.</summary>
internal static class Falls
{
    private static readonly Posture OnAllFours = (
        Kneeling with
        {
            Hips = new(0, 0.47f, -0.2f),
            Pelvis = new(62, 0, 0),
            Torso = new(78, 0, 0),
            Gaze = new(60, 0, 0),
            LeftFoot = Feet.At(-0.13f, 0.15f, -0.6f, pitch: 90),
            RightFoot = Feet.At(0.13f, 0.15f, -0.6f, pitch: 90),
        }
    ).Reaching(OnTheFloor, OnTheFloor.On(Bone.Left));

    private static readonly AnimationClip Leap = Reel.Still(Skeletons.Figure.Value, "Jump", Airborne.Bones());
    /// <summary>
    /// The body lies still from 0.7 on, which is 0.56 s. It ends in Slumped rather than Dead so
    /// that the hips do not slide along the floor.
    /// </summary>
    private static readonly AnimationClip Expiring = Once("Dead", 0.8f, (0, Downed), (0.7f, Slumped), (1, Slumped));
    /// <summary>
    /// The first half plays all of Collapsing at double speed, so at 0.5 it has just reached
    /// Downed, where the second half begins. In seconds, the body is down at 0.55 and still at
    /// 0.99.
    /// </summary>
    private static readonly AnimationClip Dropping = Clips.Once(
        "DeadStanding",
        1.1f,
        time =>
            time < 0.5f
                ? Collapsing(Braced)(2 * time)
                : Posture.Lerp(Downed, Slumped, Scalars.SmoothStep(0.5f, 0.9f, time))
    );

    private static readonly AnimationClip GivingUp = Once(
        "EnteringCustody",
        1.9f,
        (0, Downed),
        (0.4f, Crouched),
        (0.7f, OnAllFours),
        (1, Prone.Reaching(OnTheFloor.Moved(0.2f, 0, 0.5f)))
    );
    private static readonly AnimationClip LyingDown = Once(
        "ProneEnter",
        1.4f,
        (0, Standing),
        (0.3f, Crouched),
        (0.6f, OnAllFours),
        (1, Prone)
    );
    /// <summary>
    /// LyingDown backwards: its keys at 0.3 and 0.6 are here at 0.7 and 0.4. Change both together.
    /// </summary>
    private static readonly AnimationClip GettingUp = Once(
        "ProneExit",
        1.4f,
        (0, Prone),
        (0.4f, OnAllFours),
        (0.7f, Crouched),
        (1, Standing)
    );
    /// <summary>
    /// This and the next two clips lead into Tied from crouching, standing and lying; all must end
    /// there, as the held pose follows.
    /// </summary>
    private static readonly AnimationClip TiedLow = Once("TiedEnter", 1, (0, Crouched), (0.5f, Kneeling), (1, Tied));
    private static readonly AnimationClip TiedUpright = Once(
        "StandingTiedEnter",
        1.4f,
        (0, Standing),
        (0.25f, Surrendering),
        (0.7f, Kneeling),
        (1, Tied)
    );
    private static readonly AnimationClip TiedLying = Once(
        "TiedEnterFromProne",
        1.4f,
        (0, Prone),
        (0.4f, OnAllFours),
        (0.7f, Kneeling),
        (1, Tied)
    );
    private static readonly AnimationClip Untied = Once(
        "TiedExit",
        1.4f,
        (0, Tied),
        (0.3f, Kneeling),
        (0.6f, Crouched),
        (1, Standing)
    );

    /// <summary>
    /// A property and not a field, because OnAllFours, further up, needs it while the static fields
    /// are still being initialised.
    /// </summary>
    private static Arm OnTheFloor => Arm.At(new(0.22f, 0.04f, 0.28f), new(0, -0.05f, 1), new(0, 1, 0), HandShape.Flat);

    /// <summary>Dead, with the hips where they sat.</summary>
    private static Posture Slumped
    {
        get
        {
            // The shift makes the hips' Z that of Downed: with Downed at -0.3 and Dead at 0.1 it
            // is -0.4. The feet move by as much, or the legs would stretch.
            var along = new Pose(Vector3.UnitZ * (Downed.Hips.Z - Dead.Hips.Z));
            return Dead with
            {
                Hips = Dead.Hips + along.Position,
                LeftFoot = along * Dead.LeftFoot,
                RightFoot = along * Dead.RightFoot,
            };
        }
    }

    /// <summary>Struck, and down on the floor: from there one bleeds out, gets up or dies.</summary>
    public static Func<float, Posture> Collapsing(Posture stance)
    {
        // The blow takes the first quarter and only then does the fall begin. The torso's X and
        // the gaze are replaced, not added to. At 0.625, half the time of the fall, 0.5 to the
        // power of 1.6 puts the body only a third of the way down.
        var struck = stance with
        {
            Hips = stance.Hips + new Vector3(0, -0.06f, -0.06f),
            Torso = stance.Torso with { X = -14 },
            Gaze = new(-20, 0, 0),
        };

        // A falling body gathers speed.
        return time =>
            time < 0.25f
                ? Posture.Lerp(stance, struck, Scalars.SmoothStep(0, 0.25f, time))
                : Posture.Lerp(struck, Downed, MathF.Pow(Scalars.InverseLerp(0.25f, 1, time), 1.6f));
    }

    /// <summary>
    /// Changes the given set and returns the same one, so that calls can be chained. Clips already
    /// in these slots are overwritten.
    /// </summary>
    public static Firearm3PVAsset AddTo(Firearm3PVAsset set)
    {
        (set.Jump, set.BleedingOut) = (Leap, Acts.All["Downed"]);
        (set.Dead, set.DeadStanding, set.EnteringCustody) = (Expiring, Dropping, GivingUp);
        (set.ProneEnter, set.Prone, set.ProneExit) = (LyingDown, Acts.All["Prone"], GettingUp);
        (set.TiedEnter, set.StandingTiedEnter, set.TiedEnterFromProne) = (TiedLow, TiedUpright, TiedLying);
        (set.Tied, set.TiedProne, set.TiedExit) = (Acts.All["Tied"], Acts.All["Prone"], Untied);
        return set;
    }

    /// <summary>
    /// Times in the keys are shares of the duration, not seconds: 0.3 in LyingDown is 0.42 s.
    /// </summary>
    private static AnimationClip Once(string name, float seconds, params (float, Posture)[] keys) =>
        Clips.Once(name, seconds, Of(keys));
}
