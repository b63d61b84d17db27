using System.Threading.Channels;
using Backend.Chat;
using Services.Http;

namespace Services.Chat;

/// <summary>One connection to the chat. A user may have several.</summary>
internal sealed class Chatter(string user, Action drop)
{
    private readonly Channel<ChatEvent> _events = Channel.CreateBounded<ChatEvent>(2048);

    public string User => user;
    public ChannelReader<ChatEvent> Events => _events.Reader;
    public Allowance Commands { get; } = new(burst: 200, perSecond: 40);
    public HashSet<string> Friends { get; } = [];
    public Dictionary<string, ChatChannel> Channels { get; } = [];

    /// <summary>Whoever does not keep up is dropped, since a gap would go unnoticed.</summary>
    public void Tell(ChatEvent news)
    {
        if (!_events.Writer.TryWrite(news))
        {
            Drop();
        }
    }

    public void Drop()
    {
        if (_events.Writer.TryComplete())
        {
            drop();
        }
    }
}
