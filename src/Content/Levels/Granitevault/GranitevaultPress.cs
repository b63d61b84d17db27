/*
 * Builds two networked things: a press that runs for a set time once somebody starts it, and gold
 * that is refused until the press is done. What joins them is GranitevaultStory.BarsStamped: the
 * press is given it for its run, and reactions on both objects swap their looks by it. The press
 * has several copies of its screw and its lamp in the same places, for idle, working and finished,
 * so that showing one and hiding another looks like one machine. The remaining methods draw these
 * parts.
 */
using Content.Baking;
using Content.Effects;
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Content.Props;
using Content.Sounds;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>The night on which gold gets the state's mark: a press that somebody has to set going, and the bars that wait for it.</summary>
[Package("Match")]
internal static class GranitevaultPress
{
    /// <summary>
    /// With blows of 2 seconds that is 15 blows.
    /// </summary>
    private const int Seconds = 30;

    /// <summary>As long as a blow of <see cref="MachineSounds.Press"/>.</summary>
    private const float BlowSeconds = 2;

    /// <summary>Stamps by itself, and stands still when all the bars have their mark.</summary>
    public static Entry<NetworkObject> StampingPress { get; } =
        new(() =>
        {
            var press = LevelBuilder.Movable("StampingPress", DrawPress).InTheWay();
            press.AddLamp("Lamp", new(0.4f, 2.3f, -0.6f), 0xFFE0B0, intensity: 6, range: 7);
            // The moving screw hangs under "Working", which is inside "Running". The two levels
            // let the run switch the outer one and the reaction below hide the inner one, without
            // either undoing the other.
            var (running, working) = (press.AddChild("Running"), new SceneObject("Working"));
            running.AddChild(working);
            var ram = working.AddChild(Screw());
            ram.Add(new Hammer { _lift = 0.13f, _seconds = BlowSeconds });
            // Half a turn per second, which makes one full turn of the arms for a blow. Both
            // speeds come from BlowSeconds, so they stay in step with the hammer. The arms are
            // found by name, and Screw must go on calling them "Arms".
            ram.Find("Arms")!.Add(new Beacon { _turnsPerSecond = 1 / BlowSeconds });
            // Run gets the objects for the idle and the busy state. Idle there is a still screw
            // and a teal lamp, busy the amber lamp and the moving screw.
            press.Run(
                Seconds,
                MachineSounds.Press,
                GranitevaultStory.BarsStamped,
                new()
                {
                    _hackingToolObject = running,
                    _hackIndicator = press.AddChild(Lamp("Idle lamp", Palette.Glow(Palette.UseTeal, 3))),
                    _initialComputerDisplay = press.AddChild(Screw()),
                    _hackActiveDisplay = press.AddChild(Lamp("Busy lamp", Palette.Glow(0xFFB048, 4))),
                    _interactionPermittedStartHackText = "INTERACT_PRESS_BUTTON",
                    _interactionInProgressStartHackText = "INTERACT_PRESS",
                    _hackDoneText = "ALERT_PRESS_DONE",
                },
                (working, new(new(0.42f, 1.12f, -0.3f), Quaternion.Euler(25, 0)))
            );
            press.MakeUsable(
                InteractableType.HackableComputer,
                InteractActionType.Repair,
                2,
                Hitbox.Box(new(1.3f, 1.3f, 0.9f), new(-0.3f, 1.35f, -0.05f))
            );
            // "Reach" is looked up at once, so this has to come after the calls that complete the
            // press. When the bars are stamped its hitbox goes, the moving screw is hidden, and a
            // third, still one takes its place.
            new Reaction(press.AddChild("When stamped"), GranitevaultStory.BarsStamped)
                .Do(new HideHitboxesOnNetworkValueChanged { _hitboxes = [press.Find("Reach")!.Require<Hitbox>()] })
                .Show(press.AddChild(Screw()))
                .Hide(working);
            press.AddObjectiveMarker(HudMarkers.Objective, 2.5f, 0);
            return press.Require<NetworkObject>();
        });

