using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>So much of a currency, or so many of an item.</summary>
[Serializable]
public readonly record struct RewardConfig(CurrencyCode CurrencyCode, ShortId ItemShortId, int Amount)
{
    public override string ToString() => $"CurrencyCode: {CurrencyCode}, ItemShortId: {ItemShortId}, Amount: {Amount}";
}
