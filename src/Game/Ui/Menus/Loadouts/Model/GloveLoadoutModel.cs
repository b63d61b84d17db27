using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class GloveLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> GloveId { get; } = new();

    public void Copy(GloveLoadoutModel source) => GloveId.Value = source.GloveId.Value;
}
