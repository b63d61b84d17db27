using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class BagLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> BagId { get; } = new();

    public void Copy(BagLoadoutModel source) => BagId.Value = source.BagId.Value;
}
