using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Who can be reached comes first, and who is away last.</summary>
public sealed class FriendsCollectionPresenter : CollectionPresenter<PlayerProfileModel, FriendPresenter>
{
    /// <summary>Shown while there are no friends.</summary>
    [Serialized]
    internal SceneObject? _nobody;

    public override int Compare(PlayerProfileModel? first, PlayerProfileModel? second) =>
        Rank(first).CompareTo(Rank(second)) is not 0 and var order
            ? order
            : string.CompareOrdinal(first?.ClientDisplayName.Value, second?.ClientDisplayName.Value);

    protected override void OnItemsRefreshed() => _nobody?.IsActive = SubPresenterCount == 0;

    private static int Rank(PlayerProfileModel? friend) =>
        friend?.OnlineStatus.Value switch
        {
            OnlineStatus.InMainMenu or OnlineStatus.Unknown => 0,
            OnlineStatus.InParty or OnlineStatus.InMatch => 1,
            _ => 2,
        };
}

public sealed class ReceivedFriendInviteCollectionPresenter
    : CollectionPresenter<PlayerProfileModel, ReceivedFriendInvitePresenter>;

public sealed class SentFriendInviteCollectionPresenter
    : CollectionPresenter<PlayerProfileModel, SentFriendInvitePresenter>;

public sealed class ReceivedPartyInvitesPresenter
    : CollectionPresenter<PartyInviteMessageModel, ReceivedPartyInvitePresenter>;

public sealed class SentPartyInvitesPresenter : CollectionPresenter<PartyInviteMessageModel, SentPartyInvitePresenter>;

public sealed class PartyNewsListPresenter : CollectionPresenter<PartyNews, PartyNewsPresenter>;

public sealed class FriendsBinder : GetComponentsBinder<IReadOnlyReactiveCollection<PlayerProfileModel>>
{
    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override IReadOnlyReactiveCollection<PlayerProfileModel> GetModel() => _groupsManager.GetModel().Friends;
}

public sealed class ReceivedFriendInvitesCollectionBinder
    : GetComponentsBinder<IReadOnlyReactiveCollection<PlayerProfileModel>>
{
    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override IReadOnlyReactiveCollection<PlayerProfileModel> GetModel() =>
        _groupsManager.GetModel().ReceivedFriendInvites;
}

public sealed class SentFriendInvitesCollectionBinder
    : GetComponentsBinder<IReadOnlyReactiveCollection<PlayerProfileModel>>
{
    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override IReadOnlyReactiveCollection<PlayerProfileModel> GetModel() =>
        _groupsManager.GetModel().SentFriendInvites;
}

public sealed class ReceivedPartyInvitesBinder
    : GetComponentsBinder<IReadOnlyReactiveCollection<PartyInviteMessageModel>>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveCollection<PartyInviteMessageModel> GetModel() =>
        _partyModel.ReceivedPartyInvites;
}

public sealed class PartyNewsBinder : GetComponentsBinder<IReadOnlyReactiveCollection<PartyNews>>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveCollection<PartyNews> GetModel() => _partyModel.News;
}

public sealed class SentPartyInvitesBinder : GetComponentsBinder<IReadOnlyReactiveCollection<PartyInviteMessageModel>>
{
    [Inject]
    private PartyModel _partyModel = null!;

    protected override IReadOnlyReactiveCollection<PartyInviteMessageModel> GetModel() => _partyModel.SentPartyInvites;
}
