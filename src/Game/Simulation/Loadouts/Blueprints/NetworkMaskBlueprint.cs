/*
 * Carries a mask as a single asset id: FromMaskBlueprint looks the id up, and ToMaskBlueprint
 * needs a lookup that knows it to find the asset again.
 */
using MessagePack;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkMaskBlueprint([property: Key(0)] NetworkAssetId MaskId)
{
    /// <summary>
    /// Computed from the id, so it is kept out of the serialized record.
    /// </summary>
    [IgnoreMember]
    public bool IsValid => MaskId.IsValid;

    public static NetworkMaskBlueprint FromMaskBlueprint(MaskLoadoutBlueprint blueprint, AssetLookup lookup) =>
        new(lookup.IdOrNone(blueprint.MaskAssets));

    public MaskLoadoutBlueprint ToMaskBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<MaskAssets>(MaskId));

    public override int GetHashCode() => MaskId.Value;

    public override string ToString() => ToString(0);

    public string ToString(int padding) => NetworkBlueprints.Lines(padding, $"MaskId: {MaskId}");
}
