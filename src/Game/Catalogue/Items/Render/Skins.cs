using Engine.Content;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The look that a loadout chooses for its character. Where it has no material, the rig keeps its own.</summary>
public sealed class CharacterSkin : NamedAsset
{
    [field: Serialized]
    public Material? BodyMaterial { get; init; }

    [field: Serialized]
    public Material? HeadMaterial { get; init; }

    [field: Serialized]
    public Material? HandsMaterial { get; init; }

    [field: Serialized]
    public Material? BagMaterial { get; init; }

    [field: Serialized]
    public Material? FirstPersonViewMaterial { get; init; }

    [field: Serialized]
    public Material? FirstPersonViewEnemyMaterial { get; init; }
}

/// <summary>The look that a loadout chooses for a firearm.</summary>
public sealed class FirearmSkin : NamedAsset
{
    [field: Serialized]
    public ViewSelector<Material> MaterialSelector { get; init; }
}

/// <summary>The look that a loadout chooses for its body armour.</summary>
public sealed class BodyArmourSkin : NamedAsset
{
    [field: Serialized]
    public Material? Material { get; init; }
}
