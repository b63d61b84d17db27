/*
 * Builds the small house in the middle of the lock and the alarm lamps over its doors. Draw makes
 * roof, doorways, benches and floor, with one doorway and one bench repeated by a half turn; Wall
 * and Winch are called on their own for solids of the plan. WatchSafes makes the part that
 * changes: scene objects that start inactive and are handed to TheftLamps with a team each. They
 * lie over the dark lamps that Doorway paints on its board, so offsets and house order must be
 * changed in both methods together.
 */
using Content.Effects;
using Content.Geometry;
using Content.Materials;
using Content.Sounds;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Levels;

/// <summary>The lock-keeper's house over the water: the cosiest room of all, and everybody shoots in it.</summary>
internal static class LockgateKeeper
{
    private const float Ceiling = 3;
    /// <summary>
    /// Half the outer size, counted from the middle of the room. The walls are taken as 0.4 thick,
    /// which is why 0.4 comes off for what stands inside.
    /// </summary>
    private const float HalfLength = 4.2f;
    private const float HalfDepth = 3;
    private const float Door = 1;

    private static readonly Paint Green = Palette.Oak.Tinted(0x3C6A5C);
    private static readonly Paint Plaster = Palette.Plaster.Tinted(0xD8D0BC);

    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        using var middle = level.In(room, 0, 0);
        // Roof makes its own half turn, so it stays outside the loop; inside it the roof would be
        // drawn twice.
        Roof(level);
        foreach (var _ in level.Around(2))
        {
            Doorway(level);
            Bench(level);
        }

