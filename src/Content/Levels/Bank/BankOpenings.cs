/*
 * Registers each door and window with the level while the object is constructed. It must exist
 * before the walls are built, since a wall leaves holes only for the openings registered by then.
 */
namespace Content.Levels;

/// <summary>The bank's doors and windows, declared before any of the walls that they pierce.</summary>
internal sealed class BankOpenings(LevelBuilder level)
{
    /// <summary>
    /// Half way between the street's edge at z = 0 and the study's inner face at 0.6.
    /// </summary>
    private const float FrontWall = 0.3f;

    public Opening Entrance { get; } = level.Open(Opening.AlongX(0, FrontWall, Bank.Floor, 2.4f, 3.4f));

    public Opening[] Windows { get; } =
    [
        .. ((float[])[-6.9f, -3.5f, 3.5f, 6.9f]).Select(x =>
            level.Open(Opening.AlongX(x, FrontWall, Bank.Floor + 0.9f, 1.7f, 6))
        ),
    ];

    public Opening[] StudyWindows { get; } =
    [.. ((float[])[11.6f, 14.9f]).Select(x => level.Open(Opening.AlongX(x, FrontWall, Bank.Floor + 0.9f, 1.6f, 2)))];

    public Opening StudyDoor { get; } = level.Open(Opening.AlongZ(9.3f, 6.3f, Bank.Floor, 1.3f, 2.4f));
    public Opening CorridorDoor { get; } = level.Open(Opening.AlongX(0, 19.9f, Bank.Floor, 2.6f, 2.9f));
    public Opening VaultDoor { get; } = level.Open(Strongroom.DoorOpening(0, 30.6f, Bank.Floor, 0.8f));
}
