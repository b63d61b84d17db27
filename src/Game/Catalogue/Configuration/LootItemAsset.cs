/*
 * Keeps two tables, one of loot by kind and one of multipliers by difficulty, and answers lookups
 * from them. OnValidate completes both, so that each defined value has an entry afterwards.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What each kind of loot is worth and weighs, and by how much each difficulty raises the worth.</summary>
public sealed class LootItemAsset : DataAsset, IValidated
{
    [Serialized]
    internal GenericDictionary<LootItemType, LootItemInfo> _lootItemLookup = [];

    [Serialized]
    internal GenericDictionary<Difficulty, float> _lootMultiplierLookup = [];

    [Serialized]
    internal Sprite? _defaultSprite;

    public bool TryGetLootItemInfo(LootItemType type, [MaybeNullWhen(false)] out LootItemInfo info) =>
        _lootItemLookup.TryGetValue(type, out info);

    /// <summary>
    /// For callers that cannot go on without the data: a missing kind throws here, where
    /// TryGetLootItemInfo returns false.
    /// </summary>
    public LootItemInfo GetLootItemInfo(LootItemType type) =>
        TryGetLootItemInfo(type, out var info)
            ? info
            : throw new KeyNotFoundException($"LootItemAsset is missing data for type {type}.");

    public bool TryGetDifficultyMultiplier(Difficulty difficulty, out float multiplier) =>
        _lootMultiplierLookup.TryGetValue(difficulty, out multiplier);

    public void OnValidate()
    {
        // The function runs once for each missing kind, so each gets an info of its own.
        _lootItemLookup.Complete(() => new LootItemInfo { Sprite = _defaultSprite });
        // A difficulty filled in here has a multiplier of 0, and TryGetDifficultyMultiplier then
        // reports it as found.
        _lootMultiplierLookup.Complete(() => 0);
    }
}
