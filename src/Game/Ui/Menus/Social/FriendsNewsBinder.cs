using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Counts on a badge who wants to be a friend, and what the crew has said since its chat was last in sight.</summary>
public sealed class FriendsNewsBinder : GetComponentsBinder<NotificationPip>
{
    /// <summary>The view that has requests and chat.</summary>
    [Serialized]
    internal string _viewName = "";

    [Inject]
    private GroupsManager _groups = null!;

    [Inject]
    private PartyModel _party = null!;

    private bool IsInSight => Application.Views.Find(_viewName) is { IsHidden: false };

    protected override NotificationPip GetModel()
    {
        var pip = new NotificationPip();
        pip.AddUnviewedSource(_groups.GetModel().ReceivedFriendInvites.ObserveCountChanged(notifyCurrentCount: true));
        pip.AddUnviewedSource(_party.UnreadMessages);
        return pip;
    }

    protected override void Update()
    {
        if (_party.UnreadMessages.Value > 0 && IsInSight)
        {
            _party.UnreadMessages.Value = 0;
        }
    }
}
