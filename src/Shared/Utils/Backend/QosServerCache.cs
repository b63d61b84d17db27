using Backend.MultiplayerModels;

namespace RadazUvodarIderezi.Shared.Utils;

public sealed class QosServerCache
{
    /// <summary>The server to ping in each region.</summary>
    public List<QosServer> DeployedQosServers
    {
        get;
        set => field = value ?? [];
    } = [];
}
