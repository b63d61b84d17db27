/*
 * Gathers the nine slots of one loadout and passes each operation on to them. Copy writes into the
 * slots that this model already has, so subscriptions to their ids stay valid, while
 * CopyAppearance returns a separate model. ToLoadoutBlueprint resolves the ids through the lookup
 * and takes the levels as they stand, so they must be set beforehand.
 */
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What a heister takes into a match, by the ids of the items.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LoadoutModel
{
    /// <summary>
    /// The names given to JsonProperty are the format of saved presets. Rename one and Json.NET by
    /// default skips the old entry without a word, which leaves that slot blank.
    /// </summary>
    [JsonProperty("Character")]
    public CharacterLoadoutModel CharacterLoadout { get; } = new();

    [JsonProperty("Primary")]
    public FirearmLoadoutModel PrimaryFirearmLoadout { get; } = new();

    [JsonProperty("Secondary")]
    public FirearmLoadoutModel SecondaryFirearmLoadout { get; } = new();

    [JsonProperty("BodyArmour")]
    public BodyArmourLoadoutModel BodyArmourLoadout { get; } = new();

    [JsonProperty("Throwable")]
    public AbilityLoadoutModel SecondaryAbilityLoadout { get; } = new();

    [JsonProperty("Mask")]
    public MaskLoadoutModel MaskLoadout { get; } = new();

    [JsonProperty("Gloves")]
    public GloveLoadoutModel GloveLoadout { get; } = new();

    [JsonProperty("Bag")]
    public BagLoadoutModel BagLoadout { get; } = new();

    [JsonProperty("Suit")]
    public SuitLoadoutModel SuitLoadout { get; } = new();

    public void Copy(LoadoutModel source)
    {
        CharacterLoadout.Copy(source.CharacterLoadout);
        PrimaryFirearmLoadout.Copy(source.PrimaryFirearmLoadout);
        SecondaryFirearmLoadout.Copy(source.SecondaryFirearmLoadout);
        // The vest's level stays what it was, while the firearms above bring theirs along.
        BodyArmourLoadout.Copy(source.BodyArmourLoadout);
        SecondaryAbilityLoadout.Copy(source.SecondaryAbilityLoadout);
        MaskLoadout.Copy(source.MaskLoadout);
        GloveLoadout.Copy(source.GloveLoadout);
        BagLoadout.Copy(source.BagLoadout);
        SuitLoadout.Copy(source.SuitLoadout);
    }

    /// <summary>What is seen of the heister, to try other things on without a change to what he wears.</summary>
    public LoadoutModel CopyAppearance()
    {
        // The secondary firearm, the vest, the throwable and the skills stay as a new model has
        // them, so a blueprint made from this copy lacks them.
        var copy = new LoadoutModel();

        // A copied character would share his skills with the original.
        copy.CharacterLoadout.CharacterId.Value = CharacterLoadout.CharacterId.Value;
        copy.CharacterLoadout.SkinId.Value = CharacterLoadout.SkinId.Value;
        // Level and attachments come along too, so the weapon looks as it is fitted.
        copy.PrimaryFirearmLoadout.Copy(PrimaryFirearmLoadout);
        copy.MaskLoadout.Copy(MaskLoadout);
        copy.SuitLoadout.Copy(SuitLoadout);
        copy.GloveLoadout.Copy(GloveLoadout);
        copy.BagLoadout.Copy(BagLoadout);
        return copy;
    }

    /// <summary>An id that the lookup does not know becomes a reference that is not set.</summary>
    public LoadoutBlueprint ToLoadoutBlueprint(AssetLookup lookup) =>
        new(
            CharacterLoadout.ToCharacterLoadoutBlueprint(lookup),
            PrimaryFirearmLoadout.ToFirearmLoadoutBlueprint(lookup),
            SecondaryFirearmLoadout.ToFirearmLoadoutBlueprint(lookup),
            BodyArmourLoadout.ToBodyArmourLoadoutBlueprint(lookup),
            SecondaryAbilityLoadout.ToAbilityLoadoutBlueprint(lookup),
            MaskLoadout.ToBlueprint(lookup),
            GloveLoadout.ToBlueprint(lookup),
            BagLoadout.ToBlueprint(lookup),
            SuitLoadout.ToBlueprint(lookup)
        );
}
