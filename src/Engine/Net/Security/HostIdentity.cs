using System.Security.Cryptography;

namespace Engine.Net;

/// <summary>The key with which a host proves to be the one that the directory named. It lasts for one session.</summary>
internal sealed class HostIdentity : IDisposable
{
    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    public HostIdentity() => PublicKey = _key.ExportSubjectPublicKeyInfo();

    public byte[] PublicKey { get; }

    /// <summary>
    /// With what a client knocks. The key is told by the directory alone, to those whom the session concerns, and by the host
    /// only to those who knock so: strangers cannot crowd them out, however many addresses they have.
    /// </summary>
    public static string PasswordFor(byte[] publicKey) => Convert.ToBase64String(SHA256.HashData(publicKey))[..20];

    public byte[] Sign(ReadOnlySpan<byte> transcript) => _key.SignData(transcript, HashAlgorithmName.SHA256);

    public void Dispose() => _key.Dispose();
}
