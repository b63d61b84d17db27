using System.Collections.Concurrent;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;

namespace Backend.Chat;

/// <summary>One connection to the chat service, from the attempt to its end. It works in the background.</summary>
internal sealed class ChatLine
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(15);

    private readonly Channel<ChatCommand> _outgoing = Channel.CreateBounded<ChatCommand>(1024);
    private volatile bool _isClosing;

    public ChatLine(Uri address, Uri? services, string token) => Task.Run(() => RunAsync(address, services, token));

    public ConcurrentQueue<ChatEvent> Incoming { get; } = [];

    public bool Send(ChatCommand command) => _outgoing.Writer.TryWrite(command);

    /// <summary>Ends the connection after what has been sent so far has gone out.</summary>
    public void Close()
    {
        _isClosing = true;
        _outgoing.Writer.TryComplete();
    }

    private async Task RunAsync(Uri address, Uri? services, string token)
    {
        var cause = ChatDisconnectCause.ConnectFailed;
        Exception? failure = null;
        try
        {
            await using var hub = new HubConnectionBuilder()
                .WithUrl(
                    address,
                    HttpTransportType.WebSockets,
                    options =>
                    {
                        options.SkipNegotiation = true;
                        options.Proxy = new ProxyExceptLoopback();
                        options.WebSocketConfiguration = socket =>
                            socket.RemoteCertificateValidationCallback = PinnedKey.Check(() => services);
                        options.Headers["Authorization"] = $"Bearer {token}";
                    }
                )
                .Build();
            using var patience = new CancellationTokenSource(Patience);
            await hub.StartAsync(patience.Token);
            cause = ChatDisconnectCause.ConnectionLost;
            Incoming.Enqueue(new Opened());
            await await Task.WhenAny(ReceiveAsync(hub), SendAsync(hub));
        }
        catch (Exception exception)
        {
            failure = exception;
        }

        _outgoing.Writer.TryComplete();
        Incoming.Enqueue(_isClosing ? new Closed(ChatDisconnectCause.ByClient, null) : new Closed(cause, failure));
    }

    private async Task ReceiveAsync(HubConnection hub)
    {
        await foreach (var news in hub.StreamAsync<ChatEvent>("Listen"))
        {
            Incoming.Enqueue(news);
        }
    }

    private async Task SendAsync(HubConnection hub)
    {
        await foreach (var command in _outgoing.Reader.ReadAllAsync())
        {
            // In a list of its base type a command keeps the name of its kind.
            await hub.SendAsync("Do", new[] { command });
        }

        // They are carried out in order, so an answer to this means that no hanging up can overtake the last of them.
        await hub.InvokeAsync("Do", Array.Empty<ChatCommand>());
    }

    public sealed record Opened : ChatEvent;

    public sealed record Closed(ChatDisconnectCause Cause, Exception? Failure) : ChatEvent;
}
