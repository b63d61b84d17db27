/*
 * Builds the props and markers that set one evening apart from another, as entries that pair a
 * factory with a name, and hands them out by word through ByWord. Scenery turns a draw method into
 * a networked object and closes the ground under its solids, while Marker makes an object that
 * only points something out at given steps. Brazier, PaintersTrestle and SandBucket have factories
 * of their own, since they add a lamp or a door stop. The drawing code shares no state but the
 * builder it is given, whose material and space carry over from one call to the next, so the order
 * of calls matters.
 */
using System.Runtime.CompilerServices;
using Content.Baking;
using Content.Effects;
using Content.Geometry;
using Content.Materials;
using Content.Props;
using Content.Ui;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What tells a crew at a glance which evening it is: nobody can take or use any of it.</summary>
[Package("Match")]
internal static class EveningThings
{
    /// <summary>From the painters' trestle to what they paint.</summary>
    private const float WallDistance = 0.9f;

    /// <summary>Somebody mops, and the floor shines.</summary>
    public static Entry<NetworkObject> Mop { get; } = Scenery(Bucket);

    /// <summary>A child waits in the queue, or did.</summary>
    public static Entry<NetworkObject> Balloon { get; } =
        Scenery(static thing =>
        {
            thing.Use(Palette.Plain(0x3A7AB8, 0.2f)).Ellipsoid(new(0, 1.75f, 0), new(0.16f, 0.2f, 0.16f), 18);
            // Without a new Use, the knot keeps the balloon's colour. It narrows upwards and ends
            // a little inside the balloon, so no gap shows between them.
            thing.Cylinder(new(0, 1.53f, 0), new(0, 1.56f, 0), 0.028f, 6, endRadius: 0.01f);
            thing
                .Use(Palette.Paper)
                .Tube(
                    Paths.Smooth(
                        Paths.Through(0, 1.53f, 0, 0.03f, 1.1f, 0.02f, -0.02f, 0.7f, 0, 0.02f, 0.4f, 0.03f),
                        4
                    ),
                    0.003f,
                    3,
                    caps: false
                );
        });

    /// <summary>White flowers, for a client who has to be kept in a good mood.</summary>
    public static Entry<NetworkObject> Flowers { get; } =
        Scenery(static thing =>
        {
            // The numbers are pairs of radius and height. The neck is narrowest at 0.2, with a
            // radius of 0.04, and the stems have to pass through there.
            thing
                .Use(Palette.Plain(0x9CB4B8, 0.1f))
                .Lathe(Outlines.Of(0, 0, 0.05f, 0, 0.075f, 0.1f, 0.04f, 0.2f, 0.055f, 0.24f, 0.04f, 0.22f), 14);
            // The fixed seed makes the bunch come out alike on each build. One more draw from it,
            // or another order, changes the flowers that follow.
            var random = new SeededRandom(3);
            for (var i = 0; i < 11; i++)
            {
                // The argument runs from 0 to 330 in steps of 33, which spreads eleven flowers
                // round the vase, while the random factor sets how far out each one leans.
                var way = Outlines.Direction(33 * i) * random.Range(0.03f, 0.13f);
                var top = new Vector3(way.X, random.Range(0.34f, 0.46f), way.Y);
                // The stem starts at a fifth of the flower's offset, so at most 0.13 * 0.2 = 0.026
                // from the middle, which keeps it within the neck's radius of 0.04.
                thing.Use(Palette.Leaves).Tube([new(way.X * 0.2f, 0.2f, way.Y * 0.2f), top], 0.005f, 4, caps: false);
                thing.Use(Palette.Plain(0xF4F0E8, 0.6f)).Ellipsoid(top, new(0.04f, 0.028f, 0.04f), 8);
                thing.Use(Palette.Plain(0xE8C860)).Sphere(top + new Vector3(0, 0.024f, 0), 0.012f, 5);
            }
        });

    /// <summary>For what a client is to fall in love with.</summary>
    public static Entry<NetworkObject> Bust { get; } = Scenery(Loot.DrawBust);

