using Services.Functions;

namespace Services.Titles;

/// <summary>The title as it is served, with its functions. Where an operator has a folder for it, it follows that folder.</summary>
internal sealed class ServedTitle
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    private readonly ServicesOptions _options;
    private readonly TitleContent _own;
    private readonly TitleFolder? _folder;
    private string? _stamp;
    private long _nextLook;

    private ServedTitle(ServicesOptions options)
    {
        (_options, _own) = (options, options.Title());
        _folder = options.TitleFolder is { } path ? new TitleFolder(path) : null;
        Current = new(_own, options.Functions(_own));
    }

    /// <summary>Replaced as a whole, so take it once for all that has to fit together.</summary>
    public Version Current { get; private set; }

    /// <exception cref="ServicesException">The operator's folder holds what cannot be served.</exception>
    public static async Task<ServedTitle> OpenAsync(ServicesOptions options)
    {
        var title = new ServedTitle(options);
        await title.FollowFolderAsync();
        return title;
    }

    /// <summary>Looks, now and then and in the background, whether the folder has changed. What cannot be served is logged.</summary>
    public void Refresh()
    {
        var (now, due) = (Environment.TickCount64, Interlocked.Read(ref _nextLook));
        if (_folder is null || now < due || Interlocked.CompareExchange(ref _nextLook, long.MaxValue, due) != due)
        {
            return;
        }

        _ = Task.Run(async () =>
        {
            try
            {
                await FollowFolderAsync();
            }
            catch (Exception problem)
            {
                _options.LogFailure("The changed title cannot be served; it stays as it was.", problem);
            }

            Interlocked.Exchange(ref _nextLook, Environment.TickCount64 + (long)Pause.TotalMilliseconds);
        });
    }

    private async Task FollowFolderAsync()
    {
        if (_folder is null || _folder.Stamp is var stamp && stamp == _stamp)
        {
            return;
        }

        // Noted first, so that one fault is not told again and again.
        _stamp = stamp;
        var content = _folder.LayOver(_own);
        var functions = _options.Functions(content);
        await functions.Ready;
        Current = new(content, functions);
    }

    public sealed record Version(TitleContent Content, CloudFunctions Functions);
}
