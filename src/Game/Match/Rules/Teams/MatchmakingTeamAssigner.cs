using System.Globalization;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Gives players the teams that the matchmaker chose, which keeps parties together. The <see cref="TeamAssigner"/> beside it asks.</summary>
public sealed class MatchmakingTeamAssigner : Component
{
    [Inject]
    private MatchInput _matchInput = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>Puts a hero into the team that the matchmaker has named for his player. False if it has named none.</summary>
    internal bool TryAssign(CommonEntityKey player, TeamOwner hero)
    {
        if (_matchInput.FindMember(player.Id) is not { } member)
        {
            return false;
        }

        if (!int.TryParse(member.TeamId, CultureInfo.InvariantCulture, out var team))
        {
            _logger.LogError("Failed to parse TeamId as an integer. Team will not be assigned");
            return false;
        }

        hero.Team = new(team);
        _logger.LogInformation("Assigned matchmaking team: {0} to {1}", hero.Team, hero.Object.Id);
        return true;
    }
}
