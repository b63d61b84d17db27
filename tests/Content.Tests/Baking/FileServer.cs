/*
 * Answers HTTP requests for the files of a folder, one connection after another, on a background
 * task that the constructor starts. Each request is noted with its start offset before it is
 * answered, and a queued mishap may alter the body of a package.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Content.Tests.Baking;

/// <summary>Serves a folder on loopback, with ranges, and with the mishaps that a test queues for its packages.</summary>
internal sealed class FileServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port; Address reads the real one once the listener has
    /// started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public FileServer(string folder)
    {
        _listener.Start();
        Task.Run(() => Serve(folder));
    }

    public Uri Address => new($"http://{_listener.LocalEndpoint}/content");

    /// <summary>Each changes the body of one answer; a shorter body breaks the connection there.</summary>
    public ConcurrentQueue<Func<byte[], byte[]>> Mishaps { get; } = [];

    public ConcurrentQueue<(string Path, int From)> Requests { get; } = [];

    public void Dispose() => _listener.Dispose();

    private async Task Serve(string folder)
    {
        while (true)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            var reader = new StreamReader(client.GetStream());
            var (path, from) = ((await reader.ReadLineAsync())!.Split(' ')[1], 0);
            while (await reader.ReadLineAsync() is { Length: > 0 } header)
            {
                // A header such as Range: bytes=40000- splits at = and - into parts of which the
                // second is 40000. Without the header the answer starts at 0.
                from = header.StartsWith("Range") ? int.Parse(header.Split('=', '-')[1]) : from;
            }

            Requests.Enqueue((path, from));
            // Only the file name counts, so rewritten paths with other folders find the same file.
            var body = File.ReadAllBytes(Path.Combine(folder, Path.GetFileName(path)))[from..];
            // The length is fixed before a mishap changes the body. A shortened body thus ends
            // before the promised length when the connection closes.
            var head =
                $"HTTP/1.1 {(from > 0 ? 206 : 200)} OK\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
            body = path.EndsWith(".bundle") && Mishaps.TryDequeue(out var mishap) ? mishap(body) : body;
            await client.GetStream().WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. body]);
        }
    }
}
