/*
 * Holds the chosen suit id and turns it into a blueprint, either on demand or as a stream that
 * follows the id.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class SuitLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> SuitId { get; } = new();

    public void Copy(SuitLoadoutModel source) => SuitId.Value = source.SuitId.Value;

    public SuitLoadoutBlueprint ToSuitLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<SuitAssets>(SuitId.Value));

    /// <summary>
    /// Filtering comes before the conversion, which would otherwise look up an asset for an invalid
    /// id.
    /// </summary>
    public IObservable<SuitLoadoutBlueprint> ToReactiveSuitLoadoutBlueprint(AssetLookup lookup) =>
        SuitId.Where(id => id.IsValid).Select(_ => ToSuitLoadoutBlueprint(lookup));
}
