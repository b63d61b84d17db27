/*
 * Supplies the networked objects of Granitevault that can differ from one night to the next: the
 * charge, what blocks the drain, a wall that will not give, and signs. Every entry holds a
 * factory, and ByWord finds the entry by its word. The factories hand a draw method to
 * LevelBuilder, then add what players and the network need. Draw methods work in the object's own
 * space with its front towards negative z; each At shifts that space until it is disposed, and a
 * material set by Use stays until the next Use.
 */
using Content.Baking;
using Content.Geometry;
using Content.Heist;
using Content.Materials;
using Engine.Mathematics;
using Engine.Net;

namespace Content.Levels;

/// <summary>There is exactly one charge, and it never lies in the same place. Some nights the drain is full.</summary>
[Package("Match")]
internal static class GranitevaultThings
{
    /// <summary>
    /// The outline is tied to the Filling step, when a wall is worth blowing. Filling is read
    /// inside the factory, so it follows the objective chain if steps are moved.
    /// </summary>
    public static Entry<NetworkObject> Charge { get; } =
        new(() => Charges.Lying().OutlinedDuring(GranitevaultStory.Filling).Require<NetworkObject>());

    /// <summary>Stands to the brim of the shaft with the ladder, which nobody can reach for the grating round it.</summary>
    public static Entry<NetworkObject> Flood { get; } =
        new(() => LevelBuilder.Movable(nameof(Flood), DrawFlood).InTheWay().Add<NetworkObject>());

    /// <summary>Planks over the drain's grate, shored up in a hurry. They leak.</summary>
    public static Entry<NetworkObject> Dam { get; } =
        new(() => LevelBuilder.Movable(nameof(Dam), DrawDam).InTheWay().Add<NetworkObject>());

    /// <summary>One of the three thin walls is not thin at all, and no light falls through its joints.</summary>
    public static Entry<NetworkObject> SolidRock { get; } =
        new(() =>
            LevelBuilder
                .Movable(nameof(SolidRock), DrawRock)
                .Refusing("WALL_IS_SOLID", Hitbox.Box(new(2.6f, 2.6f, 1)))
                .Require<NetworkObject>()
        );

    /// <summary>Somebody has marked it on the model in the shift office.</summary>
    public static Entry<NetworkObject> ModelFlag { get; } =
        new(() => LevelBuilder.Movable(nameof(ModelFlag), DrawFlag).Add<NetworkObject>());

    /// <summary>What nobody carries round while the fire is so warm.</summary>
    public static Entry<NetworkObject> Placards { get; } =
        new(() => LevelBuilder.Movable(nameof(Placards), DrawPlacards).Add<NetworkObject>());

    /// <summary>
    /// Each read builds a new dictionary, but the entries defined in this class are the same ones
    /// every time. Words are compared letter by letter, case included. A word listed twice would
    /// not throw: the later entry would replace the earlier.
    /// </summary>
    public static Dictionary<string, Entry<NetworkObject>> ByWord =>
        new()
        {
            ["charge"] = Charge,
            ["stamping press"] = GranitevaultPress.StampingPress,
            ["stamped gold"] = GranitevaultPress.StampedGold,
            ["placards"] = Placards,
            ["flood"] = Flood,
            ["dam"] = Dam,
            ["solid rock"] = SolidRock,
            ["model flag"] = ModelFlag,
        };

    /// <summary>
    /// Each board has its own shift, and the sheet's shift of 1.2 lies inside it, so pole and paper
    /// lean together. Both end with the loop's turn; otherwise the next board would start from the
    /// last one.
    /// </summary>
    private static void DrawPlacards(LevelBuilder thing)
    {
        foreach (
            var (x, lean, words) in (List<(float, float, string[])>)
                [
                    (-0.75f, -5, ["WE DUG IT", "THEY COUNT IT"]),
                    (0, 3, ["211 DAYS", "NO RAISE"]),
                    (0.8f, 8, ["NO PAY", "NO GRANITE"]),
                ]
        )
        {
            using var board = thing.At(x, 0, 0.1f * x, pitch: 12, roll: lean);
            thing.Use(Palette.Oak).Box(new(0, 0.7f, 0.03f), new(0.05f, 1.4f, 0.03f));
            using var sheet = thing.At(0, 1.2f, 0);
            thing.Notice(0.72f, Palette.Paper, Palette.Plain(0x8A1C14), words);
        }
    }

