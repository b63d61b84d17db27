/*
 * Holds the reactive state of one firearm slot: weapon, skin, fitted attachments, level and stats.
 * Opt-in serialisation stores the first three, while the level and stats live in memory. A
 * subscription made in the constructor ties the attachments to the weapon.
 */
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class FirearmLoadoutModel
{
    public FirearmLoadoutModel() => FirearmId.Subscribe(_ => AttachmentEquipFlags.Value = default);

    /// <summary>Changing it takes all attachments off, so set it first.</summary>
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> FirearmId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    [JsonProperty("Attachments")]
    public ReactiveProperty<AttachmentEquipFlags> AttachmentEquipFlags { get; } = new();

    public ReactiveProperty<int> Level { get; } = new();
    public ReactiveCollection<StatModel> SimplifiedStats { get; } = [];

    public void Copy(FirearmLoadoutModel source)
    {
        // The id goes first because its subscription clears the flags; copied after them, it would
        // wipe what was just copied.
        FirearmId.Value = source.FirearmId.Value;
        SkinId.Value = source.SkinId.Value;
        AttachmentEquipFlags.Value = source.AttachmentEquipFlags.Value;
        Level.Value = source.Level.Value;
    }
}
