using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>What keeps the party from setting out, or that nothing does.</summary>
public enum MatchmakingStatus
{
    Downloading,
    NotEnoughCurrency,
    NotReady,

    /// <summary>The others are awaited.</summary>
    Ready,
    Matchmaking,
}

public sealed class MatchmakingStatusPresenter : StateActivateSceneObjectPresenter<MatchmakingStatus>;

/// <summary>
/// Shows the party's status for a contract. Who cannot pay it or has not downloaded it is not ready, whatever he pressed.
/// </summary>
public sealed class PartyReadyButtonPresenter : ComponentPresenter<LevelConfig>
{
    [Serialized]
    internal MatchmakingStatusPresenter _matchmakingStatusPresenter = null!;

    [Serialized]
    internal CurrencyGroupPresenter[] _currencyPresenters = [];

    [Inject]
    private PartyModel _partyModel = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(LevelConfig model)
    {
        var hasCash = _globalModel
            .PlayerCurrencyModel.GetBalance(CurrencyCode.CA)
            .Select(balance => balance >= model.ContractCost)
            .ToReadOnlyReactiveProperty();
        var isDownloaded = OfLocalPlayer(status => status.IsDownloaded);
        var isReady = OfLocalPlayer(status => status.IsReady);

        yield return _matchmakingStatusPresenter.Bind(
            isDownloaded
                .ToTuple(hasCash, isReady, AreAllReady())
                .Select(state =>
                    state switch
                    {
                        { Item1: false } => MatchmakingStatus.Downloading,
                        { Item2: false } => MatchmakingStatus.NotEnoughCurrency,
                        { Item3: false } => MatchmakingStatus.NotReady,
                        { Item4: false } => MatchmakingStatus.Ready,
                        _ => MatchmakingStatus.Matchmaking,
                    }
                )
                .DistinctUntilChanged()
        );
        yield return hasCash
            .ToTuple(isDownloaded)
            .Where(state => state is not (true, true))
            .Subscribe(_ => _partyFacade.SetLocalPlayerIsReady(false, "Ready Unavailable"));
        yield return hasCash.Subscribe(_partyFacade.SetLocalPlayerHasEnoughCash);
        foreach (var presenter in _currencyPresenters)
        {
            yield return presenter.Bind(
                new PlayFabStoreConfig.CurrencyGroup { type = CurrencyCode.CA, amount = model.ContractCost }
            );
        }

        yield return hasCash;
        yield return isDownloaded;
        yield return isReady;
    }

    private ReadOnlyReactiveProperty<bool> OfLocalPlayer(
        Func<PartyStatusModel, IReadOnlyReactiveProperty<bool>> property
    ) =>
        _partyModel
            .LocalPlayer.OfType<PartyMemberModel>()
            .Select(player => property(player.PartyStatusModel))
            .Traverse()
            .ToReadOnlyReactiveProperty();

    private IObservable<bool> AreAllReady()
    {
        var members = _partyModel.PartyMembers;
        return members
            .ObserveCountChanged()
            .StartWith(members.Count)
            .Select(_ =>
                members
                    .Select(member => member.PartyStatusModel.IsReady)
                    .CombineLatest(ready => ready.Count > 0 && ready.All(isReady => isReady))
            )
            .Traverse()
            .DistinctUntilChanged();
    }
}

/// <summary>Says whether the local player is ready, when its button is pressed.</summary>
public sealed class SetReadyStateOnClick : Component
{
    /// <summary>For so long after it has taken the place of the button that was pressed, a click may still be meant for that.</summary>
    private const double GraceSeconds = 1;

    [AutoGet]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal bool _state;

    [Inject]
    private PartyFacade _partyFacade = null!;

    private double _shownAt;

    protected override void Awake() =>
        _smartButton
            .OnClickAsObservable()
            .Where(_ => _state || Clock.UnscaledTime - _shownAt > GraceSeconds)
            .Subscribe(_ => _partyFacade.SetLocalPlayerIsReady(_state, $"{SceneObject.Name} Clicked"))
            .AddTo(this);

    protected override void OnEnable() => _shownAt = Clock.UnscaledTime;
}

/// <summary>Asks first, since a single key would end the crew.</summary>
public sealed class LeavePartyButton : Component
{
    [AutoGet]
    internal SmartButton _button = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    [Inject]
    private AsyncPopupUtils _popups = null!;

    protected override void Awake() => _button.OnClickAsObservable().Subscribe(_ => Leave().Forget()).AddTo(this);

    private async Task Leave()
    {
        if (
            await _popups.ShowWarningPopup(
                "PARTY_LEAVE_TITLE",
                "PARTY_LEAVE_DESCRIPTION".Localise(),
                "PARTY_LEAVE",
                "CANCEL"
            )
        )
        {
            _partyFacade.LeaveParty();
        }
    }
}
