using System.Security.Cryptography;
using System.Text;
using Engine;
using Engine.Files;

namespace Legacy.Streaming;

/// <summary>
/// The folder of content that comes with the program, and a cache of copies by path and version. The cache is a folder
/// beside the settings; a program that keeps everything in memory has it there.
/// </summary>
public sealed class PackagedContent
{
    private readonly Dictionary<string, byte[]> _inMemory = [];

    public static PackagedContent Current => Application.Current.Facility<PackagedContent>();

    public string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "older");

    /// <summary>Brings a file of the folder.</summary>
    public Func<string, Task<byte[]>> Read { get; set; } = path => File.ReadAllBytesAsync(path);

    /// <summary>Whether copies can be asked for.</summary>
    public bool IsReady => CacheFolder is not { } folder || Directory.CreateDirectory(folder).Exists;

    private static string? CacheFolder =>
        Application.Current.Device.DataFolder is { } folder ? Path.Combine(folder, "bundles") : null;

    public bool IsCached(string path, int version) =>
        CacheFolder is { } folder
            ? File.Exists(Path.Combine(folder, NameOf(path, version)))
            : _inMemory.ContainsKey(NameOf(path, version));

    public BundleRequest Request(string path) => new(ReadSafely(path));

    public BundleRequest CacheOrDownload(string path, int version) => new(Copy(path, version));

    private static string NameOf(string path, int version) =>
        $"{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path)))[..32]}.{version}";

    /// <summary>What it throws at once is an answer, too.</summary>
    private async Task<byte[]> ReadSafely(string path) => await Read(path);

    private async Task<byte[]> Copy(string path, int version)
    {
        var (folder, name) = (CacheFolder, NameOf(path, version));
        if (IsCached(path, version))
        {
            return folder is null ? _inMemory[name] : await File.ReadAllBytesAsync(Path.Combine(folder, name));
        }

        var bytes = await Read(path);
        if (folder is null)
        {
            _inMemory[name] = bytes;
        }
        else
        {
            AtomicFile.Write(Path.Combine(folder, name), bytes);
        }

        return bytes;
    }
}
