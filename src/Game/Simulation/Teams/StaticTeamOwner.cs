using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The fixed team of something in the level, such as a safe or a group of spawn points.</summary>
public sealed class StaticTeamOwner : Component
{
    [Serialized]
    internal GameEventRoot? _gameEventRoot;

    [Inject]
    private TeamManager? _teamManager;

    [field: Serialized]
    public int TeamId { get; init; }

    public NetworkTeamId NetworkTeam => new(TeamId);

    protected override void Start()
    {
        if (_gameEventRoot is not null)
        {
            _teamManager?.AddGameEventRootToTeamForwarder(NetworkTeam, _gameEventRoot);
        }
    }
}
