using System.Runtime.Serialization;

namespace Engine.Net;

/// <summary>How a session is started. Written as JSON, it shows nothing secret.</summary>
public sealed record SessionArgs
{
    public GameMode Mode { get; init; } = GameMode.Single;

    public string SessionName { get; init; } = "";

    public string Region { get; init; } = "";

    /// <summary>The most players at a time, a host's own included.</summary>
    public int PlayerCount { get; init; } = 4;

    /// <summary>The authority's choice; a client is told.</summary>
    public SceneRef Scene { get; init; }

    /// <summary>Where the authority listens; 0 takes a free port.</summary>
    public int Port { get; init; }

    /// <summary>How long a client keeps asking for a session that is not listed yet.</summary>
    public TimeSpan SearchTime { get; init; } = TimeSpan.FromSeconds(30);

    [IgnoreDataMember]
    public NetworkConfig Config { get; init; } = new();

    [IgnoreDataMember]
    public INetworkObjectProvider ObjectProvider { get; init; } = new InstantiatingProvider();

    /// <summary>Without one, a peer counts as ready from the start.</summary>
    [IgnoreDataMember]
    public INetworkSceneManager? SceneManager { get; init; }

    /// <summary>Needed in every mode but <see cref="GameMode.Single"/>.</summary>
    [IgnoreDataMember]
    public ISessionDirectory? Directory { get; init; }

    /// <summary>A host's: the <see cref="SessionListing.PlayerKey"/> of each player who may join; null for anybody.</summary>
    [IgnoreDataMember]
    public IReadOnlySet<Guid>? ExpectedPlayers { get; init; }

    [IgnoreDataMember]
    public INetwork Network { get; init; } = new UdpNetwork();

    /// <summary>
    /// A secret by which hosts know a returning player; no host learns it. Keep it with the account to be known
    /// after a restart too; without one, a player is known for as long as the application runs.
    /// </summary>
    [IgnoreDataMember]
    public byte[]? PlayerSecret { get; init; }

    /// <summary>Shown to the host with the request to connect; up to a kilobyte.</summary>
    [IgnoreDataMember]
    public byte[] ConnectionToken { get; init; } = [];
}

public readonly record struct StartResult(ShutdownReason ShutdownReason)
{
    public bool Ok => ShutdownReason == ShutdownReason.Ok;
}
