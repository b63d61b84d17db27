using System.Security.Cryptography;

namespace Engine.Net;

/// <summary>The key with which a host proves to be the one that the directory named. It lasts for one session.</summary>
internal sealed class HostIdentity : IDisposable
{
    private readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    public HostIdentity() => PublicKey = _key.ExportSubjectPublicKeyInfo();

    public byte[] PublicKey { get; }

    public byte[] Sign(ReadOnlySpan<byte> transcript) => _key.SignData(transcript, HashAlgorithmName.SHA256);

    public void Dispose() => _key.Dispose();
}
