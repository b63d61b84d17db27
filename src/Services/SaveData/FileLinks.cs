using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Services.SaveData;

/// <summary>What the address of a file allows.</summary>
/// <param name="Account">The owner's row.</param>
/// <param name="Name">The file.</param>
/// <param name="Upload">The profile version at which the upload began; null for reading.</param>
/// <param name="Expires">When the address stops working.</param>
internal sealed record FileLink(long Account, string Name, int? Upload, DateTime Expires);

/// <summary>Signs links with a key that lives and dies with the process, so that an address is all that a transfer needs.</summary>
internal sealed class FileLinks
{
    private const int SignatureLength = HMACSHA256.HashSizeInBytes;

    private readonly byte[] _key = RandomNumberGenerator.GetBytes(32);

    public string Write(FileLink link)
    {
        var content = Encoding.UTF8.GetBytes(WireJson.Write(link));
        return Base64Url.EncodeToString([.. HMACSHA256.HashData(_key, content), .. content]);
    }

    public FileLink? Read(string text)
    {
        if (!Base64Url.IsValid(text, out var length) || length <= SignatureLength)
        {
            return null;
        }

        var bytes = Base64Url.DecodeFromChars(text).AsSpan();
        var content = bytes[SignatureLength..];
        return CryptographicOperations.FixedTimeEquals(bytes[..SignatureLength], HMACSHA256.HashData(_key, content))
            ? WireJson.Read<FileLink>(Encoding.UTF8.GetString(content))
            : null;
    }
}
