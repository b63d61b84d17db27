using MessagePack;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkBagBlueprint([property: Key(0)] NetworkAssetId BagId)
{
    [IgnoreMember]
    public bool IsValid => BagId.IsValid;

    public static NetworkBagBlueprint FromBagBlueprint(BagLoadoutBlueprint blueprint, AssetLookup lookup) =>
        new(lookup.IdOrNone(blueprint.BagAssets));

    public BagLoadoutBlueprint ToBagBlueprint(AssetLookup lookup) => new(lookup.GetAssetReference<BagAssets>(BagId));

    public override int GetHashCode() => BagId.Value;

    public override string ToString() => ToString(0);

    public string ToString(int padding) => NetworkBlueprints.Lines(padding, $"BagId: {BagId}");
}
