/*
 * Fills a team's entry from two sources: setting Team loads the name and colour from the
 * description asset at once, while binding the model keeps the kills and the mark of the player's
 * own team up to date. The mark is compared with Team only when the local team is reported, so
 * Team has to be set before the model is bound.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A team's name, colour and kills.</summary>
public sealed class TeamStatsPresenter : ComponentPresenter<TeamStats.Model>
{
    [Serialized]
    internal Text _killsText = null!;

    [Serialized]
    internal LocaliseText _teamNameText = null!;

    [Serialized]
    internal Image _teamImage = null!;

    [Serialized]
    internal TeamsDescriptionAsset _teamsDescriptionAsset = null!;

    [Serialized]
    internal SceneObject _ownTeamMark = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    public NetworkTeamId Team
    {
        get;
        // The details are loaded first, so Team keeps its old value if the lookup fails with an
        // exception.
        set
        {
            LoadDetailsFromDescription(value);
            field = value;
        }
    }

    public override IEnumerable<IDisposable> BindInternal(TeamStats.Model model) =>
        [
            model.Kills.Subscribe(kills => _killsText.Value = $"{kills}"),
            _simulationModel.LocalPlayerTeam.Subscribe(own => _ownTeamMark.IsActive = own == Team),
        ];

    private void LoadDetailsFromDescription(NetworkTeamId team)
    {
        var description = _teamsDescriptionAsset.GetTeamDescription(team.Id)!;
        _teamImage.Color = description.TeamColour;
        _teamNameText.SetLocalisationKey(description.TeamName);
    }
}
