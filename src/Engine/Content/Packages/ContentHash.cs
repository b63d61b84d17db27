using System.Security.Cryptography;
using System.Text;

namespace Engine.Content.Packages;

/// <summary>The first half of SHA-256: names packages by their bytes, and content by its address.</summary>
internal static class ContentHash
{
    private const int Size = 16;

    public static string Of(ReadOnlySpan<byte> bytes) => Text(SHA256.HashData(bytes));

    public static string Of(Stream stream) => Text(SHA256.HashData(stream));

    public static string Of(IncrementalHash hash) => Text(hash.GetCurrentHash());

    public static IncrementalHash Begin() => IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    public static Guid IdOf(string name) => new(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, Size));

    private static string Text(byte[] hash) => Convert.ToHexStringLower(hash, 0, Size);
}
