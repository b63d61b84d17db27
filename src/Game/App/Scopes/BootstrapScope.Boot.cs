using Engine;
using Engine.Async;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    // Taken from the container, so that it can still be asked when that is gone.
    private CancellationToken _ending;

    protected override void Awake()
    {
        LayerMaskCache.Init();
        Application.Current.Quitting += Dispose;
        Boot().Forget();
    }

    protected override void OnDestroy() => Application.Current.Quitting -= Dispose;

    private async Task Boot()
    {
        try
        {
            Build();
            _ending = Container.Ending;
            Container.Resolve<ForceQuit>().ObserveQuitCommand().Subscribe(_ => Dispose()).AddTo(this);

            var analytics = Container.Resolve<SimpleAnalyticsFacade>();
            analytics.WriteSessionStart();
            analytics.TryWriteInstall();
            analytics.TryWriteD2Retention();

            var launcher = Container.Resolve<BootstrapLauncher>();
            Container.Resolve<LazyResolver>().NotifyStateLoaded<BootstrapLauncher>(Container);
            await launcher.Boot();
        }
        catch (Exception) when (_ending.IsCancellationRequested)
        {
            // The game is being quit: that whatever was under way breaks off is no failure.
        }
        catch (Exception exception)
        {
            await RecoverOrQuit(exception);
        }
    }
}
