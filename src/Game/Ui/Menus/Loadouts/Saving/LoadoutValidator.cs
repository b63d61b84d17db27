/*
 * Compares each preset with the starter preset at the same position and writes repairs straight
 * into its reactive properties, so subscribers see them as ordinary changes. Gear is checked
 * first, then looks, then skills, since the later steps read the character id that the earlier
 * ones settle. Ids pass through one generic slot rule, skins through a list on the item's
 * catalogue entry, and levels come from the owned instance. Ownership is judged by the cached
 * inventory result, which has to be there before the first call.
 */
using Backend.ClientModels;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// Mends the presets at each start, since what was stored may be sold, withdrawn or forged by now: a slot that breaks a
/// rule falls back to what the starter's preset of the same number holds.
/// </summary>
public sealed partial class LoadoutValidator(
    DefaultPlayerData defaultPlayerData,
    InventoryConfigLookup inventoryConfigLookup,
    InventoryInstanceFactory inventoryInstanceFactory,
    FirearmCatalogue firearmCatalogue,
    CharacterCatalogue characterCatalogue,
    CosmeticCatalogue cosmeticCatalogue,
    PlayFabInventoryFacade playFabInventoryFacade,
    AssetCache<SkillTreeAsset> skillTrees,
    ILogger logger
)
{
    /// <summary>
    /// Read through the facade on each use, so a refreshed cache is seen without rebuilding the
    /// validator.
    /// </summary>
    private List<ItemInstance> Inventory => playFabInventoryFacade.CachedGetUserInventoryResult!.Inventory!;

    /// <summary>Needs the inventory to be loaded.</summary>
    public void ClientValidate(LoadoutPresetsModel presets)
    {
        // Zip pairs by position and stops at the shorter list, so a preset without a starter
        // counterpart is not visited.
        foreach (
            var (preset, starter) in presets.LoadoutModels.Zip(
                defaultPlayerData.DefaultLoadoutPresetsModel.LoadoutModels
            )
        )
        {
            ValidateGear(preset, starter);
            ValidateLooks(preset, starter);
            ValidateSkills(preset.CharacterLoadout);
        }
    }

    private void ValidateGear(LoadoutModel preset, LoadoutModel starter)
    {
        var (character, first) = (preset.CharacterLoadout, starter.CharacterLoadout);
        ValidateLoadoutSlot<CharacterInventoryConfig, CharacterCategory>(
            character.CharacterId,
            first.CharacterId.Value,
            CharacterCategory.Disabled
        );
        // The entry is looked up after the slot check, so the skin is compared with the list of
        // the character that was kept or restored.
        ValidateSkin(
            "Character",
            character.CharacterId.Value,
            characterCatalogue.TryGetEntry(character.CharacterId.Value, out var config) ? config.SkinIds : null,
            character.SkinId,
            first.SkinId.Value
        );
        ValidateFirearm(preset.PrimaryFirearmLoadout, starter.PrimaryFirearmLoadout);
        ValidateFirearm(preset.SecondaryFirearmLoadout, starter.SecondaryFirearmLoadout);
        ValidateLoadoutSlot<BodyArmourInventoryConfig, BodyArmourCategory>(
            preset.BodyArmourLoadout.BodyArmourId,
            starter.BodyArmourLoadout.BodyArmourId.Value,
            BodyArmourCategory.Disabled
        );

        var throwable = preset.SecondaryAbilityLoadout;
        // Class abilities share the config type with throwables, so their category is refused here
        // along with the disabled one.
        ValidateLoadoutSlot<AbilityInventoryConfig, AbilityCategory>(
            throwable.AbilityId,
            starter.SecondaryAbilityLoadout.AbilityId.Value,
            AbilityCategory.Class,
            AbilityCategory.Disabled
        );
        var level = LevelOf(throwable.AbilityId.Value);
        // A missing level is null, which differs from any stored number, so a throwable that is
        // not owned ends at 0. An owned one takes the level of its instance.
        if (level != throwable.Level.Value)
        {
            logger.LogWarning("Throwable Ability level is invalid, correcting to valid level");
            throwable.Level.Value = level ?? 0;
        }
    }

    /// <summary>
    /// Settles the firearm, then its skin, then its attachments, as the last two depend on which
    /// firearm is left in the slot.
    /// </summary>
    private void ValidateFirearm(FirearmLoadoutModel slot, FirearmLoadoutModel starter)
    {
        ValidateLoadoutSlot<FirearmInventoryConfig, FirearmCategory>(
            slot.FirearmId,
            starter.FirearmId.Value,
            FirearmCategory.Disabled
        );
        ValidateSkin(
            "Firearm",
            slot.FirearmId.Value,
            firearmCatalogue.TryGetEntry(slot.FirearmId.Value, out var config) ? config.SkinIds : null,
            slot.SkinId,
            starter.SkinId.Value
        );

        // Read after the slot check: putting another firearm in the slot clears the flags, and an
        // earlier reading would bring the old weapon's attachments back at the end.
        var fitted = slot.AttachmentEquipFlags.Value;
        // A starter firearm may pass the slot rule without being owned. It then has no level to
        // unlock anything, so its attachments come off and the stored level is left alone.
        if (LevelOf(slot.FirearmId.Value) is not { } level)
        {
            slot.AttachmentEquipFlags.Value = default;
            return;
        }

        // Places up to and including the level are unlocked. At level 3, places 0 to 3 stay as
        // they are, and those from 4 to MaxAttachments - 1 are emptied.
        for (var place = level + 1; place < AttachmentEquipFlags.MaxAttachments; place++)
        {
            if (fitted[place])
            {
                logger.LogWarning("Un-equipping locked attachment at level: {0}", place);
                fitted[place] = false;
            }
        }

        (slot.AttachmentEquipFlags.Value, slot.Level.Value) = (fitted, level);
    }

    /// <summary>What the starter has counts, owned or not.</summary>
    private void ValidateLoadoutSlot<TConfig, TCategory>(
        ReactiveProperty<ShortId> slot,
        ShortId fallback,
        params TCategory[] disabled
    )
        where TConfig : InventoryConfig, IHaveCategory<TCategory>
        where TCategory : struct, Enum
    {
        var id = slot.Value;
        // An empty slot is handled apart from the faults below, as it has no id to look up or
        // report.
        if (!id.IsValid)
        {
            logger.LogWarning("No data for the loadout slot. Restoring default: {0}", fallback);
            slot.Value = fallback;
            return;
        }

        // The first matching case decides, so the order matters. The fallback is accepted before
        // any lookup, which keeps it from being replaced by itself. The type test has to precede
        // the category test, which needs the typed config, and ownership is asked last.
        var fault =
            id.Value == fallback.Value ? null
            : !inventoryConfigLookup.TryGetInventoryConfig(id, out var config) ? "Unknown InventoryConfig"
            : config is not TConfig typed ? "InventoryConfig is of incorrect type"
            : disabled.Contains(typed.Category) ? "Disabled InventoryConfig"
            : !Inventory.Exists(item => item.ItemId == id.Value) ? "Unowned InventoryConfig"
            : null;
        if (fault is not null)
        {
            logger.LogWarning("Invalid Loadout Slot - {0}: {1}. Restoring default: {2}", fault, id, fallback);
            slot.Value = fallback;
        }
    }

    private void ValidateSkin(
        string kind,
        ShortId item,
        ShortId[]? skins,
        ReactiveProperty<ShortId> skin,
        ShortId fallback
    )
    {
        // No list means that the item has no catalogue entry. The skin cannot be judged then, so
        // it is reported and kept.
        if (skins is null)
        {
            logger.LogWarning("Unknown {0}: {1}, even after validation", kind, item);
        }
        else if (!skins.Contains(skin.Value))
        {
            logger.LogWarning(
                "Invalid skin: {0} for {1}: {2}. Restoring default: {3}",
                skin.Value,
                kind.ToLowerInvariant(),
                item,
                fallback
            );
            skin.Value = fallback;
        }
    }

    /// <summary>
    /// Null covers both an item that is not owned and one without an upgradable component. The
    /// comparison with true folds the null from a missing instance into the same answer.
    /// </summary>
    private int? LevelOf(ShortId item) =>
        FindOwned(item)?.TryGetComponent<UpgradableInventoryComponent>(out var upgradable) == true
            ? upgradable.Level.Value
            : null;

    /// <summary>
    /// Takes the first inventory entry with this item id. Find yields null when there is none, and
    /// the result is null unless the factory reports success.
    /// </summary>
    private InventoryInstance? FindOwned(ShortId item) =>
        inventoryInstanceFactory.TryGetInventoryInstance(
            Inventory.Find(owned => owned.ItemId == item.Value),
            out var instance
        )
            ? instance
            : null;
}
