using System.Security.Cryptography;

namespace Engine.Net;

/// <summary>How a client shows a host that it has been there before.</summary>
internal sealed class PlayerKey
{
    public const int Bytes = 16;
    public const int MostTokenBytes = 1024;

    private readonly byte[] _applicationSecret = RandomNumberGenerator.GetBytes(32);

    /// <summary>It differs from host to host, so that none can pose as the player before another.</summary>
    public byte[] For(byte[] hostKey, byte[]? secret) =>
        HMACSHA256.HashData(secret ?? _applicationSecret, hostKey)[..Bytes];
}
