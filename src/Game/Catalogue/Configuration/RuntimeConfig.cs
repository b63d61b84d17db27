namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The document that tells a starting client whom to talk to, and which content is current.</summary>
public sealed record RuntimeConfig
{
    public string? AppVersion { get; init; }

    /// <summary>The backend's title id.</summary>
    public string? PlayfabEnvironment { get; init; }
    public string? BuildTime { get; init; }
    public string? CurrentContentVersion { get; init; }
    public string? RelayNetSessionAppId { get; init; }
    public string? RelayChatAppId { get; init; }
    public string? FeldquistOAuthAuthUrl { get; init; }
    public string? FeldquistOAuthTokenUrl { get; init; }
    public string? FeldquistOAuthClientId { get; init; }

    /// <summary>The host of the support desk. Without one, players copy their report instead.</summary>
    public string? SupportHost { get; init; }

    /// <summary>The hash of the current build of each package, by its name.</summary>
    public Dictionary<string, string>? BundleMD5Lookup { get; init; }

    /// <summary>A served copy of the baker's folder. Without one the game uses the packages that it came with.</summary>
    public string? ContentUrl { get; init; }
}
