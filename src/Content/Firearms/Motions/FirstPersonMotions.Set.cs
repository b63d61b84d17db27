/*
 * Makes the clips that the arms play with one firearm in a match. Set hands MakeSet to Clips.Keep,
 * and MakeSet starts from the out-of-sight set and replaces its slots one after another. A clip is
 * a course of firearm poses, which Holding or Bones turns into poses of the arm bones. Turning,
 * jumping and firing are baked as differences from the hip pose, so that they can be laid over
 * another pose.
 */
using Content.Animations;
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;

namespace Content.Firearms;

// The set that a character's animation renderer plays in a match.
internal sealed partial class FirstPersonMotions
{
    private static Skeleton Arms => Skeletons.FirstPersonArms.Value;

    private static Pose Stowed => Place(0.2f, -0.5f, 0.14f, 55, -30, 30);

    public Firearm1PVAsset OutOfSight() => BlankSets.FirstPerson(Arms, Reel.Still(Arms, "OutOfSight", Holding(Stowed)));

    /// <summary>
    /// The key holds the blends' value beside the design's own key, so a set kept for one value
    /// does not answer for another. Whatever else MakeSet comes to read has to show in one of the
    /// two.
    /// </summary>
    public Firearm1PVAsset Set() =>
        Clips.Keep(nameof(FirstPersonMotions), (design.Key, Blends.FirstPersonBlends.Value), MakeSet);

    private Firearm1PVAsset MakeSet()
    {
        var set = OutOfSight();
        set.StandingMoveAnimations =
        [
            Clip("idle", 1, time => (AtHip * Breath(time), design.AtRest), loops: true),
            Walking("walkN", AtHip * Place(0, -0.006f, -0.014f, 0.8f)),
            Walking("walkE", AtHip * Place(0.004f, -0.006f, -0.006f, 0, 0, -3.5f)),
            Walking("walkS", AtHip * Place(0, -0.002f, 0.008f, -0.5f)),
            Walking("walkW", AtHip * Place(-0.008f, -0.004f, -0.006f, 0, 0, 4)),
        ];

        // Aimed clips play by the game's clock, and the sight has to be dead still at rest.
        var aimedWalk = Clip("aimedWalk", 0.85f, time => (AtEye * Bob(time, 0.35f), design.AtRest), loops: true);
        // The still comes first and one walk fills the other four places, to match the order of
        // the standing clips: idle, N, E, S, W.
        set.AimDownSightsAnimations = [Reel.Still(Arms, "aimed", Holding(AtEye)), .. Enumerable.Repeat(aimedWalk, 4)];
        set.TurningAnimations = [Lagging("turnE", 1), Lagging("turnW", -1)];
        set.Sprinting = Reel.Steps(Arms, "Sprinting", phase => Holding(Pounding(phase)));
        set.Jump = Offset("Jump", Place(0, -0.04f, 0, 5, 0, -4));
        set.Firing = Kicking();
        (set.ReloadEnter, set.Reloading, set.ReloadExit, set.TacticalReload) = Reloads.Of(design).Select(Reloading);
        set.EquippingFirearm = set.Spawning = Drawing();
        set.UnequippingFirearm = Lowering("UnequippingFirearm", 0.3f, Stowed);
        set.Dying = Lowering("Dying", 0.5f, Place(0.3f, -0.55f, 0.2f, 25, 25, -70));
        // SmoothStep stays at 0 until 0.55, so the firearm is stowed for the first 0.825 of the
        // 1.5 seconds and rises in the rest.
        set.Reviving = Clip(
            "Reviving",
            1.5f,
            time => (Pose.Lerp(Stowed, AtHip, Scalars.SmoothStep(0.55f, 1, time)), design.AtRest)
        );
        return set;
    }

    private static Pose Breath(float time) =>
        Place(0.0008f * Wave(time, 1, 0.25f), 0.0016f * Wave(time), 0, 0.2f * Wave(time, 1, 0.2f));

    private Pose[] Holding(Pose firearm) => Bones(firearm, design.AtRest);

    private AnimationClip Walking(string name, Pose held) =>
        Reel.Steps(Arms, name, phase => Holding(held * Bob(phase, 1)));

    private AnimationClip Offset(string name, Pose shift) =>
        Reel.Offset(Arms, name, Holding(AtHip), Holding(AtHip * shift));

    /// <summary>The firearm trails a turn to the right, or to the left, and leans into it.</summary>
    private AnimationClip Lagging(string name, int side) =>
        Offset(name, Place(-0.01f * side, 0, 0, 0, -1.6f * side, -2.5f * side));

    /// <summary>
    /// Squared time makes the fall gather speed: halfway through the clip, the firearm has gone a
    /// quarter of the way.
    /// </summary>
    private AnimationClip Lowering(string name, float seconds, Pose to) =>
        Clip(name, seconds, time => (Pose.Lerp(AtHip, to, time * time), design.AtRest));

    /// <summary>It lasts from one shot to the next, and is added to the hip's pose and to the sights' alike.</summary>
    private AnimationClip Kicking()
    {
        var seconds = design.SecondsPerShot;
        Pose[] At(float time)
        {
            // Time goes from 0 to 1 between two shots, while Cycling counts in parts of the
            // recoil. With 0.1 seconds per shot and 0.2 of recoil, the clip ends at Cycling(0.5).
            var cycling = design.Cycling(time * seconds / design.RecoilSeconds);
            return Bones(AtHip * Jolt(time * seconds, cycling), cycling);
        }

        // KeepsCases is asked first, so a worked firearm that keeps its cases gets no pump sounds
        // either.
        return Reel.Difference(
            Arms,
            "Firing",
            seconds,
            Holding(AtHip),
            At,
            events: design.KeepsCases ? []
                : design.IsWorked ? PumpSounds
                : [(0.55f, "Eject")]
        );
    }
}
