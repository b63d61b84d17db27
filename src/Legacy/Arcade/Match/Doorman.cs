using Engine.Scenes;
using Legacy.Network;
using Legacy.Online;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Lets players in who are who they say, sees them out, and keeps the channels in which they talk.</summary>
internal sealed class Doorman : GlobalEventListener
{
    private readonly Dictionary<Guid, List<int>> _channels = [];

    /// <summary>Finds out whether a ticket is good, and the player's own. Without matchmaking any will do.</summary>
    public Action<string, string, Action<bool>> CheckTicket { get; set; } =
        (_, ticket, answer) => answer(ticket.Length > 0);

    private Roster Roster => SceneObject.Require<Roster>();

    public override void Connected(int inPeer)
    {
        var info = PS_ServerInfoEvent.Raise(inPeer);
        info.ServerVersion = LegacyNetHashLoader.LoadHashFromResource();
        info.Send();
    }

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
        CheckTicket(player, inEvent.AuthTicket ?? "", isGood => LetIn(peer, player, isGood));
    }

    public override void OnEvent(PF_ChannelCreateRequestEvent inEvent)
    {
        var isNew = _channels.TryAdd(inEvent.ChannelID, [inEvent.Raiser]);
        var answer = PF_ChannelCreateResposneEvent.Raise(inEvent.Raiser);
        (answer.ChannelID, answer.PlayFabID, answer.Created) = (inEvent.ChannelID, inEvent.PlayFabID, isNew);
        answer.Error = isNew ? "" : "There is such a channel.";
        answer.Send();
    }

    public override void OnEvent(PF_ChannelJoinRequestEvent inEvent)
    {
        var members = _channels.GetValueOrDefault(inEvent.ChannelID);
        if (members?.Contains(inEvent.Raiser) == false)
        {
            members.Add(inEvent.Raiser);
        }

        var answer = PF_ChannelJoinResponseEvent.Raise(inEvent.Raiser);
        (answer.ChannelID, answer.PlayFabID) = (inEvent.ChannelID, inEvent.PlayFabID);
        (answer.Joined, answer.Error) = (members is not null, members is null ? "There is no such channel." : "");
        answer.Send();
    }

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

        foreach (var member in members)
        {
            var copy = PF_ChatMessageEvent.Raise(member);
            (copy.ChannelID, copy.Message, copy.Timestamp) = (inEvent.ChannelID, inEvent.Message, inEvent.Timestamp);
            (copy.SenderPlayFabID, copy.SenderUserName) = (speaker.Player, speaker.Player);
            copy.Send();
        }
    }

    private void LetIn(int peer, string player, bool isGood)
    {
        if (!isGood || player.Length == 0 || Roster.All.Exists(one => one.Peer == peer || one.Player == player))
        {
            Application.Log.Warning($"Peer {peer} was not let in as '{player}'.");
        }
        else if (Session.Current.TryIdentify(peer, player))
        {
            Roster.All.Add(new(peer, player));
            OnServerReadyGlobalEvent.Raise(peer).Send();
        }
    }
}
