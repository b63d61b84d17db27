using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

public sealed class MaskLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> MaskId { get; } = new();

    public void Copy(MaskLoadoutModel source) => MaskId.Value = source.MaskId.Value;
}
