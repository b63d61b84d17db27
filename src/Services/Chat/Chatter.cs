using System.Net;
using System.Runtime.CompilerServices;
using System.Threading.Channels;
using Backend.Chat;
using Services.Http;

namespace Services.Chat;

/// <summary>One connection to the chat. A user may have several.</summary>
internal sealed class Chatter(string user, IPAddress address, Action drop)
{
    /// <summary>The friends of a player who has just come are more than a thousand events.</summary>
    private const int MostWaiting = 2048;

    /// <summary>What the channels remember that a player may come into at once.</summary>
    private const int MostBytesWaiting = 512 << 10;

    private readonly Channel<ChatEvent> _events = Channel.CreateBounded<ChatEvent>(MostWaiting);
    private int _bytesWaiting;

    public string User => user;
    public IPAddress Address => address;
    public Allowance Commands { get; } = new(burst: 200, perSecond: 40);

    /// <summary>For what strangers write to him. More than he can read would keep him from what his friends write.</summary>
    public Allowance StrangersMessages { get; } = new(burst: 50, perSecond: 2);
    public HashSet<string> Friends { get; } = [];
    public Dictionary<string, ChatChannel> Channels { get; } = [];

    public bool Knows(string other) =>
        other == user || Friends.Contains(other) || Channels.Values.Any(channel => channel.HasMember(other));

    /// <summary>Whoever does not keep up is dropped, since a gap would go unnoticed.</summary>
    public void Tell(ChatEvent news)
    {
        if (Interlocked.Add(ref _bytesWaiting, SizeOf(news)) > MostBytesWaiting || !_events.Writer.TryWrite(news))
        {
            Drop();
        }
    }

    public async IAsyncEnumerable<ChatEvent> ListenAsync([EnumeratorCancellation] CancellationToken cancellation)
    {
        await foreach (var news in _events.Reader.ReadAllAsync(cancellation))
        {
            Interlocked.Add(ref _bytesWaiting, -SizeOf(news));
            yield return news;
        }
    }

    public void Drop()
    {
        if (_events.Writer.TryComplete())
        {
            drop();
        }
    }

    /// <summary>Of what others, or he himself, may have made long.</summary>
    private static int SizeOf(ChatEvent news) =>
        news switch
        {
            MessagesPublished(_, var messages) => messages.Sum(message => message.Payload.Length),
            PrivateMessageSent(_, var message) => message.Payload.Length,
            Unsubscribed(var channels) => channels.Sum(channel => channel.Length * sizeof(char)),
            _ => 0,
        };
}
