using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services.Titles;

/// <summary>An operator's files, each in place of the title's own of the same path.</summary>
internal sealed class TitleFolder(string path)
{
    /// <summary>Differs once a file has come, gone or changed.</summary>
    public string Stamp =>
        string.Join('|', Find().Select(file => $"{file.FullName} {file.LastWriteTimeUtc.Ticks} {file.Length}"));

    /// <exception cref="ServicesException">A file is none of the title's, or no JSON.</exception>
    public TitleContent LayOver(TitleContent title)
    {
        var files = new Dictionary<string, string>(title.Files);
        foreach (var file in Find())
        {
            var name = Path.GetRelativePath(path, file.FullName).Replace('\\', '/');
            if (!files.ContainsKey(name) && name != TitleContent.RuntimeConfigFile)
            {
                throw new ServicesException(
                    $"The title has no {name}. It has:\n{string.Join('\n', title.Files.Keys.Append(TitleContent.RuntimeConfigFile).Order())}"
                );
            }

            files[name] = Read(file);
        }

        return new TitleContent(files);
    }

    private static string Read(FileInfo file)
    {
        try
        {
            var text = File.ReadAllText(file.FullName);
            JToken.Parse(text);
            return text;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException or JsonException)
        {
            throw new ServicesException($"{file.FullName} cannot be read as JSON. {cause.Message}", cause);
        }
    }

    private IEnumerable<FileInfo> Find()
    {
        try
        {
            return new DirectoryInfo(path)
                .GetFiles("*.json", SearchOption.AllDirectories)
                .OrderBy(file => file.FullName);
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new ServicesException($"The folder {path} cannot be read. {cause.Message}", cause);
        }
    }
}
