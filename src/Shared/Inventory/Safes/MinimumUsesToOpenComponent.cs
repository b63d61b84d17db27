namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A safe that opens once the player has collected enough spare copies of it.</summary>
[TypeLookup.Tag("MinimumUses")]
public sealed class MinimumUsesToOpenComponent : InventoryComponent
{
    [JsonProperty]
    public ReactiveProperty<int> MinimumUses { get; } = new();

    public IReadOnlyReactiveProperty<(int Count, int Required)> ProgressionState =>
        field ??= Instance
            .Duplicates.CombineLatest(MinimumUses, (copies, required) => (Math.Min(copies, required), required))
            .ToReadOnlyReactiveProperty();

    public bool CanOpen() => Instance.RemainingUses.Value - 1 >= MinimumUses.Value;
}
