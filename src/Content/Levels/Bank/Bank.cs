/*
 * Puts the whole bank together: Draw makes a LevelBuilder, lets the parts of the building add
 * themselves, then adds views, standing places and rounds. The openings are made first, because
 * the front, hall, study and corridor take theirs from the same BankOpenings. Level bakes that
 * builder and gives it the look of the menus. The rooms share one set of coordinates, so the
 * places given here have to follow their walls and furniture.
 */
using Content.Baking;
using Content.Looks;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The Norvane Trust at night, as the menus show it. Its front lies along x at z = 0; the way to the vault runs straight along +z.</summary>
[Package("Bank")]
internal static class Bank
{
    /// <summary>The height of the floors inside above the road.</summary>
    public const float Floor = 0.44f;

    public static Entry<SceneObject> Level { get; } = new(() => Draw().Bake().WithLook(LevelLooks.Menus));

    /// <summary>All of it, with nothing baked yet.</summary>
    public static LevelBuilder Draw()
    {
        var level = new LevelBuilder("Bank");
        var ways = new BankOpenings(level);
        BankStreet.Draw(level);
        BankFront.Draw(level, ways.Entrance, ways.Windows, ways.StudyWindows, sashes: [], wingEnd: 17.2f);
        BankLobby.Draw(level, ways);
        BankStudy.Draw(level, ways);
        BankCorridor.Draw(level, ways);
        BankVault.Draw(level);
        AddViews(level);
        AddPeople(level);
        return level;
    }

    private static void AddViews(LevelBuilder level)
    {
        level.View("Street", new(-10.6f, 1.45f, -16.3f), new(1.6f, 4.7f, 0));
        level.View("Menu", new(-2.6f, 1.35f, -17.9f), new(-2.3f, 0.75f, 0));
        // The street views above count heights from the road. From here on they count from the
        // inner floor, so 1.65 lies 2.09 above the road.
        using var inside = level.At(0, Floor, 0);
        level.View("Lobby", new(-1.1f, 1.65f, 1.9f), new(0.7f, 3.6f, 19));
        level.View("Gallery", new(-0.6f, 5.7f, 17.5f), new(0.2f, 2.9f, 4));
        level.View("Study", new(10.4f, 1.6f, 6.4f), new(15.2f, 1.25f, 2.4f));
        level.View("Corridor", new(0.75f, 1.6f, 23.4f), new(-0.1f, 1.5f, 31));
        level.View("Vault", new(-1.9f, 1.65f, 33.2f), new(0.9f, 1.1f, 37.8f));
        level.View("Loot", new(0.55f, 1.5f, 37.3f), new(-0.25f, 1.12f, 35.2f));
    }

    private static void AddPeople(LevelBuilder level)
    {
        level.Place("PlayerStart", new(-3, 0, -12), yaw: 14);
        level.Place("Crew/0", new(-5.5f, 0, -12.3f), yaw: 158);
        level.Place("Crew/1", new(-4.22f, 0, -12.2f), yaw: 170);
        level.Place("Crew/2", new(-2.97f, 0, -12.2f), yaw: 182);
        level.Place("Crew/3", new(-1.75f, 0, -12.3f), yaw: 194);

        using var inside = level.At(0, Floor, 0);
        level.Place("Posts/Guard", new(2.2f, 0, 16.6f), yaw: 190);
        // Height 4 is that of the gallery floor, and z = 17.8 lies on the bridge that crosses the
        // hall from 17.2 to 19.6.
        level.Place("Posts/GalleryGuard", new(-2.6f, 4, 17.8f), yaw: 175);
        level.Place("Posts/Manager", new(11.4f, 0, 2.4f), yaw: 10);
        // Gives Clerk0 and Clerk1 at z = 10.1, Clerk2 and Clerk3 at 13.9, with the even numbers on
        // the left. Both lines lie midway between pier lines of the hall, at 8.2, 12 and 15.8.
        foreach (var (i, z) in ((float[])[10.1f, 13.9f]).Index())
        {
            level.Place($"Posts/Clerk{2 * i}", new(-6.6f, 0, z), yaw: 90);
            level.Place($"Posts/Clerk{2 * i + 1}", new(6.6f, 0, z), yaw: -90);
        }

        // Customer0 faces Clerk1 and Customer1 faces Clerk2, each pair at the same z, so move them
        // together.
        level.Place("Posts/Customer0", new(4.7f, 0, 10.1f), yaw: 90);
        level.Place("Posts/Customer1", new(-4.7f, 0, 13.9f), yaw: -90);
        level.Place("Posts/Customer2", new(3.9f, 0, 6.3f), yaw: -90);
        // The middle point lies in the corridor, just behind the gate at z = 22.2, so this round
        // needs the gate's leaves to stand open.
        level.Round("Guard", new(1.5f, 0, 3), new(1.5f, 0, 16), new(0, 0, 22.5f), new(-1.5f, 0, 16), new(-1.5f, 0, 3));
        level.Round(
            "Clerk",
            new(7.4f, 0, 12),
            new(7.4f, 0, 17.4f),
            new(-7.4f, 0, 17.4f),
            new(-7.4f, 0, 12),
            new(0, 0, 17.4f)
        );
        level.Round(
            "Customer",
            new(0, 0, 2),
            new(-4.4f, 0, 6.3f),
            new(-4.4f, 0, 10.1f),
            new(0, 0, 12),
            new(4.4f, 0, 13.9f),
            new(1.2f, 0, 8)
        );
    }
}
