using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>An open invitation: who it is about, and what can be done with it.</summary>
public abstract class InvitePresenter<TInvite> : ComponentPresenter<TInvite>
{
    [Serialized]
    internal PlayerProfilePresenter _playerProfilePresenter = null!;

    [Serialized]
    internal AsyncPresenter _buttonsAsyncPresenter = null!;
}

/// <summary>An invitation that waits for the player's answer.</summary>
public abstract class ReceivedInvitePresenter<TInvite> : InvitePresenter<TInvite>
{
    [Serialized]
    internal SmartButton _acceptButton = null!;

    [Serialized]
    internal SmartButton _declineButton = null!;

    public override IEnumerable<IDisposable> BindInternal(TInvite model) =>
        [
            _playerProfilePresenter.Bind(GetSender(model)),
            _acceptButton.Run(_buttonsAsyncPresenter, () => Accept(model)),
            _declineButton.Run(_buttonsAsyncPresenter, () => Decline(model)),
        ];

    protected abstract PlayerProfileModel GetSender(TInvite model);

    protected abstract Task Accept(TInvite model);

    protected abstract Task Decline(TInvite model);
}

public sealed class ReceivedPartyInvitePresenter : ReceivedInvitePresenter<PartyInviteMessageModel>
{
    [Inject]
    private PartyFacade _partyFacade = null!;

    protected override PlayerProfileModel GetSender(PartyInviteMessageModel model) => model.Sender;

    protected override Task Accept(PartyInviteMessageModel model) => _partyFacade.AcceptInvite(model);

    protected override Task Decline(PartyInviteMessageModel model) => _partyFacade.DeclineInvite(model);
}

public sealed class ReceivedFriendInvitePresenter : ReceivedInvitePresenter<PlayerProfileModel>
{
    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override PlayerProfileModel GetSender(PlayerProfileModel model) => model;

    protected override Task Accept(PlayerProfileModel model) => _groupsManager.AcceptFriendInvite(model);

    protected override Task Decline(PlayerProfileModel model) => _groupsManager.DeclineFriendInvite(model);
}

/// <summary>An invitation of the player's own that is still unanswered.</summary>
public abstract class SentInvitePresenter<TInvite> : InvitePresenter<TInvite>
{
    [Serialized]
    internal SmartButton _cancelButton = null!;

    public override IEnumerable<IDisposable> BindInternal(TInvite model) =>
        [
            _playerProfilePresenter.Bind(GetRecipient(model)),
            _cancelButton.Run(_buttonsAsyncPresenter, () => Cancel(model)),
        ];

    protected abstract PlayerProfileModel GetRecipient(TInvite model);

    protected abstract Task Cancel(TInvite model);
}

public sealed class SentPartyInvitePresenter : SentInvitePresenter<PartyInviteMessageModel>
{
    [Inject]
    private PartyFacade _partyFacade = null!;

    protected override PlayerProfileModel GetRecipient(PartyInviteMessageModel model) => model.Recipient!;

    protected override Task Cancel(PartyInviteMessageModel model) => _partyFacade.CancelInvite(model);
}

public sealed class SentFriendInvitePresenter : SentInvitePresenter<PlayerProfileModel>
{
    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override PlayerProfileModel GetRecipient(PlayerProfileModel model) => model;

    protected override Task Cancel(PlayerProfileModel model) => _groupsManager.CancelFriendInvite(model);
}

/// <summary>What has become of an invitation.</summary>
public sealed class PartyNewsPresenter : ComponentPresenter<PartyNews>
{
    [Serialized]
    internal PlayerProfilePresenter _playerProfilePresenter = null!;

    [Serialized]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(PartyNews model)
    {
        _text.SetLocalisationKey(model.Text);
        yield return _playerProfilePresenter.Bind(model.Player);
    }
}

internal static class InviteButtons
{
    /// <summary>Each click starts the action, and the presenter shows how it goes.</summary>
    public static IDisposable Run(this SmartButton button, AsyncPresenter presenter, Func<Task> action)
    {
        presenter.SetState(AsyncPresenter.State.Success);
        return button.OnClickAsObservable().Subscribe(_ => presenter.Bind(Start()));

        async Task Start() => await action();
    }
}
