using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class AbilityLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> AbilityId { get; } = new();

    public ReactiveProperty<int> Level { get; } = new();

    /// <summary>Takes over the other's ability, but not its level.</summary>
    public void Copy(AbilityLoadoutModel source) => AbilityId.Value = source.AbilityId.Value;

    public AbilityLoadoutBlueprint ToAbilityLoadoutBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<AbilityConfig>(AbilityId.Value), Level.Value);
}
