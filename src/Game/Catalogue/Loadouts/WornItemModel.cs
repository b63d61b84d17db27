/*
 * Gives masks, gloves, bags and suits one shared model: an observable item id, its copy and its
 * conversion into a blueprint. There is no skin to wait for, so a valid id alone yields a
 * blueprint in the reactive stream. The type parameter keeps the places apart, so that a mask
 * cannot be copied onto gloves.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What a heister wears in one place, by the item's id.</summary>
public abstract class WornItemModel<TAssets>
    where TAssets : CosmeticItem
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> Id { get; } = new();

    public void Copy(WornItemModel<TAssets> source) => Id.Value = source.Id.Value;

    public WornItemBlueprint<TAssets> ToBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<TAssets>(Id.Value));

    public IObservable<WornItemBlueprint<TAssets>> ToReactiveBlueprint(AssetLookup lookup) =>
        Id.Where(id => id.IsValid).Select(_ => ToBlueprint(lookup));
}

public sealed class MaskLoadoutModel : WornItemModel<MaskAssets>;

public sealed class GloveLoadoutModel : WornItemModel<GloveAssets>;

public sealed class BagLoadoutModel : WornItemModel<BagAssets>;

public sealed class SuitLoadoutModel : WornItemModel<SuitAssets>;
