using Content.Baking;
using Content.Characters;
using RadazUvodarIderezi.Scripts.Content;
using static Content.Characters.Postures;

namespace Content.Animations;

/// <summary>How somebody comes into a match who is not simply there from one moment to the next.</summary>
[Package("Animations")]
internal static class Entrances
{
    public const float Seconds = 1.1f;

    /// <summary>Under the roof of a car, one foot on the street.</summary>
    private static readonly Posture Ducked = (
        Crouched with
        {
            Hips = new(-0.16f, 0.6f, -0.2f),
            Pelvis = new(16, -38, 0),
            Torso = new(34, -16, 10),
            Gaze = new(-18, 24, 0),
        }
    ).WithArms(Arm.Swung(40, 70, 18));

    private static readonly Posture Ready = Braced.WithArms(Arm.Swung(34, 56, 14));

    /// <summary>Out of whatever has brought them: up, and the firearm forward.</summary>
    public static Entry<AnimationOverrideAsset> GettingOut { get; } =
        new(() =>
        {
            var clip = Clips.Once(
                "GettingOut",
                Seconds,
                Keys.Of((0, Ducked), (0.25f, Ducked), (0.7f, Crouched), (1, Ready))
            );
            return new() { _viewAnimations = new(clip, clip, clip) };
        });
}
