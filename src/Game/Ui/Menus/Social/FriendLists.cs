using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>The friends with whom one can set out now, or all others.</summary>
public sealed class FriendGroupPresenter : ComponentPresenter<ReactiveCollectionGroup<bool, PlayerProfileModel>>
{
    [Serialized]
    internal LocaliseText _heading = null!;

    [Serialized]
    internal FriendsCollectionPresenter _friends = null!;

    public override IEnumerable<IDisposable> BindInternal(ReactiveCollectionGroup<bool, PlayerProfileModel> model)
    {
        _heading.SetLocalisationKey(model.Key ? "FRIENDS_AWAY" : "STATUS_MENUS");
        yield return _friends.Bind<IReadOnlyReactiveCollection<PlayerProfileModel>>(model.Collection);
    }
}

/// <summary>The friends, those who are away apart from the rest.</summary>
public sealed class FriendGroupsPresenter
    : CollectionPresenter<ReactiveCollectionGroup<bool, PlayerProfileModel>, FriendGroupPresenter>;

/// <summary>Shows its object to whoever has neither friends nor a request on the way.</summary>
public sealed class NobodyHint : Component
{
    [Inject]
    private void Inject(GroupsManager groupsManager)
    {
        var groups = groupsManager.GetModel();
        groups
            .Friends.ObserveCountChanged(notifyCurrentCount: true)
            .CombineLatest(
                groups.ReceivedFriendInvites.ObserveCountChanged(notifyCurrentCount: true),
                groups.SentFriendInvites.ObserveCountChanged(notifyCurrentCount: true),
                (friends, received, sent) => friends + received + sent == 0
            )
            .Subscribe(isAlone => SceneObject.IsActive = isAlone)
            .AddTo(this);
    }
}

/// <summary>Parts friends by what they are doing.</summary>
public sealed class FriendsPresenter : ComponentPresenter<IReadOnlyReactiveCollection<PlayerProfileModel>>
{
    [Serialized]
    internal FriendGroupsPresenter _groups = null!;

    public override IEnumerable<IDisposable> BindInternal(IReadOnlyReactiveCollection<PlayerProfileModel> model)
    {
        var groups = model.ReactiveGroupBy(friend =>
            friend.OnlineStatus.Select(status => status is not (OnlineStatus.InMainMenu or OnlineStatus.Unknown))
        );
        yield return groups;
        yield return _groups.Bind<IReadOnlyReactiveCollection<ReactiveCollectionGroup<bool, PlayerProfileModel>>>(
            groups
        );
    }
}

/// <summary>Who is busy comes before who is away.</summary>
public sealed class FriendsCollectionPresenter : CollectionPresenter<PlayerProfileModel, FriendPresenter>
{
    public override int Compare(PlayerProfileModel? first, PlayerProfileModel? second) =>
        Rank(first).CompareTo(Rank(second)) is not 0 and var order
            ? order
            : string.CompareOrdinal(first?.ClientDisplayName.Value, second?.ClientDisplayName.Value);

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

/// <summary>Only of those who are no friends: a friend's own row says that he has been invited.</summary>
public sealed class SentPartyInvitesBinder : GetComponentsBinder<IReadOnlyReactiveCollection<PartyInviteMessageModel>>
{
    [Inject]
    private PartyModel _partyModel = null!;

    [Inject]
    private GroupsManager _groupsManager = null!;

    protected override IReadOnlyReactiveCollection<PartyInviteMessageModel> GetModel()
    {
        var friends = _groupsManager.GetModel().Friends;
        return _partyModel.SentPartyInvites.ReactiveWhere(invite => !friends.Contains(invite.Recipient!)).AddTo(this);
    }
}
