using Content.Characters;
using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>The course of a reload from 0 to 1, and the sounds on its way.</summary>
internal sealed record Reload(Func<float, Handling> At, bool IsShellByShell, params (float, string)[] Sounds)
{
    /// <summary>Out with the magazine along a direction, in with another, and a pull at the action.</summary>
    public static Func<FirearmDesign, Reload> Magazine(Vector3 outwards, Arm onMagazine, Arm onAction) =>
        design =>
        {
            Handling With(Pose magazine, float tilt = 1) => new(magazine * onMagazine, magazine, Tilt: tilt);
            var drawn = new Pose(outwards.Normalized * 0.11f);
            var away = new Pose(new Vector3(-0.05f, -0.36f, -0.14f), Quaternion.Euler(16, 0, -14));
            var ready = new Handling(onAction, Pose.Identity, Tilt: 0.6f);
            var pulled = ready with { LeftHand = onAction.Moved(0, 0, -design.ActionTravel / 1000), Action = 1 };
            var course = Keys.Of(
                Handling.Lerp,
                (0, design.AtRest),
                (0.13f, With(Pose.Identity, 0.85f)),
                (0.22f, With(drawn)),
                (0.34f, With(away)),
                (0.39f, With(away)),
                (0.52f, With(drawn)),
                (0.59f, With(Pose.Identity, 1.15f)),
                (0.63f, With(Pose.Identity)),
                (0.73f, ready),
                (0.8f, pulled),
                (0.84f, pulled with { LeftHand = pulled.LeftHand.Moved(-0.03f, 0, -0.01f), Action = 0, Tilt = 0.5f }),
                (1, design.AtRest)
            );
            return new Reload(
                course,
                false,
                (0.15f, "MagazineOut"),
                (0.58f, "MagazineIn"),
                (0.76f, "ActionBack"),
                (0.83f, "ActionForward")
            );
        };

    /// <summary>One shell from the belt into the tube. It ends as it begins, to be played again and again.</summary>
    public static Reload Shell(FirearmDesign design)
    {
        var well = design.MagazineWell / 1000;
        var hand = Arm.At(
                well + new Vector3(0.045f, -0.085f, -0.1f),
                new(-0.3f, 0.35f, 1),
                new(0.5f, -1, 0.3f),
                HandShape.Pinch
            )
            .On(Bone.Left);
        Handling With(float x, float y, float z, float tilt = 1) =>
            new(hand.Moved(x, y, z), new Pose(new Vector3(x, y, z)), Tilt: tilt);
        var belt = With(-0.05f, -0.2f, -0.12f);
        var course = Keys.Of(
            Handling.Lerp,
            (0, belt),
            (0.4f, With(0, -0.03f, -0.035f)),
            (0.62f, With(0, 0.004f, 0.02f, 1.08f)),
            (0.98f, belt with { Magazine = Pose.Identity }),
            (1, belt)
        );
        return new Reload(course, true, (0.55f, "ShellIn"));
    }
}
