using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A firearm to carry. Two are equal even if their attachments differ.</summary>
public readonly record struct FirearmLoadoutBlueprint(
    AssetReference<FirearmAssets> FirearmAssets,
    AssetReference<FirearmSkin> Skin,
    int Level,
    AttachmentEquipFlags AttachmentEquipFlags = default
)
{
    public bool Equals(FirearmLoadoutBlueprint other) =>
        FirearmAssets == other.FirearmAssets && Skin == other.Skin && Level == other.Level;

    public override int GetHashCode() => ((FirearmAssets?.GetHashCode() ?? 0) * 397) ^ (Skin?.GetHashCode() ?? 0);

    public override string ToString() =>
        $"FirearmAssets: {FirearmAssets}, Skin: {Skin}, AttachmentEquipFlags: {AttachmentEquipFlags}, Level: {Level}";
}
