/*
 * Describes one entry of a store, with its prices keyed by currency code.
 */
namespace Backend.ClientModels;

/// <summary>An item as one store offers it.</summary>
public sealed class StoreItem
{
    public string ItemId { get; set; } = "";
    /// <summary>
    /// Null means that no position was given, which differs from position 0.
    /// </summary>
    public uint? DisplayPosition { get; set; }
    public Dictionary<string, uint>? VirtualCurrencyPrices { get; set; }
    public Dictionary<string, uint>? RealCurrencyPrices { get; set; }
    public object? CustomData { get; set; }
}
