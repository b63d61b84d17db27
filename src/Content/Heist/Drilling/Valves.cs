/*
 * Builds a pump's valve and puts it into a level. PutValve places what Build assembles: a stand, a
 * crank, an idle lamp and two versions of the wheel, handed as parts to a HackableComputer.
 * SelfRunning.Run then adds the time, the sounds, the countdown and the signal for the end. The
 * parts share one origin, the wheel's middle, and the viewer stands on the side of negative z, so
 * a smaller z is nearer to him.
 */
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Valves that set a pump going, which does its work by itself.</summary>
internal static class Valves
{
    private const float WheelRadius = 0.27f;

    /// <summary>From the middle of the wheel down to the floor.</summary>
    private const float Height = 0.9f;

    /// <param name="pose">Of the wheel's middle; whoever turns it looks along its +z.</param>
    /// <param name="seconds">For which the pump has to run.</param>
    /// <param name="done">Published then.</param>
    public static SceneObject PutValve(this LevelWiring wiring, string name, Pose pose, int seconds, Signal done) =>
        wiring.Put(name, Build(seconds, done), pose);

    /// <summary>Whoever opens it leaves his crank on the spindle, and may take it along once the pump has run.</summary>
    private static SceneObject Build(int seconds, Signal done)
    {
        var root = LevelBuilder.Movable("Valve", DrawStand);
        // It has three roles: child of the root, tool of the machine, and the part that carries
        // the countdown, which is therefore hidden whenever the crank is.
        var crank = root.AddChild(LevelBuilder.Movable("Crank", DrawCrank));
        // Run fills in the fields that are missing here. The countdown's height of 0.42 is that of
        // the gauge in DrawStand, whose case ends at z -0.04, so -0.09 keeps the digits before it;
        // move both together.
        root.Run(
            seconds,
            MachineSounds.Pump,
            done,
            new()
            {
                _hackingToolObject = crank,
                _hackIndicator = root.AddChild(Lamp("Idle lamp", Palette.Glow(Palette.UseTeal, 3))),
                _initialComputerDisplay = Wheel(root, "Shut", roll: 0, "SHUT", 0xD8DCE0),
                _hackActiveDisplay = Wheel(root, "Open", roll: 55, "OPEN", 0x7CE0B0),
                _interactionPermittedStartHackText = "INTERACT_VALVE_BUTTON",
                _interactionInProgressStartHackText = "INTERACT_VALVE",
                _interactionPermittedHideHackText = "INTERACT_CRANK_TAKE_BUTTON",
                _interactionInProgressHideHackText = "INTERACT_PICK_UP",
                _hackDoneText = "ALERT_PUMP_DONE",
            },
            (crank, new(new(0, 0.42f, -0.09f), Quaternion.Euler(12, 0)))
        );
        // Reaches from y -0.35 to 0.55, which takes in the whole wheel and ends level with the top
        // of the gauge's case, 0.42 + 0.13.
        root.MakeUsable(
            InteractableType.HackableComputer,
            InteractActionType.Repair,
            3,
            Hitbox.Box(new(0.8f, 0.9f, 0.4f), new(0, 0.1f, 0))
        );
        return root;
    }

    /// <summary>White, as everything else that only plumbers turn is.</summary>
    private static SceneObject Wheel(SceneObject root, string name, float roll, string word, uint ink) =>
        root.AddChild(
            LevelBuilder.Movable(
                name,
                valve =>
                {
                    // Five spokes stand 72 degrees apart, so a roll of 55 does not bring the wheel
                    // back onto itself, and the open one looks turned.
                    using (valve.At(0, 0, -0.1f, roll: roll))
                    {
                        valve.Use(Palette.Plain(0xE4E6E8, 0.35f));
                        using (valve.At(default, pitch: 90))
                            valve.Torus(default, WheelRadius, 0.022f, 28, 8);
                        // Centred at half the radius and one radius long, a spoke runs from the
                        // hub to the middle of the rim.
                        foreach (var _ in valve.Around(5, Vector3.UnitZ))
                            valve.Box(new(0, WheelRadius / 2, 0), new(0.026f, WheelRadius, 0.018f), 0.005f);
                    }

                    // Outside the rolled block, so that the word stays level. The plate's front is
                    // at 0.012 - 0.01 = 0.002, and the letters at 0 lie just before it.
                    using var plate = valve.At(0, -0.4f, -0.085f);
                    valve.Use(Palette.Iron).Box(new(0, 0, 0.012f), new(0.34f, 0.13f, 0.02f), 0.006f);
                    using var letters = valve.At(0, -0.032f, 0);
                    valve.Use(Palette.Glow(ink, 1.6f)).Text(word, 0.08f, typeface: Typeface.Sans, spacing: 0.12f);
                }
            )
        );

    private static SceneObject Lamp(string name, Paint light) =>
        LevelBuilder.Movable(name, lamp => lamp.Use(light).Sphere(new(0.17f, 0.36f, -0.05f), 0.026f, 10));

    /// <summary>
    /// Height is subtracted from whatever rests on the floor: the concrete is 0.08 thick and
    /// centred at 0.04 - 0.9, so its underside is at -0.9. The pipe starts 0.02 inside it, which
    /// leaves no gap.
    /// </summary>
    private static void DrawStand(LevelBuilder stand)
    {
        var paint = Palette.Plain(0x3C5A4A, 0.4f);
        stand.Use(Palette.Concrete).Box(new(0, 0.04f - Height, 0), new(0.5f, 0.08f, 0.4f), 0.015f);
        stand.Use(paint).Cylinder(new(0, 0.06f - Height, 0), new(0, 0.3f, 0), 0.075f, 14);
        foreach (var y in (float[])[0.12f - Height, -0.2f, 0.26f])
            stand.Cylinder(new(0, y, 0), new(0, y + 0.045f, 0), 0.115f, 14, 0.008f);
        stand.Use(Palette.Brass).Cylinder(default, new(0, 0, -0.1f), 0.05f, 12, 0.008f);
        using var _ = stand.At(0, 0.42f, -0.02f);
        stand.Use(paint).Cylinder(new(0, 0, 0.05f), new(0, 0, -0.02f), 0.13f, 20, 0.012f);
        stand.Gauge(0.11f);
    }

    /// <summary>
    /// Begins at z -0.105, just before the wheel's plane at -0.1, so the crank sits on the
    /// spindle's end without cutting into the spokes.
    /// </summary>
    private static void DrawCrank(LevelBuilder crank)
    {
        crank.Use(Palette.Plain(0xE08A1C, 0.4f)).Box(new(0, 0, -0.13f), new(0.09f, 0.09f, 0.05f), 0.012f);
        crank.Use(Palette.Steel).Beam(new(0, 0, -0.15f), new(0.2f, 0.14f, -0.15f), new(0.035f, 0.022f), 0.005f);
        crank.Use(Palette.Rubber).Cylinder(new(0.2f, 0.14f, -0.15f), new(0.2f, 0.14f, -0.27f), 0.02f, 10, 0.004f);
    }
}
