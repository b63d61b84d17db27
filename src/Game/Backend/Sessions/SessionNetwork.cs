using Engine.Net;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A facility: what this application's sessions are carried over.</summary>
public sealed class SessionNetwork
{
    public INetwork Network { get; set; } = new UdpNetwork();
}
