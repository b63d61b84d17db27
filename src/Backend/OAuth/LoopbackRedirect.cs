/*
 * Runs a tiny web server on the loopback address, to catch the query with which a sign-in page
 * sends the browser back. The constructor binds a port, builds Url and starts accepting in the
 * background; the caller then gives Url to the sign-in page. Each connection is answered on its
 * own: a GET for the path with a query goes to the callback and gets the farewell page, anything
 * else gets a 404. Disposing closes the port and so ends the accept loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Backend.OAuth;

/// <summary>A port on this machine to which the browser returns from a sign-in page (RFC 8252, section 7.3).</summary>
public sealed class LoopbackRedirect : IDisposable
{
    /// <summary>
    /// In bytes. Reading stops at 16,384 even if the head has not ended.
    /// </summary>
    private const int LongestRequest = 16 * 1024;
    /// <summary>
    /// For one connection, reading and answering together.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>
    /// Port 0 lets the system pick a free one, which is known only once the listener has started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Action<string> _received;
    private readonly string _page;

    /// <param name="received">Gets the query of each request for the path, on any thread.</param>
    public LoopbackRedirect(string path, string farewell, Action<string> received)
    {
        // May run more than once and on several threads at a time, as a browser can repeat the
        // request.
        _received = received;
        _page =
            "<!doctype html><meta charset=utf-8><title>Vornak</title>"
            + "<body style='background:#0d1118;color:#e8e4da;font:1.4em sans-serif;text-align:center;margin-top:30vh'>"
            + WebUtility.HtmlEncode(farewell);
        _listener.Start();
        Url = new Uri($"http://{_listener.LocalEndpoint}{path}");
        // Last, because the answers use the callback, the page and Url.
        _ = Task.Run(AcceptAsync);
    }

    public Uri Url { get; }

    /// <summary>
    /// Makes the waiting accept throw, which ends the loop. Connections already accepted are still
    /// answered.
    /// </summary>
    public void Dispose() => _listener.Dispose();

    private async Task AcceptAsync()
    {
        try
        {
            while (true)
            {
                // Side by side, since browsers open spare connections on which they never say anything.
                _ = AnswerAsync(await _listener.AcceptTcpClientAsync());
            }
        }
        catch (Exception exception) when (exception is SocketException or InvalidOperationException)
        {
            // The port has been closed.
        }
    }

    private async Task AnswerAsync(TcpClient browser)
    {
        using var connection = browser;
        using var limit = new CancellationTokenSource(Patience);
        try
        {
            var stream = browser.GetStream();
            var query = QueryOf(await ReadHeadAsync(stream, limit.Token));
            var (status, page) = query is null ? ("404 Not Found", "") : ("200 OK", _page);
            if (query is not null)
            {
                // Called before the answer is written, so the query arrives even if the browser
                // leaves early, and a slow callback holds up the page. The callback may dispose
                // this object, since the connection has its own socket.
                _received(query);
            }

            // The length is in UTF-8 bytes, not characters: a Cyrillic letter is one character but
            // two bytes, and a count too low would cut the page short.
            var answer =
                $"HTTP/1.1 {status}\r\nContent-Type: text/html; charset=utf-8\r\nCache-Control: no-store\r\n"
                + $"Content-Length: {Encoding.UTF8.GetByteCount(page)}\r\nConnection: close\r\n\r\n{page}";
            await stream.WriteAsync(Encoding.UTF8.GetBytes(answer), limit.Token);
        }
        catch (Exception exception) when (exception is IOException or OperationCanceledException)
        {
            // The browser has gone or kept silent; it may come again.
        }
    }

    private static async Task<string> ReadHeadAsync(Stream stream, CancellationToken cancellation)
    {
        var head = new byte[LongestRequest];
        var length = 0;
        while (length < head.Length && head.AsSpan(0, length).IndexOf("\r\n\r\n"u8) < 0)
        {
            // Asks for at least one byte, so a browser that closes early causes an
            // EndOfStreamException, an IOException that AnswerAsync catches, instead of an endless
            // loop of empty reads.
            length += await stream.ReadAtLeastAsync(head.AsMemory(length), 1, cancellationToken: cancellation);
        }

        return Encoding.ASCII.GetString(head, 0, length);
    }

    /// <summary>
    /// For the path /back, "GET /back?code=a HTTP/1.1" gives "code=a", still percent-encoded and
    /// without the question mark. Another method, another path or a target with no question mark
    /// gives null.
    /// </summary>
    private string? QueryOf(string head) =>
        head.Split(' ', 3) is ["GET", var target, _]
        && target.Split('?', 2) is [var path, var query]
        && path == Url.AbsolutePath
            ? query
            : null;
}
