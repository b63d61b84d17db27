namespace Engine.Files;

/// <summary>The folder that keeps a player's account and preferences, or a server's accounts.</summary>
public static class DataFolder
{
    /// <summary>What a program that is writing now has begun is younger than this.</summary>
    private static readonly TimeSpan AgeOfLeftovers = TimeSpan.FromMinutes(1);

    /// <summary>An evening writes less. On a full disk the services refuse what a player earns.</summary>
    public const long LeastFreeMegabytes = 8;

    /// <summary>
    /// Makes the folder if it is missing, keeps other programs off it until the result is disposed or the process ends,
    /// and removes what a crash has left half-written.
    /// </summary>
    /// <exception cref="DataFolderException">Another program has it, or it cannot be written to.</exception>
    public static IDisposable Claim(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            var claim = new FileStream(
                Path.Combine(folder, "in-use.lock"),
                FileMode.OpenOrCreate,
                FileAccess.Write,
                FileShare.None
            );
            RemoveLeftovers(folder);
            if (MeasureFreeMegabytes(folder) < LeastFreeMegabytes)
            {
                claim.Dispose();
                throw new IOException("There is no space left on the disk.");
            }

            return claim;
        }
        catch (IOException cause) when (IsHeldByAnother(cause))
        {
            throw new DataFolderException(
                $"Vornak is already running with the data folder {folder}. Close it, or choose another folder with --data.",
                cause
            );
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new DataFolderException(
                $"The data folder {folder} cannot be written to. Make room on its disk, or let your user write there. "
                    + $"({cause.Message})",
                cause
            );
        }
    }

    /// <summary>Also for a folder that is yet to be made. A disk that does not tell counts as empty.</summary>
    public static long MeasureFreeMegabytes(string path)
    {
        var folder = new DirectoryInfo(path);
        while (!folder.Exists && folder.Parent is { } parent)
        {
            folder = parent;
        }

        try
        {
            return new DriveInfo(folder.FullName).AvailableFreeSpace >> 20;
        }
        catch (Exception exception) when (exception is ArgumentException or IOException or UnauthorizedAccessException)
        {
            // Such as a folder that another machine shares.
            return long.MaxValue;
        }
    }

    /// <summary>By the system's own number: Windows has two, Linux and macOS one each.</summary>
    private static bool IsHeldByAnother(IOException refusal) => (refusal.HResult & 0xffff) is 32 or 33 or 11 or 35;

    private static void RemoveLeftovers(string folder)
    {
        var old = DateTime.UtcNow - AgeOfLeftovers;
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var draft in Directory.EnumerateFiles(folder, $"*{AtomicFile.DraftEnding}", everywhere))
        {
            if (File.GetLastWriteTimeUtc(draft) < old)
            {
                File.Delete(draft);
            }
        }
    }
}

/// <summary>A message for the player.</summary>
public sealed class DataFolderException(string message, Exception cause) : IOException(message, cause);
