using Backend;
using Engine;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The connections that an application's plain web requests share.</summary>
internal sealed class WebConnections : HttpClient
{
    private const int LargestAnswer = 64 << 20;

    public WebConnections()
        : this(Application.Current.Backend) { }

    private WebConnections(BackendConnection backend)
        : base(
            new SocketsHttpHandler
            {
                UseCookies = false,
                Proxy = new ProxyExceptLoopback(),
                SslOptions = { RemoteCertificateValidationCallback = PinnedKey.Check(() => backend.Address) },
            }
        )
    {
        // Without a limit a server that accepts and then keeps silent would freeze the boot.
        Timeout = TimeSpan.FromSeconds(30);
        MaxResponseContentBufferSize = LargestAnswer;
    }
}
