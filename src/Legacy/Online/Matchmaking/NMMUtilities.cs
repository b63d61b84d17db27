/*
 * Decides on a remote certificate by the reported policy errors alone; the sender, the certificate
 * and the chain are not looked at.
 */
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Legacy.Online.Matchmaking;

public static class NMMUtilities
{
    /// <summary>Accepts exactly what the system accepts.</summary>
    public static bool RemoteCertificateValidationCallback(
        object sender,
        X509Certificate? certificate,
        X509Chain? chain,
        SslPolicyErrors sslPolicyErrors
    ) => sslPolicyErrors == SslPolicyErrors.None;
}