    /// <summary>So that nobody sees what a lady has in her box. Whoever stands behind it isn't seen either.</summary>
    public static Entry<NetworkObject> FoldingScreen { get; } =
        Scenery(static thing =>
        {
            // The turns alternate so that the panels form a zigzag whose edges meet. Half a panel
            // reaches 0.26 * cos 14° = 0.252 sideways, just over half the 0.5 between two middles.
            foreach (var (x, yaw) in (List<(float, float)>)[(-0.5f, 14), (0, -14), (0.5f, 14)])
            {
                using var panel = thing.At(x, 0, 0, yaw: yaw);
                thing
                    .Use(Palette.Walnut)
                    .SolidBlock(new(-0.26f, 0.04f, -0.02f), new(0.26f, 1.95f, 0.02f), Surface.Wood, 0.012f);
                // Papers front and back, 2 mm off the wood, as pictures in the same plane as the
                // wood would flicker.
                foreach (var face in thing.Around(2))
                    thing.Use(Palette.Wallpaper).Picture(new(0, 1, -0.022f), new(0.42f, 1.74f));
            }
        });

    /// <summary>Whatever has been carried down so far, and not further.</summary>
    public static Entry<NetworkObject> FileTrolley { get; } =
        Scenery(static thing =>
        {
            // The cartons draw from this too, after their own offset and turn, so a change to one
            // of them alters those stacked after it.
            var random = new SeededRandom(8);
            thing.Use(Palette.DarkSteel).Box(new(0, 0.2f, 0), new(0.7f, 0.05f, 1.3f), 0.012f);
            foreach (var side in thing.BothSides())
            foreach (var z in (float[])[-0.5f, 0.5f])
                thing.Use(Palette.Rubber).Cylinder(new(0.22f, 0.09f, z), new(0.27f, 0.09f, z), 0.09f, 10);
            // The lowest layer rests on the deck, whose top is at 0.2 + 0.025, and the others
            // follow at the cartons' height of 0.3. The last layer has two instead of three, so
            // eight in all.
            foreach (var (layer, y) in ((float[])[0.225f, 0.525f, 0.825f]).Index())
            foreach (var z in layer == 2 ? (float[])[-0.3f, 0.1f] : [-0.42f, 0, 0.42f])
                using (thing.At(random.Range(-0.02f, 0.02f), y, z, yaw: random.Range(-5f, 5f)))
                    thing.Carton(
                        new Fit(
                            0.62f,
                            0.3f,
                            0.4f,
                            new(Palette.Oak, Surface.Wood, Palette.Oak, Palette.Oak, Palette.Oak),
                            random
                        )
                    );
            thing.Use(Palette.Steel).Tube([new(-0.3f, 0.2f, 0.68f), new(-0.3f, 1, 0.72f)], 0.015f, 6);
            // This and the crossbar go on with the steel that the first upright chose.
            thing.Tube([new(0.3f, 0.2f, 0.68f), new(0.3f, 1, 0.72f)], 0.015f, 6);
            thing.Tube([new(-0.3f, 1, 0.72f), new(0.3f, 1, 0.72f)], 0.015f, 6);
            // One box stands for deck and load together. InTheWay adds 0.7 to its width and
            // length, so 0.7 by 1.3 closes 1.4 by 2 of the ground.
            thing.Solid(new(-0.35f, 0, -0.65f), new(0.35f, 1.12f, 0.65f), Surface.Wood);
        });

    /// <summary>The lorry has just been here.</summary>
    public static Entry<NetworkObject> TyreTracks { get; } =
        Scenery(static thing =>
        {
            // The marks lie between 2 and 6 mm above the ground, so that they don't flicker
            // against it. Nothing solid is drawn, which leaves InTheWay nothing to close.
            foreach (var x in (float[])[-0.75f, 0.75f])
            foreach (var z in Paths.Spread(-2.6f, 2.6f, 22))
                thing.Use(Palette.Plain(0x24282C, 0.12f)).Box(new(x, 0.004f, z), new(0.2f, 0.004f, 0.13f));
        });

    /// <summary>Points at what a contract is about, for as long as its own step is asked for: the third, in most houses.</summary>
    public static Entry<NetworkObject> Wanted { get; } = Marker(HudMarkers.Objective, [2]);

