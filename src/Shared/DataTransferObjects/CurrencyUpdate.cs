/*
 * Holds balances in a private dictionary that is copied before each change, so values made from
 * one another share no state.
 */
namespace RadazUvodarIderezi.Shared.DataTransferObjects;

/// <summary>New balances, never differences, by currency code. Every operation returns a new value.</summary>
[JsonObject(MemberSerialization.OptIn)]
public struct CurrencyUpdate
{
    /// <summary>
    /// Null in a default struct, which skips Create; VirtualCurrencies then reads as empty.
    /// </summary>
    [JsonProperty("VirtualCurrencies")]
    private Dictionary<string, int>? _virtualCurrencies;

    public readonly IReadOnlyDictionary<string, int> VirtualCurrencies => _virtualCurrencies ?? [];

    public static CurrencyUpdate Create() => new() { _virtualCurrencies = [] };

    /// <summary>
    /// Merging nothing still builds a new dictionary, which makes this a real copy.
    /// </summary>
    public readonly CurrencyUpdate Clone() => Upsert([]);

    public readonly CurrencyUpdate Upsert(IEnumerable<KeyValuePair<string, int>> virtualCurrencies)
    {
        var balances = VirtualCurrencies.ToDictionary();
        foreach (var (code, balance) in virtualCurrencies)
        {
            // The indexer overwrites, so with a code given twice the last balance wins: 100, then
            // 40, leaves 40, not 140.
            balances[code] = balance;
        }

        return new() { _virtualCurrencies = balances };
    }

    public readonly CurrencyUpdate Upsert(string currencyCode, int balance) => Upsert([new(currencyCode, balance)]);

    /// <summary>With no result it is the empty update, not a copy.</summary>
    public readonly CurrencyUpdate Upsert(ModifyUserVirtualCurrencyResult? modifyCurrencyResult) =>
        modifyCurrencyResult is null
            ? Create()
            : Upsert(modifyCurrencyResult.VirtualCurrency!, modifyCurrencyResult.Balance);
}
