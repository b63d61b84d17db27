using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Turns another player's loadout back into ids that the gear's presenters know.</summary>
public sealed class NetworkLoadoutBlueprintConverter(AssetLookup assetLookup, ILogger logger)
{
    /// <summary>Levels and the throwable are not sent, and stay as they are.</summary>
    public void Populate(LoadoutModel loadout, NetworkLoadoutBlueprint blueprint)
    {
        var (character, primary, secondary, armour) = (
            blueprint.CharacterBlueprint,
            blueprint.PrimaryFirearmBlueprint,
            blueprint.SecondaryFirearmBlueprint,
            blueprint.BodyArmourBlueprint
        );
        SetShortId(character.CharacterAssetsId, loadout.CharacterLoadout.CharacterId);
        SetShortId(character.SkinId, loadout.CharacterLoadout.SkinId);
        SetShortId(primary.FirearmAssetsId, loadout.PrimaryFirearmLoadout.FirearmId);
        SetShortId(primary.SkinId, loadout.PrimaryFirearmLoadout.SkinId);
        SetShortId(secondary.FirearmAssetsId, loadout.SecondaryFirearmLoadout.FirearmId);
        SetShortId(secondary.SkinId, loadout.SecondaryFirearmLoadout.SkinId);
        SetShortId(armour.BodyArmourId, loadout.BodyArmourLoadout.BodyArmourId);
        SetShortId(armour.SkinId, loadout.BodyArmourLoadout.SkinId);
        SetShortId(blueprint.MaskBlueprint.Id, loadout.MaskLoadout.Id);
        SetShortId(blueprint.GlovesBlueprint.Id, loadout.GloveLoadout.Id);
        SetShortId(blueprint.SuitBlueprint.Id, loadout.SuitLoadout.Id);
        SetShortId(blueprint.BagBlueprint.Id, loadout.BagLoadout.Id);
        loadout.PrimaryFirearmLoadout.AttachmentEquipFlags.Value = primary.AttachmentEquipFlags;
        loadout.SecondaryFirearmLoadout.AttachmentEquipFlags.Value = secondary.AttachmentEquipFlags;
        loadout.CharacterLoadout.Skills.SetFirstBlockFlagValue(character.SkillFlags);
        loadout.CharacterLoadout.AcedSkills.SetFirstBlockFlagValue(character.AcedSkillFlags);
    }

    /// <summary>No id empties the place; one that this build does not know leaves it as it was.</summary>
    private void SetShortId(NetworkAssetId id, ReactiveProperty<ShortId> place)
    {
        if (!id.IsValid || assetLookup.TryGetShortId(id, out _))
        {
            assetLookup.TryGetShortId(id, out var shortId);
            place.Value = shortId;
        }
        else
        {
            logger.LogWarning("Unknown network id: {0}", id);
        }
    }
}
