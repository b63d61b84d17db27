using Engine;

namespace Legacy.Online.Web;

/// <summary>An application's way into the web. Certificates are checked as the system does it.</summary>
public sealed class WebRequests : IDisposable
{
    private const int LargestAnswer = 16 * 1024 * 1024;

    private HttpClient? _client;

    public static WebRequests Current => Application.Current.Facility<WebRequests>();

    /// <summary>What carries the requests; a test puts a service of its own in its place before the first of them.</summary>
    public HttpMessageHandler Handler { get; set; } = new SocketsHttpHandler { AllowAutoRedirect = false };

    internal HttpClient Client => _client ??= new HttpClient(Handler) { MaxResponseContentBufferSize = LargestAnswer };

    public void Dispose()
    {
        _client?.Dispose();
        Handler.Dispose();
    }
}
