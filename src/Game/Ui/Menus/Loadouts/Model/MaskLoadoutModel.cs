/*
 * Holds the chosen mask id and turns it into a blueprint, either on demand or as a stream that
 * follows the id.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class MaskLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> MaskId { get; } = new();

    public void Copy(MaskLoadoutModel source) => MaskId.Value = source.MaskId.Value;

    public MaskLoadoutBlueprint ToMaskLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<MaskAssets>(MaskId.Value));

    /// <summary>
    /// Unlike the direct conversion, the stream lets only valid ids through to the asset lookup.
    /// </summary>
    public IObservable<MaskLoadoutBlueprint> ToReactiveMaskLoadoutBlueprint(AssetLookup lookup) =>
        MaskId.Where(id => id.IsValid).Select(_ => ToMaskLoadoutBlueprint(lookup));
}
