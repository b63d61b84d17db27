namespace RadazUvodarIderezi.Scripts.Social;

public sealed partial class PartyFacade
{
    /// <summary>What has been said in the party, as far back as its channel remembers.</summary>
    private readonly List<TextMessageModel> _heard = [];
    private string _heardParty = ChatChannelModel.NullChannelId;
    private int _nextKnown;

    /// <summary>Whoever comes back to a channel, as after a lost connection, is told again what was said there.</summary>
    private void ListenFromTheStart(ChatChannelModel channel)
    {
        if (channel.ChannelId == ChatChannelModel.NullChannelId)
        {
            return;
        }

        if (channel.ChannelId != _heardParty)
        {
            _heard.Clear();
            (_heardParty, _partyModel.UnreadMessages.Value) = (channel.ChannelId, 0);
        }

        _nextKnown = 0;
    }

    private void CountUnread(TextMessageModel text)
    {
        var known = _heard.FindIndex(
            _nextKnown,
            old => old.Sender.Entity == text.Sender.Entity && old.Content == text.Content
        );
        if (known >= 0)
        {
            _nextKnown = known + 1;
            return;
        }

        if (_heard.Count == ChatFacade.HistoryLength)
        {
            _heard.RemoveAt(0);
        }

        _heard.Add(text);
        _nextKnown = _heard.Count;
        if (!text.SentByLocalPlayer)
        {
            _partyModel.UnreadMessages.Value++;
        }
    }
}
