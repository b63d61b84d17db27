using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The team of a networked object. It tells the <see cref="IOnTeamChanged"/> beside it.</summary>
public sealed partial class TeamOwner : NetworkBehaviour, IOutlineSource
{
    [Inject]
    private SimulationModel _simulationModel = null!;

    private List<IOnTeamChanged> _listeners = [];

    // What the listeners were last told, which is not yet Team between a write and its change method.
    private NetworkTeamId _joinedTeam;

    [Networked(nameof(FollowTeam))]
    public partial NetworkTeamId Team { get; set; }

    public bool TeamAssigned => Team.IsValid;

    public OutlineFacts OutlineFacts =>
        (_renderOutput.IsOnLocalPlayerTeam ? OutlineFacts.IsOnLocalPlayerTeam : OutlineFacts.None)
        | (_renderOutput.TeamId == NetworkTeamId.CiviliansId ? OutlineFacts.Civilian : OutlineFacts.None);

    protected override void Awake() => _listeners = SceneObject.GetAll<IOnTeamChanged>();

    protected override void Tick()
    {
        // A team that the template already had is no change, and has to be joined all the same.
        FollowTeam();
        Publish(
            new(
                Team.Id,
                TeamAssigned,
                IsWith(_simulationModel.LocalPlayer.Value),
                IsWith(_simulationModel.SpectatedPlayer.Value)
            )
        );
    }

    protected override void Despawned()
    {
        MoveTo(NetworkTeamId.Invalid);
        Publish(default);
    }

    private void FollowTeam() => MoveTo(Team);

    private void MoveTo(NetworkTeamId team)
    {
        var left = _joinedTeam;
        if (left == team)
        {
            return;
        }

        _joinedTeam = team;
        for (var index = 0; left.IsValid && index < _listeners.Count; index++)
        {
            _listeners[index].OnLeftTeam(left);
        }

        for (var index = 0; team.IsValid && index < _listeners.Count; index++)
        {
            _listeners[index].OnJoinedTeam(team);
        }
    }

    private bool IsWith(CharacterModel? player) =>
        TeamAssigned
        && player is not null
        && (player.TeamOwnerModel == _model || player.TeamOwnerModel.TeamId.Value == Team.Id);

    private void Publish(RenderOutput output)
    {
        _renderOutput = output;
        _model.TeamId.Value = output.TeamId;
        _model.IsValid.Value = output.IsValid;
        _model.IsOnLocalPlayerTeam.Value = output.IsOnLocalPlayerTeam;
        _model.IsOnSpectatedPlayerTeam.Value = output.IsOnSpectatedPlayerTeam;
    }
}
