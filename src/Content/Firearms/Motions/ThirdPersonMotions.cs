using Content.Animations;
using Content.Characters;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Firearms;

/// <summary>What the arms do with one firearm, as others see it.</summary>
internal static class ThirdPersonMotions
{
    public static Firearm3PVAsset AddTo(Firearm3PVAsset set, FirearmDesign design)
    {
        var (carry, body) = (new Carrying(design), Postures.Braced);
        var (raised, lowered) = (carry.Raised(body), carry.Lowered(body));
        (set.ReloadEnter, set.Reloading, set.ReloadExit, set.TacticalReload) = Reloads
            .Of(design)
            .Select(
                (name, reload) =>
                {
                    var working = new Carrying(design with { Reloading = _ => reload });
                    return Clips.Once(name, design.ReloadSeconds, time => working.Reloading(body, time), reload.Sounds);
                }
            );
        set.FiringStandingAnimations[0] = set.FiringCrouchingAnimations[0] = Reel.Difference(
            Skeletons.Figure.Value,
            "fire0",
            design.SecondsPerShot,
            raised.Bones(),
            time => carry.Firing(body, time).Bones()
        );
        set.EquippingFirearm = Clips.Once(
            "EquippingFirearm",
            design.DrawSeconds,
            time => Between(lowered, raised, time),
            (0, "Draw")
        );
        set.MenuPose = carry.MenuPose;
        set.UnequippingFirearm = Clips.Once("UnequippingFirearm", 0.3f, time => Between(raised, lowered, time));
        return set;
    }

    /// <summary>The left hand goes with the right, so that it keeps its grip on the way.</summary>
    private static Posture Between(Posture from, Posture to, float time)
    {
        var between = Posture.Lerp(from, to, Scalars.SmoothStep(0, 1, time));
        var grip = between.RightArm.Hand * from.RightArm.Hand.Inverse() * from.LeftArm.Hand;
        return between with { LeftArm = between.LeftArm with { Hand = grip } };
    }
}
