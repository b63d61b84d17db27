using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(35, By.Anyone, Scope.Both)]
public sealed partial class PS_PingServerEvent
{
    public partial int SequenceNumber { get; set; }
}

[Event(38, By.Server, Scope.Both)]
public sealed partial class PS_ServerInfoEvent
{
    [Ascii] public partial string? ServerVersion { get; set; }
}
// csharpier-ignore-end
