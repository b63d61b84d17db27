using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The look that a loadout chooses for its character.</summary>
public sealed partial class CharacterSkin : NamedAsset;

/// <summary>The look that a loadout chooses for a firearm.</summary>
public sealed partial class FirearmSkin : NamedAsset;

/// <summary>The look that a loadout chooses for its body armour.</summary>
public sealed partial class BodyArmourSkin : NamedAsset;
