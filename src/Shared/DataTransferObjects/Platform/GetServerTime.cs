namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks for the backend's clock, by which drills, offers and seasons run.</summary>
public sealed class GetServerTimeRequest;

public sealed class GetServerTimeResult
{
    public DateTime ServerTime { get; set; }
}
