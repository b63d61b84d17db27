namespace Engine.Files;

/// <summary>
/// Replaces a file so that a crash, a full disk or another process finds the old content or the new, never half. A crash
/// can leave a draft behind, which <see cref="DataFolder.Claim"/> removes.
/// </summary>
public static class AtomicFile
{
    internal const string DraftEnding = ".draft";

    private const int Tries = 20;
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(25);

    public static void Write(string path, ReadOnlySpan<byte> content, bool ownerOnly = false)
    {
        var draft = CreateDraft(path, ownerOnly);
        try
        {
            using (var stream = File.OpenWrite(draft))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }

            Publish(draft, path);
        }
        finally
        {
            File.Delete(draft);
        }
    }

    /// <param name="write">Fills the empty file whose path it is given.</param>
    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte}, bool)"/>
    public static void Write(string path, Action<string> write, bool ownerOnly = false)
    {
        var draft = CreateDraft(path, ownerOnly);
        try
        {
            write(draft);
            using (var stream = File.OpenWrite(draft))
            {
                stream.Flush(flushToDisk: true);
            }

            Publish(draft, path);
        }
        finally
        {
            File.Delete(draft);
        }
    }

    private static string CreateDraft(string path, bool ownerOnly)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var draft = $"{path}.{Guid.NewGuid():N}{DraftEnding}";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };

        // On Windows a file has the rights of its folder, and a player's own folders are closed to others.
        if (ownerOnly && !OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        new FileStream(draft, options).Dispose();
        return draft;
    }

    /// <summary>Virus scanners and backups hold a file open for a moment, and Windows replaces none that is open.</summary>
    private static void Publish(string draft, string path)
    {
        for (var left = Tries; ; Thread.Sleep(Pause))
        {
            try
            {
                File.Move(draft, path, overwrite: true);
                return;
            }
            catch (Exception exception)
                when (exception is IOException or UnauthorizedAccessException && --left > 0 && File.Exists(draft)) { }
        }
    }
}
