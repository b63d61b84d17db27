namespace Backend.SessionModels;

[Operation("Session/PublishSession")]
public sealed class PublishSessionRequest : IRequest<EmptyResult>
{
    public string? Name { get; set; }
    public string? Region { get; set; }
    public int Port { get; set; }
    public byte[]? HostKey { get; set; }

    /// <summary>From which each player's <see cref="SeatKey"/> is made; null for a host who lets in anybody.</summary>
    public byte[]? SeatSecret { get; set; }

    /// <summary>For players behind the same router.</summary>
    public List<string> LocalAddresses { get; set; } = [];
}

[Operation("Session/WithdrawSession")]
public sealed class WithdrawSessionRequest : IRequest<EmptyResult>
{
    public string? Name { get; set; }
    public string? Region { get; set; }
}

[Operation("Session/FindSession")]
public sealed class FindSessionRequest : IRequest<FindSessionResult>
{
    public string? Name { get; set; }
    public string? Region { get; set; }
}

public sealed class FindSessionResult
{
    /// <summary>Null if there is no such session.</summary>
    public SessionHost? Host { get; set; }
}

public sealed class SessionHost
{
    /// <summary>The likeliest for the asker first.</summary>
    public List<string> Addresses { get; set; } = [];
    public int Port { get; set; }
    public byte[]? HostKey { get; set; }

    /// <summary>The asker's own, by which the host knows him; null if the host lets in anybody.</summary>
    public byte[]? SeatKey { get; set; }
}
