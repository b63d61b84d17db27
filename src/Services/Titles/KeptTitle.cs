using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using BackendData;
using Engine.Files;
using RadazUvodarIderezi.Shared.Utils;

namespace Services.Titles;

/// <summary>This build's title as an earlier start wrote it down, which is read many times faster than it is made.</summary>
internal static class KeptTitle
{
    private static readonly string Build =
        $"{typeof(TitleFiles).Module.ModuleVersionId} {typeof(GameVersion).Module.ModuleVersionId}";

    /// <summary>The title's files by their paths.</summary>
    /// <param name="path">Where they are kept. Whatever is wrong with that file, it is written anew.</param>
    public static Dictionary<string, string> Open(string path)
    {
        if (TryRead(path) is { } kept)
        {
            return kept;
        }

        var files = TitleFiles.Create(TitleContent.StandardId);
        var text = string.Join('\n', files.SelectMany(file => new[] { file.Key, file.Value }));
        try
        {
            AtomicFile.Write(path, Encoding.UTF8.GetBytes($"{LabelOf(text)}\n{text}"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The next start makes them again.
        }

        return files;
    }

    private static Dictionary<string, string>? TryRead(string path)
    {
        try
        {
            return File.ReadAllText(path).Split('\n', 2) is [var label, var text] && label == LabelOf(text)
                ? text.Split('\n').Chunk(2).ToDictionary(file => file[0], file => file[1])
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static string LabelOf(string text) =>
        $"{Build} {Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(text.AsSpan())))}";
}
