namespace Content.Levels;

/// <summary>The bank's doors and windows, declared before any of the walls that they pierce.</summary>
internal sealed class BankOpenings(LevelBuilder level)
{
    private const float FrontWall = 0.3f;
    private static readonly float[] Bays = [-7.4f, -3.7f, 3.7f, 7.4f];

    public Opening Entrance { get; } = level.Open(Opening.AlongX(0, FrontWall, Bank.Floor, 2.4f, 3.1f));

    public Opening[] LowWindows { get; } =
    [.. Bays.Select(x => level.Open(Opening.AlongX(x, FrontWall, Bank.Floor + 1.1f, 2.2f, 2.3f)))];

    public Opening[] HighWindows { get; } =
    [.. Bays.Append(0).Select(x => level.Open(Opening.AlongX(x, FrontWall, Bank.Floor + 4.4f, 2.2f, 2.5f)))];

    public Opening[] StudyWindows { get; } =
    [.. ((float[])[12, 15]).Select(x => level.Open(Opening.AlongX(x, FrontWall, Bank.Floor + 1.1f, 1.5f, 1.9f)))];

    public Opening StudyDoor { get; } = level.Open(Opening.AlongZ(9.3f, 6.3f, Bank.Floor, 1.3f, 2.4f));
    public Opening CorridorDoor { get; } = level.Open(Opening.AlongX(0, 19.9f, Bank.Floor, 2.6f, 2.9f));
    public Opening VaultDoor { get; } = level.Open(Strongroom.DoorOpening(0, 30.6f, Bank.Floor, 0.8f));
}
