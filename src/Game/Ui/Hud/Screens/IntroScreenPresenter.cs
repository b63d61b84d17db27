using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What is about to be played, where, and by whom. It covers the match until the countdown begins.</summary>
public sealed class IntroScreenPresenter : MatchWidget, IPresenter<TeamManager.Model>
{
    [Serialized]
    internal CanvasGroup _root = null!;

    [Serialized]
    internal Image _mapImage = null!;

    [Serialized]
    internal LocaliseText _mapTitle = null!;

    [Serialized]
    internal LocaliseText _matchTitle = null!;

    [Serialized]
    internal LocaliseText _matchDescription = null!;

    [Serialized]
    internal IntroScreenPlayerCards _cards = null!;

    [Serialized]
    internal float _fadeOutSeconds;

    private readonly ReactiveCollection<CharacterModel> _players = [];
    private bool _introScreenDeactivated;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(TeamManager.Model model)
    {
        var rosters = new CompositeDisposable();
        yield return rosters;
        yield return _cards.Bind<IReadOnlyReactiveCollection<CharacterModel>>(_players);
        yield return model.TeamRosterModelLookup.ObserveAdd().Subscribe(added => rosters.Add(Follow(added.Value)));
        foreach (var (_, roster) in model.TeamRosterModelLookup)
        {
            rosters.Add(Follow(roster));
        }
    }

    internal void Show(MatchConfig config, LocalisationKey description)
    {
        _matchTitle.SetLocalisationKey(config.MatchName is "" ? $"{config.MatchModeCategory}" : config.MatchName);
        _matchDescription.SetLocalisationKey(description);
        _mapTitle.SetLocalisationKey(config.MapName);
        (_mapImage.Sprite, _mapImage.Enabled, _root.SceneObject.IsActive) = (
            config.MapImage,
            config.MapImage is not null,
            true
        );
    }

    protected override void OnLocated(MatchMode mode, Scope match) => InitializeComponents(mode, match).Forget();

    protected override void Update()
    {
        if (_introScreenDeactivated || Mode is not { CurrentState: > MatchMode.State.WaitingToStart })
        {
            return;
        }

        _introScreenDeactivated = true;
        _root.TweenAlpha(0, _fadeOutSeconds).SetUnscaled().OnComplete(Close);
    }

    private void Close()
    {
        _root.SceneObject.IsActive = false;
        BindingDisposable?.Dispose();
    }

    private async Task InitializeComponents(MatchMode mode, Scope match)
    {
        var config = await match.Resolve<Locator<MatchConfig>>().ToTask(DestroyToken);
        var instance = await match.Resolve<Locator<MatchInstanceData>>().ToTask(DestroyToken);
        if (Mode is { CurrentState: <= MatchMode.State.WaitingToStart })
        {
            var description = config.GetLevelConfig(instance.Difficulty).DescriptionKey;
            Show(config, description is "" ? mode.MatchModeDescription : description);
            this.Bind(match.Resolve<TeamManager>().GetModel()).AddTo(this);
        }
    }

    private IDisposable Follow(TeamRoster.Model roster) =>
        roster.TeamMemberModels.Bind(
            added => AddPlayerCard(added.Value),
            removed => RemovePlayerCard(removed.Value),
            _ => { },
            () => { }
        );

    private void AddPlayerCard(TeamMember.Model member)
    {
        if (
            member.CharacterModel is { PlayFabDataModel: not null, IsDeployable: false } player
            && !_players.Contains(player)
        )
        {
            _players.Add(player);
        }
    }

    private void RemovePlayerCard(TeamMember.Model member)
    {
        if (member.CharacterModel is { } player)
        {
            _players.Remove(player);
        }
    }
}