    /// <summary>The same for the second step. Before it nobody is masked, and customers would be led to where they may not be.</summary>
    public static Entry<NetworkObject> WantedFirst { get; } = Marker(HudMarkers.Objective, [1]);

    /// <summary>Where one looks round before anything else.</summary>
    public static Entry<NetworkObject> SeenFirst { get; } = Marker(HudMarkers.Objective, [0]);

    /// <summary>Where it has to be brought in the second step, or in the third.</summary>
    public static Entry<NetworkObject> BroughtFirst { get; } = Marker(HudMarkers.Escape, [1]);

    /// <summary>
    /// It has the look of BroughtFirst, but goes with two completed objectives, and so with the
    /// third step.
    /// </summary>
    public static Entry<NetworkObject> Brought { get; } = Marker(HudMarkers.Escape, [2]);

    /// <summary>A buyer who brings his own case means to take something home.</summary>
    public static Entry<NetworkObject> SteelCase { get; } =
        Scenery(static thing =>
        {
            thing.Use(Palette.Steel).Box(new(0, 0.21f, 0), new(0.54f, 0.38f, 0.16f), 0.02f);
            // A band that is 1 cm larger than the case in height and width, so it stands out by 5
            // mm all round where the two halves would meet.
            thing.Use(Palette.DarkSteel).Box(new(0, 0.21f, 0), new(0.55f, 0.39f, 0.02f), 0.004f);
            thing
                .Use(Palette.Rubber)
                .Tube(
                    Paths.Smooth(Paths.Through(-0.08f, 0.4f, 0, -0.06f, 0.46f, 0, 0.06f, 0.46f, 0, 0.08f, 0.4f, 0), 2),
                    0.012f,
                    5
                );
        });

    /// <summary>A drum full of burning pallets, and a board that says why.</summary>
    public static Entry<NetworkObject> Brazier { get; } =
        new(() =>
        {
            // InTheWay comes after the drawing, as it looks for colliders that are already there.
            // The lamp hangs above the flames, whose tips reach 0.62 + 0.75 = 1.37 at most.
            var fire = LevelBuilder.Movable(nameof(Brazier), DrawBrazier).InTheWay();
            fire.AddLamp("Glow", new(0, 1.5f, 0), 0xFF8A3C, intensity: 8, range: 9);
            return fire.Add<NetworkObject>();
        });

    /// <summary>Somebody paints a wall behind it by the light of a lamp, since the guests are in front.</summary>
    public static Entry<NetworkObject> PaintersTrestle { get; } =
        new(() =>
        {
            // The lamp's place repeats the stand that DrawTrestle puts at x = -1.5 with its head
            // at 1.85. Whoever moves one has to move the other, or the light comes from nowhere.
            var trestle = LevelBuilder.Movable(nameof(PaintersTrestle), DrawTrestle).InTheWay();
            trestle.AddLamp("Lamp", new(-1.5f, 1.9f, 0), 0xFFE4B8, intensity: 7, range: 8);
            return trestle.Add<NetworkObject>();
        });

    /// <summary>For whoever smokes outside, and wants to get in again: the nearest door stands open.</summary>
    public static Entry<NetworkObject> SandBucket { get; } =
        new(() =>
        {
            // Unlike the other props here, this one doesn't go through InTheWay, so it closes no
            // ground to those who walk past.
            var bucket = LevelBuilder.Movable(nameof(SandBucket), DrawSandBucket);
            bucket.Add<DoorStop>();
            return bucket.Add<NetworkObject>();
        });

