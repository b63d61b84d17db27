using System.Net;

namespace Engine.Net;

/// <summary>A peer asks to join. It is let in unless a listener refuses before it returns.</summary>
public sealed class ConnectRequest(IPEndPoint remoteAddress)
{
    public IPEndPoint RemoteAddress { get; } = remoteAddress;

    public bool IsAccepted { get; private set; } = true;

    public void Accept() => IsAccepted = true;

    public void Refuse() => IsAccepted = false;
}
