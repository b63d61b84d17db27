/*
 * Builds the hall in which CourseEntries lets its characters walk. Bake makes the room and then
 * has one method add each group of obstacles to the same LevelBuilder, before the whole is baked
 * into one object. Positions are in metres, with z as the way ahead. LevelBuilder.At moves the
 * origin until its result is disposed, so blocks inside such a scope are measured from the
 * obstacle's own foot. The public constants and Hinge are also used by CourseEntries for the door
 * and the walkers, so a lane moved here moves them too.
 */
using Content.Geometry;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Scenes;

namespace Gallery.Characters;

/// <summary>A hall with one lane for each thing that feet have to cope with. All lanes run along +z.</summary>
internal static class CourseHall
{
    public const float DoorWidth = 1.3f;
    public const float DoorHeight = 2.3f;
    public const float StairsLane = -9;
    public const float PassageLane = 4;

    /// <summary>
    /// The z at which the low passage and the doorway begin.
    /// </summary>
    private const float Start = 8;
    /// <summary>
    /// Height of the deck. Stairs and ramps all rise to it and end at DeckFront, so their feet
    /// follow when either value changes.
    /// </summary>
    private const float Deck = 2.04f;
    private const float DeckFront = 14;
    private const float Height = 6.5f;

    /// <summary>
    /// Left edge of an opening centred on x = 8.5, so 8.5 - 0.65 = 7.85. Doorway adds the half
    /// width again to get back to the centre.
    /// </summary>
    public static Vector3 Hinge => new(8.5f - DoorWidth / 2, 0, Start);

    private static Paint Teal => Palette.Plain(0x2A8C8C, 0.3f);
    private static Paint Gold => Palette.Plain(0xC8A040, 0.3f);
    private static Paint Slate => Palette.Plain(0x3E5270, 0.3f);

    public static SceneObject Bake()
    {
        var level = new LevelBuilder("Course");
        var style = new RoomStyle(
            Palette.FloorPlates,
            Surface.Concrete,
            Palette.Brick,
            Palette.Concrete,
            Palette.DarkSteel
        )
        {
            Dado = Palette.GlazedTiles.Tinted(0x3E6080),
        };
        level.Room("Hall", new Bounds(new(-11.5f, 0, -4), new(11.5f, Height, 22)), style).TexelsPerMetre = 5;
        level.Place("PlayerStart", new Vector3(0, 0, -2));
        Lights(level);
        Track(level);
        Climbs(level);
        LowPassage(level);
        Doorway(level);
        return level.Bake();
    }

    private static void Lights(LevelBuilder level)
    {
        // Five rows, at z -1, 4, 9, 14 and 19. The beam belonging to the last ends at 21.6, just
        // inside the wall at 22.
        for (var z = -1f; z < 22; z += 5)
        {
            level
                .Use(Palette.DarkSteel)
                .Block(new(-11.5f, Height - 0.4f, z + 2.3f), new(11.5f, Height, z + 2.6f), 0.02f);
            foreach (var x in (float[])[-8, -2.7f, 2.7f, 8])
                using (level.At(x, Height - 0.05f, z))
                    level.StripLight(2, 0xFFF2E0, 28);
        }
    }

    private static void Track(LevelBuilder level)
    {
        foreach (var side in level.BothSides())
            level.Use(Gold).Block(new(1.2f, 0, 0), new(1.28f, 0.004f, 20));

        for (var metres = 0; metres <= 20; metres += 5)
        {
            // The stripes are 4 mm thick, and the text is pitched by 90 degrees to lie flat at the
            // height of their tops.
            level.Use(Gold).Block(new(-1.2f, 0, metres), new(1.2f, 0.004f, metres + 0.08f));
            using (level.At(0, 0.004f, metres + 0.3f, pitch: 90))
                level.Text($"{metres} M", 0.5f, typeface: Typeface.Sans);
        }

        foreach (var (place, height) in ((float[])[0.3f, 0.6f, 1.2f]).Index())
        {
            // The blocks stand at x 6.5, 8.2 and 9.9. At 1.2 wide, they leave gaps of 0.5 to walk
            // through.
            using var _ = level.At(6.5f + 1.7f * place, 0, 3.5f);
            level.Use(Palette.Oak).SolidBlock(new(-0.6f, 0, 0), new(0.6f, height, 1.2f), Surface.Wood, 0.03f);
            Sign(level, $"{height:F1}", new(0, height - 0.22f, 0), 0.14f);
        }
    }

