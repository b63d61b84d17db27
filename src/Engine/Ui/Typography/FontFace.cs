using Engine.Content;

namespace Engine.Ui;

/// <summary>The bytes of one OpenType font. Nothing is parsed until a text needs it.</summary>
public sealed class FontFace : DataAsset
{
    [field: Serialized]
    public byte[] Data { get; init; } = [];

    /// <summary>Which font of a collection.</summary>
    [field: Serialized]
    public int Index { get; init; }

    internal Shaper Shaper => field ??= new Shaper(Data, Index);

    /// <summary>Reads a font that the system has installed; the error names the package that brings it.</summary>
    public static FontFace FromSystem(string fileName, string package)
    {
        string[] folders =
        [
            "/usr/share/fonts",
            "/usr/local/share/fonts",
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
        ];
        var path =
            folders
                .Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, fileName, SearchOption.AllDirectories))
                .FirstOrDefault()
            ?? throw new FileNotFoundException(
                $"The font '{fileName}' is not among the system's fonts. Install the package '{package}' and try again."
            );
        return new FontFace { Name = Path.GetFileNameWithoutExtension(fileName), Data = File.ReadAllBytes(path) };
    }
}
