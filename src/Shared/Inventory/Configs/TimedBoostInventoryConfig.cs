namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Multiplies the reward of an advert.</summary>
public sealed class TimedBoostInventoryConfig : InventoryConfig, IHaveCategory<TimedBoostCategory>
{
    [JsonProperty]
    public TimedBoostCategory Category { get; set; }

    [JsonProperty]
    public float Multiplier { get; set; }

    [JsonProperty]
    public bool ConsumedAfterUse { get; set; }

    [JsonProperty]
    public byte Index { get; set; }

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("Extra.TimedBoost", Category, Id);

    /// <summary>The factor on a reward: a bonus never lowers it.</summary>
    public static float CalculateGrantRewardBonus(float? bonus) => bonus >= 1 ? bonus.Value : 1;
}
