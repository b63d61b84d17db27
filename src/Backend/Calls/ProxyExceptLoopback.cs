using System.Net;

namespace Backend;

/// <summary>The system's proxy, which cannot reach services that run on this machine and is not asked for them.</summary>
public sealed class ProxyExceptLoopback : IWebProxy
{
    public ICredentials? Credentials { get; set; } = HttpClient.DefaultProxy.Credentials;

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
