using Engine.Async;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

// Whose game breaks off in the midst of a party belongs to it again soon after he is back. He calls those who were in it:
// news of a party from one who is not there, without any news in it. Whoever is there calls back, and he comes.
public sealed partial class PartyFacade
{
    private static readonly TimeSpan CallingPeriod = TimeSpan.FromSeconds(2);

    /// <summary>The others may be loading, or without a connection themselves.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>Nobody else's calls are answered, and nobody else is let in when the player is the first to be back.</summary>
    private readonly CrewMemory _crew = new();

    /// <summary>Where the last run of the game broke off, while it is looked for.</summary>
    private string? _lostParty;

    /// <summary>Called back once a tick, however often they call: the chat drops whoever sends too much.</summary>
    private readonly HashSet<PlayerProfileModel> _callers = [];

    /// <summary>To those who were in the party when the connection was lost. While it lasts, the player waits for them.</summary>
    private Task _calls = Task.CompletedTask;

    /// <summary>The party of two that the other has left, perhaps against his will.</summary>
    private (string Party, PlayerProfileModel Other)? _brokenUp;

    private bool IsFree => string.IsNullOrEmpty(DesiredPartyId) && (!_slots.IsReady.Value || _slots.IsAway.Value);

    private async Task ReturnToCrew(string player)
    {
        if (_crew.Recall(player) is not { } party)
        {
            return;
        }

        _lostParty = party;
        await Frame.Until(() => _chatFacade.IsReady);
        for (var waited = TimeSpan.Zero; waited < Patience && IsFree; waited += CallingPeriod)
        {
            Call(party, _crew.GetCompanions(party));
            await Frame.DelayUnscaled(CallingPeriod);
        }

        _lostParty = null;
        if (string.IsNullOrEmpty(DesiredPartyId))
        {
            _crew.Drop();
        }
    }

    /// <summary>
    /// Whoever was without a connection comes back by himself, and may find nobody: the last of the others has left meanwhile.
    /// </summary>
    private async Task CallCompanions(string party)
    {
        var companions = _crew.GetCompanions(party);
        if (companions is [])
        {
            return;
        }

        for (
            var waited = TimeSpan.Zero;
            waited < Patience && DesiredPartyId == party && _partyModel.PartyMembers.Count == 1;
            waited += CallingPeriod
        )
        {
            Call(party, companions);
            await Frame.DelayUnscaled(CallingPeriod);
        }
    }

    private void Call(string party, params IEnumerable<string> players)
    {
        try
        {
            foreach (var player in players)
            {
                _chatFacade.SendPartyDataMessage(new TitlePlayerAccountId(player).ToEntityKey(), party, []);
            }
        }
        catch (SendMessageException)
        {
            // The connection has been lost, and the next call may get through.
        }
    }

    private void Answer(PartyDataMessageModel call)
    {
        var (party, caller) = (call.PartyId, call.Sender);
        if (party == _partyModel.PartyChatChannel.Value.ChannelId)
        {
            if (_crew.Contains(party, caller.Entity.Id!) && !_chatFacade.IsPresent(party, caller))
            {
                _callers.Add(caller);
            }
        }
        else if (IsFree && (party == _lostParty || _brokenUp == (party, caller)))
        {
            // The caller hears of it when he calls again, or is called himself.
            DesiredPartyId = party;
        }
    }

    private void CallBack()
    {
        if (_callers.Count == 0)
        {
            return;
        }

        Call(_partyModel.PartyChatChannel.Value.ChannelId, _callers.Select(caller => caller.Entity.Id!));
        _callers.Clear();
    }
}
