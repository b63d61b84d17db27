namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Where log records are shipped. No build has a key in it: without both settings nothing leaves the machine.</summary>
public sealed class RemoteLogSettings
{
    /// <summary>The ingest service's scheme and host, from <c>VORNAK_LOG_HOST</c>.</summary>
    public Uri? Host { get; init; } =
        Uri.TryCreate(Environment.GetEnvironmentVariable("VORNAK_LOG_HOST"), UriKind.Absolute, out var host)
            ? host
            : null;

    /// <summary>The key that the log service wants, from <c>VORNAK_LOG_KEY</c>.</summary>
    public string? ApiKey { get; init; } = Environment.GetEnvironmentVariable("VORNAK_LOG_KEY");

    /// <summary>Null if shipping is off. The key never crosses a network in the clear.</summary>
    public Uri? LogEndpoint =>
        !string.IsNullOrEmpty(ApiKey) && Host is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }
            ? new Uri(Host, "/log/v1")
            : null;
}
