using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>A friend: what he is doing, and a way to have him in the party.</summary>
public sealed class FriendPresenter : ComponentPresenter<PlayerProfileModel>
{
    [Serialized]
    internal PlayerProfilePresenter _profilePresenter = null!;

    [Serialized]
    internal SmartButton _inviteButton = null!;

    [Serialized]
    internal SmartButton _cancelInviteButton = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _isInvitablePresenter = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _inviteSentPresenter = null!;

    /// <summary>Says so in place of what he is doing.</summary>
    [Serialized]
    internal BoolActivateSceneObjectPresenter _isAskedPresenter = null!;

    [Serialized]
    internal AsyncPresenter _asyncPresenter = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    [Inject]
    private PartyModel _partyModel = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model)
    {
        var isInvited = _partyModel.SentPartyInvites.ObserveAny(invite => invite.Recipient == model);
        var isMember = _partyModel.PartyMembers.ObserveAny(member => member.PlayerProfileModel == model);
        var isReachable = model.OnlineStatus.Select(status =>
            status is OnlineStatus.Unknown or OnlineStatus.InMainMenu
        );
        var isFull = _partyModel
            .PartyMembers.ObserveCountChanged(notifyCurrentCount: true)
            .Select(count => count == PartyFacade.MostMembers);
        return
        [
            _profilePresenter.Bind(model),
            _inviteButton.Run(_asyncPresenter, () => _partyFacade.SendPartyInvite(model)),
            _cancelInviteButton.Run(
                _asyncPresenter,
                () => _partyFacade.CancelInvite(_partyModel.SentPartyInvites.First(invite => invite.Recipient == model))
            ),
            _inviteSentPresenter.Bind(modelObservable: isInvited),
            _isAskedPresenter.Bind(modelObservable: isInvited),
            _isInvitablePresenter.Bind(
                modelObservable: isInvited
                    .ToTuple(isMember, isReachable, isFull)
                    .Select(state => state is (false, false, true, false))
            ),
        ];
    }
}

/// <summary>Has an object for each thing that a player may be doing.</summary>
public sealed class OnlineStatusPresenter : StateActivateSceneObjectPresenter<OnlineStatus>;
