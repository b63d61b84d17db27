using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalStateMachine
{
    private readonly Application _application = Application.Current;

    [Inject]
    private readonly LifetimeScope _lifetimeScope = null!;

    [Inject]
    private readonly LoadingRoot _loadingRoot = null!;

    [Inject]
    private readonly LoadingFacade _loadingFacade = null!;

    [Inject]
    private readonly ILogger _logger = null!;

    [Inject]
    private readonly AnalyticsFacade _analyticsFacade = null!;

    [Inject]
    private readonly LazyResolver _lazyResolver = null!;

    [Inject]
    private readonly VersionChecker _versionChecker = null!;

    /// <summary>Under one loading screen, ends the previous state if it is still there, and only then loads the next.</summary>
    public Task<(LifetimeScope Scope, TLauncher Launcher)> ContinueWithScopeState<
        TPreviousLauncher,
        TPreviousStateOutput,
        TLauncher,
        TStateOutput
    >(LifetimeScope? previousStateScope, AssetReference template, Action<ScopeBuilder> builderCallback)
        where TPreviousLauncher : IGlobalStateLauncher<TPreviousStateOutput>
        where TLauncher : IGlobalStateLauncher<TStateOutput> =>
        _loadingRoot.DisplayTaskProgress<(LifetimeScope, TLauncher)>(
            $"{NameOf<TPreviousLauncher>()} -> {NameOf<TLauncher>()}",
            LoadingType.Global,
            async progress =>
            {
                if (previousStateScope.IsAlive())
                {
                    var previous = previousStateScope.Container.Resolve<TPreviousLauncher>();
                    await progress.AddDependency(
                        "UNLOAD_SCOPE",
                        step => Dispose<TPreviousLauncher, TPreviousStateOutput>(previousStateScope, previous, step)
                    );
                }

                var next = await progress.AddDependency<(LifetimeScope, TLauncher)>(
                    "LOAD_SCOPE",
                    step => LoadState<TLauncher, TStateOutput>(template, builderCallback, step)
                );

                // Without the loading screen it would stand there bare, and hide how the new state begins.
                _loadingPresenterManager.ToggleSplashScreen(false);
                await Frame.Until(() => !_loadingPresenterManager.IsSplashShown, _lifetimeScope.Container.Ending);
                return next;
            }
        );

    /// <summary>Builds a state's scope in a scene of its own and has its launcher load. A failure leaves nothing behind.</summary>
    public async Task<(LifetimeScope Scope, TLauncher Launcher)> LoadState<TLauncher, TStateOutput>(
        AssetReference template,
        Action<ScopeBuilder> builderCallback,
        BaseTaskProgress progress,
        LifetimeScope? parent = null
    )
        where TLauncher : IGlobalStateLauncher<TStateOutput>
    {
        using var duration = new ScopedDurationLogger($"LoadState: {NameOf<TLauncher>()}", _logger);
        await _application.MainThread.Switch();
        await progress.AddDependency("LOAD_SCOPE", step => _loadingFacade.Download([template], step));
        var scope = await CreateScope<TLauncher>(template, builderCallback, parent ?? _lifetimeScope);
        try
        {
            scope.Build();
            scope.Container.SmartInject(scope.SceneObject);
            return (scope, await Enter<TLauncher, TStateOutput>(scope.Container, progress));
        }
        catch
        {
            scope.Dispose();
            throw;
        }
    }

    /// <summary>Ends a state. Every step is taken, whichever fails; the first failure is thrown at the end.</summary>
    public async Task Dispose<TLauncher, TStateOutput>(LifetimeScope scope, TLauncher launcher, TaskProgress progress)
        where TLauncher : IGlobalStateLauncher<TStateOutput>
    {
        _lazyResolver.NotifyStateDisposed<TLauncher>();
        try
        {
            try
            {
                await scope.Container.DisposeServicesAsync();
            }
            catch
            {
                await DisposeAfterFailure(launcher, progress, "DISPOSE_SCOPE_ASYNC");
                throw;
            }

            await progress.AddDependency("DISPOSE_SCOPE_ASYNC", launcher.DisposeAsync);
        }
        finally
        {
            scope.Dispose();
        }

        // Behind the loading screen is the one place where a collection is not felt.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized);
        progress.ReportComplete();
    }

    /// <summary>A launcher that is asked for by its output alone has the output's name: MatchOutput, MatchLauncher.</summary>
    private static string NameOf<TLauncher>() =>
        typeof(TLauncher).GenericTypeArguments is [var output]
            ? output.Name.Replace("Output", "Launcher")
            : typeof(TLauncher).Name;

    private IDisposable CreateScopeScene(string name)
    {
        var scene = _application.Scenes.Active = _application.Scenes.CreateScene(name);
        return Disposable.Create(() => _application.Scenes.Unload(scene));
    }

    /// <summary>The scope, not yet built; its scene and its template go when it goes.</summary>
    private async Task<LifetimeScope> CreateScope<TLauncher>(
        AssetReference reference,
        Action<ScopeBuilder> builderCallback,
        LifetimeScope parent
    )
    {
        var template = await _application.Content.LoadAsync<LifetimeScope>(reference, parent.Container.Ending);
        _logger.LogInformation(
            "LoadState: {0}: {1} created under {2}",
            NameOf<TLauncher>(),
            template.Value.Name,
            parent.Name
        );
        var belongings = new CompositeDisposable(CreateScopeScene(template.Value.Name), template);
        try
        {
            var scope = parent.CreateChild(template.Value, builderCallback);
            belongings.AddTo(scope);
            return scope;
        }
        catch
        {
            belongings.Dispose();
            throw;
        }
    }

    private async Task<TLauncher> Enter<TLauncher, TStateOutput>(Scope container, BaseTaskProgress progress)
        where TLauncher : IGlobalStateLauncher<TStateOutput>
    {
        var (name, start) = (NameOf<TLauncher>(), _application.Clock.GetTimestamp());
        _analyticsFacade.WriteLocalPlayerEventAsync("EnteringState", "StateName", name);
        var (launcher, ending) = (container.Resolve<TLauncher>(), _lifetimeScope.Container.Ending);
        try
        {
            await progress.AddDependency("VERSION_CHECK", _versionChecker.CheckVersion).WaitAsync(container.Ending);
            await progress.AddDependency("LOAD_SCOPE_ASYNC", launcher.LoadAsync).WaitAsync(container.Ending);
        }
        catch (Exception exception) when (!ending.IsCancellationRequested)
        {
            _analyticsFacade.WriteLocalPlayerEventAsync(
                "EnteredStateFailed",
                "StateName",
                name,
                "Message",
                exception.Message,
                "Duration",
                Seconds()
            );
            _logger.LogError(exception, "Disposing after load state exception");
            await DisposeAfterFailure(launcher, progress, "DISPOSE_SCOPE_ASYNC_ON_FAIL");
            throw;
        }

        _lazyResolver.NotifyStateLoaded<TLauncher>(container);
        _analyticsFacade.WriteLocalPlayerEventAsync("EnteredState", "StateName", name, "Duration", Seconds());
        progress.ReportComplete();
        return launcher;

        double Seconds() => _application.Clock.GetElapsedTime(start).TotalSeconds;
    }

    /// <summary>A second failure is only logged: it is the first by which the loop decides where to go.</summary>
    private async Task DisposeAfterFailure<TStateOutput>(
        IGlobalStateLauncher<TStateOutput> launcher,
        BaseTaskProgress progress,
        string step
    )
    {
        try
        {
            await progress.AddDependency(step, launcher.DisposeAsync);
        }
        catch (Exception exception)
        {
            _logger.LogError(exception, "{0} could not end in good order either", launcher.GetType().Name);
        }
    }
}
