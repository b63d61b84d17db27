using MessagePack;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkCharacterBlueprint(
    [property: Key(0)] NetworkAssetId CharacterAssetsId,
    [property: Key(1)] NetworkAssetId SkinId,
    [property: Key(2)] ulong SkillFlags,
    [property: Key(3)] ulong AcedSkillFlags
)
{
    [IgnoreMember]
    public bool IsValid => CharacterAssetsId.IsValid && SkinId.IsValid;

    public static NetworkCharacterBlueprint FromCharacterBlueprint(
        CharacterLoadoutBlueprint blueprint,
        AssetLookup lookup
    ) =>
        new NetworkCharacterBlueprint(
            lookup.IdOrNone(blueprint.CharacterAssets),
            lookup.IdOrNone(blueprint.Skin),
            blueprint.Skills,
            blueprint.AcedSkills
        )
            is { IsValid: true } record
            ? record
            : default;

    public CharacterLoadoutBlueprint ToCharacterBlueprint(AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<CharacterAssets>(CharacterAssetsId),
            lookup.GetAssetReference<CharacterSkin>(SkinId),
            SkillFlags,
            AcedSkillFlags
        );

    public override string ToString() => ToString(0);

    public string ToString(int padding) =>
        NetworkBlueprints.Lines(padding, $"CharacterAssetId: {CharacterAssetsId}", $"SkinId: {SkinId}")
        + $"\n{SkillFlags}\n{AcedSkillFlags}";
}
