using Engine.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A fixed reward: a safe, or anything else that the backend grants by its id, such as experience.</summary>
public sealed class PopulatePvPSafeRewards : ItemRewardRule
{
    [Serialized]
    internal ShortId _safeId;

    protected override ShortId ItemId => _safeId;
}
