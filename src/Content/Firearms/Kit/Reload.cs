/*
 * Turns a way of reloading into a course of Handling over 0 to 1, with sounds timed on the same
 * scale. Magazine, Belt and Cylinder return functions that wait for a FirearmDesign, as the keys
 * need its resting pose and measures; Shell takes the design at once. Each lists keys in rising
 * order for Keys.Of, which blends them with Handling.Lerp. Magazine and Belt get their pull at the
 * action from Pulling. Positions are in metres, so measures of the design in millimetres are
 * divided by 1000.
 */
using Content.Characters;
using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>The course of a reload from 0 to 1, and the sounds on its way.</summary>
internal sealed record Reload(Func<float, Handling> At, bool IsShellByShell, params (float, string)[] Sounds)
{
    /// <summary>Out of sight, at the belt.</summary>
    private static readonly Pose Away = new(new Vector3(-0.05f, -0.36f, -0.14f), Quaternion.Euler(16, 0, -14));

    /// <summary>Out with the magazine, in with another, and a pull at the action.</summary>
    public static Func<FirearmDesign, Reload> Magazine(BoxMagazine shape, Arm onAction) =>
        Magazine(shape.Foot.Pose.TransformDirection(-Vector3.UnitY), shape.Hand, onAction);

    /// <summary>The same out of a grip, with the slide to let go.</summary>
    public static Func<FirearmDesign, Reload> InGrip(Vector3 slide) =>
        Magazine(
            new(0, -1, -0.287f),
            Arm.At(new(0.05f, -0.135f, -0.085f), new(-0.65f, 0.1f, 0.75f), new(0.1f, -1, -0.1f)).On(Bone.Left),
            Grips.Pinching(slide)
        );

    /// <param name="outwards">The way that the magazine goes.</param>
    /// <param name="onAction">Null if the right hand works the bolt.</param>
    public static Func<FirearmDesign, Reload> Magazine(Vector3 outwards, Arm onMagazine, Arm? onAction) =>
        design =>
        {
            // The hand's pose is set within that of the magazine, so the grip holds wherever the
            // magazine goes.
            Handling With(Pose magazine, float tilt = 1) => new(magazine * onMagazine, magazine, Tilt: tilt);
            // Normalized, so that only the direction of outwards counts and the magazine is drawn
            // 0.11 metres whatever its length.
            var drawn = new Pose(outwards.Normalized * 0.11f);
            var (ready, pulled) = Pulling(design, onAction);
            // The magazine passes through drawn both ways, which keeps it in line with its well.
            // The two equal keys at Away hold it out of sight while one stands in for the other.
            // At 0.84 the action is shut although the left hand has not gone forward with it: it
            // has let go.
            var course = Keys.Of(
                Handling.Lerp,
                (0, design.AtRest),
                (0.13f, With(Pose.Identity, 0.85f)),
                (0.22f, With(drawn)),
                (0.34f, With(Away)),
                (0.39f, With(Away)),
                (0.52f, With(drawn)),
                (0.59f, With(Pose.Identity, 1.15f)),
                (0.63f, With(Pose.Identity)),
                (0.73f, ready),
                (0.8f, pulled),
                (0.84f, pulled with { LeftHand = pulled.LeftHand.Moved(-0.03f, 0, -0.01f), Action = 0, Tilt = 0.5f }),
                (1, design.AtRest)
            );
            // Each sound falls just before or during the movement it belongs to, such as 0.58
            // before the magazine is home at 0.59. Whoever shifts a key has to shift its sound.
            return new Reload(
                course,
                false,
                (0.15f, "MagazineOut"),
                (0.58f, "MagazineIn"),
                (0.76f, "ActionBack"),
                (0.83f, "ActionForward")
            );
        };

