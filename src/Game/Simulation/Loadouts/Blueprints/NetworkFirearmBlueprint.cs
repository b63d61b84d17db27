using MessagePack;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkFirearmBlueprint(
    [property: Key(0)] NetworkAssetId FirearmAssetsId,
    [property: Key(1)] NetworkAssetId SkinId,
    [property: Key(2)] AttachmentEquipFlags AttachmentEquipFlags,
    [property: Key(3)] int Level
)
{
    [IgnoreMember]
    public bool IsValid => FirearmAssetsId.IsValid && SkinId.IsValid;

    public static NetworkFirearmBlueprint FromFirearmBlueprint(FirearmLoadoutBlueprint blueprint, AssetLookup lookup) =>
        new NetworkFirearmBlueprint(
            lookup.IdOrNone(blueprint.FirearmAssets),
            lookup.IdOrNone(blueprint.Skin),
            blueprint.AttachmentEquipFlags,
            blueprint.Level
        )
            is { IsValid: true } record
            ? record
            : default;

    public FirearmLoadoutBlueprint ToFirearmBlueprint(AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<FirearmAssets>(FirearmAssetsId),
            lookup.GetAssetReference<FirearmSkin>(SkinId),
            Level,
            AttachmentEquipFlags
        );

    public override string ToString() => ToString(0);

    public string ToString(int padding) =>
        NetworkBlueprints.Lines(
            padding,
            $"FirearmAssetsId: {FirearmAssetsId}",
            $"SkinId: {SkinId}",
            $"AttachmentEquipFlags: {AttachmentEquipFlags}"
        );
}
