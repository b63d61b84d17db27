using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Lets somebody be alarmed about the crew.</summary>
public sealed class OpponentAlertnessDeterminer : Component, IDetermineAlertness
{
    private readonly List<Perceived> _cachedTargetPerceivedList = new(16);

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal Perceiver _perceiver = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    public PerceptionEntry? DetermineAlertness()
    {
        var crew =
            _teamOwner.Team == NetworkTeamId.Heisters ? new(NetworkTeamId.Heisters.Id + 1) : NetworkTeamId.Heisters;
        if (!_teamManager.TryGetTeamRoster(crew, out var roster))
        {
            return null;
        }

        _cachedTargetPerceivedList.Clear();
        for (var index = 0; index < roster.TeamMembers.Count; index++)
        {
            if (roster.TeamMembers[index].SceneObject.Get<Perceived>() is { } perceived)
            {
                _cachedTargetPerceivedList.Add(perceived);
            }
        }

        return _perceiver.GetMaxAwarenessOfTargets(_cachedTargetPerceivedList);
    }
}
