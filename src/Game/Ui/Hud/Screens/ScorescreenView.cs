using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Names the team that leads when it is first shown.</summary>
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

    internal void DisplayWinner(List<NetworkTeamId> leaders)
    {
        _text.SetLocaliser(
            leaders is [var winner]
                ? "TEAM_WINS".LocaliseFormat(_teamsDescriptionAsset.GetTeamDescription(winner.Id)!.TeamName.Localise())
                : "TEAMS_TIED".Localise()
        );
        FadeInScore();
    }

    protected override void Start()
    {
        if (_matchModeLocator.TryGetInstance(out var mode) && mode.SceneObject.Get<ScoreKeeper>() is { } scoreKeeper)
        {
            DisplayWinner(scoreKeeper.GetTeamWithHighestScore());
        }
    }

    private void FadeInScore()
    {
        _background.RenderedAlpha = _text.Text.RenderedAlpha = Faint;
        _background.CrossFadeAlpha(1, _backgroundCrossFadeTime, isUnscaled: true);
        _text.Text.CrossFadeAlpha(1, _textCrossFadeTime, isUnscaled: true);
    }
}