    /// <summary>Nobody pays for it without its mark.</summary>
    public static Entry<NetworkObject> StampedGold { get; } =
        new(() =>
        {
            var look = new SceneObject("StampedGold");
            // Both looks are put into one object at the same place, and the reaction below decides
            // which is seen. The stamped one is a clone, so the shared gold bars stay untouched.
            var (cast, stamped) = (
                look.AddChild(LevelBuilder.Movable("Cast", DrawCast)),
                look.AddChild(Loot.GoldBars.Value.Clone())
            );
            var gold = Takings
                .LootOf(LootItemType.Gold, seconds: 1.5f, look)
                .RefusingUntil(GranitevaultStory.BarsStamped, "GOLD_UNSTAMPED")
                .OutlinedDuring(GranitevaultStory.Carrying);
            // The two are searched for by name in the finished loot and not taken from the
            // variables, so their names must tell them apart.
            new Reaction(gold.AddChild("When stamped"), GranitevaultStory.BarsStamped)
                .Show(gold.Find(stamped.Name)!)
                .Hide(gold.Find(cast.Name)!);
            return gold.Require<NetworkObject>();
        });

    private static void DrawPress(LevelBuilder thing)
    {
        var (green, ink) = (Palette.Plain(0x2E4A40, 0.4f), Palette.Plain(0x7A1830, 0.15f));
        // The table top ends at 0.9, and the heights of what stands on it start from there. The
        // legs are 0.82 high and end at its underside.
        thing.Use(Palette.Oak.Shaded(0.7f)).Block(new(-1.2f, 0.82f, -0.45f), new(2.6f, 0.9f, 0.45f), 0.012f);
        foreach (var x in (float[])[-1.05f, 0.7f, 2.45f])
        foreach (var z in (float[])[-0.35f, 0.35f])
            thing.Box(new(x, 0.41f, z), new(0.12f, 0.82f, 0.12f), 0.01f);

        // A frame over the anvil, through whose head the screw goes.
        thing.Use(green).Block(new(-0.75f, 0.9f, -0.32f), new(0.15f, 1.06f, 0.32f), 0.02f);
        // From 0.97 to 1.87, so the posts reach into the base below (up to 1.06) and the head
        // above (from 1.74). Their middle in x is -0.3, where the screw, the bar and the name
        // stand too.
        foreach (var x in (float[])[-0.66f, 0.06f])
            thing.Box(new(x, 1.42f, 0), new(0.14f, 0.9f, 0.26f), 0.02f);
        thing.Block(new(-0.78f, 1.74f, -0.2f), new(0.18f, 1.94f, 0.2f), 0.03f);
        // Lies from 1.06 to 1.13, right on the base. The die of a resting screw ends at 1.17, just
        // above it.
        thing.Use(Palette.Gold).Box(new(-0.3f, 1.095f, 0), new(0.24f, 0.07f, 0.1f), 0.01f);
        using (thing.At(-0.3f, 1.78f, -0.205f))
            thing.Use(Palette.Brass).Text("STATE", 0.11f, 0.008f, spacing: 0.1f);

        // A pad, a roller, and the stamps that have their places on a board.
        thing.Use(Palette.Iron).Box(new(0.62f, 0.915f, -0.1f), new(0.4f, 0.03f, 0.3f), 0.006f);
        thing.Use(ink).Box(new(0.62f, 0.932f, -0.1f), new(0.36f, 0.008f, 0.26f));
        using (thing.At(0.5f, 0.965f, 0.24f, yaw: 20))
        {
            thing.Cylinder(new(-0.12f, 0, 0), new(0.12f, 0, 0), 0.035f, 12);
            thing.Use(Palette.Oak).Tube([new(0, 0.01f, -0.03f), new(0, 0.05f, -0.2f)], 0.014f, 6);
        }

        foreach (var (i, x) in Paths.Spread(0.9f, 1.3f, 3).Index())
        {
            thing.Use(Palette.Brass).Box(new(x, 0.925f, 0.22f), new(0.09f, 0.05f, 0.09f), 0.008f);
            // The outline of the handle begins at 0 and is raised by 0.95, the top of the brass
            // block under it.
            thing
                .Use(Palette.Walnut)
                .Lathe(
                    [
                        .. Outlines
                            .Of(0, 0, 0.022f, 0, 0.018f, 0.08f, 0.03f, 0.11f, 0, 0.135f)
                            .Select(point => point with { Y = point.Y + 0.95f }),
                    ],
                    10
                );
            // Each sheet lies 0.05 farther along and 0.002 higher than the one before, so that
            // overlapping sheets don't flicker. They are turned by -9, 3 and 15 degrees.
            using var paper = thing.At(0.98f + 0.05f * i, 0.903f + 0.002f * i, -0.22f, pitch: 90, roll: 12 * i - 9);
            thing.Use(Palette.Paper).Picture(default, new(0.2f, 0.27f));
            using var mark = thing.At(0, 0.02f, -0.001f);
            thing.Use(ink).Text("S.G.", 0.07f, typeface: Typeface.Sans);
        }

        using (thing.At(-0.95f, 1.35f, 0.4f))
            thing.Notice(0.62f, Palette.Plain(0x1C2C24), Palette.Paper, "STAMPED", "212");
        // One box for the table and the space under it. It ends at the table top, so the frame and
        // the tools above aren't part of it.
        thing.Solid(new(-1.2f, 0, -0.45f), new(2.6f, 0.9f, 0.45f), Surface.Wood);
    }

