using System.Diagnostics;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Rendering;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalStateMachine
{
    public const string TutorialMatchmakingQueue = "Tutorial";

    [Inject]
    private readonly FirstState _firstState = null!;

    [Inject]
    private readonly SimpleAnalyticsFacade _simpleAnalyticsFacade = null!;

    /// <summary>The loading screen's result is itself a task, so that it covers loading a first match but not playing it.</summary>
    private async Task<(LifetimeScope, MainMenusLauncher)> LoadMainMenus()
    {
        // Read while the backend is waited for.
        using var menus = _application.Content.ReadAhead(
            _application.Facility<FirstMatch>().Choose is null ? [_globalAssetReferences.MainMenusScope] : []
        );

        // It goes as soon as the loading screen covers it, and does not keep the menus waiting.
        _loadingPresenterManager.ToggleSplashScreen(false);
        try
        {
            return await await _loadingRoot.DisplayTaskProgress<Task<(LifetimeScope, MainMenusLauncher)>>(
                nameof(LoadMainMenus),
                LoadingType.Global,
                LoadFirstState
            );
        }
        catch
        {
            _loadingPresenterManager.ToggleSplashScreen(true);
            throw;
        }
    }

    private async Task ReportPicture(string step)
    {
        var (start, ending) = (Stopwatch.GetTimestamp(), _lifetimeScope.Container.Ending);
        await Frame.Until(() => !_application.Rendering.IsScreenCovered, ending);
        await Frame.End(ending);
        _application.Facility<LoadTimes>().Report(step, start);
    }

    private async Task<Task<(LifetimeScope, MainMenusLauncher)>> LoadFirstState(BaseTaskProgress progress)
    {
        if (await _firstState.Load(progress) is { } matchInput)
        {
            var match = LoadFirstMatch(progress, matchInput);
            return await HasLaunched(match) && matchInput.IsTutorial
                ? AwaitFTUECompletion(await match)
                : PlayFirstMatch(match);
        }

        var unseen = _application.Facility<UnseenSummary>();
        var loading = progress.AddDependency<(LifetimeScope, MainMenusLauncher)>(
            "LOAD_MAIN_MENU",
            step =>
                LoadState<MainMenusLauncher, MainMenusOutput>(
                    _globalAssetReferences.MainMenusScope,
                    builder => builder.RegisterInstance(new MainMenusInput(unseen.Model)),
                    step
                )
        );
        await _maintenanceMode.WrapWithMaintenanceModeCheck(loading);
        unseen.Model = null;
        return loading;
    }

    private Task<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)> LoadFirstMatch(
        BaseTaskProgress progress,
        MatchInput matchInput
    )
    {
        _simpleAnalyticsFacade.WriteBreadcrumbEvent("LOAD_MATCH");
        return progress.AddDependency<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)>(
            "LOAD_TUTORIAL",
            step =>
                LoadState<IGlobalStateLauncher<MatchOutput>, MatchOutput>(
                    _globalAssetReferences.MatchScope,
                    builder => builder.RegisterInstance(matchInput),
                    step
                )
        );
    }

    /// <summary>A launch that fails is no failure of the boot: the player is told, and gets the menus.</summary>
    private static async Task<bool> HasLaunched(Task launch)
    {
        try
        {
            await launch;
            return true;
        }
        catch (Exception exception) when (exception is LaunchMatchException or QuitMatchException)
        {
            return false;
        }
    }

    private async Task<(LifetimeScope, MainMenusLauncher)> PlayFirstMatch(
        Task<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)> loading
    )
    {
        var (scope, input) = await PlayMatch(loading);
        _loadingPresenterManager.ToggleSplashScreen(true);
        return await ReturnToMainMenus(scope, input);
    }

    private async Task<(LifetimeScope, MainMenusLauncher)> AwaitFTUECompletion(
        (LifetimeScope Scope, IGlobalStateLauncher<MatchOutput> Launcher) tutorial
    )
    {
        _simpleAnalyticsFacade.WriteBreadcrumbEvent("AWAIT_FTUE_COMPLETION");
        ReportPicture(LoadTimes.MatchPicture).Forget();
        var ending = _lifetimeScope.Container.Ending;
        MainMenusInput input = default;
        try
        {
            input = new((await tutorial.Launcher.AwaitCompletionAsync()).MatchSummaryModel);
            _loadingPresenterManager.ToggleSplashScreen(true);
        }
        catch (Exception exception) when (!ending.IsCancellationRequested)
        {
            _logger.LogError(exception, "Caught exception during tutorial");
        }

        return await ReturnToMainMenus(tutorial.Scope, input);
    }
}
