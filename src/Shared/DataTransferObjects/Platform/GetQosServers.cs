namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks which servers to ping, one for each region.</summary>
public sealed class GetQosServersRequest;

public sealed class GetQosServersResponse
{
    public QosServerCache? QosServerCache { get; set; }
}
