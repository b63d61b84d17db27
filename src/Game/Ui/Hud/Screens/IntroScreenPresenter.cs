/*
 * Covers the match with its titles, map and player cards until the mode reaches the countdown or,
 * without one, the play. OnLocated starts an asynchronous set-up that waits for the config and the
 * instance data, fills the texts and binds the team model, whose roster adds and removes cards.
 * Update meanwhile watches the state and ends the screen once; the flag set then also keeps the
 * roster from adding cards during the fade.
 */
using System.Reactive.Disposables;
using Engine.Async;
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

/// <summary>What is about to be played, where, and by whom. It covers the match until the countdown begins, if there is one.</summary>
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
    internal IntroScreenPlayerCard _playerCardTemplate = null!;

    [Serialized]
    internal Transform _leftColumn = null!;

    [Serialized]
    internal Transform _rightColumn = null!;

    [Serialized]
    internal float _fadeOutSeconds;

    [Inject]
    private Scope _container = null!;

    private readonly List<IntroScreenPlayerCard> _cards = [];
    private bool _introScreenDeactivated;

    public CompositeDisposable? BindingDisposable { get; set; }

    public IEnumerable<IDisposable> BindInternal(TeamManager.Model model)
    {
        // Returned among the disposables, so the roster lives as long as the subscription to its
        // players.
        var roster = new PlayerRoster(model);
        return
        [
            roster,
            roster.Players.Bind(
                added => AddPlayerCard(added.Value),
                removed => RemovePlayerCard(removed.Value),
                _ => { },
                () => { }
            ),
        ];
    }

    internal void Show(MatchConfig config, LocalisationKey description)
    {
        // A match without a name of its own is titled by its category, whose enum name serves as
        // the localisation key.
        _matchTitle.SetLocalisationKey(config.MatchName is "" ? $"{config.MatchModeCategory}" : config.MatchName);
        _matchDescription.SetLocalisationKey(description);
        _mapTitle.SetLocalisationKey(config.MapName);
        (_mapImage.Sprite, _mapImage.Enabled, _root.SceneObject.IsActive) = (
            config.MapPlan,
            config.MapPlan is not null,
            true
        );
    }

    protected override void OnLocated(MatchMode mode, Scope match) => InitializeComponents(mode, match).Forget();

    protected override void Update() => CheckIntroScreenDeactivationConditions();

    /// <summary>
    /// A player without a valid networked object counts as odd, which puts him in the right column.
    /// </summary>
    private static bool ObjectIdIsEven(CharacterModel player) =>
        player.Interactor is { Object: { IsValid: true } networked } && networked.Id.Raw % 2 == 0;

    private void AddPlayerCard(CharacterModel player)
    {
        if (_introScreenDeactivated)
        {
            return;
        }

        var card = _container.Instantiate(_playerCardTemplate, _rightColumn.SceneObject);
        card.Initialize(player);
        // Read before the card is added: the first card sees a count of 0 and goes left, the
        // second sees 1 and goes right. The subscription captures the value, so a later report of
        // the side does not move a death match card.
        var isTurnOfLeft = _cards.Count % 2 == 0;
        _cards.Add(card);

        // The player may learn his own team only after the others have come.
        player
            .TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(isFriendly =>
            {
                var isLeft = Mode switch
                {
                    // All but one are rivals, and a column holds no seven.
                    { MatchModeCategory: MatchModeCategory.DeathMatch } => isTurnOfLeft,
                    { PlayerVersusPlayer: true } => isFriendly,
                    _ => ObjectIdIsEven(player),
                };
                // This can only switch the column on. Whether it stays on is decided after the
                // move, when its children can be counted.
                _leftColumn.SceneObject.IsActive |= isLeft;
                card.Transform.SetParentWithLocalIdentity(isLeft ? _leftColumn : _rightColumn);

                // Else the right one would stand off from the titles by itself.
                _leftColumn.SceneObject.IsActive = _leftColumn.SceneObject.Children.Length > 0;
            })
            .AddTo(card);
    }

    private void RemovePlayerCard(CharacterModel player)
    {
        // The card leaves the list even if its object is already gone; only a living one is
        // destroyed.
        if (
            _cards.Find(card => card.CharacterModel == player) is { } leaving
            && _cards.Remove(leaving)
            && leaving.IsAlive()
        )
        {
            leaving.SceneObject.Destroy();
        }
    }

    private void CheckIntroScreenDeactivationConditions()
    {
        if (_introScreenDeactivated || Mode is not { } mode)
        {
            return;
        }

        // Behind it there would only be the dark until the play begins.
        var end = mode.CountdownSeconds > 0 ? MatchMode.State.Countdown : MatchMode.State.InProgress;
        // Relies on the order of the states: with a countdown of 5 seconds the screen waits for
        // Countdown, with 0 for InProgress.
        if (mode.CurrentState < end)
        {
            return;
        }

        _introScreenDeactivated = true;
        // Fades only out of the very state waited for. If the match is already past it, the screen
        // closes at once so as not to hide the play.
        if (mode.CurrentState == end)
        {
            TweenFadeOut();
        }
        else
        {
            Close();
        }
    }

    private void TweenFadeOut() => _root.TweenAlpha(0, _fadeOutSeconds).SetUnscaled().OnComplete(Close);

    private void Close()
    {
        _root.SceneObject.IsActive = false;
        // The binding goes before the cards, so that the roster can no longer change the list
        // while it is walked.
        BindingDisposable?.Dispose();
        _cards.ForEach(card => card.SceneObject.Destroy());
        _cards.Clear();
    }

    private async Task InitializeComponents(MatchMode mode, Scope match)
    {
        var config = await match.Resolve<Locator<MatchConfig>>().ToTask(DestroyToken);
        var instance = await match.Resolve<Locator<MatchInstanceData>>().ToTask(DestroyToken);
        // The match may have moved on during the two waits, so the state is read afresh. Past
        // WaitingToStart nothing is shown or bound any more.
        if (Mode is { CurrentState: <= MatchMode.State.WaitingToStart })
        {
            // The description of the chosen difficulty comes first; if it is empty, that of the
            // mode is used.
            var description = config.GetLevelConfig(instance.Difficulty).DescriptionKey;
            Show(config, description is "" ? mode.MatchModeDescription : description);
            this.Bind(match.Resolve<TeamManager>().GetModel()).AddTo(this);
        }
    }
}
