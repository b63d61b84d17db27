using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// The further a bot's team is ahead, the more this takes from his firearm, so that a contest stays open to its end. A player's
/// own is left as it is.
/// </summary>
public sealed class LeadStatsModifier : SimulationBehaviour, IApplyStatModifiers<FirearmStats>
{
    [Serialized]
    internal FirearmStatsModifiersAsset _firearm = null!;

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal PlayFabDataBehaviour _identity = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private ScoreKeeper? _scores;

    public void ApplyStatModifiers(StatModifierCollection<FirearmStats> statModifierCollection)
    {
        _scores ??= _matchModeLocator.TryGetInstance(out var match) ? match.SceneObject.Get<ScoreKeeper>() : null;
        if (!_identity.IsRealPlayer && _scores?.GetComfort(_teamOwner.Team) is > 0 and var comfort)
        {
            statModifierCollection.AddStatModifiers(_firearm.StatModifiers, comfort);
        }
    }
}
