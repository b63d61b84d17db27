/*
 * Declares the network events of the chat. A client asks for authorization and asks to create,
 * join or leave a channel; the server answers the creating and the joining. Messages have an event
 * of their own, whose attribute names no sender. The ChannelID runs through all events but the
 * authorization and ties a response to its request.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(2, By.Client)]
public sealed partial class PF_RequestAuthorizationEvent
{
    [Ascii] public partial string? PlayFabId { get; set; }
    /// <summary>
    /// Marked Secret as a credential, unlike the id beside it; the mark has to stay if the property
    /// is renamed or moved.
    /// </summary>
    [Ascii, Secret] public partial string? AuthTicket { get; set; }
}

[Event(3, By.Server)]
public sealed partial class PF_ChannelCreateResposneEvent
{
    public partial Guid ChannelID { get; set; }
    [Ascii] public partial string? PlayFabID { get; set; }
    [Ascii] public partial string? Error { get; set; }
    /// <summary>
    /// The outcome has its own flag beside the Error text, as Joined does in the response to a
    /// join.
    /// </summary>
    public partial bool Created { get; set; }
}

[Event(4)]
public sealed partial class PF_ChatMessageEvent
{
    public partial Guid ChannelID { get; set; }
    /// <summary>
    /// Marked Sender here and in the requests to create, join and leave, but not in the responses
    /// of the server, where the id is not that of the sender.
    /// </summary>
    [Ascii, Sender] public partial string? SenderPlayFabID { get; set; }
    [Ascii] public partial string? SenderUserName { get; set; }
    public partial string? Message { get; set; }
    /// <summary>
    /// A bare number with neither range nor unit, so whoever writes it and whoever reads it have to
    /// agree on both.
    /// </summary>
    public partial int Timestamp { get; set; }
}

[Event(5, By.Server)]
public sealed partial class PF_ChannelJoinResponseEvent
{
    public partial Guid ChannelID { get; set; }
    [Ascii] public partial string? PlayFabID { get; set; }
    [Ascii] public partial string? Error { get; set; }
    public partial bool Joined { get; set; }
}

[Event(6, By.Client)]
public sealed partial class PF_ChannelCreateRequestEvent
{
    /// <summary>
    /// Comes from the client, so the channel has its id before the server answers.
    /// </summary>
    public partial Guid ChannelID { get; set; }
    [Ascii, Sender] public partial string? PlayFabID { get; set; }
    public partial string? MemberName { get; set; }
    public partial bool IsInviteOnly { get; set; }
}

[Event(7, By.Client)]
public sealed partial class PF_ChannelLeaveEvent
{
    public partial Guid ChannelID { get; set; }
    [Ascii, Sender] public partial string? PlayFabID { get; set; }
}

[Event(8, By.Client)]
public sealed partial class PF_ChannelJoinRequestEvent
{
    public partial Guid ChannelID { get; set; }
    [Ascii, Sender] public partial string? PlayFabID { get; set; }
    public partial string? MemberName { get; set; }
}
// csharpier-ignore-end
