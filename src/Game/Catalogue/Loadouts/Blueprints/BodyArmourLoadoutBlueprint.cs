using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A vest to put on. Two are equal even if their skins and levels differ.</summary>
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
