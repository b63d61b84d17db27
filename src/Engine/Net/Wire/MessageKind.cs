namespace Engine.Net;

/// <summary>The first byte of every message.</summary>
internal enum MessageKind : byte
{
    /// <summary>Client to host: the player's key, then the game's token.</summary>
    Join = 1,

    /// <summary>Host to client: see <see cref="Engine.Net.Welcome"/>.</summary>
    Welcome,

    /// <summary>Host to client, with the reason why it is not, or no longer, in the session.</summary>
    Farewell,
    PlayerJoined,
    PlayerLeft,

    /// <summary>The game's own bytes.</summary>
    Data,

    /// <summary>Client to host, may be lost: see <see cref="InputMessage"/>.</summary>
    Input,

    /// <summary>Host to client, may be lost: see <see cref="SnapshotInbox"/>.</summary>
    Snapshot,

    /// <summary>The same for one that does not fit into a packet.</summary>
    SnapshotPiece,
}