    /// <summary>
    /// A cage of bars round the top of the shaft, with water about it. The bars are thin boxes for
    /// the eye, while the slabs given to Solid do the blocking, so a bar that is moved needs its
    /// slab moved as well.
    /// </summary>
    private static void DrawFlood(LevelBuilder thing)
    {
        thing.Puddle(new(0.4f, 0, -0.7f), new(2.2f, 1.5f), seed: 3);
        thing.Puddle(new(2.7f, 0, -2.3f), new(0.7f, 0.45f), seed: 4);
        using (thing.At(1.5f, 0.012f, -1.1f, yaw: 35))
            thing.Use(Palette.Oak.Shaded(0.6f)).Box(default, new(0.9f, 0.03f, 0.16f), 0.006f);
        // The bars are 1.9 high round 1.05 and so reach from 0.1 to 2. The rails at 0.14 and 1.98
        // cover their ends.
        foreach (var x in Paths.Spread(-0.62f, 0.62f, 8))
            thing.Use(Palette.DarkSteel).Box(new(x, 1.05f, 0.04f), new(0.035f, 1.9f, 0.035f));
        foreach (var y in (float[])[0.14f, 1.05f, 1.98f])
            thing.Use(Palette.DarkSteel).Box(new(0, y, 0.04f), new(1.36f, 0.06f, 0.05f), 0.008f);
        // One slab for the whole front, a little higher than the bars, leaves no gap between them
        // to shoot or squeeze through.
        thing.Solid(new(-0.72f, 0, 0), new(0.72f, 2.05f, 0.1f), Surface.Metal);

        // Nor from the side.
        foreach (var x in (float[])[-0.74f, 0.74f])
        {
            // The side bars run back to 0.8, as does their slab, which is 0.06 thick round the
            // same x.
            foreach (var z in Paths.Spread(0.04f, 0.8f, 5))
                thing.Use(Palette.DarkSteel).Box(new(x, 1.05f, z), new(0.035f, 1.9f, 0.035f));
            thing.Solid(new(x - 0.03f, 0, 0), new(x + 0.03f, 2.05f, 0.8f), Surface.Metal);
        }

        // This shift lasts to the end of the method. It sets the sign at -0.02, before the bars,
        // whose front is at about 0.02.
        using var board = thing.At(0, 1.3f, -0.02f, roll: -3);
        thing.Notice(
            1.1f,
            Palette.Plain(0xD8A830, 0.5f),
            Palette.Rubber,
            "FLOODED",
            "THE LADDER GOES ON, THE AIR DOES NOT"
        );
    }

    /// <summary>It covers the loose blocks of a wall, whose floor is 1.3 m below the origin.</summary>
    private static void DrawRock(LevelBuilder thing)
    {
        // A fixed seed gives the same wall on all machines. Every draw moves the sequence on, so a
        // random call added or taken out changes all the stones after it.
        var random = new SeededRandom(11);
        // Neither loop has a step in its header: y grows by the course and x by the stone's width
        // at the end of the body. A course starts as long as y is below 2.5, so the top can come
        // out almost 1 higher than that.
        for (var y = -1.3f; y < 2.5f; )
        {
            var course = random.Range(0.6f, 1);
            // The first stone starts between -1.65 and -1.25, anew for each course, so upright
            // joints do not line up.
            for (var x = -1.65f + random.Range(0, 0.4f); x < 1.4f; )
            {
                var width = random.Range(0.55f, 1.3f);
                using var stone = thing.At(x + width / 2, y + course / 2, 0, roll: random.Range(-4f, 4f));
                // Stones are drawn 0.06 wider and 0.08 higher than the place they take. That
                // overlap closes the joints although each stone is tilted by up to 4 degrees.
                thing
                    .Use(Palette.Granite.Shaded(random.Range(0.5f, 0.8f)))
                    .Box(default, new(width + 0.06f, course + 0.08f, random.Range(0.3f, 0.62f)), 0.07f);
                x += width;
            }

            y += course;
        }

        // The one that he worked on, and what it did to his pick.
        thing.Use(Palette.Granite.Shaded(0.62f)).Box(new(0, 0.1f, -0.08f), new(2, 1.05f, 0.56f), 0.07f);
        // The big block is 0.56 deep round -0.08, which puts its face at -0.36; the letters float
        // 4 mm before it. No other stone comes further forward than -0.31.
        using (thing.At(0, 0.12f, -0.364f, roll: 3))
            thing.Use(Palette.Paper).Text("SOLID", 0.36f, typeface: Typeface.Sans);
        // No material is set here: the paper white of the line above still holds.
        using (thing.At(0.1f, -0.24f, -0.364f, roll: -4))
            thing.Text("I TRIED", 0.17f, typeface: Typeface.Sans);
        // The floor is at -1.3, so these pieces lie 3 cm above it, and the other half of the
        // handle further down stands on it.
        using (thing.At(1.15f, -1.27f, -0.62f, yaw: 25))
        {
            thing.Use(Palette.Oak).Beam(new(-0.3f, 0.03f, 0), new(0.22f, 0.03f, 0.04f), new(0.04f, 0.05f), 0.012f);
            thing
                .Use(Palette.Steel)
                .Beam(new(0.42f, 0.04f, -0.3f), new(0.36f, 0.04f, 0.22f), new(0.05f, 0.06f), 0.015f);
        }

        using (thing.At(0.7f, -1.3f, -0.4f, roll: -14))
            thing.Use(Palette.Oak).Beam(new(0, 0, 0), new(0, 0.62f, 0.14f), new(0.04f, 0.05f), 0.012f);
    }

