/*
 * Holds the body armour of a preset: the id and skin are saved and copied, while the stats and
 * level exist only at run time.
 */
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// With OptIn, a new member stays out of the JSON until it is marked with JsonProperty.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BodyArmourLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> BodyArmourId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    public ReactiveCollection<StatModel> SimplifiedStats { get; } = [];
    public ReactiveProperty<int> Level { get; } = new();

    /// <summary>The ids, but not the level.</summary>
    public void Copy(BodyArmourLoadoutModel source)
    {
        BodyArmourId.Value = source.BodyArmourId.Value;
        SkinId.Value = source.SkinId.Value;
    }
}
