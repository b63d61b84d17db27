using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Equality leaves the skin and the level out.</summary>
public readonly record struct BodyArmourLoadoutBlueprint(
    AssetReference<BodyArmourAssets> BodyArmourAssets,
    AssetReference<BodyArmourSkin> Skin,
    int Level
)
{
    public bool Equals(BodyArmourLoadoutBlueprint other) => BodyArmourAssets == other.BodyArmourAssets;

    public override int GetHashCode() => BodyArmourAssets?.GetHashCode() ?? 0;

    public override string ToString() => $"BodyArmourAssets: {BodyArmourAssets}";
}
