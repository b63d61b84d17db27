using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class SuitLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> SuitId { get; } = new();

    public void Copy(SuitLoadoutModel source) => SuitId.Value = source.SuitId.Value;
}
