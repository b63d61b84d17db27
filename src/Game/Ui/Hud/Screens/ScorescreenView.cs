/*
 * Chooses one localised line for the result, a tie, a player or a team, and fades it in over a
 * background. Start asks the match mode's ScoreKeeper for the leading teams and hands them to
 * DisplayWinner, which sets the text before it starts both fades. Without a match mode or a
 * ScoreKeeper neither the text nor the fades are touched.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Names the team that leads when it is first shown, or the player where everybody is a team of his own.</summary>
public sealed class ScorescreenView : Component
{
    private const float Faint = 0.01f;

    [Serialized]
    internal LocaliseText _text = null!;

    [Serialized]
    internal Image _background = null!;

    [Serialized]
    internal TeamsDescriptionAsset _teamsDescriptionAsset = null!;

    [Serialized]
    internal float _textCrossFadeTime = 2;

    [Serialized]
    internal float _backgroundCrossFadeTime = 0.5f;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    internal void DisplayWinner(List<NetworkTeamId> leaders, string? player = null)
    {
        // The list pattern matches exactly one leader, so two leaders give TEAMS_TIED even if a
        // player's name was passed. With one leader, a null name falls through to the team's
        // description.
        _text.SetLocaliser(
            leaders is not [var winner] ? "TEAMS_TIED".Localise()
            : player is not null ? "PLAYER_WINS".LocaliseFormat(player)
            : "TEAM_WINS".LocaliseFormat(_teamsDescriptionAsset.GetTeamDescription(winner.Id)!.TeamName.Localise())
        );
        FadeInScore();
    }

    protected override void Start()
    {
        if (_matchModeLocator.TryGetInstance(out var mode) && mode.SceneObject.Get<ScoreKeeper>() is { } scoreKeeper)
        {
            var leaders = scoreKeeper.GetTeamWithHighestScore();
            DisplayWinner(leaders, mode.MatchModeCategory == MatchModeCategory.DeathMatch ? NameOf(leaders[0]) : null);
        }

        // Null if no player's TeamOwner has this team, and DisplayWinner then names the team
        // instead.
        string? NameOf(NetworkTeamId team) =>
            mode
                .Runner.GetAllBehaviours(new List<PlayFabDataBehaviour>())
                .Find(player => player.SceneObject.Require<TeamOwner>().Team == team)
                ?.DisplayName;
    }

    private void FadeInScore()
    {
        // Both alphas have to be set before the fades, which start from them.
        _background.RenderedAlpha = _text.Text.RenderedAlpha = Faint;
        _background.CrossFadeAlpha(1, _backgroundCrossFadeTime, isUnscaled: true);
        _text.Text.CrossFadeAlpha(1, _textCrossFadeTime, isUnscaled: true);
    }
}
