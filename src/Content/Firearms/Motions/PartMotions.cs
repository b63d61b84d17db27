/*
 * Bakes the reload and firing clips of a firearm's own bones, for the set of either view. Both
 * entry points take a blank set on the skeleton FirearmModel.Parts and fill the same slots from
 * Reloading and Firing. The poses come from the same Reloads and Cycling as the arms' clips, which
 * keeps hands and parts together.
 */
using Content.Animations;
using Content.Characters;
using Engine.Animation;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Firearms;

/// <summary>What a firearm's magazine and action do while the hands work on it. The sounds are in the hands' clips.</summary>
internal static class PartMotions
{
    public static Firearm1PVAsset FirstPerson(FirearmDesign design)
    {
        var set = BlankSets.FirstPerson(FirearmModel.Parts);
        (set.ReloadEnter, set.Reloading, set.ReloadExit, set.TacticalReload) = Reloading(design);
        set.Firing = Firing(design);
        return set;
    }

    public static Firearm3PVAsset ThirdPerson(FirearmDesign design)
    {
        var set = BlankSets.ThirdPerson(FirearmModel.Parts);
        (set.ReloadEnter, set.Reloading, set.ReloadExit, set.TacticalReload) = Reloading(design);
        // One clip serves both stances, and only the first entry of each array is replaced.
        set.FiringStandingAnimations[0] = set.FiringCrouchingAnimations[0] = Firing(design);
        return set;
    }

    /// <summary>
    /// All four clips last ReloadSeconds, as the arms' do; another length here would pull the
    /// magazine out of the hand that moves it.
    /// </summary>
    private static (Motion, Motion, Motion, Motion) Reloading(FirearmDesign design) =>
        Reloads
            .Of(design)
            .Select(
                (name, reload) =>
                    Clips.Bake(
                        FirearmModel.Parts,
                        name,
                        design.ReloadSeconds,
                        time => FirearmModel.Bones(design, reload.At(time))
                    )
            );

    /// <summary>
    /// Baked as the difference from the parts at rest. Time is rescaled as in the arms' firing
    /// clip: halfway through 0.8 seconds per shot, with 0.5 of recoil, it is Cycling(0.8).
    /// </summary>
    private static AnimationClip Firing(FirearmDesign design) =>
        Reel.Difference(
            FirearmModel.Parts,
            "Firing",
            design.SecondsPerShot,
            FirearmModel.Bones(design, design.AtRest),
            time => FirearmModel.Bones(design, design.Cycling(time * design.SecondsPerShot / design.RecoilSeconds))
        );
}
