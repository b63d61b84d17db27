namespace Backend.Chat;

/// <summary>
/// A player's chat, for any thread. What is asked goes out at once and in order; what comes in waits for
/// <see cref="Service"/>. An operation answers false if it was not sent: not connected, or beyond the service's bounds.
/// </summary>
public sealed class ChatClient(BackendConnection backend, IChatListener listener) : IDisposable
{
    private readonly Lock _lock = new();
    private readonly Lock _serving = new();
    private readonly HashSet<string> _channels = [];
    private ChatLine? _line;
    private ChatState _reported;
    private volatile ChatState _state;

    /// <summary>Becomes connected or disconnected inside <see cref="Service"/> only.</summary>
    public ChatState State => _state;

    /// <summary>True only after the listener has heard of the connection.</summary>
    public bool CanChat => _state == ChatState.Connected && _reported == ChatState.Connected;

    public ChatDisconnectCause DisconnectedCause { get; private set; }

    /// <summary>What went wrong, if the last connection ended by a failure.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>The channels whose subscription has been confirmed.</summary>
    public string[] PublicChannels
    {
        get
        {
            lock (_lock)
            {
                return [.. _channels];
            }
        }
    }

    /// <summary>Connects as the owner of a token from GetChatAuthenticationToken; false while the last connection has not ended.</summary>
    public bool Connect(string token)
    {
        lock (_lock)
        {
            if (_line is not null)
            {
                return false;
            }

            _line = new ChatLine(backend.Locate("chat"), backend.Address, token);
            _state = ChatState.Connecting;
            return true;
        }
    }

    public void Disconnect()
    {
        lock (_lock)
        {
            _line?.Close();
            _state = _line is null ? _state : ChatState.Disconnecting;
        }
    }

    public bool Subscribe(string channel, int historyLength = 0, ChannelOptions? options = null) =>
        Send(new Subscribe(channel, historyLength, options ?? new()));

    public bool Unsubscribe(params string[] channels) => Send(new Unsubscribe([.. channels]));

    /// <summary>Lets somebody into a channel that has guests, if it is one of one's own.</summary>
    public bool Admit(string channel, string user) => Send(new Admit(channel, user));

    public bool Dismiss(string channel, string user) => Send(new Dismiss(channel, user));

    /// <summary>Also false for a channel that is not subscribed.</summary>
    public bool PublishMessage(string channel, byte[] payload) =>
        PublicChannels.Contains(channel) && Send(new Publish(channel, [.. payload]));

    public bool SendPrivateMessage(string user, byte[] payload) => Send(new SendPrivate(user, [.. payload]));

    public bool AddFriends(params string[] users) => Send(new AddFriends([.. users]));

    public bool RemoveFriends(params string[] users) => Send(new RemoveFriends([.. users]));

    public bool SetOnlineStatus(int status) => Send(new SetStatus(status));

    /// <summary>Tells the listener what has happened since the last time.</summary>
    public void Service()
    {
        lock (_serving)
        {
            ReportState();
            while (_line?.Incoming.TryDequeue(out var news) == true)
            {
                Take(news);
                ReportState();
                Tell(news);
            }
        }
    }

    public void Dispose() => Disconnect();

    private bool Send(ChatCommand command) =>
        _state == ChatState.Connected && command.IsValid() && _line?.Send(command) == true;

    private void ReportState()
    {
        var state = _state;
        if (state != _reported)
        {
            listener.OnChatStateChange(state);
            _reported = state;
        }
    }

    private void Take(ChatEvent news)
    {
        lock (_lock)
        {
            switch (news)
            {
                case ChatLine.Opened when _state == ChatState.Connecting:
                    _state = ChatState.Connected;
                    break;
                case ChatLine.Closed closed:
                    (DisconnectedCause, Failure) = closed;
                    (_line, _state) = (null, ChatState.Disconnected);
                    _channels.Clear();
                    break;
                case Subscribed(var channel, IsAccepted: true):
                    _channels.Add(channel);
                    break;
                case Unsubscribed(var channels):
                    _channels.ExceptWith(channels);
                    break;
            }
        }
    }

    private void Tell(ChatEvent news)
    {
        switch (news)
        {
            case ChatLine.Opened when CanChat:
                listener.OnConnected();
                break;
            case ChatLine.Closed:
                listener.OnDisconnected();
                break;
            case Subscribed(var channel, var isAccepted):
                listener.OnSubscribed([channel], [isAccepted]);
                break;
            case Unsubscribed(var channels):
                listener.OnUnsubscribed(channels);
                break;
            case UserSubscribed(var channel, var user):
                listener.OnUserSubscribed(channel, user);
                break;
            case UserUnsubscribed(var channel, var user):
                listener.OnUserUnsubscribed(channel, user);
                break;
            case StatusChanged(var user, var status):
                listener.OnStatusUpdate(user, status);
                break;
            case MessagesPublished(var channel, var messages):
                listener.OnGetMessages(
                    channel,
                    Array.ConvertAll(messages, message => message.Sender),
                    Array.ConvertAll(messages, message => message.Payload)
                );
                break;
            case PrivateMessageSent(var channel, var message):
                listener.OnPrivateMessage(message.Sender, message.Payload, channel);
                break;
        }
    }
}
