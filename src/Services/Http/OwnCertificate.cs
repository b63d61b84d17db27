using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Engine.Files;

namespace Services.Http;

/// <summary>The certificate that services sign for themselves. Players know it by its fingerprint, so it is kept.</summary>
internal static class OwnCertificate
{
    /// <param name="file">Written if it is missing or empty, for its owner alone. Without one the key lasts for this run.</param>
    public static X509Certificate2 Open(string? file)
    {
        try
        {
            return X509CertificateLoader.LoadPkcs12(
                File.Exists(file) && new FileInfo(file).Length > 0 ? File.ReadAllBytes(file) : Create(file),
                password: null
            );
        }
        catch (Exception cause) when (cause is CryptographicException or IOException or UnauthorizedAccessException)
        {
            throw new ServicesException($"The key in {file} cannot be used. {cause.Message}", cause);
        }
    }

    private static byte[] Create(string? file)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var now = DateTimeOffset.UtcNow;
        using var certificate = new CertificateRequest(
            "CN=Vornak services",
            key,
            HashAlgorithmName.SHA256
        ).CreateSelfSigned(now.AddDays(-1), now.AddYears(30));
        var stored = certificate.Export(X509ContentType.Pkcs12);
        if (file is not null)
        {
            AtomicFile.Write(file, stored, ownerOnly: true);
        }

        return stored;
    }
}
