namespace Engine.Content;

/// <summary>A folder with a catalogue and packages, as the baker leaves it.</summary>
public sealed class FolderSource(string folder)
{
    private const string StandardName = "packages";

    public string Folder { get; } = folder;

    internal string CataloguePath => Path.Combine(Folder, Catalogue.FileName);

    /// <summary>The "packages" beside the program or, in a working copy, in the nearest folder above it that has them.</summary>
    public static FolderSource BesideProgram()
    {
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above is not null; above = above.Parent)
        {
            var candidate = new FolderSource(Path.Combine(above.FullName, StandardName));
            if (File.Exists(candidate.CataloguePath))
            {
                return candidate;
            }
        }

        return new FolderSource(Path.Combine(AppContext.BaseDirectory, StandardName));
    }

    internal string PathOf(PackageInfo package) => Path.Combine(Folder, package.FileName);

    internal bool Has(PackageInfo package) => File.Exists(PathOf(package));

    internal Catalogue? ReadCatalogue() =>
        File.Exists(CataloguePath) ? Catalogue.Parse(File.ReadAllBytes(CataloguePath)) : null;
}
