/*
 * Holds the chosen glove id and turns it into a blueprint, either once from the current id or as a
 * stream that follows it.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class GloveLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> GloveId { get; } = new();

    public void Copy(GloveLoadoutModel source) => GloveId.Value = source.GloveId.Value;

    public GloveLoadoutBlueprint ToGloveLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<GloveAssets>(GloveId.Value));

    /// <summary>
    /// Invalid ids are dropped here, since the direct conversion looks up the id without checking
    /// it.
    /// </summary>
    public IObservable<GloveLoadoutBlueprint> ToReactiveGloveLoadoutBlueprint(AssetLookup lookup) =>
        GloveId.Where(id => id.IsValid).Select(_ => ToGloveLoadoutBlueprint(lookup));
}
