using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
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

    private readonly ReactiveProperty<int> _unread = new();

    [Inject]
    private GroupsManager _groups = null!;

    [Inject]
    private ChatFacade _chat = null!;

    private bool IsInSight => Application.Views.Find(_viewName) is { IsHidden: false };

    protected override NotificationPip GetModel()
    {
        var pip = new NotificationPip();
        pip.AddUnviewedSource(_groups.GetModel().ReceivedFriendInvites.ObserveCountChanged(notifyCurrentCount: true));
        pip.AddUnviewedSource(_unread);
        _chat
            .GlobalMessageStream.OfType<TextMessageModel>()
            .Where(message => !message.SentByLocalPlayer)
            .Subscribe(_ => _unread.Value++)
            .AddTo(this);
        return pip;
    }

    protected override void Update()
    {
        if (_unread.Value > 0 && IsInSight)
        {
            _unread.Value = 0;
        }
    }
}
