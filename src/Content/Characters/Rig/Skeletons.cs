/*
 * Ties each skeleton and bone mask to the code that builds it; the masks are built from the value
 * of Figure, so they follow its bones and not those of FirstPersonArms.
 */
using Content.Baking;
using Engine.Animation;

namespace Content.Characters;

/// <summary>The skeletons that all figures share, and the masks for their layers.</summary>
[Package("Characters")]
internal static class Skeletons
{
    public static Entry<Skeleton> Figure { get; } = new(Anatomy.Body);
    public static Entry<Skeleton> FirstPersonArms { get; } = new(Anatomy.FirstPerson);

    public static Entry<BoneMask> Arms { get; } = new(() => Below(Limb.Clavicle));
    public static Entry<BoneMask> Legs { get; } = new(() => Below(Limb.Thigh));
    public static Entry<BoneMask> UpperBody { get; } = new(() => BoneMask.Below("", Figure.Value, Bone.Spine));

    /// <summary>
    /// Names the bones of both sides, so that a mask covers left and right alike.
    /// </summary>
    private static BoneMask Below(Limb limb) =>
        BoneMask.Below("", Figure.Value, Bone.Of(Bone.Right, limb), Bone.Of(Bone.Left, limb));
}
