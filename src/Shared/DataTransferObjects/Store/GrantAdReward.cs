namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>Asks for the reward of an advert that was watched to its end.</summary>
public class GrantAdRewardRequest
{
    public string? OS { get; set; } =
        OperatingSystem.IsIOS() ? "iOS"
        : OperatingSystem.IsAndroid() ? "Android"
        : "Standalone";
    public string? RewardName { get; set; }
    public int? RewardAmount { get; set; }
    public string? PlacementName { get; set; }
    public string? RewardTimedBoostCategory { get; set; }
}

public class GrantAdRewardResult : IInventoryResult
{
    public float? BonusMultiplier { get; set; }
    public InventoryUpdate InventoryUpdate { get; set; }
}
