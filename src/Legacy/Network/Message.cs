namespace Legacy.Network;

/// <summary>What a packet of a session is about.</summary>
internal enum Message
{
    /// <summary>A client's first word: the hash of its schema.</summary>
    Hello,
    Welcome,
    Scene,
    Attach,
    Detach,
    Control,
    State,
    Event,
    Command,
    Result,
}
