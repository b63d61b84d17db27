using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Bit n of the skills stands for the n-th of the character's flattened tree.</summary>
public readonly record struct CharacterLoadoutBlueprint(
    AssetReference<CharacterAssets> CharacterAssets,
    AssetReference<CharacterSkin> Skin,
    ulong Skills,
    ulong AcedSkills
)
{
    public override string ToString() =>
        $"CharacterAssets: {CharacterAssets}, Skin: {Skin}, Skills: {Skills}, AcedSkills: {AcedSkills}";
}
