/*
 * Makes sets whose clips are all one empty clip of the given skeleton, apart from the clip that
 * FirstPerson may be given. Named slots get the clip itself, and blends get an array from Filling
 * that is as long as their shape requires. Each call returns a new set, so a caller may replace
 * slots in it without touching another set, but the blend shapes come from Blends and are shared.
 */
using Engine.Animation;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Animations;

/// <summary>Sets in which nothing moves. A name without a clip would leave the clip before it on its layer.</summary>
internal static class BlankSets
{
    /// <summary>The clip, if there is one, stands for everything that takes the whole pose.</summary>
    public static Firearm1PVAsset FirstPerson(Skeleton skeleton, Motion? clip = null)
    {
        var (shapes, empty) = (Blends.FirstPersonBlends.Value, Reel.Empty(skeleton));
        // The assignment to clip inside this initialiser matters further down: after it clip is no
        // longer null, so the slots for dying, reviving and spawning get the empty clip when the
        // caller gave none.
        var set = new Firearm1PVAsset
        {
            BlendData = shapes,
            StandingMoveAnimations = Filling(shapes.StandardAimTree, clip ??= empty),
            AimDownSightsAnimations = Filling(shapes.StandardAimTree, empty),
            TurningAnimations = Filling(shapes.TurningTree, empty),
        };
        // These stay empty even if a clip is given.
        set.ReloadEnter = set.Reloading = set.ReloadExit = set.TacticalReload = set.Firing = set.Jump = empty;
        set.EquippingFirearm = set.UnequippingFirearm = set.Sprinting = empty;
        set.Dying = set.BleedingOut = set.Dead = set.Reviving = set.Spawning = clip;
        return set;
    }

    public static Firearm3PVAsset ThirdPerson(Skeleton skeleton)
    {
        var (shapes, empty) = (Blends.ThirdPersonBlends.Value, Reel.Empty(skeleton));
        var set = new Firearm3PVAsset
        {
            BlendData = shapes,
            StandingMoveAnimations = Filling(shapes.StandingMoveTree, empty),
            CrouchMoveAnimations = Filling(shapes.StandardMoveTree, empty),
            SprintingAnimations = Filling(shapes.SprintMoveTree, empty),
            VerticalAimAnimations = Filling(shapes.VerticalAimTree, empty),
            VerticalADSAnimations = Filling(shapes.VerticalAimTree, empty),
            FiringStandingAnimations = Filling(shapes.StandardMoveTree, empty),
            FiringCrouchingAnimations = Filling(shapes.StandardMoveTree, empty),
            AimDownSightAnimations = Filling(shapes.StandardMoveTree, empty),
            TurningStandingAnimations = Filling(shapes.TurningTree, empty),
            TurningCrouchingAnimations = Filling(shapes.TurningTree, empty),
        };
        // Falls.AddTo puts real clips in the slots for death, custody and tying, so it has to run
        // after this.
        set.ReloadEnter = set.Reloading = set.ReloadExit = set.TacticalReload = empty;
        set.EquippingFirearm = set.UnequippingFirearm = set.TiedEnter = set.StandingTiedEnter = empty;
        set.Dead = set.DeadStanding = set.EnteringCustody = empty;
        return set;
    }

    /// <summary>
    /// A blend needs one clip per point: "Sway" has five points, so its array refers five times to
    /// the same clip.
    /// </summary>
    private static Motion[] Filling(BlendShape shape, Motion clip) => [.. Enumerable.Repeat(clip, shape.Count)];
}
