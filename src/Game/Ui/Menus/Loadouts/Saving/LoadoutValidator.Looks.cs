/*
 * Repairs the cosmetics and skills of a preset in place, after its gear has been checked. The
 * cosmetics come first because they may change the character, and the skill check then reads the
 * tree of whichever character remains. Both rely on the general slot rule and the inventory
 * lookups of the validator's other half.
 */
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

// What a heister wears has to fit him, and his skills have to be within reach.
public sealed partial class LoadoutValidator
{
    private void ValidateLooks(LoadoutModel preset, LoadoutModel starter)
    {
        ReactiveProperty<ShortId>[] worn =
        [
            preset.MaskLoadout.Id,
            preset.SuitLoadout.Id,
            preset.GloveLoadout.Id,
            preset.BagLoadout.Id,
        ];
        // One cosmetic missing from the catalogue is enough to put the starter's character back.
        // The slots themselves are mended below, against that character.
        if (!worn.All(slot => cosmeticCatalogue.TryGetEntry(slot.Value, out _)))
        {
            preset.CharacterLoadout.CharacterId.Value = starter.CharacterLoadout.CharacterId.Value;
        }

        // Read only after the possible reset above, because the fallback ids are built from this
        // name.
        var heister = preset.CharacterLoadout.CharacterId.Value.Value!;
        ValidateCosmetic(preset.MaskLoadout.Id, heister, $"{heister}_Mask", $"{heister}_Mask");
        ValidateCosmetic(preset.GloveLoadout.Id, heister, $"{heister}_Gloves", starter.GloveLoadout.Id.Value);
        ValidateCosmetic(preset.BagLoadout.Id, heister, starter.BagLoadout.Id.Value, starter.BagLoadout.Id.Value);
        ValidateCosmetic(preset.SuitLoadout.Id, heister, $"{heister}_Suit", $"{heister}_Suit");
    }

    /// <summary>
    /// A slot that breaks the general rule gets the own id, and one that then proves incompatible
    /// gets the fitting id. They differ for gloves: the heister's own pair is tried first, then the
    /// starter's.
    /// </summary>
    private void ValidateCosmetic(ReactiveProperty<ShortId> slot, string heister, ShortId own, ShortId fitting)
    {
        ValidateLoadoutSlot<CosmeticInventoryConfig, CosmeticCategory>(slot, own, CosmeticCategory.Disabled);
        // The slot is looked up again because the call above may have replaced its id. A cosmetic
        // without an entry, or a heister name that is no enum member, skips the compatibility
        // test.
        if (
            cosmeticCatalogue.TryGetEntry(slot.Value, out var config)
            && Enum.TryParse<Heister>(heister, out var identity)
            && !config.IsItemCompatible(identity)
        )
        {
            logger.LogWarning(
                "{0} is incompatible with character {1}, reverting to {2}",
                config.Id.Value,
                heister,
                fitting.Value
            );
            slot.Value = fitting;
        }
    }

    private void ValidateSkills(CharacterLoadoutModel character)
    {
        // Without a character entry and its tree there is nothing to measure the skills against,
        // so they stay as they are.
        if (
            !characterCatalogue.TryGetEntry(character.CharacterId.Value, out var config)
            || !skillTrees.TryGetAsset(config.SkillTreeId, out var tree)
        )
        {
            logger.LogWarning(
                "Invalid Loadout Slot - Unknown InventoryConfig: {0}.",
                character.CharacterId.Value.Value
            );
            return;
        }

        // He may have learnt since, in another preset or on another device.
        if (FindOwned(character.CharacterId.Value)?.TryGetComponent<SkillFlagsComponent>(out var skills) == true)
        {
            character.TakeSkills(skills!);
        }

        // The first failing test resets everything and ends the chain. The last one compares cost
        // with the level of the primary track: at level 10, skills costing 10 stay and skills
        // costing 11 are cleared.
        if (!SkillUtils.IsUnbroken(tree, character.Skills))
        {
            Reset("Found a gap in skill branch route, resetting..");
        }
        else if (FindOwned(InventoryConfigConstants.PrimaryProgressionTrackId) is not { } primary)
        {
            Reset(
                $"Could not get inventory instance for {InventoryConfigConstants.PrimaryProgressionTrackId}. Resetting Skills"
            );
        }
        else if (!primary.TryGetComponent<ProgressionTrackComponent>(out var track))
        {
            Reset("Could not get ProgressionTrackComponent. Resetting skills.");
        }
        else if (
            SkillUtils.GetSkillTreeCost(tree, character.Skills, character.AcedSkills)
            > track.ProgressionState.Value.Level
        )
        {
            Reset("Negative Points remaining, resetting..");
        }

        void Reset(string why)
        {
            logger.LogWarning("{Why}", why);
            // Both sets are cleared together, so no aced skill outlives its base skill.
            character.Skills.SetAllFalse();
            character.AcedSkills.SetAllFalse();
        }
    }
}
