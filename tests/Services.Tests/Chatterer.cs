using Backend.Chat;
using Backend.ClientModels;

namespace Services.Tests;

/// <summary>A player in the chat, who writes down what they hear.</summary>
internal sealed class Chatterer : IChatListener
{
    private readonly Queue<string> _heard = [];

    public Chatterer(TestPlayer player, string? token = null)
    {
        Id = player.EntityId;
        Client = new ChatClient(player.Connection, this);
        Client.Connect(
            token
                ?? player
                    .Call(new GetChatAuthenticationTokenRequest { ChatApplicationId = "vornak-chat" })
                    .ChatAuthenticationToken!
        );
    }

    public string Id { get; }
    public ChatClient Client { get; }

    /// <summary>The first connection of all compiles much, and on a busy machine that outlasts a client's patience.</summary>
    public static Chatterer Connected(TestPlayer player)
    {
        var chatterer = new Chatterer(player);
        for (var tries = 1; tries < 5 && chatterer.Listen(1).SequenceEqual(["ConnectFailed"]); tries++)
        {
            chatterer = new Chatterer(player);
        }

        return chatterer.Hears("connected");
    }

    /// <summary>Waits for exactly these things to be heard next.</summary>
    public Chatterer Hears(params string[] expected)
    {
        Listen(expected.Length).ShouldBe(expected, Client.Failure?.ToString());
        Array.ForEach(expected, _ => _heard.Dequeue());
        return this;
    }

    public void OnChatStateChange(ChatState state) => Client.CanChat.ShouldBeFalse();

    public void OnConnected() => _heard.Enqueue("connected");

    public void OnDisconnected() => _heard.Enqueue($"{Client.DisconnectedCause}");

    public void OnSubscribed(string[] channels, bool[] results) =>
        _heard.Enqueue($"{(results[0] ? "in" : "kept out of")} {channels[0]}");

    public void OnUnsubscribed(string[] channels) => _heard.Enqueue($"out of {channels[0]}");

    public void OnUserSubscribed(string channel, string user) => _heard.Enqueue($"+{user}");

    public void OnUserUnsubscribed(string channel, string user) => _heard.Enqueue($"-{user}");

    public void OnStatusUpdate(string user, int status) => _heard.Enqueue($"{user} is {status}");

    public void OnGetMessages(string channel, string[] senders, byte[][] payloads)
    {
        foreach (var (sender, payload) in senders.Zip(payloads))
        {
            _heard.Enqueue($"{sender}: {payload[0]}");
        }
    }

    public void OnPrivateMessage(string sender, byte[] payload, string channel) =>
        _heard.Enqueue($"{channel} {sender}: {payload[0]}");

    private IEnumerable<string> Listen(int count)
    {
        SpinWait.SpinUntil(
            () =>
            {
                Client.Service();
                return _heard.Count >= count;
            },
            Machine.Patience
        );
        return _heard.Take(count);
    }
}