    /// <summary>
    /// A new dictionary on each read, though the entries in it stay the same, so keep it if you
    /// look up many words. Words must match exactly, in case and spaces too, and a word listed
    /// twice would quietly take the later entry.
    /// </summary>
    public static Dictionary<string, Entry<NetworkObject>> ByWord =>
        new()
        {
            ["mop"] = Mop,
            ["balloon"] = Balloon,
            ["flowers"] = Flowers,
            ["tyre tracks"] = TyreTracks,
            ["steel case"] = SteelCase,
            ["bust"] = Bust,
            ["folding screen"] = FoldingScreen,
            ["file trolley"] = FileTrolley,
            ["wanted"] = Wanted,
            ["wanted first"] = WantedFirst,
            ["seen first"] = SeenFirst,
            ["brought"] = Brought,
            ["brought first"] = BroughtFirst,
            ["brazier"] = Brazier,
            ["sand bucket"] = SandBucket,
            ["painters' trestle"] = PaintersTrestle,
        };

    /// <summary>
    /// The name comes from the property whose initializer calls this, such as "Wanted", and goes to
    /// both the object and the entry. The numbers are counts of completed objectives: [2] means
    /// that two are done and the third is under way.
    /// </summary>
    private static Entry<NetworkObject> Marker(
        Entry<SceneObject> look,
        int[] completedObjectives,
        [CallerMemberName] string name = ""
    ) =>
        new(
            () =>
            {
                var spot = new SceneObject(name);
                spot.AddObjectiveMarker(look, 0.4f, completedObjectives);
                return spot.Add<NetworkObject>();
            },
            name
        );

    /// <summary>
    /// Draws first and then closes the ground, because InTheWay only finds box colliders that exist
    /// by then. A solid added later would be walked through by agents. Here too the name is the
    /// calling property's.
    /// </summary>
    private static Entry<NetworkObject> Scenery(Action<LevelBuilder> draw, [CallerMemberName] string name = "") =>
        new(() => LevelBuilder.Movable(name, draw).InTheWay().Add<NetworkObject>(), name);

    private static void Bucket(LevelBuilder thing)
    {
        // The outline climbs the outside to the rim at 0.3, turns inwards and comes down to 0.22,
        // where it closes in the middle. That gives the bucket a raised inner floor instead of a
        // deep hollow.
        thing
            .Use(Palette.Steel)
            .Lathe(Outlines.Of(0, 0.01f, 0.12f, 0.01f, 0.17f, 0.3f, 0.16f, 0.3f, 0.14f, 0.22f, 0, 0.22f), 16);
        // Water from 0.215 to 0.225 just covers the inner floor at 0.22.
        thing.Use(Palette.Plain(0x8AA4AC, 0.08f)).Cylinder(new(0, 0.215f, 0), new(0, 0.225f, 0), 0.14f, 14);
        // At the rim's height the stick is about 0.08 from the middle, well inside the radius of
        // 0.16, so it doesn't cut through the wall.
        thing.Use(Palette.Oak).Tube([new(0.03f, 0.12f, 0), new(0.4f, 1.42f, 0.05f)], 0.015f, 6);
        thing.Use(Palette.Cloth.Tinted(0xB8B4A8)).Ellipsoid(new(0.03f, 0.22f, 0), new(0.1f, 0.09f, 0.08f), 10);
        using var board = thing.At(-0.62f, 0, 0.1f, yaw: 20);
        foreach (var lean in (float[])[-13, 13])
            using (thing.At(0, 0, lean < 0 ? 0.14f : -0.14f, pitch: -lean))
                thing.Use(Palette.Plain(0xD8A830, 0.5f)).Box(new(0, 0.3f, 0), new(0.3f, 0.6f, 0.015f), 0.005f);
        using var word = thing.At(0, 0.34f, -0.09f, pitch: 13);
        thing.Use(Palette.Rubber).Text("WET", 0.09f, typeface: Typeface.Sans);
        using var floor = thing.At(0.5f, 0.004f, -0.2f);
        thing.Use(Palette.Plain(0x5A6468, 0.06f)).Cylinder(default, new(0, 0.002f, 0), 0.6f, 20);
    }

