using MessagePack;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkBodyArmourBlueprint(
    [property: Key(0)] NetworkAssetId BodyArmourId,
    [property: Key(1)] NetworkAssetId SkinId,
    [property: Key(2)] int Level
)
{
    [IgnoreMember]
    public bool IsValid => BodyArmourId.IsValid && SkinId.IsValid;

    public static NetworkBodyArmourBlueprint FromBodyArmourBlueprint(
        BodyArmourLoadoutBlueprint blueprint,
        AssetLookup lookup
    ) =>
        new NetworkBodyArmourBlueprint(
            lookup.IdOrNone(blueprint.BodyArmourAssets),
            lookup.IdOrNone(blueprint.Skin),
            blueprint.Level
        )
            is { IsValid: true } record
            ? record
            : default;

    public BodyArmourLoadoutBlueprint ToBodyArmourBlueprint(AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<BodyArmourAssets>(BodyArmourId),
            lookup.GetAssetReference<BodyArmourSkin>(SkinId),
            Level
        );

    public override int GetHashCode() => BodyArmourId.Value;

    public override string ToString() => ToString(0);

    public string ToString(int padding) =>
        NetworkBlueprints.Lines(padding, $"BodyArmourId: {BodyArmourId}", $"SkinId: {SkinId}");
}
