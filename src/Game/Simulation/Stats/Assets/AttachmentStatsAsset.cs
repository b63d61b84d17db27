using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class AttachmentStatsAsset : NamedAsset
{
    [Serialized]
    internal InventoryRarity _inventoryRarity;

    [field: Serialized]
    public FirearmStatsModifiersAsset FirearmStatsModifiers { get; init; } = null!;

    /// <summary>The kind of attachment. Of each, one acts on a firearm at a time.</summary>
    [field: Serialized]
    public AttachmentCategory AttachmentCategory { get; init; }

    [field: Serialized]
    public AssetReference<AttachmentRenderAssets> AttachmentRenderAssets { get; init; } = new();

    public InventoryRarity InventoryRarity => _inventoryRarity;
}