    private static void Climbs(LevelBuilder level)
    {
        level.Use(Palette.Concrete).SolidBlock(new(-11.5f, 0, DeckFront), new(-2, Deck, 18), Surface.Concrete, 0.03f);
        level.Railing(new(-11.4f, Deck, 17.9f), new(-2.1f, Deck, 17.9f));
        // A solid along the railing, 1.05 high, that closes the rear edge of the deck from end to
        // end.
        level.Solid(new(-11.5f, Deck, 17.85f), new(-2, Deck + 1.05f, 17.95f), Surface.Metal);
        using (level.At(StairsLane, 0, DeckFront - 3.6f))
            level.Stairs(2, Deck, 3.6f, Palette.Travertine, Surface.Marble);

        foreach (var (x, degrees) in new[] { (-6.8f, 15), (-4.9f, 35), (-3, 60) })
        {
            // The steeper the slope, the shorter its run: 15 degrees need 2.04 / 0.268 = 7.6 and
            // start at z 6.4, while 60 degrees need 1.18 and start at z 12.8. All three meet the
            // deck at z 14.
            var run = Deck / MathF.Tan(float.DegreesToRadians(degrees));
            using var _ = level.At(x, 0, DeckFront - run);
            // The colour sets the 60 degree slope apart from the two gentler ones.
            level.Use(degrees < 50 ? Teal : Palette.Plain(0xA03830, 0.3f));
            level.ExtrudeAcross(Outlines.Of(0, 0, run, 0, run, Deck), 1.6f, 0.01f);
            level.Ramp(Vector3.Zero, new(0, Deck, run), 1.6f, Surface.Concrete);
            // Fills the space under the ramp with four steps. Each begins where the slope has
            // reached the same fifth of its height and stays 5 cm below it, so that feet meet the
            // ramp and not the edge of a step.
            for (var fifth = 1; fifth < 5; fifth++)
                level.Solid(new(-0.8f, 0, run * fifth / 5), new(0.8f, Deck * fifth / 5 - 0.05f, run), Surface.Concrete);

            using (level.At(0, 0.004f, -0.7f, pitch: 90))
                level.Use(Gold).Text($"{degrees}", 0.5f, typeface: Typeface.Sans);
        }
    }

    private static void LowPassage(LevelBuilder level)
    {
        // The scope lasts to the end of the method, so the sign and the light are measured from
        // the passage's mouth too. The opening is 1.6 wide, 1.4 high and 5 long.
        using var _ = level.At(PassageLane, 0, Start);
        foreach (var side in level.BothSides())
            level.Use(Slate).SolidBlock(new(0.8f, 0, 0), new(1.1f, 1.4f, 5), Surface.Concrete, 0.02f);

        level.Use(Slate).SolidBlock(new(-1.1f, 1.4f, 0), new(1.1f, 2.1f, 5), Surface.Concrete, 0.02f);
        level.Light(new(0, 1.2f, 2.5f), 0x80E0E0, 0.8f, range: 4);
        Sign(level, "CROUCH", new(0, 1.62f, 0), 0.26f);
    }

    private static void Doorway(LevelBuilder level)
    {
        using var _ = level.At(Hinge + Vector3.UnitX * DoorWidth / 2);
        foreach (var side in level.BothSides())
            level
                .Use(Slate)
                .SolidBlock(new(DoorWidth / 2, 0, -0.1f), new(2, DoorHeight, 0.1f), Surface.Concrete, 0.02f);

        // The lintel starts at the door's height and reaches up to 3, which leaves room for the
        // sign at 2.52.
        level.Use(Slate).SolidBlock(new(-2, DoorHeight, -0.1f), new(2, 3, 0.1f), Surface.Concrete, 0.02f);
        Sign(level, "DOOR", new(0, 2.52f, -0.1f), 0.26f);
    }

    private static void Sign(LevelBuilder level, string text, Vector3 foot, float height)
    {
        // Moved 5 mm towards -z, off the face behind it, so that the two surfaces don't flicker
        // through each other. It faces those who come along +z, and its foot is measured in
        // whatever scope the caller has open.
        using var _ = level.At(foot - Vector3.UnitZ * 0.005f);
        level.Use(Palette.Glow(0xFFE8C8, 1)).Text(text, height, typeface: Typeface.Sans, spacing: 0.3f);
    }
}
