/*
 * Fetches small files into memory and packages into a cache folder. GetAsync and DownloadAsync
 * both go through RetryAsync, which gives each attempt its own time limit and turns the last
 * failure into a ContentException. A package passes from DownloadAsync to ResumeAsync, which
 * extends a .partial file through ReceiveAsync, checks its hash and only then renames it, so an
 * interrupted attempt leaves bytes for the next. Downloads of one package take turns.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;
using Engine.Content.Packages;

namespace Engine.Content;

/// <summary>A web server with a copy of the baker's folder, and the place on the device where its packages are kept.</summary>
public sealed class HttpSource(Uri server, string cacheFolder) : IDisposable
{
    private const int LargestCatalogue = 64 * 1024 * 1024;

    /// <summary>
    /// The limit applies to bodies buffered whole, as in GetAsync; packages are streamed and may be
    /// larger.
    /// </summary>
    private readonly HttpClient _client = new() { MaxResponseContentBufferSize = LargestCatalogue };
    private readonly ConcurrentDictionary<string, SemaphoreSlim> _turns = new();

    /// <summary>How often a transfer is tried before it fails.</summary>
    public int Attempts { get; init; } = 3;

    /// <summary>Real time between two attempts.</summary>
    public TimeSpan Pause { get; init; } = TimeSpan.FromSeconds(0.5);

    /// <summary>Real time after which a silent server counts as a failed attempt.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(30);

    internal FolderSource Cache { get; } = new(cacheFolder);

    public void Dispose() => _client.Dispose();

    internal string AddressOf(string file) => $"{server.AbsoluteUri.TrimEnd('/')}/{file}";

    internal async Task<byte[]> GetAsync(string address, CancellationToken cancellation)
    {
        byte[] body = [];
        await RetryAsync(
            address,
            async limit => body = await _client.GetByteArrayAsync(address, limit.Token),
            cancellation
        );
        return body;
    }

    internal async Task DownloadAsync(
        PackageInfo package,
        string address,
        Action<long> report,
        CancellationToken cancellation
    )
    {
        var turn = _turns.GetOrAdd(package.FileName, static _ => new SemaphoreSlim(1));
        // Waits outside the try, so a caller cancelled here does not release a turn it never took.
        await turn.WaitAsync(cancellation);
        try
        {
            // Whoever waited may find the package already fetched by the previous holder.
            if (!Cache.Has(package))
            {
                await RetryAsync(address, limit => ResumeAsync(package, address, report, limit), cancellation);
                DropOtherVersions(package);
            }
        }
        finally
        {
            turn.Release();
        }
    }

    /// <summary>
    /// With the defaults, a server that never answers fails after three limits of 30 s and two
    /// pauses of 0.5 s, 91 s in all.
    /// </summary>
    private async Task RetryAsync(
        string address,
        Func<CancellationTokenSource, Task> attempt,
        CancellationToken cancellation
    )
    {
        for (var count = 1; ; count++)
        {
            using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
            limit.CancelAfter(Patience);
            try
            {
                await attempt(limit);
                return;
            }
            catch (Exception fault)
                when (fault is HttpRequestException or IOException or InvalidDataException or OperationCanceledException
                )
            {
                // The caller's own cancellation leaves here; otherwise the limit ran out, which
                // counts as a failed attempt.
                cancellation.ThrowIfCancellationRequested();
                if (count >= Attempts)
                {
                    var reason = fault is OperationCanceledException ? "the server is silent." : fault.Message;
                    throw new ContentException($"{address} could not be fetched in {count} attempts: {reason}", fault);
                }
            }

            await Task.Delay(Pause, cancellation);
        }
    }

    private async Task ResumeAsync(
        PackageInfo package,
        string address,
        Action<long> report,
        CancellationTokenSource limit
    )
    {
        Directory.CreateDirectory(Cache.Folder);
        var partial = $"{Cache.PathOf(package)}.partial";
        await using (var file = new FileStream(partial, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None))
        {
            // A partial file already at full size goes straight to the hash check without a
            // request.
            if (file.Length < package.Size)
            {
                await ReceiveAsync(file, package.Size, address, report, limit);
            }

            file.Position = 0;
            if (ContentHash.Of(file) != package.Hash)
            {
                // Emptied because resuming would keep the wrong bytes.
                file.SetLength(0);
                throw new InvalidDataException("what came is not what the catalogue lists.");
            }
        }

        // Comes after the stream is closed, since it was opened without sharing.
        File.Move(partial, Cache.PathOf(package), overwrite: true);
    }

    private async Task ReceiveAsync(
        FileStream file,
        long size,
        string address,
        Action<long> report,
        CancellationTokenSource limit
    )
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, address);
        request.Headers.Range = file.Length > 0 ? new RangeHeaderValue(file.Length, null) : null;
        using var response = await _client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        // A 206 answer continues the file. A 200 carries the whole body, so writing restarts at 0;
        // after a 416, EnsureSuccessStatusCode throws and the next attempt asks without a range.
        if (response.StatusCode is HttpStatusCode.OK or HttpStatusCode.RequestedRangeNotSatisfiable)
        {
            file.SetLength(0);
        }

        await using var body = await response.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(limit.Token);
        var buffer = new byte[64 * 1024];
        // Each chunk renews the limit, so Patience bounds silence, not the whole transfer.
        for (file.Position = file.Length; file.Position < size; limit.CancelAfter(Patience))
        {
            // With 100,000 of 150,000 bytes present, 50,000 are wanted, less than the buffer's
            // 65,536.
            var wanted = buffer.AsMemory(0, (int)Math.Min(buffer.Length, size - file.Position));
            // A body that ends early throws an EndOfStreamException, which is an IOException, so
            // RetryAsync resumes from what was written.
            file.Write(buffer, 0, await body.ReadAtLeastAsync(wanted, 1, cancellationToken: limit.Token));
            // Reports the total so far, not the increment; it drops if the file restarts.
            report(file.Position);
        }
    }

    private void DropOtherVersions(PackageInfo package)
    {
        foreach (var path in Directory.GetFiles(Cache.Folder, $"{package.Name}_*{PackageInfo.Extension}*"))
        {
            if (Path.GetFileName(path) != package.FileName)
            {
                File.Delete(path);
            }
        }
    }
}
