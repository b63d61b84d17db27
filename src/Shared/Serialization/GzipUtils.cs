using System.IO.Compression;
using System.Text;

namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>The stored form of compressed save data: UTF-8 with a byte-order mark, gzip, Base64, quotes.</summary>
public static class GzipUtils
{
    /// <summary>Other players' save data is unpacked too, and a few kilobytes of gzip can hold gigabytes.</summary>
    private const int MostCharacters = 16 << 20;

    public static byte[] Zip(string uncompressed)
    {
        var output = new MemoryStream();
        using (var gzip = new GZipStream(output, CompressionLevel.Optimal))
        {
            gzip.Write(Encoding.UTF8.Preamble);
            gzip.Write(Encoding.UTF8.GetBytes(uncompressed));
        }

        return output.ToArray();
    }

    /// <exception cref="InvalidDataException">It is no gzip, or holds more than <paramref name="mostCharacters"/>.</exception>
    public static string Unzip(byte[] compressed, int mostCharacters = MostCharacters)
    {
        using var reader = new StreamReader(new GZipStream(new MemoryStream(compressed), CompressionMode.Decompress));
        var text = new StringBuilder();
        Span<char> chunk = stackalloc char[4096];
        while (reader.Read(chunk) is > 0 and var count)
        {
            if (text.Append(chunk[..count]).Length > mostCharacters)
            {
                throw new InvalidDataException($"The data unpacks to more than {mostCharacters} characters.");
            }
        }

        return text.ToString();
    }

    public static string ZipToBase64(string uncompressed) => Convert.ToBase64String(Zip(uncompressed));

    public static string UnzipFromBase64(string compressed, int mostCharacters = MostCharacters) =>
        Unzip(Convert.FromBase64String(compressed), mostCharacters);

    public static string ZipToBase64JsonString(string uncompressed) => $"\"{ZipToBase64(uncompressed)}\"";

    public static string UnzipFromBase64JsonString(string compressed, int mostCharacters = MostCharacters) =>
        UnzipFromBase64(compressed[1..^1], mostCharacters);
}
