using System.Text;
using Engine.Content.Packages;

namespace Engine.Content;

public sealed partial class ContentStore : IDisposable
{
    private Shelf? _shelf;

    /// <summary>The content that came with the program.</summary>
    public FolderSource Local
    {
        get => field ??= FolderSource.BesideProgram();
        set;
    }

    /// <summary>Where newer catalogues and the packages that <see cref="Local"/> lacks come from. The store disposes it.</summary>
    public HttpSource? Remote { get; set; }

    /// <summary>
    /// Sees every web address before it is fetched: "…/catalog_1.json", "…/catalog_1.hash", "…/Name.bundle". A package's
    /// that it leaves as it is gets the hash that the catalogue lists: "…/Name_hash.bundle".
    /// </summary>
    public Func<string, string>? RewriteAddress { get; set; }

    public Catalogue Catalogue =>
        _shelf?.Catalogue ?? throw new InvalidOperationException("The content store has not been initialised.");

    /// <summary>Reads the local catalogue, or with none the server's. It may be called again, also after a failure.</summary>
    public async Task InitialiseAsync()
    {
        if (_shelf is null)
        {
            var catalogue = Local.ReadCatalogue() ?? (Remote is null ? null : await FetchCatalogueAsync(default));
            _shelf ??= Shelve(catalogue);
        }
    }

    public async Task<bool> HasCatalogueUpdateAsync(CancellationToken cancellation = default)
    {
        await InitialiseAsync();
        return Remote is not null
            && Encoding
                .UTF8.GetString(await FetchAsync(Path.ChangeExtension(Catalogue.FileName, "hash"), cancellation))
                .Trim() != Catalogue.Hash;
    }

    /// <summary>Later loads follow the server's catalogue; what is loaded stays as it is.</summary>
    public async Task UpdateCatalogueAsync(CancellationToken cancellation = default)
    {
        var catalogue = await FetchCatalogueAsync(cancellation);
        if (catalogue.Hash != _shelf?.Catalogue.Hash)
        {
            _shelf = Shelve(catalogue);
        }
    }

    /// <summary>Bytes to fetch; 0 if it is on the device.</summary>
    public long DownloadSize(PackageInfo package) => SourceOf(package) is null ? package.Size : 0;

    /// <summary>Starts to bring a package to the device; one that is there has succeeded at once.</summary>
    public PackageDownload Download(PackageInfo package) =>
        new(package.Size, (report, cancellation) => FetchAsync(package, report, cancellation));

    public void Dispose() => Remote?.Dispose();

    private Shelf Shelve(Catalogue? catalogue) =>
        new(
            catalogue
                ?? throw new ContentException($"There is no content in '{Local.Folder}'. Building the game bakes it."),
            Open
        );

    private FolderSource? SourceOf(PackageInfo package) =>
        Local.Has(package) ? Local
        : Remote?.Cache.Has(package) == true ? Remote.Cache
        : null;

    private ContentException Missing(PackageInfo package) =>
        new($"The package '{package.FileName}' is missing from '{Local.Folder}'.");

    private PackageFile Open(PackageInfo package)
    {
        var source = SourceOf(package) ?? throw Missing(package);
        try
        {
            return source.Open(package);
        }
        catch (ContentException) when (source != Local)
        {
            // The next load then fetches it anew.
            File.Delete(source.PathOf(package));
            throw;
        }
    }

    private Task FetchAsync(PackageInfo package, Action<long> report, CancellationToken cancellation)
    {
        if (SourceOf(package) is not null)
        {
            return Task.CompletedTask;
        }

        if (Remote is not { } remote)
        {
            return Task.FromException(Missing(package));
        }

        var plain = remote.AddressOf(package.Name + PackageInfo.Extension);
        var address =
            RewriteAddress?.Invoke(plain) is { } other && other != plain ? other : remote.AddressOf(package.FileName);
        return Task.Run(() => remote.DownloadAsync(package, address, report, cancellation), cancellation);
    }

    private async Task<Catalogue> FetchCatalogueAsync(CancellationToken cancellation) =>
        Catalogue.Parse(await FetchAsync(Catalogue.FileName, cancellation));

    private Task<byte[]> FetchAsync(string file, CancellationToken cancellation)
    {
        var remote = Remote ?? throw new InvalidOperationException("The content store has no server.");
        var address = remote.AddressOf(file);
        return remote.GetAsync(RewriteAddress?.Invoke(address) ?? address, cancellation);
    }
}
