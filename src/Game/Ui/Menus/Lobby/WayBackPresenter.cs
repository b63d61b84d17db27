using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Leads back into the match to which the player belongs, for as long as it goes on without him.</summary>
public sealed class WayBackPresenter : Component
{
    private static readonly TimeSpan AskingInterval = TimeSpan.FromSeconds(10);

    [Serialized]
    internal SceneObject _offer = null!;

    [Serialized]
    internal SmartButton _button = null!;

    [Inject]
    private OngoingMatch _ongoingMatch = null!;

    [Inject]
    private LazyResolver _lazyResolver = null!;

    private MatchInput? _match;

    protected override void Awake() => _button.OnClickAsObservable().Subscribe(_ => GoBack()).AddTo(this);

    protected override void Start() => Watch().Forget();

    private async Task Watch()
    {
        while (_ongoingMatch.IsKnown)
        {
            _match = await _ongoingMatch.Find().WaitAsync(DestroyToken);
            _offer.IsActive = _match is not null;
            await Frame.DelayUnscaled(AskingInterval, DestroyToken);
        }

        _offer.IsActive = false;
    }

    private void GoBack()
    {
        if (_match is not null && _lazyResolver.TryResolve<MainMenusLauncher, MainMenusLauncher>(out var menus))
        {
            menus.LaunchMatch(_match);
        }
    }
}
