using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whether something is on or off in each kind of match. A kind without an entry leaves it as it is.</summary>
[Serializable]
public sealed class MatchModeCategoryStates
{
    [Serialized]
    internal GenericDictionary<MatchModeCategory, bool> _states = [];

    public bool TryGetValue(MatchModeCategory category, out bool state) => _states.TryGetValue(category, out state);
}
