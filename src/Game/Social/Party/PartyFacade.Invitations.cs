using Engine.Async;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

public sealed partial class PartyFacade
{
    private static readonly TimeSpan TimeToInviteAnother = TimeSpan.FromSeconds(3);

    private readonly PartyInvitations _invitations;

    /// <summary>How long the player has been in a party where he waits for nobody.</summary>
    private TimeSpan _timeLeftAlone;

    /// <summary>Into the party that the player is in, or else into a new one.</summary>
    public async Task SendPartyInvite(PlayerProfileModel recipient)
    {
        var party = await (string.IsNullOrEmpty(DesiredPartyId) ? CreateAndJoinParty() : WaitForParty(DesiredPartyId));
        ShowParty();
        _invitations.Send(recipient, party);
    }

    public Task CancelInvite(PartyInviteMessageModel invite)
    {
        _invitations.Cancel(invite);
        return Task.CompletedTask;
    }

    /// <summary>Leaves the present party first. Ends once the player is in the other.</summary>
    public async Task AcceptInvite(PartyInviteMessageModel invite)
    {
        try
        {
            _crew.Add(invite.PartyId, invite.Sender.Entity.Id!);
            DesiredPartyId = invite.PartyId;
            WriteEvent(nameof(AcceptInvite), invite);
            await JoinPartyInternal(invite.PartyId);
            if (await IsDeserted(invite.PartyId))
            {
                _invitations.Decline(invite);
                LeaveParty();
                _invitations.Tell(invite.Sender, "PARTY_GONE").Forget();
                return;
            }

            ShowParty();
            _invitations.Accept(invite);
        }
        catch (Exception failure) when (_chatFacade.IsReady)
        {
            _invitations.Decline(invite);
            if (failure is not OperationCanceledException)
            {
                _invitations.Tell(invite.Sender, "PARTY_FULL").Forget();
            }

            throw;
        }
    }

    public Task DeclineInvite(PartyInviteMessageModel invite)
    {
        _invitations.Decline(invite);
        WriteEvent(nameof(DeclineInvite), invite);
        return Task.CompletedTask;
    }

    /// <summary>The wish stands at once, so that the next invitation leads there too, though the last party has yet to be left.</summary>
    private Task<string> CreateAndJoinParty()
    {
        DesiredPartyId = $"{PartyIdPrefix}{Guid.NewGuid()}";
        return WaitForParty(DesiredPartyId);
    }

    /// <summary>Until the player is in it: nobody can be let in from outside.</summary>
    private async Task<string> WaitForParty(string partyId)
    {
        await Frame.Until(() => DesiredPartyId != partyId || _chatFacade.IsSubscribed(partyId));
        ThrowUnlessDesired(partyId);
        return partyId;
    }

    /// <summary>Whether everybody has left the party that the player has just joined.</summary>
    private async Task<bool> IsDeserted(string partyId)
    {
        var own = ChatFacade.GetChatUserId(_partyModel.LocalPlayer.Value!.PlayerProfileModel.Entity);
        List<string> present = [];

        // The service names whoever was there first, and the newcomer last.
        await Frame.Until(() => DesiredPartyId != partyId || (present = _chatFacade.GetPresent(partyId)).Contains(own));
        ThrowUnlessDesired(partyId);
        return present is [_];
    }

    /// <summary>
    /// Nobody is left in a party of his own, whatever has become of those whom he awaited. Whoever looks for a match meanwhile
    /// is not disturbed.
    /// </summary>
    private void LeaveUnlessAwaited()
    {
        var isLeftAlone =
            !string.IsNullOrEmpty(DesiredPartyId)
            && _partyModel.PartyMembers.Count == 1
            && !_invitations.AreOpen
            && !_slots.IsReady.Value
            && _calls.IsCompleted
            && _chatFacade.GetPresent(DesiredPartyId) is [_];
        _timeLeftAlone = isLeftAlone ? _timeLeftAlone + TickPeriod : TimeSpan.Zero;
        if (_timeLeftAlone > TimeToInviteAnother)
        {
            DesiredPartyId = ChatChannelModel.NullChannelId;
            _crew.Drop();
        }
    }

    /// <summary>If the menus are up.</summary>
    private void ShowParty()
    {
        if (_lazyResolver.TryResolve<MainMenusLauncher, UiGraphRoot>(out var menus))
        {
            menus.SafeGoToNode("TeamSelect");
        }
    }

    private void WriteEvent(string name, PartyInviteMessageModel invite) =>
        _analyticsFacade.WriteLocalPlayerEventAsync(name, "Sender", invite.Sender.MasterPlayerAccountId.Value);
}
