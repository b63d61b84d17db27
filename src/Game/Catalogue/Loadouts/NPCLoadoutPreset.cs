/*
 * Turns the five item ids set on an asset into a full LoadoutModel, so that NPCs go through the
 * same blueprint conversion as players. The model is built on the first read and then kept. Skins
 * are derived from the item ids, worn items are fixed, and levels and attachments stay at their
 * defaults.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a civilian, a guard or a policeman carries. Each item is in its usual skin.</summary>
public sealed class NPCLoadoutPreset : DataAsset
{
    [field: Serialized]
    public ShortId Character { get; init; }

    [field: Serialized]
    public ShortId PrimaryFirearm { get; init; }

    [field: Serialized]
    public ShortId SecondaryFirearm { get; init; }

    [field: Serialized]
    public ShortId BodyArmour { get; init; }

    [field: Serialized]
    public ShortId Throwable { get; init; }

    /// <summary>
    /// Callers share this one instance, so a change made to it reaches everyone who reads the
    /// preset later.
    /// </summary>
    public LoadoutModel LoadoutModel => field ??= ToModel();

    private LoadoutModel ToModel()
    {
        var model = new LoadoutModel();
        model.CharacterLoadout.CharacterId.Value = Character;
        // An id such as Guard gives the skin Guard_Default. Vests differ and end in _Skin, so
        // skins have to be named accordingly to be found.
        model.CharacterLoadout.SkinId.Value = $"{Character.Value}_Default";
        model.PrimaryFirearmLoadout.FirearmId.Value = PrimaryFirearm;
        model.PrimaryFirearmLoadout.SkinId.Value = $"{PrimaryFirearm.Value}_Default";
        model.SecondaryFirearmLoadout.FirearmId.Value = SecondaryFirearm;
        model.SecondaryFirearmLoadout.SkinId.Value = $"{SecondaryFirearm.Value}_Default";
        model.BodyArmourLoadout.BodyArmourId.Value = BodyArmour;
        model.BodyArmourLoadout.SkinId.Value = $"{BodyArmour.Value}_Skin";
        model.SecondaryAbilityLoadout.AbilityId.Value = Throwable;
        model.MaskLoadout.Id.Value = "Null";
        model.GloveLoadout.Id.Value = "Default_Gloves";
        model.BagLoadout.Id.Value = "Null_Bag";
        model.SuitLoadout.Id.Value = "Null_Suit";
        return model;
    }
}
