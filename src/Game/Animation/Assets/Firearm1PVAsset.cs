/*
 * Holds first-person clips and checks them on validation: Check collects the findings in a
 * ClipArrayCheck, and Report writes the warnings and throws if there are errors. BlendData must be
 * set first, since its trees give the needed lengths.
 */
using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The clips of the arms, or of the firearm in them, as their owner sees them.</summary>
public sealed class Firearm1PVAsset : FirearmAnimationAsset, IValidated
{
    [Serialized]
    internal Motion[] StandingMoveAnimations = [];

    [Serialized]
    internal Motion[] TurningAnimations = [];

    [Serialized]
    internal Motion[] AimDownSightsAnimations = [];

    [Serialized]
    internal Motion? Firing;

    [Serialized]
    internal Motion? Sprinting;

    [Serialized]
    internal AnimationBlendData1PV BlendData = null!;

    public void OnValidate() => Check().Report();

    /// <summary>
    /// Clips are matched by position: the first standing clip's name should end with idle, the
    /// second with N, in any letter case. An array longer than its tree passes the count.
    /// </summary>
    internal ClipArrayCheck Check() =>
        new ClipArrayCheck(Name, markersEndNames: true)
            .Count(StandingMoveAnimations, BlendData.StandardAimTree, "Standing Move Animations")
            .Count(TurningAnimations, BlendData.TurningTree, "Turning Animations")
            .Count(AimDownSightsAnimations, BlendData.StandardAimTree, "Aim Down Sight Animations")
            .Names(StandingMoveAnimations, "idle N E S W")
            .Names(TurningAnimations, "E W");
}
