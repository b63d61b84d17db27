using Engine;

namespace Legacy.Online.Matchmaking;

/// <summary>What a dedicated server is told, and what it learns about itself.</summary>
public sealed class NMMServerSettings
{
    public static NMMServerSettings Current => Application.Current.Facility<NMMServerSettings>();

    public string? HostIp { get; set; }
    public string? HostPort { get; set; }
    public string? HostIPv4 { get; set; }
    public string? HostIPv6 { get; set; }

    /// <summary>Known once the server has registered.</summary>
    public string? LobbyId { get; set; }

    /// <summary>Has to be set before the first request. It is never logged.</summary>
    public string? SecretKey { get; set; }
    public string? TitleId { get; set; }
    public string? GameMode { get; set; }
    public string? Region { get; set; }
    public string? Build { get; set; }
}
