using System.Reactive.Disposables;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>
/// Counts in <see cref="PartyModel.UnreadMessages"/> what others say in the party. Whoever comes back to a channel, as after a
/// lost connection, is told again what was said there, and that counts only once.
/// </summary>
internal sealed class PartyUnreadCounter : IDisposable
{
    private readonly PartyModel _partyModel;
    private readonly CompositeDisposable _subscriptions = [];

    /// <summary>What has been said in the party, as far back as its channel remembers.</summary>
    private readonly List<TextMessageModel> _heard = [];
    private string _heardParty = ChatChannelModel.NullChannelId;
    private int _nextKnown;

    public PartyUnreadCounter(ChatFacade chatFacade, PartyModel partyModel)
    {
        _partyModel = partyModel;
        _subscriptions.Add(partyModel.PartyChatChannel.Subscribe(ListenFromTheStart));
        _subscriptions.Add(
            chatFacade.GlobalMessageStream.Subscribe(message =>
            {
                if (message is TextMessageModel { Recipient: null } text)
                {
                    Count(text);
                }
            })
        );
    }

    public void Dispose() => _subscriptions.Dispose();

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

    private void Count(TextMessageModel text)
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
