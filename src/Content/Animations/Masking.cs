/*
 * Bakes the movement of putting on a mask twice: once for the arms that the wearer sees and once
 * for the whole figure that others see. Both clips take their poses from keyed paths over times
 * from 0 to 1, and both move the mask by writing its pose into the Firearm bone. In the first the
 * mask has a path of its own, with the hands keyed to match; in the second its place is worked out
 * from the hands and then the head. Looks hands both clips out by view.
 */
using Content.Baking;
using Content.Characters;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;

namespace Content.Animations;

/// <summary>How a mask comes out of the coat and over the face.</summary>
[Package("Animations")]
internal static class Masking
{
    /// <summary>
    /// Length of both clips. The keys of the paths below run from 0 to 1, so each path has to cover
    /// that whole range.
    /// </summary>
    private const float Seconds = 1;

    /// <summary>Of a mask's middle, as its origin sees it.</summary>
    private static readonly Pose Middle = new(new(0, 0.1f, 0.08f));

    /// <summary>
    /// From a hand bone to the point between its fingers, where the mask is held in the figure's
    /// clip.
    /// </summary>
    private static readonly Pose Fingers = new(new(0, 0, 0.12f));

    /// <summary>It looks at its owner for a moment, turns, and closes over his eyes; only then do the hands let go.</summary>
    public static Entry<AnimationClip> Own { get; } =
        new(
            () =>
            {
                // Path of the mask's middle, not of its origin. The half turn lies between 0.46
                // and 0.62, while the mask is still 0.27 or more ahead; between 0.72 and 0.8 it
                // passes from z 0.1 to -0.12, behind the view.
                var mask = Of(
                    Pose.Lerp,
                    (0, At(0, -0.5f, 0.3f, 50, 180)),
                    (0.24f, At(0, -0.05f, 0.46f, 8, 180)),
                    (0.46f, At(0, -0.04f, 0.43f, 2, 180)),
                    (0.62f, At(0, -0.02f, 0.27f, 0, 0)),
                    (0.72f, At(0, -0.01f, 0.1f)),
                    (0.8f, At(0, 0, -0.12f)),
                    (1, At(0, 0, -0.3f))
                );
                // Written for the right hand only. Times follow the mask's keys: the hands still
                // hold at 0.72 and are open again at 0.82, just after the mask has passed the
                // eyes. Change one list and the other must follow.
                Reach[] hands =
                [
                    new(0, 11, -54, 30, Grasp.Open),
                    new(0.24f, 10.5f, -9, 45),
                    new(0.46f, 10.5f, -8, 42),
                    new(0.54f, 8, -8, 36),
                    new(0.62f, 11, -7, 26),
                    new(0.72f, 15, -6, 14),
                    new(0.82f, 24, -8, 12, Grasp.Open),
                    new(1, 28, -46, 22, Grasp.Open),
                ];
                var right = Handiwork.Course(hands, Bone.Right)!;
                // The same course with X negated, so 11 becomes -11 and the hands stay symmetrical
                // about the mask.
                var left = Handiwork.Course(Array.ConvertAll(hands, hand => hand with { X = -hand.X }), Bone.Left)!;
                return Clips.Bake(
                    Skeletons.FirstPersonArms.Value,
                    "MaskUp1PV",
                    Seconds,
                    Bones,
                    events: [(0.06f, "Pocket"), (0.72f, "Strap")]
                );

                Pose[] Bones(float time)
                {
                    var bones = Handiwork.Arms(right(time), left(time));
                    // The inverse turns a pose of the middle into one of the origin: unrotated at
                    // (0, 0, -0.3), the origin lands at (0, -0.1, -0.38).
                    bones[Bone.Firearm] = mask(time) * Middle.Inverse();
                    return bones;
                }
            },
            "MaskUp1PV"
        );

    public static Entry<AnimationClip> Others { get; } =
        new(
            () =>
            {
                var body = Of(
                    (0, Postures.AtEase),
                    (0.24f, Lifting(0.1f, 0.31f)),
                    (0.46f, Lifting(0.13f, 0.3f)),
                    (0.74f, Lifting(0.34f, 0.15f)),
                    (0.84f, Lifting(0.35f, 0.13f)),
                    (1, Postures.AtEase)
                );
                // Yaw against the head: 180 has the mask face its owner, 0 has it look the way he
                // does. The turn is over at 0.64, before the mask reaches the face at 0.76.
                var turned = Of((0, 180f), (0.46f, 180f), (0.64f, 0f), (1, 0f));
                // Share of the head in the mask's pose. From 0.76 on it is 1, so the mask stays on
                // the head while the arms sink back to rest.
                var worn = Of((0, 0f), (0.6f, 0f), (0.76f, 1f), (1, 1f));
                return Clips.Bake(Skeletons.Figure.Value, "MaskUp3PV", Seconds, Bones);

                Pose[] Bones(float time)
                {
                    var bones = body(time).Bones();
                    // Halfway between both hands, so the mask follows whatever the body's path
                    // does with them.
                    var hands = (FingersOf(Bone.Right) + FingersOf(Bone.Left)) / 2;
                    var held = new Pose(hands, bones[Bone.Head].Rotation * Quaternion.Euler(0, turned(time)));
                    // Only the held pose needs the middle taken out: a worn mask has its origin
                    // exactly on the head bone.
                    bones[Bone.Firearm] = Pose.Lerp(held * Middle.Inverse(), bones[Bone.Head], worn(time));
                    return bones;

                    Vector3 FingersOf(int side) => (bones[Bone.Of(side, Limb.Hand)] * Fingers).Position;
                }
            },
            "MaskUp3PV"
        );

    public static ViewSelector<Motion> Looks => new(Own.Value, Others.Value, Others.Value);

    private static Pose At(float x, float y, float z, float pitch = 0, float yaw = 0) =>
        new(new(x, y, z), Quaternion.Euler(pitch, yaw));

    /// <summary>Both hands at so many metres above and before the chest.</summary>
    private static Posture Lifting(float height, float ahead)
    {
        // The left arm is derived from the right, so both reach the same height; Lifting(0.1f,
        // 0.31f) puts the right hand at (0.1, 0.1, 0.31).
        var hand = Arm.At(new(0.1f, height, ahead), new(-0.2f, 1, 0.2f), new(0.6f, 0, 0.6f), HandShape.Pinch);
        return Postures.AtEase with { RightArm = hand, LeftArm = hand.On(Bone.Left) };
    }
}
