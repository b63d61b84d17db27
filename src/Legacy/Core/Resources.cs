using System.Reflection;
using Engine;
using Engine.Content;

namespace Legacy;

/// <summary>
/// What the older generation finds by a path such as "Settings/DefaultControls": the files of this project's folder
/// Resources as texts, and whatever a scene adds.
/// </summary>
public sealed class Resources
{
    private readonly Dictionary<string, object> _byPath = [];

    public static Resources Current => Application.Current.Facility<Resources>();

    /// <summary>Takes the place of what had that path.</summary>
    public void Add(string path, object asset) => _byPath[path] = asset;

    /// <summary>The text of a file or of a text asset, or null.</summary>
    public string? LoadText(string path) => Load<TextAsset>(path)?.Text;

    public T? Load<T>(string path)
        where T : class
    {
        if (!_byPath.TryGetValue(path, out var asset) && ReadFile(path) is { } bytes)
        {
            _byPath[path] = asset = new TextAsset(bytes) { Name = Path.GetFileName(path) };
        }

        return asset as T;
    }

    /// <summary>As <see cref="Load"/>, for those who wait for it. What takes long may put its way here.</summary>
    public Func<string, Task> Delay { get; set; } = _ => Task.CompletedTask;

    public async Task<T?> LoadAsync<T>(string path)
        where T : class
    {
        await Delay(path);
        return Load<T>(path);
    }

    /// <summary>Those of a type that a scene has added below a folder.</summary>
    public List<T> LoadAll<T>(string folder)
        where T : class =>
        [.. _byPath.Where(entry => entry.Key.StartsWith($"{folder}/")).Select(entry => entry.Value).OfType<T>()];

    private static byte[]? ReadFile(string path)
    {
        using var file = Assembly.GetExecutingAssembly().GetManifestResourceStream(path);
        if (file is null)
        {
            return null;
        }

        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }
}
