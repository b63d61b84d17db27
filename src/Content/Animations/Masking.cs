using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using static Content.Characters.Keys;

namespace Content.Animations;

/// <summary>How a mask comes out of the coat and over the face.</summary>
[Package("Animations")]
internal static class Masking
{
    private const float Seconds = 1;

    public static Entry<AnimationClip> Own { get; } =
        new(
            () =>
            {
                var course = Of(
                    Pose.Lerp,
                    (0, At(0.2f, -0.5f, 0.14f, 55, -30)),
                    (0.35f, At(0.08f, -0.12f, 0.42f, 5, -10)),
                    (0.6f, At(0.05f, -0.08f, 0.38f, -4, -6)),
                    (0.9f, At(0.02f, -0.04f, 0.16f, -14)),
                    (1, At(0.02f, 0, 0.1f, -20))
                );
                return Clips.Bake(
                    Skeletons.FirstPersonArms.Value,
                    "MaskUp1PV",
                    Seconds,
                    time => FirstPersonMotions.InRightHand(course(time))
                );
            },
            "MaskUp1PV"
        );

    public static Entry<AnimationClip> Others { get; } =
        new(
            () =>
                Clips.Once(
                    "MaskUp3PV",
                    Seconds,
                    Of(
                        (0, Postures.AtEase),
                        (0.35f, Lifting(0.1f, 0.3f)),
                        (0.75f, Lifting(0.34f, 0.16f)),
                        (1, Lifting(0.36f, 0.13f))
                    )
                ),
            "MaskUp3PV"
        );

    public static ViewSelector<Motion> Looks => new(Own.Value, Others.Value, Others.Value);

    private static Pose At(float x, float y, float z, float pitch = 0, float yaw = 0) =>
        new(new(x, y, z), Quaternion.Euler(pitch, yaw));

    /// <summary>Both hands at so many metres above and before the chest.</summary>
    private static Posture Lifting(float height, float ahead)
    {
        var hand = Arm.At(new(0.1f, height, ahead), new(-0.2f, 1, 0.2f), new(0.6f, 0, 0.6f), HandShape.Pinch);
        return Postures.AtEase with { RightArm = hand, LeftArm = hand.On(Bone.Left) };
    }
}
