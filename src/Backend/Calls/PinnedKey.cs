using System.Buffers.Text;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Backend;

/// <summary>
/// Services on a home network have no authority to vouch for them. Their address does instead: its fragment is the
/// fingerprint of their key, as in <c>https://192.168.0.5:5080/#3q2-7w…</c>.
/// </summary>
public static class PinnedKey
{
    private const int FingerprintBytes = 18;

    public static string FingerprintOf(X509Certificate2 certificate) =>
        Base64Url.EncodeToString(
            SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo()).AsSpan(0, FingerprintBytes)
        );

    /// <summary>Where the address pins a key, its host has to show that one. Every other host needs an authority's word.</summary>
    public static RemoteCertificateValidationCallback Check(Func<Uri?> services) =>
        (sender, certificate, _, errors) =>
            services() is { Fragment: ['#', _, ..] pin } address
            && (sender as SslStream)?.TargetHostName == address.IdnHost
                ? certificate is X509Certificate2 shown && FingerprintOf(shown) == pin[1..]
                : errors == SslPolicyErrors.None;
}
