/*
 * Declares the network events for using abilities. The attribute on each class gives its number
 * and its sender: uses and registrations come from the server, a request from the controller and
 * its response from the owner.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(21, By.Server)]
public sealed partial class Player_AbilityUsedEvent
{
    public partial Entity? Source { get; set; }
    public partial Entity? Target { get; set; }
    /// <summary>
    /// The four events declare the same bounds for this id, 0 to 63; a wider range in one alone
    /// would allow ids that the others do not.
    /// </summary>
    [Range(0, 63)] public partial int AbilityID { get; set; }
    public partial bool UseRightHand { get; set; }
    [Range(0, 30, 10)] public partial float Duration { get; set; }
    [Range(0, 20, 10)] public partial float ForceMultiplier { get; set; }
}

[Event(22, By.Server)]
public sealed partial class Player_AbilityRegisterEvent
{
    [Range(0, 63)] public partial int AbilityID { get; set; }
}

[Event(23, By.Controller, Scope.Entity)]
public sealed partial class Player_AbilityUseRequest
{
    [Range(0, 63)] public partial int AbilityID { get; set; }
}

[Event(24, By.Owner, Scope.Entity)]
public sealed partial class Player_AbilityUseResponse
{
    /// <summary>
    /// Repeats the id, so that CanUse can be matched to the ability that was asked for.
    /// </summary>
    [Range(0, 63)] public partial int AbilityID { get; set; }
    public partial bool CanUse { get; set; }
}
// csharpier-ignore-end
