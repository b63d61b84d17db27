/*
 * Catalogues of gear that is listed by category and shows a locked placeholder for what is not
 * owned. Firearms, body armour and abilities also expose the upgrade level that the base class
 * reads from the item's first instance.
 */
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class FirearmCatalogue : CategorisedCatalogue<FirearmCategory, FirearmInventoryConfig>
{
    /// <summary>
    /// A placeholder counts as an instance, so its default components can supply the level.
    /// </summary>
    public int GetFirearmLevel(ShortId id) => LevelOf(id);
}

public sealed class BodyArmourCatalogue : CategorisedCatalogue<BodyArmourCategory, BodyArmourInventoryConfig>
{
    public int GetArmourLevel(ShortId id) => LevelOf(id);
}

public sealed class AbilityCatalogue : CategorisedCatalogue<AbilityCategory, AbilityInventoryConfig>
{
    public int GetLevel(ShortId id) => LevelOf(id);
}

public sealed class CharacterCatalogue : CategorisedCatalogue<CharacterCategory, CharacterInventoryConfig>;

public sealed class AttachmentCatalogue : CategorisedCatalogue<AttachmentCategory, AttachmentInventoryConfig>;

public sealed class MaskCatalogue : CategorisedCatalogue<MaskCategory, MaskInventoryConfig>;

public sealed class CosmeticCatalogue : CategorisedCatalogue<CosmeticCategory, CosmeticInventoryConfig>;
