namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The drill of a safe. Its times are the backend's.</summary>
[TypeLookup.Tag("Drillable")]
public sealed class DrillableComponent : InventoryComponent
{
    public enum State
    {
        None,
        ReadyToDrill,
        Drilling,
        Open,
    }

    /// <summary>Null until the drill is started.</summary>
    [JsonProperty]
    public ReactiveProperty<DateTime?> DrillEndTime { get; } = new();

    public static DrillableComponent Default() => new();

    public bool IsDrilling(DateTime dateTime) => dateTime < DrillEndTime.Value;

    public bool IsFinishedDrilling(DateTime serverTimeUtcNow) => DrillEndTime.Value <= serverTimeUtcNow;
}
