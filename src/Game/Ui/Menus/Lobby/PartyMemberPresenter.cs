using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

public sealed class PartyMembersBinder : GetComponentsBinder<IReadOnlyReactiveCollection<PartyMemberModel>>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveCollection<PartyMemberModel> GetModel() => _partyModel.PartyMembers;
}

/// <summary>A member's card and badges; each is optional.</summary>
public sealed class PartyMemberPresenter : ComponentPresenter<PartyMemberModel>
{
    [Serialized]
    internal PlayerProfilePresenter? _profilePresenter;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isLeaderPresenter;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isReadyPresenter;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _hasEnoughCashPresenter;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isDownloadedPresenter;

    [Serialized]
    internal BoolActivateSceneObjectPresenter? _isAwayPresenter;

    public override IEnumerable<IDisposable> BindInternal(PartyMemberModel model)
    {
        var status = model.PartyStatusModel;
        if (_profilePresenter is not null)
        {
            yield return _profilePresenter.Bind(model.PlayerProfileModel);
        }

        foreach (
            var (presenter, badge) in new (BoolActivateSceneObjectPresenter?, IObservable<bool>)[]
            {
                (_isLeaderPresenter, status.IsLeader),
                (_isReadyPresenter, status.IsReady),
                (_hasEnoughCashPresenter, OrUnknown(status.HasEnoughCash)),
                (_isDownloadedPresenter, OrUnknown(status.IsDownloaded)),
                (_isAwayPresenter, status.IsAway),
            }
        )
        {
            if (presenter is not null)
            {
                yield return presenter.Bind(badge);
            }
        }

        // Who is just coming is not poor for that.
        IObservable<bool> OrUnknown(IObservable<bool> value) =>
            value.CombineLatest(status.IsKnown, (isTrue, isKnown) => isTrue || !isKnown);
    }
}

/// <summary>The party, padded with free places.</summary>
public sealed class AddPartyMembersPresenter : EmptySlotsCollectionPresenter<PartyMemberModel, PartyMemberPresenter>;

/// <summary>The party without free places.</summary>
public sealed class PartyMembersCollectionPresenter : CollectionPresenter<PartyMemberModel, PartyMemberPresenter>;

/// <summary>A member in person, in the gear that he has chosen.</summary>
public sealed class PartyMember3DPresenter : ComponentPresenter<PartyMemberModel>
{
    [Serialized]
    internal Loadout3DPresenter _loadout3DPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(PartyMemberModel model) =>
        [_loadout3DPresenter.Bind(model.PartyStatusModel.LoadoutModel)];
}

/// <summary>What a member has chosen to wear and carry, in words.</summary>
public sealed class PartyMemberLoadoutPresenter : ComponentPresenter<PartyMemberModel>
{
    [Serialized]
    internal LoadoutPresenter _loadoutPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(PartyMemberModel model) =>
        [_loadoutPresenter.Bind(model.PartyStatusModel.LoadoutModel)];
}
