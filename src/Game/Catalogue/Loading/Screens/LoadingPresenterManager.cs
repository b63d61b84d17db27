using System.Reactive.Disposables;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Holds the loading screens, and the splash screen that covers the start and every change of state.</summary>
public sealed class LoadingPresenterManager : Component
{
    /// <summary>Time for the new state to put its first picture together.</summary>
    private static readonly TimeSpan HidingDelay = TimeSpan.FromSeconds(1);

    private readonly SerialDisposable _hiding = new();
    private bool _mayHide;

    [Serialized]
    internal SceneObject _splashScreen = null!;

    [Inject]
    private LoadingRoot _loadingRoot = null!;

    public bool IsSplashShown => _splashScreen.OrNull()?.IsActive == true;

    /// <summary>
    /// Shows it at once, or hides it a second after the first request, and not before there is a picture behind it, unless
    /// it is asked for again meanwhile. Behind a loading screen, where nobody sees it, it goes without waiting.
    /// </summary>
    public void ToggleSplashScreen(bool enable)
    {
        if (enable)
        {
            (_hiding.Disposable, _mayHide) = (null, false);
            SetShown(true);
        }
        else if (_hiding.Disposable is null)
        {
            _hiding.Disposable = Streams.Timer(HidingDelay).Subscribe(_ => _mayHide = true);
        }
    }

    protected override void Update()
    {
        var isUnseen = _hiding.Disposable is not null && _loadingRoot.IsInUse(LoadingType.Global);
        if ((_mayHide || isUnseen) && IsSplashShown && !Application.Rendering.IsPictureDue)
        {
            _mayHide = false;
            SetShown(false);
        }
    }

    protected override void LateUpdate() =>
        Application.Rendering.IsScreenCovered = IsSplashShown || _loadingRoot.IsInUse(LoadingType.Global);

    protected override void OnDestroy()
    {
        _hiding.Dispose();
        Application.Rendering.IsScreenCovered = false;
    }

    private void SetShown(bool isShown) => _splashScreen.OrNull()?.IsActive = isShown;
}
