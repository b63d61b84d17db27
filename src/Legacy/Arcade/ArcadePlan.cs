namespace Legacy.Arcade;

/// <summary>
/// The rooms of the arcade and the ways between them, in metres from its south-west corner. Two rooms are parted by
/// 0.6 m of wall or floor.
/// </summary>
public static class ArcadePlan
{
    private const float Height = 4;
    private const float DoorHeight = 2.4f;

    public static ArcadeRoom Foyer { get; } = new("Foyer", new(new(0, 0, 0), new(7.4f, Height, 20)));
    public static ArcadeRoom Hall { get; } = new("Hall", new(new(8, 0, 0), new(21.4f, Height, 20)));
    public static ArcadeRoom Office { get; } = new("Office", new(new(22, 0, 0), new(30, Height, 7.4f)));
    public static ArcadeRoom Workshop { get; } = new("Workshop", new(new(22, 0, 8), new(30, Height, 20)));

    /// <summary>Above the workshop, walled in by a parapet.</summary>
    public static ArcadeRoom Roof { get; } =
        new("Roof", new(new(22, Height + 0.6f, 8), new(30, Height + 5, 20))) { IsOutside = true };

    public static IReadOnlyList<ArcadeRoom> Rooms { get; } = [Foyer, Hall, Office, Workshop, Roof];

    public static ArcadeDoorway Entrance { get; } =
        new("Entrance", new(new(-0.6f, 0, 8.6f), new(0, DoorHeight, 11.4f)));
    public static ArcadeDoorway HallDoor { get; } = new("HallDoor", new(new(7.4f, 0, 8.6f), new(8, 3, 11.4f)));
    public static ArcadeDoorway OfficeDoor { get; } =
        new("OfficeDoor", new(new(21.4f, 0, 3), new(22, DoorHeight, 4.2f)));
    public static ArcadeDoorway WorkshopDoor { get; } =
        new("WorkshopDoor", new(new(21.4f, 0, 13), new(22, DoorHeight, 14.4f)));

    /// <summary>At the head of the workshop's stairs, which climb north along its east wall.</summary>
    public static ArcadeDoorway Hatch { get; } =
        new("Hatch", new(new(28.4f, Height, 11.6f), new(29.8f, Height + 0.6f, 17.6f)));

    public static IReadOnlyList<ArcadeDoorway> Doorways { get; } =
    [Entrance, HallDoor, OfficeDoor, WorkshopDoor, Hatch];

    /// <summary>From the foot of the stairs to their head.</summary>
    public static (Vector3 Foot, float Width, float Run) Stairs { get; } = (new(29.1f, 0, 10.8f), 1.2f, 6.8f);

    /// <summary>Where players begin.</summary>
    public static Vector3 Start { get; } = new(2, 0, 10);

    public static ArcadeRoom? RoomAt(Vector3 point) => Rooms.FirstOrDefault(room => room.Bounds.Contains(point));
}
