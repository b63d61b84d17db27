/*
 * Keeps the chosen vest and its skin as observable ids and turns them into a blueprint of asset
 * references. Only the two ids are written to JSON. The level has to be set from the player's
 * inventory before a blueprint is made, as OwnedGear does. Both conversions end in the private
 * ToBlueprint.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class BodyArmourLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> BodyArmourId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    public ReactiveCollection<StatModel> SimplifiedStats { get; } = [];
    public ReactiveProperty<int> Level { get; } = new();

    /// <summary>Takes over the other's vest and skin, but not the level.</summary>
    public void Copy(BodyArmourLoadoutModel source)
    {
        BodyArmourId.Value = source.BodyArmourId.Value;
        SkinId.Value = source.SkinId.Value;
    }

    public BodyArmourLoadoutBlueprint ToBodyArmourLoadoutBlueprint(AssetLookup lookup) =>
        ToBlueprint(BodyArmourId.Value, SkinId.Value, lookup);

    /// <summary>Waits for an id and a skin in pairs, so that none is shown in the skin of another.</summary>
    public IObservable<BodyArmourLoadoutBlueprint> ToReactiveBodyArmourLoadoutBlueprint(AssetLookup lookup) =>
        BodyArmourId
            .Where(id => id.IsValid)
            .Zip(SkinId.Where(skin => skin.IsValid), (id, skin) => ToBlueprint(id, skin, lookup));

    /// <summary>
    /// The level is read when this runs and is not observed, so in the reactive stream a change of
    /// level alone brings no new blueprint.
    /// </summary>
    private BodyArmourLoadoutBlueprint ToBlueprint(ShortId id, ShortId skin, AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<BodyArmourAssets>(id),
            lookup.GetAssetReference<BodyArmourSkin>(skin),
            Level.Value
        );
}
