using System.Net;
using Services.Accounts;
using Services.Functions;
using Services.Titles;

namespace Services;

/// <summary>How the services run. As they stand, they serve this machine only and keep nothing.</summary>
public sealed record ServicesOptions
{
    /// <summary>Port 0 takes any that is free.</summary>
    public IPEndPoint EndPoint { get; init; } = new(IPAddress.Loopback, 0);

    /// <summary>Whether they speak HTTPS, with a key of their own that is kept beside the database and pinned by their address.</summary>
    public bool Encrypts { get; init; }

    /// <summary>Null keeps the accounts in memory.</summary>
    public string? DatabaseFile { get; init; }

    /// <summary>
    /// Asked when the accounts turn out to be damaged: whether to go on with the copy that was made at the given time, or,
    /// where there is none, with no accounts. The damaged file is kept. Without this, or after a no, the start fails.
    /// </summary>
    public Func<DateTime?, Task<bool>> MayRestore { get; init; } = _ => Task.FromResult(false);

    /// <summary>Makes the title's catalogue, stores and settings; called once, off the starting thread.</summary>
    public Func<TitleContent> Title { get; init; } = () => new(new Dictionary<string, string>());

    /// <summary>A folder with files that replace those of the title, also while the services run; null for none.</summary>
    public string? TitleFolder { get; init; }

    public Func<TitleContent, CloudFunctions> Functions { get; init; } = _ => new();

    /// <summary>Without one, its kind of sign-in is refused.</summary>
    public IdentityProvider? Google { get; init; }

    /// <inheritdoc cref="Google"/>
    public IdentityProvider? Apple { get; init; }

    /// <summary>How long a ticket waits for strangers before its match starts with empty places; null leaves it to the queue.</summary>
    public TimeSpan? MatchFillTime { get; init; } = TimeSpan.Zero;

    /// <summary>Whether an address that calls too often is told to wait.</summary>
    public bool LimitsRates { get; init; }

    /// <summary>Lets whoever knows it send gifts; without one nobody can.</summary>
    public string? OperatorKey { get; init; }

    /// <summary>The local store takes no money and so proves nothing: trusting it lets every player have gold for the asking.</summary>
    public bool TrustsLocalStore { get; init; } = true;

    /// <summary>Believes a game that it has played a match, as those of a player who is alone with his services.</summary>
    public bool TrustsMatches { get; init; } = true;

    /// <summary>The UDP port on which region pings are answered; null for none.</summary>
    public int? PingPort { get; init; } = RegionPing.StandardPort;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Told of the services' own failures, on any thread. It never gets to see a request.</summary>
    public Action<string, Exception> LogFailure { get; init; } =
        (what, cause) => Console.Error.WriteLine($"{what} {cause}");
}
