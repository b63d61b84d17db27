using Engine.Async;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// Keeps the lists of open invitations in <see cref="PartyModel"/>. They live in the games of both players alone, which tell
/// each other in private messages: a list changes when the other's message comes, or the player's own has made its way.
/// </summary>
/// <param name="follow">
/// Is given an invitation to accept at once. Two who invite each other want the same, and one of them comes, or each would
/// accept and find the other gone.
/// </param>
internal sealed class PartyInvitations(
    ChatFacade chatFacade,
    PartyModel partyModel,
    AnalyticsFacade analyticsFacade,
    Action<PartyInviteMessageModel> follow
)
{
    private static readonly TimeSpan TimeToReadNews = TimeSpan.FromSeconds(8);

    /// <summary>Whose invitation has been sent, and will be listed once the service has returned it.</summary>
    private readonly HashSet<PlayerProfileModel> _asked = [];

    /// <summary>Whether somebody may still follow an invitation of the player's.</summary>
    public bool AreOpen => _asked.Count > 0 || partyModel.SentPartyInvites.Count > 0;

    /// <summary>Lets somebody into the party that the player is in, and asks him to come.</summary>
    public void Send(PlayerProfileModel recipient, string partyId)
    {
        chatFacade.Admit(partyId, recipient.Entity);
        chatFacade.SendPartyInviteMessage(recipient.Entity, partyId, InviteType.Invite);
        _asked.Add(recipient);
        WriteEvent("SendPartyInvite", "Recipient", recipient);
    }

    public void Cancel(PartyInviteMessageModel invite)
    {
        if (invite is not { SentByLocalPlayer: true, Recipient: { } recipient })
        {
            throw new InvalidOperationException("Only invites sent by the local player are cancellable");
        }

        chatFacade.Dismiss(invite.PartyId, recipient.Entity);
        chatFacade.SendPartyInviteMessage(recipient.Entity, invite.PartyId, InviteType.Cancel);
        WriteEvent("CancelInvite", "Recipient", recipient);
    }

    /// <param name="to">Only those to this player; all without one.</param>
    public void CancelSentPartyInvites(PlayerProfileModel? to = null)
    {
        foreach (var invite in partyModel.SentPartyInvites.ToList())
        {
            if (to is not null && invite.Recipient != to)
            {
                continue;
            }

            try
            {
                Cancel(invite);
            }
            catch (SendMessageException)
            {
                // Without a connection no answer can come back that would take it off the list.
                partyModel.SentPartyInvites.Remove(invite);
            }
        }
    }

    /// <summary>For when the player leaves the party to which they lead.</summary>
    public void Abandon()
    {
        CancelSentPartyInvites();
        _asked.Clear();
    }

    public void Decline(PartyInviteMessageModel invite) => Answer(invite, InviteType.Decline);

    /// <summary>Tells all who have asked the player into the party which of them he has followed.</summary>
    public void Accept(PartyInviteMessageModel accepted)
    {
        foreach (var open in partyModel.ReceivedPartyInvites.Where(open => open.PartyId == accepted.PartyId).ToList())
        {
            var isAccepted = open.Sender.Entity == accepted.Sender.Entity;
            Answer(open, isAccepted ? InviteType.Accept : InviteType.Decline);
        }
    }

    public async Task Tell(PlayerProfileModel player, LocalisationKey text)
    {
        var news = new PartyNews(player, text);
        partyModel.News.Add(news);
        await Frame.DelayUnscaled(TimeToReadNews);
        partyModel.News.Remove(news);
    }

    /// <summary>For a player whose game has ended: the invitations between him and the local player end with it.</summary>
    public void Forget(PlayerProfileModel gone)
    {
        partyModel.ReceivedPartyInvites.RemoveAll(invite => invite.Sender == gone);
        Lose(gone, "PARTY_GONE");
    }

    /// <summary>For when the connection is lost: those who have invited the player are told that he has gone.</summary>
    public void ForgetReceived() => partyModel.ReceivedPartyInvites.Clear();

    public void ProcessSentPartyInvite(PartyInviteMessageModel message)
    {
        switch (message.InviteType)
        {
            case InviteType.Invite:
                _asked.Remove(message.Recipient!);
                partyModel.SentPartyInvites.Add(message);
                if (IsOvertaken(message))
                {
                    CancelSentPartyInvites(to: message.Recipient);
                }
                else
                {
                    MeetHalfway(message.Recipient!);
                }

                break;
            case InviteType.Cancel:
                partyModel.SentPartyInvites.RemoveAll(invite => invite.Recipient == message.Recipient);
                break;
            case InviteType.Accept or InviteType.Decline:
                partyModel.ReceivedPartyInvites.RemoveAll(invite => invite.Sender == message.Recipient);
                break;
            default:
                throw UnknownType(message);
        }
    }

    public void ProcessReceivedPartyInvite(PartyInviteMessageModel message)
    {
        switch (message.InviteType)
        {
            case InviteType.Invite when !PartyFacade.IsPartyId(message.PartyId):
                throw new InvalidDataException("An invitation to what is no party.");
            case InviteType.Invite:
                partyModel.ReceivedPartyInvites.RemoveAll(invite => invite.Sender == message.Sender);
                partyModel.ReceivedPartyInvites.Add(message);
                MeetHalfway(message.Sender);
                break;
            case InviteType.Cancel:
                partyModel.ReceivedPartyInvites.RemoveAll(invite => invite.Sender == message.Sender);
                break;
            case InviteType.Accept:
                partyModel.SentPartyInvites.RemoveAll(invite => invite.Recipient == message.Sender);
                break;
            case InviteType.Decline:
                Lose(message.Sender, "PARTY_DECLINED");
                break;
            default:
                throw UnknownType(message);
        }
    }

    private static ArgumentOutOfRangeException UnknownType(PartyInviteMessageModel message) =>
        new(nameof(message), message.InviteType, "An invitation cannot say this.");

    /// <summary>Whether the player has left, others have filled the party, or the invited has come, before it was listed.</summary>
    private bool IsOvertaken(PartyInviteMessageModel invite) =>
        invite.PartyId != partyModel.PartyChatChannel.Value.ChannelId
        || partyModel.PartyMembers.Count == PartyFacade.MostMembers
        || chatFacade.IsPresent(invite.PartyId, invite.Recipient!);

    private void MeetHalfway(PlayerProfileModel other)
    {
        if (
            partyModel is { PartyMembers.Count: 1, SentPartyInvites.Count: 1, LocalPlayer.Value: { } self }
            && partyModel.SentPartyInvites[0].Recipient == other
            && partyModel.ReceivedPartyInvites.FirstOrDefault(invite => invite.Sender == other) is { } invite
            && string.CompareOrdinal(self.PlayerProfileModel.Entity.Id, other.Entity.Id) > 0
        )
        {
            follow(invite);
        }
    }

    /// <summary>Who has asked in vain hears of it.</summary>
    private void Lose(PlayerProfileModel recipient, LocalisationKey reason)
    {
        var open = partyModel.SentPartyInvites.FirstOrDefault(invite => invite.Recipient == recipient);
        partyModel.SentPartyInvites.RemoveAll(invite => invite.Recipient == recipient);

        // Somebody who has come by another's invitation declines the rest.
        if (open is null || chatFacade.IsPresent(open.PartyId, recipient))
        {
            return;
        }

        chatFacade.Dismiss(open.PartyId, recipient.Entity);
        Tell(recipient, reason).Forget();
    }

    private void Answer(PartyInviteMessageModel invite, InviteType answer) =>
        chatFacade.SendPartyInviteMessage(invite.Sender.Entity, invite.PartyId, answer);

    private void WriteEvent(string name, string role, PlayerProfileModel other) =>
        analyticsFacade.WriteLocalPlayerEventAsync(name, role, other.MasterPlayerAccountId.Value);
}
