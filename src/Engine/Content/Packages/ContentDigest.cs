using System.IO.Hashing;

namespace Engine.Content.Packages;

/// <summary>Tells whether content has changed, many times faster than <see cref="ContentHash"/>, but can be deceived.</summary>
internal static class ContentDigest
{
    public static string Of(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(XxHash128.Hash(bytes));

    public static string Of(XxHash128 hash) => Convert.ToHexStringLower(hash.GetCurrentHash());
}