    private static void DrawSandBucket(LevelBuilder thing)
    {
        thing
            .Use(Palette.Plain(0x8A3A2C, 0.45f))
            .Lathe(Outlines.Of(0, 0.01f, 0.12f, 0.01f, 0.17f, 0.3f, 0.16f, 0.3f, 0.14f, 0.22f, 0, 0.22f), 16);
        // The sand hides the inner floor at 0.22. At its top the bucket is about 0.147 wide from
        // the middle, so a radius of 0.145 fills it without piercing the wall.
        thing.Use(Palette.Plain(0xC8B088, 0.95f)).Cylinder(new(0, 0.21f, 0), new(0, 0.25f, 0), 0.145f, 14, 0.015f);
        // The stubs start 1 cm below the top of the sand at 0.25 and stick out by 4 cm. The third
        // number tips them along x.
        foreach (
            var (x, z, lean) in (List<(float, float, float)>)
                [(0.05f, 0.02f, 0.02f), (-0.04f, 0.06f, -0.015f), (-0.02f, -0.07f, 0.01f)]
        )
            thing.Use(Palette.Paper).Tube([new(x, 0.24f, z), new(x + lean, 0.29f, z)], 0.006f, 5);
        // The wall flares by 0.05 over a height of 0.29, about 10 degrees, and the word is tilted
        // by as much to lie along it.
        using var word = thing.At(0, 0.13f, -0.15f, pitch: -10);
        thing.Use(Palette.Paper).Text("SAND", 0.06f, typeface: Typeface.Sans);
    }

    private static void DrawTrestle(LevelBuilder thing)
    {
        // One paint serves for the spots, the open pots and the brush, so that they match.
        var (wood, paint) = (Palette.Oak.Tinted(0xC8A878), Palette.Plain(0xE8DCC0, 0.25f));
        thing.Use(Palette.Cloth.Tinted(0xCCC6B8)).Box(new(0.1f, 0.008f, 0.1f), new(3, 0.012f, 1.15f), 0.004f);
        // The spots begin inside the cloth, whose top is at 0.014, and rise 4 mm above it. Their
        // radius grows with the distance from the middle: 0.06 at x = -0.5, but 0.098 at 1.1.
        foreach (var (x, z) in (List<(float, float)>)[(-0.5f, -0.3f), (0.6f, 0.35f), (1.1f, -0.2f)])
            thing.Use(paint).Cylinder(new(x, 0.012f, z), new(x, 0.018f, z), 0.05f + 0.04f * x * x, 12);
        var random = new SeededRandom(5);
        // Strokes of fresh paint, 0.22 wide and closer together than that, so they overlap, with
        // ragged ends from the random heights. They end exactly at WallDistance, so the trestle
        // has to be placed with the wall 0.9 along its +z, or they sink into it or float before
        // it.
        foreach (var x in Paths.Spread(-1.2f, 1.1f, 12))
            thing
                .Use(Palette.Plain(0xB8A88C, 0.3f))
                .Block(
                    new(x - 0.11f, random.Range(0.5f, 0.8f), WallDistance - 0.008f),
                    new(x + 0.11f, random.Range(2.2f, 2.7f), WallDistance)
                );
        foreach (var x in (float[])[-0.85f, 0.85f])
        {
            // The legs spread from 0.084 off the middle under the board to 0.28 on the floor. At
            // the height of the crosspiece they are some 0.42 apart, which its 0.44 spans.
            foreach (var z in (float[])[-0.28f, 0.28f])
                thing.Use(wood).Beam(new(x, 0.84f, z * 0.3f), new(x, 0, z), new(0.05f, 0.04f), 0.005f);
            thing.Use(wood).Box(new(x, 0.3f, 0), new(0.035f, 0.05f, 0.44f), 0.005f);
        }

        thing.Use(wood).Box(new(0, 0.87f, 0), new(2.2f, 0.04f, 0.36f), 0.006f);
        foreach (var (x, isOpen) in (List<(float, bool)>)[(-0.6f, true), (-0.3f, false), (0.45f, true)])
        {
            // The pots stand on the board, whose top is at 0.87 + 0.02.
            using var pot = thing.At(x, 0.89f, 0);
            thing.Use(Palette.Steel).Cylinder(default, new(0, 0.2f, 0), 0.09f, 14);
            thing.Use(isOpen ? paint : Palette.DarkSteel).Cylinder(new(0, 0.2f, 0), new(0, 0.206f, 0), 0.08f, 14);
        }

        thing.Use(wood).Tube([new(0.7f, 0.905f, 0.05f), new(0.9f, 0.905f, -0.08f)], 0.012f, 5);
        thing.Use(paint).Box(new(0.95f, 0.905f, -0.11f), new(0.09f, 0.03f, 0.06f), 0.008f);
        // The ladder leans by 0.76 over its height of 3.3, which is 0.069 for each 0.3 between
        // rungs. The rungs below use that number, so both have to change together.
        foreach (var x in (float[])[1.28f, 1.68f])
            thing.Use(wood).Beam(new(x, 0, -0.1f), new(x, 3.3f, 0.66f), new(0.035f, 0.07f), 0.005f);
        for (var rung = 1; rung < 11; rung++)
            thing.Tube(
                [new(1.28f, 0.3f * rung, -0.1f + 0.069f * rung), new(1.68f, 0.3f * rung, -0.1f + 0.069f * rung)],
                0.015f,
                5
            );

        // Turned round so that its bright side, which is drawn towards -z, shines at the wall.
        using (thing.At(-1.5f, 0, 0, yaw: 180))
        {
            thing.Use(Palette.Iron).Tube([new(0, 0.1f, 0), new(0, 1.75f, 0)], 0.018f, 6);
            foreach (var foot in thing.Around(3))
                thing.Tube([new(0, 0.35f, 0), new(0, 0.02f, 0.3f)], 0.012f, 5);
            thing.Use(Palette.DarkSteel).Box(new(0, 1.85f, 0), new(0.26f, 0.2f, 0.12f), 0.02f);
            thing.Use(Palette.Glow(0xFFE4B8, 5)).Picture(new(0, 1.85f, -0.065f), new(0.2f, 0.14f));
        }

        // Only the board and its legs are solid. With the margin from InTheWay, 2.9 by 1.1 of the
        // ground is closed.
        thing.Solid(new(-1.1f, 0, -0.2f), new(1.1f, 0.9f, 0.2f), Surface.Wood);
    }