    /// <summary>Two iron balls on a bar, which do most of the work.</summary>
    private static void DrawArms(LevelBuilder arms)
    {
        arms.Use(Palette.Steel).Tube([new(-0.62f, 0, 0), new(0.62f, 0, 0)], 0.026f, 8);
        arms.Use(Palette.Iron).Cylinder(new(0, -0.05f, 0), new(0, 0.06f, 0), 0.08f, 12, 0.01f);
        foreach (var x in (float[])[-0.62f, 0.62f])
            arms.Sphere(new(x, 0, 0), 0.1f, 12);
    }

    /// <summary>With the die at its foot, and the arms that swing round.</summary>
    private static SceneObject Screw()
    {
        var screw = LevelBuilder.Movable(
            "Screw",
            static thing =>
            {
                thing.Use(Palette.Steel).Cylinder(new(0, -0.82f, 0), new(0, 0.04f, 0), 0.055f, 12);
                thing.Use(Palette.DarkSteel).Box(new(0, -0.88f, 0), new(0.26f, 0.1f, 0.18f), 0.012f);
            }
        );
        // The origin is at the top of the screw, where the arms turn. From here the die reaches
        // down to 2.1 - 0.93 = 1.17.
        screw.Transform.LocalPosition = new(-0.3f, 2.1f, 0);
        screw.AddChild(LevelBuilder.Movable("Arms", DrawArms));
        return screw;
    }

    /// <summary>
    /// Both lamps have this same position on the right post, so the change from one to the other
    /// looks like a single lamp that changes its colour.
    /// </summary>
    private static SceneObject Lamp(string name, Paint light) =>
        LevelBuilder.Movable(name, lamp => lamp.Use(light).Sphere(new(0.06f, 1.6f, -0.15f), 0.032f, 10));

    /// <summary>As it comes out of the mould: dull, and anybody's.</summary>
    private static void DrawCast(LevelBuilder bars)
    {
        bars.Use(Palette.Metal(0xA88C58, 0.8f));
        // Layers of 4, 3 and 2 make 9 bars, 0.108 apart and centred on z = 0. The turn grows with
        // the distance from the middle: a bar at z = 0.162 is turned by about 6.5 degrees.
        // Slightly smaller boxes leave a gap between neighbours.
        foreach (var (layer, count) in ((int[])[4, 3, 2]).Index())
        foreach (var z in Paths.Spread(-0.054f * count, 0.054f * count, count))
            using (bars.At(0, (layer + 0.5f) * Valuables.BarSize.Y, z, yaw: z * 40))
                bars.Box(default, Valuables.BarSize * 0.97f, 0.008f);
    }
}
