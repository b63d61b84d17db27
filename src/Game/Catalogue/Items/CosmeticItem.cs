/*
 * Describes a wearable item by category, rarity and permitted heisters, and refers to its looks,
 * which WornItemAssetsFactory loads after the item. The sealed types add no members; they exist so
 * that each kind can be loaded and joined by type.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Something to wear that changes nothing in play.</summary>
public abstract class CosmeticItem : NamedAsset, IValidated
{
    /// <summary>
    /// Untyped because each kind has its own type of looks; the factory names that type when it
    /// loads.
    /// </summary>
    [Serialized]
    internal AssetReference _renderAssets = new();

    [Serialized]
    internal CosmeticCategory _category;

    [Serialized]
    internal InventoryRarity _inventoryRarity;

    [Serialized]
    internal List<Heister> _equippableByHeister = [];

    public AssetReference RenderAssets => _renderAssets;
    public CosmeticCategory Category => _category;
    public InventoryRarity Rarity => _inventoryRarity;

    /// <summary>The heisters who may wear it.</summary>
    public HashSet<Heister> GetHeisterList() => [.. _equippableByHeister];

    /// <summary>
    /// Appends without checking what is listed, so start from an empty list or OnValidate will
    /// throw.
    /// </summary>
    public void AddAllHeisters() => _equippableByHeister.AddRange(Enum.GetValues<Heister>());

    public void OnValidate()
    {
        // The set drops repeats: a list of A, A, B gives 2 < 3 and throws, while an empty list
        // gives 0 < 0 and passes.
        if (GetHeisterList().Count < _equippableByHeister.Count)
        {
            throw new ContentException($"You have a duplicate heister in {Name}, please remove the duplicate!");
        }
    }
}

public sealed class MaskAssets : CosmeticItem;

public sealed class GloveAssets : CosmeticItem;

public sealed class BagAssets : CosmeticItem;

public sealed class SuitAssets : CosmeticItem;
