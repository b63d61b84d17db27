namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Ends a running drill: for gold, or for the advert that the request names.</summary>
public class SkipDrillSafeRequest : GrantAdRewardRequest, IHaveInstanceId
{
    public string? InstanceId { get; set; }
}

public class SkipDrillSafeResult : GrantAdRewardResult;
