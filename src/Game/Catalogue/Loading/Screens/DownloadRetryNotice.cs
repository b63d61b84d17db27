using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Downloads are retried without limit: this tells the player why the bar has stopped.</summary>
public sealed class DownloadRetryNotice : Component
{
    [Serialized]
    internal SceneObject _notice = null!;

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    protected override void Update() => _notice.IsActive = _loadingFacade.IsRetrying;
}
