using System.Reactive.Linq;
using Engine;
using Engine.Content;
using Engine.Net;
using Engine.Reactive;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>
/// How long guests wait for a host who is launching their match. He lets them know whenever his game has got on, so that a
/// slow machine is waited for, and one that will never begin is soon given up.
/// </summary>
public sealed class HostPatience(
    NetworkRunner runner,
    NetSessionCallbackDispatcher dispatcher,
    MatchInput matchInput,
    LoadingRoot loadingRoot
)
{
    private static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan UntilWayOut = TimeSpan.FromSeconds(5);

    /// <summary>The host may have to wait for the services for half a minute, and has nothing to tell meanwhile.</summary>
    private static readonly TimeSpan UntilGivenUp = TimeSpan.FromSeconds(40);

    private readonly LoadingRoot.Model _screen = loadingRoot.GetLoadingModel(LoadingType.Global);

    /// <summary>Goes through a launch. A guest may turn back as soon as his own game has nothing left to do but wait.</summary>
    /// <exception cref="QuitMatchException">He has turned back.</exception>
    /// <exception cref="StartGameException">The host has been given up.</exception>
    public async Task Launch(Func<CancellationToken, Task> launch, CancellationToken cancellation)
    {
        if (matchInput.GameMode != GameMode.Client)
        {
            using var news = ObserveProgress()
                .Where(_ => runner.IsRunning)
                .Subscribe(_ => runner.SendReliableDataToClients([]));
            await launch(cancellation);
            return;
        }

        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancellation);
        Exception? end = null;
        var progress = ObserveProgress().Prepend(0);
        using var offer = progress
            .Do(_ => _screen.WayOut.Value = null)
            .Debounce(UntilWayOut)
            .Subscribe(_ => _screen.WayOut.Value = () => GiveUp(new QuitMatchException()));
        using var halt = progress
            .Merge(dispatcher.ReliableDataReceived.Select(_ => 0L))
            .Debounce(UntilGivenUp)
            .Subscribe(_ => GiveUp(new StartGameException(ShutdownReason.ConnectionTimeout)));
        try
        {
            await launch(patience.Token);
        }
        catch when (end is not null)
        {
            throw end;
        }
        finally
        {
            _screen.WayOut.Value = null;
        }

        void GiveUp(Exception reason)
        {
            end = reason;
            patience.Cancel();
        }
    }

    /// <summary>Tells of each second in which this game is busy loading, or has got on.</summary>
    private IObservable<long> ObserveProgress()
    {
        var game = Application.Current;
        return Streams
            .Interval(BetweenLooks)
            .Select(second => (IsBusy() ? second : 0, _screen.Progress.Value))
            .DistinctUntilChanged()
            .Select(_ => 0L);

        bool IsBusy() => game.Content.PendingLoads > 0 || game.Rendering.IsPictureDue;
    }
}