    private static void DrawBrazier(LevelBuilder thing)
    {
        thing.Solid(new(-0.25f, 0, -0.25f), new(0.25f, 0.86f, 0.25f), Surface.Metal);
        // The inner floor at 0.6 lies just under the flames, which start at 0.62, so the drum
        // needn't be filled any deeper.
        thing
            .Use(Palette.Plain(0x4A3228, 0.7f))
            .Lathe(Outlines.Of(0, 0, 0.3f, 0, 0.3f, 0.86f, 0.27f, 0.86f, 0.27f, 0.6f, 0, 0.6f), 16);
        foreach (var hole in thing.Around(8))
            thing.Use(Palette.Glow(0xFF7A28, 4)).Picture(new(0, 0.3f, -0.305f), new(0.07f, 0.07f));
        var random = new SeededRandom(6);
        // Each flame takes its place, its roll and then its height from the same random numbers,
        // in that order. The least height of 0.5 keeps the tip above the outline's last bend at
        // 0.42.
        for (var i = 0; i < 7; i++)
        {
            using var lick = thing.At(
                random.Range(-0.16f, 0.16f),
                0.62f,
                random.Range(-0.16f, 0.16f),
                roll: random.Range(-12f, 12f)
            );
            thing
                .Use(Palette.Glow(i % 2 == 0 ? 0xFFB048u : 0xFF7A24u, 4))
                .Lathe(Outlines.Of(0, 0, 0.09f, 0.16f, 0.04f, 0.42f, 0, random.Range(0.5f, 0.75f)), 6);
        }

        // This space lasts to the end of the method, and the one for the words is nested in it, so
        // their 1.45 is measured on the turned board. Whatever belongs to the drum has to be drawn
        // before this.
        using var board = thing.At(1, 0, 0.3f, yaw: -14);
        thing.Use(Palette.Oak).Box(new(0, 0.8f, 0.02f), new(0.06f, 1.6f, 0.04f));
        using var words = thing.At(0, 1.45f, 0);
        thing.Notice(0.95f, Palette.Paper, Palette.Plain(0x3A3E46), "OUT", "UNTIL THE GOLD IS OURS");
    }
}
