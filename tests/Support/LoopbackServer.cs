using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Support;

/// <summary>A real web server on this machine that writes down what it is asked and answers as the test says.</summary>
public sealed class LoopbackServer : IDisposable
{
    private readonly HttpListener _listener;

    /// <param name="answer">Gets each request, one at a time; without it everything is answered with 200.</param>
    public LoopbackServer(Action<Request, HttpListenerResponse>? answer = null)
    {
        (_listener, Address) = Listen();
        _ = Task.Run(() => ServeAsync(answer));
    }

    public Uri Address { get; }

    public ConcurrentQueue<Request> Requests { get; } = [];

    public void Dispose() => _listener.Abort();

    private static (HttpListener, Uri) Listen()
    {
        while (true)
        {
            Uri address;
            using (var probe = new TcpListener(IPAddress.Loopback, 0))
            {
                probe.Start();
                address = new Uri($"http://{probe.LocalEndpoint}/");
            }

            var listener = new HttpListener { Prefixes = { address.ToString() } };
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException)
            {
                // Another test took the port between the probe and now.
            }
        }
    }

    private async Task ServeAsync(Action<Request, HttpListenerResponse>? answer)
    {
        while (true)
        {
            var context = await _listener.GetContextAsync();
            var asked = context.Request;
            var request = new Request(
                asked.HttpMethod,
                asked.RawUrl!,
                asked.Headers.AllKeys.ToDictionary(name => name!, name => asked.Headers[name]!),
                await new StreamReader(asked.InputStream).ReadToEndAsync(),
                DateTime.UtcNow
            );
            Requests.Enqueue(request);
            answer?.Invoke(request, context.Response);
            context.Response.Close();
        }
    }

    public sealed record Request(
        string Method,
        string Path,
        Dictionary<string, string> Headers,
        string Body,
        DateTime Time
    );
}