    private static void DrawFlag(LevelBuilder thing)
    {
        thing.Use(Palette.Granite).Box(new(0, 0.06f, 0), new(0.13f, 0.12f, 0.13f), 0.012f);
        thing.Use(Palette.Steel).Cylinder(new(0, 0.06f, 0), new(0, 0.26f, 0), 0.004f, 5);
        thing.Use(Palette.Paper).Box(new(0.075f, 0.22f, 0), new(0.15f, 0.075f, 0.004f));
        // The second turn looks at the flag from behind, where left and right are swapped, so the
        // text moves to -0.075 to stay on the cloth. At -0.003 it clears the cloth, which is 2 mm
        // thick to either side.
        foreach (var face in thing.Around(2))
            using (thing.At(face == 0 ? 0.075f : -0.075f, 0.205f, -0.003f))
                thing.Use(Palette.Rubber).Text("SOLID", 0.032f, typeface: Typeface.Sans);
    }

    /// <summary>
    /// Planks, shores and water share one seeded sequence: shade, shift and width for each plank,
    /// then the films. New random calls belong at the end if the rest is to look the same.
    /// </summary>
    private static void DrawDam(LevelBuilder thing)
    {
        var random = new SeededRandom(8);
        foreach (var y in Paths.Spread(0, 2.2f, 9))
            thing
                .Use(Palette.Oak.Shaded(random.Range(0.8f, 1.15f)))
                .Box(new(random.Range(-0.05f, 0.05f), y, -0.06f), new(random.Range(1.9f, 2.1f), 0.232f, 0.07f), 0.01f);
        foreach (var x in (float[])[-0.72f, 0.72f])
        {
            thing.Use(Palette.Oak.Shaded(0.75f)).Box(new(x, 1.1f, -0.14f), new(0.16f, 2.2f, 0.1f), 0.012f);
            thing.Beam(new(x, 1.6f, -0.16f), new(x, 0.05f, -0.95f), new(0.12f, 0.12f), 0.01f);
        }

        // It comes through every joint: sheets of it run down the planks, where nothing is mirrored, and three gaps spout.
        var film = Palette.WetFilm;
        // The films hang at -0.099, 4 mm before the planks' face at -0.095. They take their colour
        // from the wet film but everything else from glass, with an alpha between 0.25 and 0.5.
        foreach (var x in Paths.Spread(-0.9f, 0.9f, 9))
            thing
                .Use(Palette.Glass with { Tint = film.Tint with { A = random.Range(0.25f, 0.5f) } })
                .Picture(
                    new(x, random.Range(0.5f, 0.9f), -0.099f),
                    new(random.Range(0.08f, 0.2f), random.Range(0.9f, 1.7f))
                );
        // Each row is a gap: its x, its height and how far the water shoots.
        foreach (
            var (x, y, reach) in (List<(float, float, float)>)
                [(-0.4f, 0.98f, 0.5f), (0.2f, 0.5f, 0.34f), (0.5f, 1.2f, 0.6f)]
        )
        {
            // Gives a point of the spout as a falling curve that widens from 0.02 to 0.11. For the
            // first gap it starts at height 0.99, is at 0.745 and 0.25 out halfway along, and
            // lands at 0.01, 0.5 out from the planks.
            Vector3 Fall(float along, float across) =>
                new(
                    x + (across - 0.5f) * float.Lerp(0.02f, 0.11f, along),
                    y * (1 - along * along) + 0.01f,
                    -0.1f - reach * along
                );
            // Sheet asks with across first and Fall takes along first, so the lambda swaps them.
            thing
                .Use(film with { Tint = Color.Hex(0xB8D4DC, 0.42f) })
                .Sheet(3, 9, (across, along) => Fall(along, across), twoSided: true);
            thing.Use(Palette.Plain(0xC8DCE0, 0.3f)).Ellipsoid(Fall(1, 0.5f), new(0.09f, 0.022f, 0.07f), 8);
            // The rings are centred where the spout lands, which Fall(1, 0.5f) gives. The pitch of
            // 90 lays them flat, and their alpha sinks from 0.3 to 0.12 outwards.
            using var ripples = thing.At(Fall(1, 0.5f) with { Y = 0.008f }, pitch: 90);
            foreach (var (i, radius) in Paths.Spread(0.12f, 0.46f, 4).Index())
                thing
                    .Use(film with { Tint = Color.Hex(0x9CB4BC, 0.3f - 0.06f * i) })
                    .Flat(Outlines.Circle(radius, 24), 0, Outlines.Circle(radius - 0.012f, 24));
        }

        thing.Puddle(new(0.05f, 0, -1.1f), new(1.75f, 1.15f), seed: 5);
        // This reaches to -0.2 and so holds the planks and the uprights, whose front is at -0.19.
        // The slanting shores and the spouts go beyond it.
        thing.Solid(new(-1, 0, -0.2f), new(1, 2.2f, 0), Surface.Wood);
    }
}
