/*
 * Takes a peer from connecting to a place on the roster, and carries chat between the members of a
 * channel. Connected sends the server's version and starts a timer. The request for authorization
 * then goes through CheckTicket to LetIn, which adds a Contestant or sends the peer away; whoever
 * is not on the roster when the timer ends has to go as well. Disconnected takes the peer off the
 * roster and out of the channels.
 */
using Engine.Async;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Online;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Lets players in who are who they say, sees them out, and keeps the channels in which they talk.</summary>
internal sealed class Doorman : GlobalEventListener
{
    /// <summary>
    /// Peers by channel. A channel stays when its last member has left, so it can be joined again,
    /// but not created again.
    /// </summary>
    private readonly Dictionary<Guid, List<int>> _channels = [];

    private const float SecondsToRead = 0.5f;
    private const float SecondsToShowTicket = 10;

    /// <summary>
    /// Finds out whether a ticket is good, and the player's own, and for which side; null is a refusal. Without matchmaking
    /// any will do.
    /// </summary>
    public Action<string, string, Action<ArcadeSide?>> CheckTicket { get; set; } =
        (_, ticket, answer) => answer(ticket.Length > 0 ? ArcadeSide.None : null);

    private Roster Roster => SceneObject.Require<Roster>();

    public override void Connected(int inPeer)
    {
        var info = PS_ServerInfoEvent.Raise(inPeer);
        info.ServerVersion = LegacyNetHashLoader.LoadHashFromResource();
        info.Send();
        StartRoutine(AwaitTicket(inPeer));
    }

    /// <summary>
    /// Comes for peers who were never let in, too, so there may be no contestant to remove. What a
    /// contestant has put down needs no care here: Device.Update removes it once its owner is off
    /// the roster.
    /// </summary>
    public override void Disconnected(int inPeer)
    {
        if (Roster.Of(inPeer) is { } gone)
        {
            Roster.All.Remove(gone);
            gone.Skills.ForEach(skill => Session.Current.Destroy(skill.Shown));
            if (gone.Body is { IsAttached: true } body)
            {
                Session.Current.Destroy(body);
            }
        }

        foreach (var members in _channels.Values)
        {
            members.Remove(inPeer);
        }
    }

    public override void OnEvent(PF_RequestAuthorizationEvent inEvent)
    {
        var (peer, player) = (inEvent.Raiser, inEvent.PlayFabId ?? "");
        // The answer need not come at once, so LetIn checks again how things stand by then.
        CheckTicket(player, inEvent.AuthTicket ?? "", side => LetIn(peer, player, side));
    }

    public override void OnEvent(PF_ChannelCreateRequestEvent inEvent)
    {
        // Who asks becomes the first member only if the channel is new. One that exists is left as
        // it is, and they are not added to it.
        var isNew = _channels.TryAdd(inEvent.ChannelID, [inEvent.Raiser]);
        var answer = PF_ChannelCreateResposneEvent.Raise(inEvent.Raiser);
        (answer.ChannelID, answer.PlayFabID, answer.Created) = (inEvent.ChannelID, inEvent.PlayFabID, isNew);
        answer.Error = isNew ? "" : "There is such a channel.";
        answer.Send();
    }

    public override void OnEvent(PF_ChannelJoinRequestEvent inEvent)
    {
        var members = _channels.GetValueOrDefault(inEvent.ChannelID);
        // Without such a channel the left side is null, which is not false, so nothing is added. A
        // member who joins again is told that it worked but is not listed twice, or each message
        // would reach them twice.
        if (members?.Contains(inEvent.Raiser) == false)
        {
            members.Add(inEvent.Raiser);
        }

        var answer = PF_ChannelJoinResponseEvent.Raise(inEvent.Raiser);
        (answer.ChannelID, answer.PlayFabID) = (inEvent.ChannelID, inEvent.PlayFabID);
        (answer.Joined, answer.Error) = (members is not null, members is null ? "There is no such channel." : "");
        answer.Send();
    }

    /// <summary>
    /// An unknown channel, or a peer who is not in it, changes nothing, and no answer is sent.
    /// </summary>
    public override void OnEvent(PF_ChannelLeaveEvent inEvent) =>
        _channels.GetValueOrDefault(inEvent.ChannelID)?.Remove(inEvent.Raiser);

    /// <summary>Members hear of what a member says, and nobody else does. The name is the one that was made sure of.</summary>
    public override void OnEvent(PF_ChatMessageEvent inEvent)
    {
        if (
            Roster.Of(inEvent.Raiser) is not { } speaker
            || _channels.GetValueOrDefault(inEvent.ChannelID) is not { } members
            || !members.Contains(inEvent.Raiser)
        )
        {
            return;
        }

        // The speaker is one of the members and gets a copy, too.
        foreach (var member in members)
        {
            var copy = PF_ChatMessageEvent.Raise(member);
            (copy.ChannelID, copy.Message, copy.Timestamp) = (inEvent.ChannelID, inEvent.Message, inEvent.Timestamp);
            (copy.SenderPlayFabID, copy.SenderUserName) = (speaker.Player, speaker.Player);
            copy.Send();
        }
    }

    /// <summary>
    /// The last step before the roster. If TryIdentify fails, the peer is neither added nor told
    /// here, and the timer of AwaitTicket sends them away.
    /// </summary>
    private void LetIn(int peer, string player, ArcadeSide? side)
    {
        // The session may have ended while the ticket was checked, and a peer who asks twice must
        // not be listed twice.
        if (!Session.Current.IsRunning || Roster.All.Exists(one => one.Peer == peer))
        {
            return;
        }

        // Whoever's program has died may be back before the line has noticed.
        if (side is not null && Roster.All.Find(one => one.Player == player) is { } before && IsSilent(before))
        {
            Session.Current.Dismiss(before.Peer);
        }

        // Looked up only after the dismissal above, because Disconnected takes the old entry off
        // the roster and so frees the name.
        var isTaken = Roster.All.Exists(one => one.Player == player);
        if (side is null || player.Length == 0 || isTaken)
        {
            Application.Log.Warning($"Peer {peer} was not let in as '{player}'.");
            StartRoutine(SendAway(peer, isTaken ? "Arcade_NameTaken" : "Arcade_NoTicket"));
        }
        else if (Session.Current.TryIdentify(peer, player))
        {
            Roster.All.Add(new(peer, player) { Wanted = side.Value });
            OnServerReadyGlobalEvent.Raise(peer).Send();
        }
    }

    private bool IsSilent(Contestant one) => SceneObject.Require<Pulse>().IsSilent(one.Peer);

    /// <summary>Nobody only looks on.</summary>
    private IEnumerable<Wait> AwaitTicket(int peer)
    {
        yield return Wait.Seconds(SecondsToShowTicket);
        // The roster alone tells who was let in, so a ticket whose check outlasts the 10 seconds
        // is too late.
        if (Roster.Of(peer) is null)
        {
            StartRoutine(SendAway(peer, "Arcade_NoTicket"));
        }
    }

    private static IEnumerable<Wait> SendAway(int peer, string why)
    {
        var word = G_MessageEvent.Raise(peer);
        word.Message = why;
        word.Send();
        // Gives the message time to arrive before the line is cut.
        yield return Wait.Seconds(SecondsToRead);
        Session.Current.Dismiss(peer);
    }
}
