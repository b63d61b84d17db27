using System.Diagnostics;
using System.Reactive.Disposables;
using Engine;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Holds the loading screens, and the splash screen that covers the start and every change of state.</summary>
public sealed class LoadingPresenterManager : Component
{
    /// <summary>Time for the new state to put its first picture together.</summary>
    private static readonly TimeSpan HidingDelay = TimeSpan.FromSeconds(1);

    private readonly SerialDisposable _hiding = new();

    [Serialized]
    internal SceneObject _splashScreen = null!;

    /// <summary>Shows it at once, or hides it in a second unless it is asked for again meanwhile.</summary>
    public void ToggleSplashScreen(bool enable)
    {
        var start = Stopwatch.GetTimestamp();
        _hiding.Disposable = enable ? null : Streams.Timer(HidingDelay).Subscribe(_ => Hide(start));
        if (enable)
        {
            SetShown(true);
        }
    }

    protected override void OnDestroy() => _hiding.Dispose();

    private void Hide(long start)
    {
        SetShown(false);
        Application.Facility<LoadTimes>().Report(LoadTimes.Unveiling, start);
    }

    private void SetShown(bool isShown) => _splashScreen.OrNull()?.IsActive = isShown;
}
