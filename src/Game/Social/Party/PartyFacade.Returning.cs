using Engine;
using Engine.Async;
using Engine.Device;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Social;

// Whose game breaks off in the midst of a party belongs to it again soon after he is back. He calls those who were in it:
// news of a party from one who is not there, without any news in it. Whoever is there calls back, and he comes.
public sealed partial class PartyFacade
{
    private const string CrewKey = "Crew";

    private static readonly TimeSpan CallingPeriod = TimeSpan.FromSeconds(2);

    /// <summary>The others may be loading, or without a connection themselves.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly Preferences _preferences = Application.Current.Preferences;

    /// <summary>Where the last run of the game broke off, while it is looked for.</summary>
    private string? _lostParty;

    /// <summary>The party of two that the other has left, perhaps against his will.</summary>
    private (string Party, PlayerProfileModel Other)? _brokenUp;

    private bool IsFree => string.IsNullOrEmpty(DesiredPartyId) && (!_isReady.Value || _isAway.Value);

    /// <summary>Unlike the wish to be in the party, this outlasts a crash.</summary>
    private void RememberCrew()
    {
        if (DesiredPartyId is { Length: > 0 } party && _partyModel.LocalPlayer.Value is { } self)
        {
            var others = _partyModel.PartyMembers.Where(member => member != self);
            var crew = new Crew(
                self.PlayerProfileModel.Entity.Id,
                party,
                [.. others.Select(other => other.PlayerProfileModel.Entity.Id!)]
            );
            _preferences.SetText(CrewKey, JsonConvert.SerializeObject(crew));
            _preferences.Save();
        }
    }

    private void ForgetCrew()
    {
        if (_preferences.Has(CrewKey))
        {
            _preferences.Delete(CrewKey);
            _preferences.Save();
        }
    }

    private async Task ReturnToCrew(string? player)
    {
        if (JsonConvert.DeserializeObject<Crew>(_preferences.GetText(CrewKey)) is not { } crew || crew.Player != player)
        {
            return;
        }

        _lostParty = crew.Party;
        await Frame.Until(() => _chatFacade.IsReady);
        for (var waited = TimeSpan.Zero; waited < Patience && IsFree; waited += CallingPeriod)
        {
            Call(crew.Party, crew.Others);
            await Frame.DelayUnscaled(CallingPeriod);
        }

        _lostParty = null;
        if (string.IsNullOrEmpty(DesiredPartyId))
        {
            ForgetCrew();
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
            if (!_chatFacade.IsPresent(party, caller))
            {
                Call(party, caller.Entity.Id!);
            }
        }
        else if (IsFree && (party == _lostParty || _brokenUp == (party, caller)))
        {
            Reopen(party).Forget();
        }
    }

    /// <summary>The caller hears of it when he calls again. If he does not, nobody is left in a party of his own.</summary>
    private async Task Reopen(string party)
    {
        DesiredPartyId = party;
        await Frame.DelayUnscaled(Patience);
        if (DesiredPartyId == party && _partyModel is { PartyMembers.Count: 1, SentPartyInvites.Count: 0 })
        {
            DesiredPartyId = ChatChannelModel.NullChannelId;
        }
    }

    /// <param name="Player">By the id of his title account, as the others are.</param>
    private sealed record Crew(string? Player, string Party, string[] Others);
}
