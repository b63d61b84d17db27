using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A badge: what is new, and what can be upgraded.</summary>
public sealed class NotificationPipPresenter : ComponentPresenter<NotificationPip>
{
    [Serialized]
    internal PipPresenter? _unviewedPresenter;

    [Serialized]
    internal PipPresenter? _upgradesPresenter;

    public override IEnumerable<IDisposable> BindInternal(NotificationPip model)
    {
        if (_unviewedPresenter.IsAlive())
        {
            yield return _unviewedPresenter.Bind<int>(modelObservable: model.Unviewed);
        }

        if (_upgradesPresenter.IsAlive())
        {
            yield return _upgradesPresenter.Bind<int>(modelObservable: model.Upgrades);
        }
    }
}
