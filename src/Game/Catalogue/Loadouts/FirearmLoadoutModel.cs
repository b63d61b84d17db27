/*
 * Keeps one firearm slot: the weapon, its skin and its attachments, which go to JSON, and its
 * level, which is supplied from outside. Attachments depend on the weapon, so a subscription made
 * in the constructor clears them when the id changes, and code that fills the model has to respect
 * that order. A blueprint takes level and attachments as they stand when it is made.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class FirearmLoadoutModel
{
    public FirearmLoadoutModel() => FirearmId.Subscribe(_ => AttachmentEquipFlags.Value = default);

    /// <summary>The firearm. Changing it takes all attachments off, so set it before them.</summary>
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> FirearmId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    /// <summary>
    /// Json.NET fills members in the order of the text and writes them in the order of declaration,
    /// so this has to stay below the id, or loading would clear what it had just read.
    /// </summary>
    [JsonProperty("Attachments")]
    public ReactiveProperty<AttachmentEquipFlags> AttachmentEquipFlags { get; } = new();

    public ReactiveProperty<int> Level { get; } = new();
    public ReactiveCollection<StatModel> SimplifiedStats { get; } = [];

    public void Copy(FirearmLoadoutModel source)
    {
        FirearmId.Value = source.FirearmId.Value;
        SkinId.Value = source.SkinId.Value;
        // Copied before the id, these flags would be lost to the subscription.
        AttachmentEquipFlags.Value = source.AttachmentEquipFlags.Value;
        Level.Value = source.Level.Value;
    }

    public FirearmLoadoutBlueprint ToFirearmLoadoutBlueprint(AssetLookup lookup) =>
        ToBlueprint(FirearmId.Value, SkinId.Value, lookup);

    /// <summary>Waits for an id and a skin in pairs, so that none is shown in the skin of another.</summary>
    public IObservable<FirearmLoadoutBlueprint> ToReactiveFirearmLoadoutBlueprint(AssetLookup lookup) =>
        FirearmId
            .Where(id => id.IsValid)
            .Zip(SkinId.Where(skin => skin.IsValid), (id, skin) => ToBlueprint(id, skin, lookup));

    private FirearmLoadoutBlueprint ToBlueprint(ShortId id, ShortId skin, AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<FirearmAssets>(id),
            lookup.GetAssetReference<FirearmSkin>(skin),
            Level.Value,
            AttachmentEquipFlags.Value
        );
}
