/*
 * Holds the character of a preset with its skin and two bit arrays, for skills and for aced
 * skills. GearSlots fills all of them when a character is equipped.
 */
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class CharacterLoadoutModel
{
    /// <summary>
    /// Stored as Id and not under the property name; another name would no longer match presets
    /// already saved.
    /// </summary>
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> CharacterId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    /// <summary>One bit for each skill of the character's flattened tree.</summary>
    [JsonProperty]
    public ReactiveBitArray Skills { get; private set; } = new(1);

    [JsonProperty]
    public ReactiveBitArray AcedSkills { get; private set; } = new(1);

    /// <summary>From then on both share their skills.</summary>
    public void Copy(CharacterLoadoutModel source)
    {
        // The id and skin go into this model's own properties, but the arrays are replaced by
        // those of the source. Whoever observes the former arrays has to subscribe again after a
        // copy.
        CharacterId.Value = source.CharacterId.Value;
        SkinId.Value = source.SkinId.Value;
        (Skills, AcedSkills) = (source.Skills, source.AcedSkills);
    }
}
