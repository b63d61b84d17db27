using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Keeps a character, or a deployable, on the roster of its team.</summary>
public sealed class TeamMember : SimulationBehaviour, IOnTeamChanged, IProvideModelOutput<TeamMember.Model>
{
    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    private readonly Model _model = new();
    private CharacterModelRoot? _characterModelRoot;

    public TeamOwner TeamOwner => _teamOwner;
    public Spectatable? Spectatable { get; private set; }
    public bool IsDeployable => GetModel().CharacterModel is { IsDeployable: true };

    internal TeamRoster? Roster { get; set; }

    public Model GetModel()
    {
        // A team that is set before the spawn is joined before anybody's Start.
        _model.CharacterModel ??= _characterModelRoot?.CharacterModel;
        return _model;
    }

    void IOnTeamChanged.OnJoinedTeam(NetworkTeamId team) => _teamManager.AddMemberToTeam(team, this);

    void IOnTeamChanged.OnLeftTeam(NetworkTeamId team) => _teamManager.RemoveMemberFromTeam(team, this);

    protected override void Awake() =>
        (_characterModelRoot, Spectatable) = (SceneObject.Get<CharacterModelRoot>(), SceneObject.Get<Spectatable>());

    public sealed class Model
    {
        public CharacterModel? CharacterModel { get; internal set; }
    }
}
