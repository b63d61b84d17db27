using System.Buffers;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using Engine.Content;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Files;

namespace Content.Baking;

/// <summary>Keeps the results of costly steps on disk. Any number of threads and processes may share one.</summary>
internal sealed class BakeCache(string folder)
{
    private const string InputPackage = "inputs";
    private const string ResultPackage = "result";
    private const int HashLength = 32;

    private readonly ConcurrentDictionary<string, Lazy<string>> _sourceHashes = new();

    /// <summary>In the folder that VORNAK_BAKE_CACHE names, or else among the build's artifacts.</summary>
    public static BakeCache Shared { get; } =
        new(
            Environment.GetEnvironmentVariable("VORNAK_BAKE_CACHE") is { Length: > 0 } chosen
                ? chosen
                : Repository.PathOf("artifacts/bake-cache")
        );

    /// <summary>The result of <paramref name="make"/>, which runs only if the inputs or the sources are new.</summary>
    /// <param name="name">Of the step; it begins the name of the file.</param>
    /// <param name="sources">The folders and files of the code that makes it, such as "src/Content/Lighting".</param>
    /// <param name="inputs">All else that it depends on, as any value that can be serialised; a tuple will do.</param>
    /// <param name="make">
    /// Gives a value that can be serialised. Assets that are among the inputs stay themselves in it; others are copied.
    /// </param>
    public T Get<T>(string name, IEnumerable<string> sources, object? inputs, Func<T> make)
    {
        var given = UnitSurvey.AllFrom(new Parcel { _value = inputs });
        var placement = new UnitPlacement();
        var key =
            $"{name} {typeof(T)} {PlacedUnit.DigestOf(Place(given, InputPackage, placement))} {string.Join(' ', sources.Select(HashOfSource))}";
        var path = Path.Combine(
            folder,
            $"{string.Concat(name.Where(char.IsAsciiLetterOrDigit))}-{ContentHash.IdOf(key):N}"
        );
        using var turn = TakeTurn(path);
        if (TryRead<T>(path, given, out var kept))
        {
            return kept;
        }

        var made = UnitSurvey.AllFrom(new Parcel { _value = make() }, root => !placement.Has(root));
        var writer = new UnitWriter();
        var units = Place(made, ResultPackage, placement).ConvertAll(unit => unit.Write(writer));
        var file = new PackageWriter(units).ToPlainFile();
        AtomicFile.Write(path, [.. Encoding.ASCII.GetBytes(ContentDigest.Of(file)), .. file]);

        // Read back, so that the first bake sees exactly what later ones will.
        return Unpack<T>(file, given);
    }

    /// <summary>Deletes the results that have been unused longest until the rest fits.</summary>
    public void Prune(long bytesToKeep)
    {
        var files = Directory.Exists(folder) ? new DirectoryInfo(folder).GetFiles() : [];

        // Asking whether one exists also notes its size, before another process can delete it.
        var results = files.Where(file => file is { Extension: "", Exists: true });
        foreach (var file in results.OrderByDescending(file => file.LastWriteTimeUtc))
        {
            bytesToKeep -= file.Length;
            if (bytesToKeep >= 0)
            {
                continue;
            }

            try
            {
                file.Delete();
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Windows keeps what another baker is reading; a later bake deletes it.
            }
        }
    }

    private static Guid IdOf(int index) => new(index, 0, 0, new byte[8]);

    private static List<PlacedUnit> Place(List<UnitSurvey> units, string package, UnitPlacement placement)
    {
        foreach (var (index, unit) in units.Index())
        {
            placement[unit.Root] = new UnitAddress(package, IdOf(index));
        }

        return units.ConvertAll(placement.Place);
    }

    private static T Unpack<T>(ReadOnlyMemory<byte> bytes, List<UnitSurvey> given)
    {
        var inputs = given
            .Index()
            .ToDictionary(
                each => new UnitAddress(InputPackage, IdOf(each.Index)),
                each => Unit.MembersOf(each.Item.Root)
            );
        var (file, root) = (new PackageFile(bytes), new UnitAddress(ResultPackage, IdOf(0)));
        var needed = UnitLoading.Needed(root, _ => file, inputs.GetValueOrDefault);
        var unpacked = new UnpackedUnit[needed.Count];
        Parallel.For(0, needed.Count, i => unpacked[i] = new UnpackedUnit(needed[i], file.Read(needed[i].Id)));
        var made = UnitLoading.Materialise(unpacked, inputs.GetValueOrDefault);
        return (T)((Parcel)made[root][0])._value!;
    }

    /// <summary>False for a result that is absent, damaged, or of types that have changed since.</summary>
    private static bool TryRead<T>(string path, List<UnitSurvey> given, [MaybeNullWhen(false)] out T value)
    {
        value = default;
        if (new FileInfo(path) is not { Exists: true, Length: > HashLength })
        {
            return false;
        }

        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            using IMemoryOwner<byte> file = new MappedFile(path);
            var (digest, content) = (file.Memory[..HashLength], file.Memory[HashLength..]);
            if (Encoding.ASCII.GetString(digest.Span) != ContentDigest.Of(content.Span))
            {
                return false;
            }

            value = Unpack<T>(content, given);
            return true;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException or ContentException)
        {
            return false;
        }
    }

    /// <summary>Waits while another thread or process makes the same result. The lock ends with its process.</summary>
    private FileStream TakeTurn(string path)
    {
        Directory.CreateDirectory(folder);
        for (var refusalsWithoutHolder = 0; ; Thread.Sleep(20))
        {
            try
            {
                return new FileStream(
                    $"{path}.lock",
                    FileMode.OpenOrCreate,
                    FileAccess.Write,
                    FileShare.None,
                    1,
                    FileOptions.DeleteOnClose
                );
            }
            catch (Exception exception)
                when (exception is IOException or UnauthorizedAccessException
                    && (File.Exists($"{path}.lock") || ++refusalsWithoutHolder < 100)
                )
            {
                // Somebody else has it, or had it a moment ago: Windows grants nobody a file that is being deleted.
            }
        }
    }

    private string HashOfSource(string source) =>
        _sourceHashes.GetOrAdd(source, static source => new(() => HashFiles(source))).Value;

    private static string HashFiles(string source)
    {
        using var hash = ContentHash.Begin();
        var compiled = CompiledSources.Under(source).ToList();
        foreach (var (path, hashOfText) in compiled.Count > 0 ? compiled : FilesIn(Repository.PathOf(source)))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(path));
            hash.AppendData(hashOfText);
        }

        return ContentHash.Of(hash);
    }

    private static IEnumerable<(string Path, byte[] Hash)> FilesIn(string folder) =>
        from file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        select (Path.GetRelativePath(folder, file), SHA256.HashData(File.ReadAllBytes(file)));

    /// <summary>Makes a unit of any value.</summary>
    private sealed class Parcel : DataAsset
    {
        [Serialized]
        internal object? _value;
    }
}
