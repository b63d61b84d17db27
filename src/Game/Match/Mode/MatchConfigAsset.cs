using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>One way to play a queue; the asset lookup lists it under its name, which is the id that the queue names.</summary>
public sealed class MatchConfigAsset : DataAsset, IHaveShortId, IValidated
{
    [field: Serialized]
    public MatchConfig MatchConfig { get; internal set; } = new();

    public ShortId ShortId => Name;

    void IValidated.OnValidate() => MatchConfig.Id = ShortId;
}
