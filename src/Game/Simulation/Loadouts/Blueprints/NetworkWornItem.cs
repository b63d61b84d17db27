using MessagePack;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A worn item in one word of networked state. Where it is worn, its owner knows.</summary>
[MessagePackObject]
public readonly record struct NetworkWornItem([property: Key(0)] NetworkAssetId Id)
{
    [IgnoreMember]
    public bool IsValid => Id.IsValid;

    public static NetworkWornItem FromBlueprint<TAssets>(WornItemBlueprint<TAssets> blueprint, AssetLookup lookup)
        where TAssets : CosmeticItem => new(lookup.IdOrNone(blueprint.Assets));

    public WornItemBlueprint<TAssets> ToBlueprint<TAssets>(AssetLookup lookup)
        where TAssets : CosmeticItem => new(lookup.GetAssetReference<TAssets>(Id));

    public string ToString(int padding, string name) => NetworkBlueprints.Lines(padding, $"{name}: {Id}");
}