        // The floor covers -3.8 to 3.8 by -2.6 to 2.6. Lockgate gives the Kettle ambience the same
        // box, up to the ceiling at 3, so a change of size belongs in both.
        level
            .Use(Palette.Boards.Shaded(0.85f))
            .Block(new(0.4f - HalfLength, 0, 0.4f - HalfDepth), new(HalfLength - 0.4f, 0.025f, HalfDepth - 0.4f));
        foreach (var x in (float[])[-2.6f, 0, 2.6f])
        {
            using (level.At(x, Ceiling, 0))
                level.Pendant(0.1f, 0xFFD8A8, 9);
            level
                .Use(Palette.Oak.Shaded(0.5f))
                .Box(new(x + 0.65f, Ceiling - 0.1f, 0), new(0.2f, 0.2f, 2 * HalfDepth - 0.8f), 0.015f);
        }
    }

    /// <summary>The lamps on the boards: a bell strikes and one turns red as soon as a bundle leaves that house's safe.</summary>
    public static void WatchSafes(LevelWiring wiring)
    {
        // Four lamps in all: each of the two boards has one for either house, and both lamps of a
        // house get the same team, so a theft shows over both doors.
        var lamps = new List<TheftLamps.Lamp>();
        foreach (var (door, turn) in ((float[])[0, 180]).Index())
        {
            var board = wiring.Root.AddChild($"Board {door}");
            board.Transform.LocalPose = new(default, Quaternion.Euler(0, turn));
            foreach (var (house, x) in ((float[])[-0.62f, 0.62f]).Index())
            {
                var lit = board.AddChild(
                    LevelBuilder.Movable(
                        $"Theft {house}",
                        lamp =>
                        {
                            lamp.Use(Palette.Glow(Palette.AlarmRed, 9)).Sphere(default, 0.056f, 10);
                            // Seen from the lamp, the middle of its name plate lies 0.5 along z,
                            // and the frame has the plate's own size of 1.2 by 0.34. This board is
                            // a frame within the mesh and hides the scene object of the same name.
                            using var board = lamp.At(-0.005f, 0, -0.5f, yaw: 90);
                            lamp.Use(Palette.Glow(Palette.AlarmRed, 5))
                                .Frame(new Rect(-0.6f, -0.17f, 1.2f, 0.34f), 0.025f);
                        }
                    )
                );
                // Doorway turns its board by 90 degrees, so a plate at x lands at z = -x, with its
                // lamp 0.5 further. For -0.62 that gives z 1.12, for 0.62 it gives -0.12. The 3.72
                // along x is 0.01 nearer the room than the dark glass at 3.73, and a radius of
                // 0.056 against 0.05 lets the lit one cover it.
                lit.Transform.LocalPosition = new(HalfLength - 0.48f, 2.68f, 0.5f - x);

                // One that reddens the room, and one for whoever looks at the door from outside.
                foreach (
                    var (place, aside, strength) in (List<(string, float, float)>)
                        [("Inside", -0.9f, 4.5f), ("Outside", 1.5f, 6)]
                )
                    lit.AddLamp(place, new(aside, -0.35f, 0), Palette.AlarmRed, strength, range: 8);

                // The bell plays on awake and hangs under lit with the glass and both lamps, so
                // the one switch of lit governs sound and light together.
                var bell = lit.AddEmitter(Emitters.Middle);
                (bell.Clip, bell.PlayOnAwake) = (MachineSounds.Alarm.Clip("KeepersBell"), true);
                lit.IsActive = false;
                // Index 0 is Ember and gets the Heisters' id, index 1 is Northwater and gets the
                // next number. This holds only as long as the second team's id follows directly.
                lamps.Add(new() { Team = NetworkTeamId.Heisters.Id + house, Lit = lit });
            }
        }

        wiring.Root.AddChild("Theft lamps").Add(new TheftLamps { _lamps = [.. lamps] });
    }

    /// <summary>Boards below, plaster above; its front is the inside. The long ones have windows.</summary>
    public static void Wall(LevelBuilder level, Fit fit)
    {
        level.Use(Plaster).Block(fit.Min, fit.Max);
        foreach (var face in level.Around(2))
        {
            using var _ = level.At(0, 0, fit.Min.Z);
            level.Use(Green).Fields(new Rect(-fit.Width / 2, 0.08f, fit.Width, 0.9f), 0.5f, 0.03f);
            level
                .Use(Green.Shaded(0.7f))
                .Block(new(-fit.Width / 2, 0.98f, -0.05f), new(fit.Width / 2, 1.06f, 0), 0.01f);
            level.Block(new(-fit.Width / 2, 0, -0.03f), new(fit.Width / 2, 0.1f, 0));
            // Short walls have panels but no windows; continue still closes the frame opened
            // above. The windows reach out to 3.4 on either side, so a wall that has them needs a
            // width of 6.8.
            if (fit.Width < 4)
                continue;

            foreach (var x in (float[])[-2.9f, 2.9f])
            {
                using var window = level.At(x, 1.3f, 0);
                // Face 1 is the outside, where a lit false window shows; from inside one sees a
                // dusk-coloured pane behind bars.
                if (face == 1)
                    level.FalseWindow(1, 1, fit.Random, litShare: 1);
                else
                {
                    level.Use(Palette.Glow(0x5A6C9C, 1)).Picture(new(0, 0.5f, -0.02f), new(1, 1));
                    using var bars = level.At(0, 0, -0.03f);
                    level.Use(Palette.Oak.Shaded(0.7f)).GlazingBars(new Rect(-0.5f, 0, 1, 1), 2, 2);
                    level.Frame(new Rect(-0.5f, 0, 1, 1), 0.09f);
                }
            }
        }
    }

    /// <summary>A drum of rope in a green frame: the only cover in the house.</summary>
    public static void Winch(LevelBuilder level, Fit fit)
    {
        foreach (var side in level.BothSides())
            level
                .Use(Green)
                .Block(
                    new(fit.Max.X - 0.14f, 0, fit.Min.Z + 0.1f),
                    new(fit.Max.X, fit.Height * 0.8f, fit.Max.Z - 0.1f),
                    0.03f
                );
        level.Use(Green.Shaded(0.8f)).Block(fit.Min, fit.Max with { Y = 0.4f }, 0.03f);
        // The drum ends 0.02 short of each cheek. At a height of 1.2 its axis lies at 0.744 and
        // its radius is 0.432, so it reaches from 0.312, sunk in the 0.4 base, up to 1.176.
        var (axis, reach) = (fit.Height * 0.62f, fit.Max.X - 0.16f);
        level
            .Use(Palette.Cloth.Tinted(0x4A3E2C))
            .Cylinder(new(-reach, axis, 0), new(reach, axis, 0), fit.Height * 0.36f, 18);
        foreach (var x in Paths.Spread(-reach, reach, 9))
            using (level.At(x, axis, 0, roll: 90))
                level.Use(Palette.Cloth.Tinted(0x5E5038)).Torus(default, fit.Height * 0.365f, 0.035f, 18, 4);
        using var wheel = level.At(fit.Max.X + 0.01f, axis, 0, roll: 90);
        level.Use(Palette.Brass).Torus(default, 0.24f, 0.018f, 18, 4);
    }

    /// <summary>Slate, and a lantern that is seen over all containers from both houses.</summary>
    private static void Roof(LevelBuilder level)
    {
        level
            .Use(Palette.Oak.Shaded(0.6f))
            .SolidBlock(new(-4.5f, Ceiling, -3.3f), new(4.5f, Ceiling + 0.14f, 3.3f), Surface.Wood, 0.02f);
        // Half sizes of 4.8 and 3.6 give a ridge from -1.2 to 1.2 at height 4.84. The lantern's
        // frame starts at 4.7, so its foot sits inside the slate.
        LockgateLock.Roof(level, 9.6f, 7.2f, Ceiling + 0.14f, 1.7f);
        using var top = level.At(0, Ceiling + 1.7f, 0);
        level.Use(Palette.Iron).Lathe(Outlines.Of(0.16f, 0, 0.1f, 0.3f, 0.07f, 1, 0.2f, 1.05f, 0, 1.05f), 8);
        // Opened only after the iron stem. The light at 1.35 stands inside the glass, which spans
        // 1.05 to 1.7 and would otherwise shade it.
        using var lantern = level.Shadowless();
        level
            .Use(Palette.Glow(0xFFE8C8, 7))
            .Lathe(Outlines.Of(0, 1.05f, 0.2f, 1.1f, 0.28f, 1.55f, 0, 1.7f), 8, faceted: true);
        level.Light(new(0, 1.35f, 0), 0xFFE8C8, 26, range: 26, radius: 0.3f, halo: 1.4f);
    }

    /// <summary>What is over a door: the name outside, and inside two names with a lamp for each.</summary>
    private static void Doorway(LevelBuilder level)
    {
        level
            .Use(Plaster)
            .SolidBlock(new(HalfLength - 0.4f, 2.35f, -Door), new(HalfLength, Ceiling, Door), Surface.Wood);
        foreach (var side in (float[])[-Door, Door])
            level.Use(Green.Shaded(0.7f)).Box(new(HalfLength - 0.2f, 1.18f, side), new(0.46f, 2.36f, 0.1f), 0.015f);
        using (level.At(HalfLength + 0.02f, 2.68f, 0, yaw: -90))
        {
            level.Use(Palette.Plain(0x1C2C28, 0.4f)).Box(new(0, 0, -0.03f), new(2.3f, 0.42f, 0.06f), 0.015f);
            using var letters = level.At(0, -0.1f, -0.065f);
            level.Use(Palette.Glow(0xFFE2B8, 1.7f)).Text("LOCK-KEEPER", 0.2f, 0.01f, spacing: 0.2f);
        }

        level.Light(new(HalfLength + 0.7f, 2.5f, 0), 0xFFD8A8, 4, range: 7, radius: 0.2f);
        foreach (var z in (float[])[-1.9f, 1.9f])
            using (level.At(HalfLength, 2.1f, z, yaw: -90))
                level.Sconce(1.4f);
        using var board = level.At(HalfLength - 0.42f, 2.68f, 0, yaw: 90);
        foreach (var (x, name) in (List<(float, string)>)[(-0.62f, "EMBER"), (0.62f, "NORTHWATER")])
            using (level.At(x, 0, 0))
            {
                level.Use(Palette.Walnut.Shaded(0.7f)).Box(new(0, 0, -0.02f), new(1.2f, 0.34f, 0.04f), 0.01f);
                level.Use(Palette.Plain(0x3A1412, 0.2f)).Sphere(new(-0.5f, 0, -0.05f), 0.05f, 8);
                // The text shrinks with its length to fit the plate: EMBER stays at 0.11, since
                // 0.8 / 5 is 0.16, and NORTHWATER gets 0.8 / 10, which is 0.08.
                using var word = level.At(0.08f, -0.06f, -0.045f);
                level
                    .Use(Palette.Paper)
                    .Text(name, MathF.Min(0.11f, 0.8f / name.Length), typeface: Typeface.Sans, spacing: 0.12f);
            }
    }

    /// <summary>Cupboards along a wall, with what a man needs who lives by two tides a day; bells hang over them.</summary>
    private static void Bench(LevelBuilder level)
    {
        using var wall = level.At(0, 0, HalfDepth - 0.4f);
        var top = new Vector3(3.4f, 0.92f, 0);
        level.Use(Green).SolidBlock(new(-top.X, 0, -0.42f), top, Surface.Wood, 0.01f);
        level.Use(Palette.Oak).Block(new(-top.X - 0.04f, top.Y, -0.47f), top + new Vector3(0.04f, 0.05f, 0), 0.012f);
        using (level.At(0, 0, -0.42f))
        {
            level.Use(Green.Shaded(1.15f)).Fields(new Rect(-top.X, 0.1f, 2 * top.X, 0.76f), 0.68f, 0.04f);
            // Ten knobs over 6.8 stand 0.68 apart, the width given to Fields above; the count and
            // that width must change together.
            foreach (var x in Paths.Spread(-top.X, top.X, 10))
                level.Use(Palette.Brass).Sphere(new(x + 0.2f, 0.55f, -0.035f), 0.028f, 6);
        }

        level.Use(Palette.Oak.Shaded(0.6f)).Block(new(-3.5f, 2.52f, -0.1f), new(3.5f, 2.6f, -0.02f), 0.01f);
        foreach (var x in Paths.Spread(-3.3f, 3.3f, 7))
            using (level.At(x, 2.5f, -0.12f))
                level
                    .Use(Palette.Bronze)
                    .Lathe(Outlines.Of(0.09f, -0.22f, 0.07f, -0.17f, 0.05f, -0.06f, 0.015f, -0.03f, 0.015f, 0.02f), 10);
        using (level.At(0, 1.95f, 0))
            level.Notice(1, Palette.Paper, Palette.Plain(0x24484A), "TIDES", "HIGH  9.40", "LOW  3.55");
        using (level.At(-1.5f, 1.9f, 0))
            level.WallClock(new SeededRandom(4));
        // What follows stands on the worktop, 0.05 over the cupboards' top at 0.92, and this frame
        // stays open to the end of the method.
        using var onTop = level.At(0, top.Y + 0.05f, -0.22f);
        using (level.At(2.4f, 0, 0, yaw: 8))
            level.DeskLamp(0.8f);
        using (level.At(1.5f, 0, 0, yaw: 20))
            level.Papers();
        using (level.At(-0.6f, 0, 0, yaw: -12))
            level.Telephone();
        using (level.At(-2.4f, 0, 0))
            Kettle(level);
    }

    private static void Kettle(LevelBuilder level)
    {
        level.Use(Palette.Iron).Box(new(0, 0.03f, 0), new(0.34f, 0.06f, 0.3f), 0.01f);
        level
            .Use(Palette.Metal(0xA86848, 0.3f))
            .Lathe(Outlines.Of(0, 0.06f, 0.12f, 0.07f, 0.13f, 0.16f, 0.08f, 0.25f, 0.02f, 0.27f, 0, 0.3f), 14);
        level.Tube([new(0.1f, 0.13f, 0), new(0.19f, 0.22f, 0), new(0.23f, 0.23f, 0)], 0.016f, 6);
        level
            .Use(Palette.Iron)
            .Tube(Paths.Smooth(Paths.Through(-0.08f, 0.24f, 0, 0, 0.36f, 0, 0.08f, 0.24f, 0), 3), 0.01f, 5);
        using var cup = level.At(0.42f, 0, 0);
        // The outline goes up the outside, over a rim 0.005 wide and down again within, so that
        // the cup is hollow.
        level
            .Use(Palette.Plain(0xD8D8D0, 0.3f))
            .Lathe(Outlines.Of(0.03f, 0, 0.045f, 0.09f, 0.04f, 0.09f, 0.02f, 0.02f), 10);
    }
}
