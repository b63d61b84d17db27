using System.Collections.Concurrent;
using Engine.Content.Packages;

namespace Engine.Content;

/// <summary>A folder with a catalogue and packages, as the baker leaves it.</summary>
public sealed class FolderSource(string folder)
{
    private const string StandardName = "packages";

    private readonly ConcurrentDictionary<string, Lazy<PackageFile>> _open = new();
    private Catalogue? _catalogue;

    public string Folder { get; } = folder;

    /// <summary>
    /// Whether the applications that are given this source share what one has read: packages stay open, and their large
    /// arrays are the same everywhere. A process that starts hundreds, as tests do, is spared most of its work.
    /// </summary>
    public bool IsShared { get; init; }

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

    internal Catalogue? ReadCatalogue()
    {
        var catalogue =
            _catalogue ?? (File.Exists(CataloguePath) ? Catalogue.Parse(File.ReadAllBytes(CataloguePath)) : null);
        _catalogue = IsShared ? catalogue : null;
        return catalogue;
    }

    /// <exception cref="ContentException">Its bytes are not those that the catalogue lists.</exception>
    internal PackageFile Open(PackageInfo package) =>
        IsShared ? _open.GetOrAdd(package.FileName, _ => new(() => Read(package))).Value : Read(package);

    private PackageFile Read(PackageInfo package)
    {
        var bytes = File.ReadAllBytes(PathOf(package));
        return ContentHash.Of(bytes) == package.Hash
            ? new PackageFile(bytes, IsShared)
            : throw new ContentException(
                $"The package '{PathOf(package)}' is damaged: its hash is not the catalogue's."
            );
    }
}
