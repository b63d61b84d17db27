namespace Engine.Net;

/// <summary>The part that a peer plays in a session.</summary>
public enum GameMode
{
    /// <summary>The authority and its player, without a socket.</summary>
    Single = 1,

    /// <summary>Authority spread over the peers; a session refuses to start in it.</summary>
    Shared = 2,

    /// <summary>The authority without a player.</summary>
    Server = 3,

    /// <summary>The authority with a player.</summary>
    Host = 4,
    Client = 5,

    /// <summary>A client if the directory knows the session, else its host.</summary>
    AutoHostOrClient = 6,
}
