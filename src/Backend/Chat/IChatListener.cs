namespace Backend.Chat;

public enum ChatState
{
    Uninitialized,
    Connecting,
    Connected,
    Disconnecting,
    Disconnected,
}

public enum ChatDisconnectCause
{
    None,
    ByClient,

    /// <summary>The service could not be reached, or refused the token.</summary>
    ConnectFailed,
    ConnectionLost,
}

/// <summary>Hears of the chat, only ever inside <see cref="ChatClient.Service"/> and on its thread. Users are entity ids.</summary>
public interface IChatListener
{
    void OnChatStateChange(ChatState state);

    void OnConnected();

    void OnDisconnected();

    void OnSubscribed(string[] channels, bool[] results);

    void OnUnsubscribed(string[] channels);

    /// <summary>For those who were there first and those who come later, but not for oneself.</summary>
    void OnUserSubscribed(string channel, string user);

    void OnUserUnsubscribed(string channel, string user);

    /// <summary>For a friend when they are added, and whenever their status changes; 0 is offline.</summary>
    void OnStatusUpdate(string user, int status);

    /// <summary>One's own messages come back too.</summary>
    void OnGetMessages(string channel, string[] senders, byte[][] payloads);

    /// <summary>One's own messages come back too. The channel is named "oneself:the other".</summary>
    void OnPrivateMessage(string sender, byte[] payload, string channel);
}
