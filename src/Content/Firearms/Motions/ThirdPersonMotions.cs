/*
 * Fills a third-person set with the arm clips of one firearm. AddTo gets them from Clips.Keep,
 * which is given Of to make them, and writes them into the set it was handed. Of lets Carrying
 * work out the postures on a braced body, and Between blends the raised and lowered ones for
 * drawing and putting away.
 */
using Content.Animations;
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Firearms;

/// <summary>What the arms do with one firearm, as others see it.</summary>
internal static class ThirdPersonMotions
{
    /// <summary>
    /// Changes the given set and returns that same set. The clips are kept under the design's key
    /// alone, so they must not depend on anything in the set.
    /// </summary>
    public static Firearm3PVAsset AddTo(Firearm3PVAsset set, FirearmDesign design)
    {
        (
            (set.ReloadEnter, set.Reloading, set.ReloadExit, set.TacticalReload),
            var firing,
            set.EquippingFirearm,
            set.UnequippingFirearm,
            set.MenuPose
        ) = Clips.Keep(nameof(ThirdPersonMotions), design.Key, () => Of(design));
        set.FiringStandingAnimations[0] = set.FiringCrouchingAnimations[0] = firing;
        return set;
    }

    private static (
        (Motion, Motion, Motion, Motion) Reloads,
        Motion Firing,
        Motion Equipping,
        Motion Unequipping,
        Motion MenuPose
    ) Of(FirearmDesign design)
    {
        var (carry, body) = (new Carrying(design), Postures.Braced);
        var (raised, lowered) = (carry.Raised(body), carry.Lowered(body));
        return (
            Reloads
                .Of(design)
                .Select(
                    (name, reload) =>
                    {
                        // Carrying takes its reload from the design, so each of the four clips
                        // needs a copy of the design that answers with its own course.
                        var working = new Carrying(design with { Reloading = _ => reload });
                        return Clips.Once(
                            name,
                            design.ReloadSeconds,
                            time => working.Reloading(body, time),
                            reload.Sounds
                        );
                    }
                ),
            Reel.Difference(
                Skeletons.Figure.Value,
                "fire0",
                design.SecondsPerShot,
                raised.Bones(),
                time => carry.Firing(body, time).Bones()
            ),
            Clips.Once("EquippingFirearm", design.DrawSeconds, time => Between(lowered, raised, time), (0, "Draw")),
            Clips.Once("UnequippingFirearm", 0.3f, time => Between(raised, lowered, time)),
            carry.MenuPose
        );
    }

    /// <summary>The left hand goes with the right, so that it keeps its grip on the way.</summary>
    private static Posture Between(Posture from, Posture to, float time)
    {
        var between = Posture.Lerp(from, to, Scalars.SmoothStep(0, 1, time));
        // The left hand's place as seen from the right is taken from the starting posture and
        // carried along. At time 0 this gives exactly the starting left hand; at time 1 it gives
        // the final right hand with the starting grip, not the left hand of the final posture.
        var grip = between.RightArm.Hand * from.RightArm.Hand.Inverse() * from.LeftArm.Hand;
        return between with { LeftArm = between.LeftArm with { Hand = grip } };
    }
}
