using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Leads back into the match to which the player belongs, for as long as it goes on without him.</summary>
public sealed class WayBackPresenter : Component
{
    private static readonly TimeSpan AskingInterval = TimeSpan.FromSeconds(10);

    [Serialized]
    internal SceneObject _offer = null!;

    [Serialized]
    internal AsyncButton _button = null!;

    [Inject]
    private OngoingMatch _ongoingMatch = null!;

    [Inject]
    private AsyncPopupUtils _popups = null!;

    [Inject]
    private LazyResolver _lazyResolver = null!;

    protected override void Awake() => _button.BindClick(GoBack).AddTo(this);

    protected override void Start() => Watch().Forget();

    private async Task Watch()
    {
        while (_ongoingMatch.IsKnown)
        {
            _offer.IsActive = await _ongoingMatch.Find().WaitAsync(DestroyToken) is not null;
            await Frame.DelayUnscaled(AskingInterval, DestroyToken);
        }

        _offer.IsActive = false;
    }

    /// <summary>It may have ended since the offer was made.</summary>
    private async Task GoBack()
    {
        if (await _ongoingMatch.Find().WaitAsync(DestroyToken) is not { } match)
        {
            _offer.IsActive = false;
            await _popups.ShowNotice("MATCH_NO_WAY_BACK", "DISCONNECTED_DESCRIPTION".Localise());
        }
        else if (_lazyResolver.TryResolve<MainMenusLauncher, MainMenusLauncher>(out var menus))
        {
            menus.LaunchMatch(match);
        }
    }
}
