/*
 * Turns paths into ones relative to a root, and creates directories that are missing.
 */
namespace RadazUvodarIderezi.Scripts.Core;

public static class PathUtils
{
    /// <summary>The absolute path with forward slashes and without <paramref name="root"/>.</summary>
    public static string GetRelativePath(string root, string path)
    {
        // The closing slash keeps /a/b from matching /a/bc.
        var prefix = root.Replace('\\', '/').TrimEnd('/') + '/';
        var full = Path.GetFullPath(path).Replace('\\', '/');
        // A path outside the root, or differing from it in case, comes back absolute.
        return full.StartsWith(prefix, StringComparison.Ordinal) ? full[prefix.Length..] : full;
    }

    public static string GetProjectRelativePath(string path) => GetRelativePath(Environment.CurrentDirectory, path);

    public static string GetWorkspaceRelativePath(string path) =>
        GetRelativePath(Environment.GetEnvironmentVariable("WORKSPACE") ?? Path.GetFullPath(".."), path);

    /// <summary>
    /// Made absolute first, since a bare file name has no directory part to create.
    /// </summary>
    public static void EnsureParentDirectoryExists(string path) =>
        EnsureDirectoryExists(Path.GetDirectoryName(Path.GetFullPath(path))!);

    public static void EnsureDirectoryExists(string path) => Directory.CreateDirectory(path);
}
