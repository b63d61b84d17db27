// One kind of item is worn as a mask, as gloves, as a bag or as a suit, and each has its names.
global using BagLoadoutBlueprint = RadazUvodarIderezi.Scripts.Content.WornItemBlueprint<RadazUvodarIderezi.Scripts.Content.BagAssets>;
global using GloveLoadoutBlueprint = RadazUvodarIderezi.Scripts.Content.WornItemBlueprint<RadazUvodarIderezi.Scripts.Content.GloveAssets>;
global using MaskLoadoutBlueprint = RadazUvodarIderezi.Scripts.Content.WornItemBlueprint<RadazUvodarIderezi.Scripts.Content.MaskAssets>;
global using NetworkBagBlueprint = RadazUvodarIderezi.Scripts.Simulation.Character.NetworkWornItem;
global using NetworkGlovesBlueprint = RadazUvodarIderezi.Scripts.Simulation.Character.NetworkWornItem;
global using NetworkMaskBlueprint = RadazUvodarIderezi.Scripts.Simulation.Character.NetworkWornItem;
global using NetworkSuitBlueprint = RadazUvodarIderezi.Scripts.Simulation.Character.NetworkWornItem;
global using SuitLoadoutBlueprint = RadazUvodarIderezi.Scripts.Content.WornItemBlueprint<RadazUvodarIderezi.Scripts.Content.SuitAssets>;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a loadout has a character wear in one place.</summary>
public readonly record struct WornItemBlueprint<TAssets>(AssetReference<TAssets> Assets)
    where TAssets : CosmeticItem
{
    public override string ToString() => $"{typeof(TAssets).Name}: {Assets}";
}
