/*
 * Declares events around the start, course and end of a match, from ready signals to bullets and
 * connection notices. Some, such as OnServerReadyGlobalEvent, have no properties, and their
 * arrival is the whole message. The attribute of each event holds its number and, where given, who
 * raises it and its scope.
 */
using Legacy.Network;
using static Legacy.Network.RangeAttribute;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(10)]
public sealed partial class OnServerReadyGlobalEvent;

[Event(11)]
public sealed partial class OnClientReadyGlobalEvent;

[Event(36, By.Server)]
public sealed partial class MetricsEvent
{
    [Range(0, 63)] public partial int CustomEventType { get; set; }
    public partial IToken? MetricsCommonToken { get; set; }
}

[Event(41, By.Anyone, Scope.Both)]
public sealed partial class LegacyNetDisconnectWarningEvent
{
    public partial bool SetActive { get; set; }
}

[Event(45, By.Client)]
public sealed partial class SwitchWeaponEvent
{
    [Sender] public partial Entity? Source { get; set; }
    [Range(0, 127)] public partial int WeaponID { get; set; }
}

[Event(50)]
public sealed partial class CreateBulletEvent
{
    [Sender] public partial Entity? Source { get; set; }
    [Range(-300, 300, 100)] public partial Vector3 Position { get; set; }
    /// <summary>
    /// The bounds fit a direction of length 1, whose components cannot leave -1 to 1; a longer
    /// vector may not fit.
    /// </summary>
    [Range(-1, 1, Thousandths)] public partial Vector3 Direction { get; set; }
    public partial int Frame { get; set; }
}

[Event(61, By.Server)]
public sealed partial class ShowVersusScreenEvent;

[Event(62, By.Client)]
public sealed partial class Cheat_EndRound
{
    public partial bool Win { get; set; }
}

[Event(64, By.Server)]
public sealed partial class DropInConnectedEvent;
// csharpier-ignore-end
