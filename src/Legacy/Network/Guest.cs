namespace Legacy.Network;

/// <summary>A client as the server knows it.</summary>
internal sealed class Guest(int peer, int connection)
{
    public int Peer => peer;
    public int Connection => connection;

    /// <summary>The player's id, once somebody has made sure of it.</summary>
    public string? Player { get; set; }

    /// <summary>By entity.</summary>
    public Dictionary<int, StateFeed> Feeds { get; } = [];

    /// <summary>Only its first forgery is worth a line in the log.</summary>
    public bool WasRefused { get; set; }
}
