using Engine.Reactive;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Where a preset keeps an item, and all that changes with it.</summary>
internal static class GearSlots
{
    /// <summary>A firearm belongs to the slot of its category, and to no other.</summary>
    public static FirearmLoadoutModel SlotFor(this LoadoutModel loadout, FirearmInventoryConfig firearm) =>
        firearm.IsPrimary ? loadout.PrimaryFirearmLoadout : loadout.SecondaryFirearmLoadout;

    /// <summary>The place of an item of that kind.</summary>
    public static ReactiveProperty<ShortId> SlotOf(this LoadoutModel loadout, InventoryInstance item) =>
        item.Config switch
        {
            FirearmInventoryConfig firearm => loadout.SlotFor(firearm).FirearmId,
            BodyArmourInventoryConfig => loadout.BodyArmourLoadout.BodyArmourId,
            AbilityInventoryConfig => loadout.SecondaryAbilityLoadout.AbilityId,
            CharacterInventoryConfig => loadout.CharacterLoadout.CharacterId,
            CosmeticInventoryConfig look when loadout.WornIn(look.CosmeticCategory) is { } worn => worn,
            _ => throw new InvalidOperationException(
                $"Expected gear with a place in a preset, found {item.Config.Id}."
            ),
        };

    /// <summary>The firearm comes with the fittings that it had.</summary>
    public static void EquipFirearm(this LoadoutModel loadout, InventoryInstance instance)
    {
        var config = (FirearmInventoryConfig)instance.Config;
        var slot = loadout.SlotFor(config);
        slot.SkinId.Value = config.SkinIds[0];
        slot.FirearmId.Value = config.Id;
        slot.AttachmentEquipFlags.Value = new(
            instance.TryGetComponent<AttachmentFlagsComponent>(out var fitted) ? fitted.Value.Value : (ushort)0
        );
    }

    public static void EquipBodyArmour(this LoadoutModel loadout, InventoryInstance instance)
    {
        var config = (BodyArmourInventoryConfig)instance.Config;
        loadout.BodyArmourLoadout.BodyArmourId.Value = config.Id;
        loadout.BodyArmourLoadout.SkinId.Value = config.SkinIds[0];
    }

    /// <summary>A heister brings his skills, and his own mask, suit and gloves.</summary>
    public static void EquipCharacter(this LoadoutModel loadout, InventoryInstance instance)
    {
        var (config, slot) = ((CharacterInventoryConfig)instance.Config, loadout.CharacterLoadout);
        slot.SkinId.Value = config.SkinIds[0];
        slot.CharacterId.Value = config.Id;
        instance.TryGetComponent<SkillFlagsComponent>(out var skills);
        slot.Skills.SetFirstBlockFlagValue(skills?.Skills.GetFirstBlock() ?? 0);
        slot.AcedSkills.SetFirstBlockFlagValue(skills?.AcedSkills.GetFirstBlock() ?? 0);
        loadout.MaskLoadout.Id.Value = OwnLook(config.Id, CosmeticCategory.Masks);
        loadout.SuitLoadout.Id.Value = OwnLook(config.Id, CosmeticCategory.Suits);
        loadout.GloveLoadout.Id.Value = OwnLook(config.Id, CosmeticCategory.Gloves);
    }

    /// <summary>Gives the skills that a heister has to every preset that holds him.</summary>
    public static void ShareSkills(this LoadoutPresetsModel presets, ShortId heister, SkillFlagsComponent skills)
    {
        foreach (var preset in presets.LoadoutModels)
        {
            if (preset.CharacterLoadout.CharacterId.Value == heister)
            {
                preset.CharacterLoadout.TakeSkills(skills);
            }
        }
    }

    /// <summary>Tells the observers of a preset only if there is a difference.</summary>
    public static void TakeSkills(this CharacterLoadoutModel slot, SkillFlagsComponent skills)
    {
        Copy(skills.Skills, slot.Skills);
        Copy(skills.AcedSkills, slot.AcedSkills);

        static void Copy(ReactiveBitArray source, ReactiveBitArray target)
        {
            for (var skill = 0; skill < ReactiveBitArray.BitsPerBlock; skill++)
            {
                if (target.Get(skill) != source.Get(skill))
                {
                    target.Set(skill, source.Get(skill));
                }
            }
        }
    }

    /// <summary>What a heister wears if nothing else is chosen.</summary>
    public static ShortId OwnLook(ShortId heister, CosmeticCategory category) =>
        category switch
        {
            CosmeticCategory.Masks => $"{heister.Value}_Mask",
            CosmeticCategory.Suits => $"{heister.Value}_Suit",
            CosmeticCategory.Gloves => $"{heister.Value}_Gloves",
            _ => "Default_Bag",
        };

    /// <summary>The place of a kind of clothes; null for what is not worn.</summary>
    public static ReactiveProperty<ShortId>? WornIn(this LoadoutModel loadout, CosmeticCategory category) =>
        category switch
        {
            CosmeticCategory.Masks => loadout.MaskLoadout.Id,
            CosmeticCategory.Suits => loadout.SuitLoadout.Id,
            CosmeticCategory.Gloves => loadout.GloveLoadout.Id,
            CosmeticCategory.Bags => loadout.BagLoadout.Id,
            _ => null,
        };
}