    /// <summary>The cover up, the box out, another in, the belt laid, the cover down, and a pull at the handle.</summary>
    public static Func<FirearmDesign, Reload> Belt(Arm onCover, Arm onBox, Arm onAction) =>
        design =>
        {
            // The cover is held at 1 because the box is handled only between the keys that lift
            // and lower it.
            Handling With(Pose box, float tilt = 1) => new(box * onBox, box, Tilt: tilt, Cover: 1);
            var drawn = new Pose(new Vector3(-0.02f, -0.13f, 0));
            // Carried by the pose of the opened cover, so the hand stays on the lid as it swings.
            var lifted = new Handling(design.Opened(1) * onCover, Pose.Identity, Tilt: 0.7f, Cover: 1);
            var (ready, pulled) = Pulling(design, onAction);
            // The cover opens from 0.08 to 0.16 and shuts from 0.73 to 0.78, with the hand on it
            // both times. Unlike in Magazine, the hand then rides the handle forward again, from
            // pulled back to ready.
            var course = Keys.Of(
                Handling.Lerp,
                (0, design.AtRest),
                (0.08f, new Handling(onCover, Pose.Identity, Tilt: 0.6f)),
                (0.16f, lifted),
                (0.23f, With(Pose.Identity)),
                (0.29f, With(drawn)),
                (0.36f, With(Away)),
                (0.42f, With(Away)),
                (0.5f, With(drawn)),
                (0.56f, With(Pose.Identity, 1.1f)),
                (0.66f, lifted with { LeftHand = onCover.Moved(-0.01f, 0.02f, -0.03f), Tilt = 0.9f }),
                (0.73f, lifted),
                (0.78f, new Handling(onCover, Pose.Identity, Tilt: 0.75f)),
                (0.86f, ready),
                (0.9f, pulled),
                (0.93f, ready),
                (1, design.AtRest)
            );
            // The first ActionBack and the first ActionForward go with the cover, the later pair
            // with the handle.
            return new Reload(
                course,
                false,
                (0.1f, "ActionBack"),
                (0.25f, "MagazineOut"),
                (0.54f, "MagazineIn"),
                (0.76f, "ActionForward"),
                (0.88f, "ActionBack"),
                (0.92f, "ActionForward")
            );
        };

    /// <summary>The cylinder out to the left, the cases thrown back, a fresh round of them in, and shut.</summary>
    public static Func<FirearmDesign, Reload> Cylinder(Arm onCylinder) =>
        design =>
        {
            var open = design.Opened(1);
            Handling With(Pose rounds, float tilt = 1) => new(rounds * onCylinder, rounds, Tilt: tilt, Cover: 1);
            // Both offsets are taken within the pose of the open cylinder, so the rounds slide
            // back along its own axis, not that of the firearm.
            var (out_, belt) = (
                open * new Pose(new Vector3(0, 0, -0.06f)),
                open * new Pose(new Vector3(-0.04f, -0.34f, -0.2f))
            );
            // Rounds go from Identity to open while Cover goes from 0 to 1, and so swing out along
            // with the cylinder. The negative tilt at 0.29 turns the firearm the other way as the
            // cases leave.
            var course = Keys.Of(
                Handling.Lerp,
                (0, design.AtRest),
                (0.12f, new Handling(onCylinder, Pose.Identity, Tilt: 0.5f)),
                (0.2f, With(open, 0.8f)),
                (0.29f, With(out_, -0.4f)),
                (0.4f, With(belt, 0.3f)),
                (0.46f, With(belt)),
                (0.62f, With(out_)),
                (0.7f, With(open, 1.1f)),
                (0.76f, With(open)),
                (0.84f, new Handling(onCylinder, Pose.Identity, Tilt: 0.4f)),
                (1, design.AtRest)
            );
            return new Reload(
                course,
                false,
                (0.16f, "ActionBack"),
                (0.27f, "MagazineOut"),
                (0.68f, "MagazineIn"),
                (0.82f, "ActionForward")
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
        // Hand and shell get the same offset from the well, so they travel together.
        Handling With(float x, float y, float z, float tilt = 1) =>
            new(hand.Moved(x, y, z), new Pose(new Vector3(x, y, z)), Tilt: tilt);
        var belt = With(-0.05f, -0.2f, -0.12f);
        // At 0.98 the hand is back at the belt but the shell is still in its place. The last 0.02
        // brings the shell to the hand as the next one, so that the end matches the start.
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

    /// <summary>
    /// Gives the hand on the closed action and the same hand with it fully back. With onAction the
    /// left hand pulls; without it the right hand does and the left stays at rest, and then the
    /// design must have a Bolt, or reading its value throws.
    /// </summary>
    private static (Handling Ready, Handling Pulled) Pulling(FirearmDesign design, Arm? onAction)
    {
        // Negative because the rear lies towards lower z: a travel of 60 millimetres gives -0.06.
        var travel = -design.ActionTravel / 1000;
        if (onAction is { } left)
        {
            var ready = new Handling(left, Pose.Identity, Tilt: 0.6f);
            return (ready, ready with { LeftHand = left.Moved(0, 0, travel), Action = 1 });
        }

        var right = Grips.OnKnob(design.Bolt!.Value);
        var reaching = design.AtRest with { RightHand = right, Tilt = 0.4f };
        return (reaching, reaching with { RightHand = right.Moved(0, 0, travel), Action = 1 });
    }
}
