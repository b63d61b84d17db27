/*
 * Declares events about a single player: respawn, reload, turning, reset, calls for help, refill
 * and weapon pickup. Some form exchanges: Player_ReloadRequest is raised by the controller and
 * Player_ReloadAnswer by the owner, and Player_HelpRequestEvent shares its DrillIndex with
 * Player_HelpEvent and Player_HelpRejectEvent. No event holds a reference to its counterpart, so
 * the receiver has to match them by their values.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(9)]
public sealed partial class Player_RespawnAnswer
{
    public partial Vector3 Position { get; set; }
    public partial float Yaw { get; set; }
    public partial int ConnectionIndex { get; set; }
}

[Event(13, By.Owner, Scope.Entity)]
public sealed partial class Player_ReloadAnswer
{
    [Range(0, 10000)] public partial int AmmoInGun { get; set; }
    [Range(0, 10000)] public partial int AmmoInInventory { get; set; }
}

[Event(14, By.Controller, Scope.Entity)]
public sealed partial class Player_TurnEvent
{
    /// <summary>
    /// Only -1, 0 and 1 fit, so this gives a direction and not an angle.
    /// </summary>
    [Range(-1, 1)] public partial int Direction { get; set; }
}

[Event(26, By.Owner, Scope.Entity)]
public sealed partial class Player_ResetEvent
{
    [Range(-1024, 1024, 100)] public partial Vector3 Position { get; set; }
    public partial bool ResetRotation { get; set; }
    [Range(-360, 360, 100)] public partial float Yaw { get; set; }
}

[Event(32, By.Controller, Scope.Entity)]
public sealed partial class Player_ReloadRequest
{
    /// <summary>
    /// Allows -1, which the counts in Player_ReloadAnswer do not, so it cannot be copied there
    /// unchecked.
    /// </summary>
    [Range(-1, 10000)] public partial int AmmoAmount { get; set; }
    public partial bool FirstRequest { get; set; }
}

[Event(33, By.Client)]
public sealed partial class Player_LoadedEvent
{
    [Sender] public partial Entity? Source { get; set; }
}

[Event(51, By.Server)]
public sealed partial class Player_HelpRejectEvent
{
    public partial bool AlreadyAsking { get; set; }
    [Range(0, 3)] public partial int DrillIndex { get; set; }
}

[Event(52, By.Server)]
public sealed partial class Player_HelpEvent
{
    [Range(0, 3)] public partial int DrillIndex { get; set; }
    /// <summary>
    /// Without a Sender mark, as the server raises this event; the entity has to be set explicitly.
    /// </summary>
    public partial Entity? Source { get; set; }
    public partial string? Name { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
}

[Event(53)]
public sealed partial class Player_HelpRequestEvent
{
    [Range(0, 3)] public partial int DrillIndex { get; set; }
    [Sender] public partial Entity? Source { get; set; }
}

[Event(54, By.Server)]
public sealed partial class Player_RefillEvent
{
    public partial Entity? Target { get; set; }
}

[Event(65, By.Client)]
public sealed partial class Player_PickupWeaponEvent
{
    [Sender] public partial Entity? Source { get; set; }
    public partial Entity? Target { get; set; }
    /// <summary>
    /// A third entity beside Source and Target; each of them may be null.
    /// </summary>
    public partial Entity? Pickup { get; set; }
    [Range(0, 15)] public partial int WeaponSlot { get; set; }
}
// csharpier-ignore-end
