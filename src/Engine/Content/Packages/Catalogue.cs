using System.Collections.Concurrent;
using Engine.Content.Packages;

namespace Engine.Content;

/// <summary>The table of contents of one bake.</summary>
public sealed class Catalogue
{
    /// <summary>Beside the packages, with a file of the same name that ends in ".hash" and holds <see cref="Hash"/>.</summary>
    public const string FileName = "catalog_1.json";

    private readonly Dictionary<string, PackageInfo> _packages;
    private readonly Dictionary<string, CatalogueEntry> _byKey;
    private readonly ConcurrentDictionary<string, PackageInfo[]> _needs = new();

    private Catalogue(byte[] json)
    {
        (Packages, Entries) = CatalogueJson.Read(json);
        Hash = ContentHash.Of(json);
        _byKey = new(2 * Entries.Count);
        _packages = Packages.ToDictionary(package => package.Name);
        foreach (var entry in Entries)
        {
            _byKey[entry.Address] = _byKey[entry.Guid] = entry;
        }

        var named = Packages.SelectMany(package => package.Dependencies).Concat(Entries.Select(entry => entry.Package));
        if (named.FirstOrDefault(name => !_packages.ContainsKey(name)) is { } unlisted)
        {
            throw new InvalidDataException($"the package '{unlisted}' is needed and not listed.");
        }

        if (Packages.FirstOrDefault(each => !PackageInfo.IsValidName(each.Name + each.Hash)) is { } misnamed)
        {
            throw new InvalidDataException($"'{misnamed.FileName}' is no name for a package.");
        }
    }

    public string Hash { get; }
    public IReadOnlyList<PackageInfo> Packages { get; }
    public IReadOnlyList<CatalogueEntry> Entries { get; }

    /// <exception cref="ContentException">It is damaged.</exception>
    public static Catalogue Parse(byte[] json)
    {
        try
        {
            return new Catalogue(json);
        }
        catch (Exception exception) when (CatalogueJson.IsDamage(exception))
        {
            throw new ContentException($"The content catalogue is damaged: {exception.Message}", exception);
        }
    }

    public CatalogueEntry? Find(ContentKey key) => _byKey.GetValueOrDefault(key.Text ?? "");

    /// <summary>Every package that any of the keys needs, directly or not, once. An unknown key needs none.</summary>
    public List<PackageInfo> PackagesOf(params IEnumerable<ContentKey> keys) =>
        [
            .. keys.Select(Find)
                .OfType<CatalogueEntry>()
                .Select(entry => entry.Package)
                .Distinct()
                .SelectMany(package => _needs.GetOrAdd(package, CollectFrom))
                .DistinctBy(package => package.Name),
        ];

    private PackageInfo[] CollectFrom(string name)
    {
        // Not by recursion, since other people's services can offer a chain of any length.
        var (needed, names) = (new List<PackageInfo> { _packages[name] }, new HashSet<string> { name });
        for (var next = 0; next < needed.Count; next++)
        {
            needed.AddRange(needed[next].Dependencies.Where(names.Add).Select(dependency => _packages[dependency]));
        }

        return [.. needed];
    }
}
