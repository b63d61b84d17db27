/*
 * Holds the bag of a preset, stored in JSON under Id, and turns it into a blueprint that refers to
 * the bag's assets.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class BagLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> BagId { get; } = new();

    public void Copy(BagLoadoutModel source) => BagId.Value = source.BagId.Value;

    /// <summary>
    /// Does not check the id, so the caller has to; the reactive version does so with its filter.
    /// </summary>
    public BagLoadoutBlueprint ToBagLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<BagAssets>(BagId.Value));

    /// <summary>
    /// Emits nothing for an invalid id, so a subscriber keeps the last blueprint.
    /// </summary>
    public IObservable<BagLoadoutBlueprint> ToReactiveBagLoadoutBlueprint(AssetLookup lookup) =>
        BagId.Where(id => id.IsValid).Select(_ => ToBagLoadoutBlueprint(lookup));
}
