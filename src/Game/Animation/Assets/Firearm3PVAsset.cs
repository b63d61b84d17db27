/*
 * Holds third-person clips, hands them out by name and checks them against the blends they fill.
 * GetAssetClips adds clips of this class to those of the base. OnValidate runs Check, whose
 * ClipArrayCheck gathers errors for arrays that are too short and warnings for names out of order,
 * and then Report, which writes the warnings and throws if there is an error. BlendData has to be
 * set before that, because Check reads the size of its trees.
 */
using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The clips of a body, or of the firearm that it holds, as others see them.</summary>
public sealed class Firearm3PVAsset : FirearmAnimationAsset, IValidated
{
    [Serialized]
    internal Motion[] StandingMoveAnimations = [];

    [Serialized]
    internal Motion[] CrouchMoveAnimations = [];

    [Serialized]
    internal Motion[] VerticalAimAnimations = [];

    [Serialized]
    internal Motion[] VerticalADSAnimations = [];

    [Serialized]
    internal Motion[] SprintingAnimations = [];

    [Serialized]
    internal Motion[] FiringStandingAnimations = [];

    [Serialized]
    internal Motion[] FiringCrouchingAnimations = [];

    [Serialized]
    internal Motion[] TurningStandingAnimations = [];

    [Serialized]
    internal Motion[] TurningCrouchingAnimations = [];

    [Serialized]
    internal Motion[] AimDownSightAnimations = [];

    /// <summary>
    /// Handed out whole under the key Idle, where the other entries added by this class are single
    /// clips or null.
    /// </summary>
    [Serialized]
    internal Motion[] PotentialIdles = [];

    [Serialized]
    internal Motion? DeadStanding;

    [Serialized]
    internal Motion? EnteringCustody;

    [Serialized]
    internal Motion? ProneEnter;

    [Serialized]
    internal Motion? Prone;

    [Serialized]
    internal Motion? ProneExit;

    [Serialized]
    internal Motion? Tied;

    [Serialized]
    internal Motion? TiedEnter;

    [Serialized]
    internal Motion? StandingTiedEnter;

    [Serialized]
    internal Motion? TiedExit;

    [Serialized]
    internal Motion? TiedEnterFromProne;

    [Serialized]
    internal Motion? MenuPose;

    [Serialized]
    internal Motion? Alerting;

    [Serialized]
    internal Motion? TiedProne;

    [Serialized]
    internal AnimationBlendData3PV BlendData = null!;

    /// <summary>It neither fires nor aims down sights.</summary>
    [Serialized]
    internal bool MinimalSetup;

    /// <summary>
    /// Tells whether the Idle entry holds anything, since that entry is there even when the array
    /// is empty.
    /// </summary>
    public bool HasIdleAnimations => PotentialIdles.Length > 0;

    /// <summary>
    /// Copies the base's entries into a new dictionary, where index assignment replaces an entry of
    /// the same key instead of throwing. An unset clip is present as null.
    /// </summary>
    public override Dictionary<string, object?> GetAssetClips() =>
        new(base.GetAssetClips())
        {
            ["DeadStanding"] = DeadStanding,
            ["EnteringCustody"] = EnteringCustody,
            ["ProneEnter"] = ProneEnter,
            ["Prone"] = Prone,
            ["ProneExit"] = ProneExit,
            ["Tied"] = Tied,
            ["TiedEnter"] = TiedEnter,
            ["StandingTiedEnter"] = StandingTiedEnter,
            ["TiedExit"] = TiedExit,
            ["TiedEnterFromProne"] = TiedEnterFromProne,
            ["MenuPose"] = MenuPose,
            ["Alerting"] = Alerting,
            ["Idle"] = PotentialIdles,
            ["TraversingLink"] = null,
        };

    public void OnValidate() => Check().Report();

    /// <summary>
    /// Returns the findings without throwing, so they can be read apart from a bake. The chain runs
    /// to its end, so one report can name several short arrays.
    /// </summary>
    internal ClipArrayCheck Check()
    {
        // Eight positions, in which 0, 45 and 315 occur twice. With Idle in front, the crouch clip
        // at index 3 should contain 90 and the one at index 4 should contain 315.
        const string headings = "0 45 90 315 0 45 270 315";
        // Goes before each marker of the standing and sprinting arrays: the first standing clip
        // should contain 3pv_anim_hipFireIdle.
        const string prefix = "3pv_anim_";
        // With the flag off, a marker may stand anywhere in a clip's name. Names pairs clips and
        // markers until the shorter list ends, lets clips called empty pass, and does nothing for
        // an asset with Weapon or None in its name.
        return new ClipArrayCheck(Name, markersEndNames: false)
            .Count(StandingMoveAnimations, BlendData.StandingMoveTree, "Standing Move Animations")
            .Count(CrouchMoveAnimations, BlendData.StandardMoveTree, "Crouch Animations")
            .Count(VerticalAimAnimations, BlendData.VerticalAimTree, "Vertical aim animations")
            .Count(SprintingAnimations, BlendData.SprintMoveTree, "Sprint animations")
            .Count(FiringStandingAnimations, BlendData.StandardMoveTree, "Firing Standing animations", "!!")
            .Count(FiringCrouchingAnimations, BlendData.StandardMoveTree, "Firing Crouching animations")
            .Count(TurningStandingAnimations, BlendData.TurningTree, "Turning Standing animations")
            .Count(TurningCrouchingAnimations, BlendData.TurningTree, "Turning Crouching animations")
            .Count(AimDownSightAnimations, BlendData.StandardMoveTree, "Aim Down Sight Animations")
            .Names(
                StandingMoveAnimations,
                "hipFireIdle runN runNE runE runSE runS runSW runW runNW walkN walkNE walkE walkNW walkN walkNE walkW walkNW",
                prefix
            )
            .Names(CrouchMoveAnimations, $"Idle {headings}")
            .Names(FiringStandingAnimations, $"0 {headings}")
            .Names(FiringCrouchingAnimations, $"0 {headings}")
            .Names(AimDownSightAnimations, $"Idle {headings}")
            .Names(VerticalAimAnimations, "aimUp idle aimDown")
            .Names(SprintingAnimations, "sprintN sprintN sprintNE runE runSE runS runSW runW sprintNW", prefix)
            .Names(TurningStandingAnimations, "l180 r180")
            .Names(TurningCrouchingAnimations, "leftTurn180Crouch rightTurn180Crouch");
    }
}
