using System.Security.Cryptography;

namespace Engine.Net;

/// <summary>
/// One side of an ephemeral ECDH exchange on P-256. The host signs both halves with its identity, and the keys of
/// the two directions are derived from the secret and all that was said, with HKDF.
/// </summary>
internal sealed class Handshake : IDisposable
{
    private const int KeyBytes = 91;
    private const int SignatureBytes = 64;

    private readonly ECDiffieHellman _own = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);

    /// <summary>Opens every greeting. Peers that would not understand each other differ here.</summary>
    private static ReadOnlySpan<byte> Protocol => "vornak/1"u8;

    public byte[] Greeting => field ??= [.. Protocol, .. _own.ExportSubjectPublicKeyInfo()];

    /// <summary>The host's side; null if the greeting is none.</summary>
    public static (byte[] Answer, PacketCipher Cipher)? Answer(ReadOnlySpan<byte> greeting, HostIdentity identity)
    {
        if (greeting.Length != Protocol.Length + KeyBytes || !greeting.StartsWith(Protocol))
        {
            return null;
        }

        using var handshake = new Handshake();
        byte[] keys = [.. identity.PublicKey, .. handshake._own.ExportSubjectPublicKeyInfo()];
        byte[] transcript = [.. greeting, .. keys];
        return handshake.Agree(greeting[Protocol.Length..], transcript, isHost: true) is { } cipher
            ? ([.. keys, .. identity.Sign(transcript)], cipher)
            : null;
    }

    /// <summary>The client's side; null unless the answer is signed by <paramref name="expectedHost"/>.</summary>
    public PacketCipher? Accept(ReadOnlySpan<byte> answer, byte[] expectedHost)
    {
        if (answer.Length != 2 * KeyBytes + SignatureBytes || !answer[..KeyBytes].SequenceEqual(expectedHost))
        {
            return null;
        }

        byte[] transcript = [.. Greeting, .. answer[..^SignatureBytes]];
        return IsSigned(answer[..KeyBytes], transcript, answer[^SignatureBytes..])
            ? Agree(answer.Slice(KeyBytes, KeyBytes), transcript, isHost: false)
            : null;
    }

    public void Dispose() => _own.Dispose();

    private static bool IsSigned(ReadOnlySpan<byte> key, byte[] transcript, ReadOnlySpan<byte> signature)
    {
        try
        {
            using var signer = ECDsa.Create();
            signer.ImportSubjectPublicKeyInfo(key, out _);
            return signer.VerifyData(transcript, signature, HashAlgorithmName.SHA256);
        }
        catch (Exception exception) when (IsBadKey(exception))
        {
            return false;
        }
    }

    private static bool IsBadKey(Exception exception) =>
        exception is CryptographicException or ArgumentException or PlatformNotSupportedException;

    private PacketCipher? Agree(ReadOnlySpan<byte> otherKey, byte[] transcript, bool isHost)
    {
        try
        {
            using var other = ECDiffieHellman.Create();
            other.ImportSubjectPublicKeyInfo(otherKey, out _);
            using var otherPublic = other.PublicKey;
            var keys = HKDF.DeriveKey(
                HashAlgorithmName.SHA256,
                _own.DeriveRawSecretAgreement(otherPublic),
                64,
                info: transcript
            );
            return isHost
                ? new PacketCipher(keys.AsSpan(..32), keys.AsSpan(32..))
                : new PacketCipher(keys.AsSpan(32..), keys.AsSpan(..32));
        }
        catch (Exception exception) when (IsBadKey(exception))
        {
            return null;
        }
    }
}
