using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Owns the splash screen that covers the start and the changes of state.</summary>
public sealed class LoadingPresenterManager : Component
{
    private static readonly TimeSpan HideDelay = TimeSpan.FromSeconds(1);

    [Serialized]
    internal SceneObject? _splashScreen;

    /// <summary>Shows it now, or hides it a second from now whatever is asked meanwhile.</summary>
    public void ToggleSplashScreen(bool enable) => Toggle(enable).Forget();

    private async Task Toggle(bool enable)
    {
        if (!enable)
        {
            await Frame.DelayUnscaled(HideDelay);
        }

        _splashScreen.OrNull()?.IsActive = enable;
    }
}
