using System.Diagnostics;
using Engine.Async;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Showcase;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalStateMachine
{
    public const string TutorialMatchmakingQueue = "Tutorial";
    private const float MusicFadeSeconds = 5;

    [Inject]
    private readonly LoadCommon _loadCommon = null!;

    [Inject]
    private readonly TutorialMilestoneFacade _tutorialMilestoneFacade = null!;

    [Inject]
    private readonly QuickMatch _quickMatch = null!;

    [Inject]
    private readonly MatchmakingQueueCatalogue _queues = null!;

    [Inject]
    private readonly MatchContent _matchContent = null!;

    [Inject]
    private readonly AssetLookup _assetLookup = null!;

    [Inject]
    private readonly SimpleAnalyticsFacade _simpleAnalyticsFacade = null!;

    [Inject]
    private readonly GlobalAudioSource _globalAudioSource = null!;

    [Inject]
    private readonly LoadingFacade _loadingFacade = null!;

    /// <summary>A build whose content lacks the tutorial heist lets a new player into the menus without it.</summary>
    private bool IsTutorialDue =>
        !_tutorialMilestoneFacade.IsCompleted(_globalAssetReferences.TutorialHeistMilestone)
        && _queues.TryGetMatchmakingQueue(TutorialMatchmakingQueue, out var queue)
        && queue.PossibleMatchConfigIds.Any(id => _assetLookup.TryGetNetworkAssetId<MatchConfigAsset>(id, out _));

    /// <summary>The loading screen's result is itself a task, so that it covers loading the tutorial but not playing it.</summary>
    private async Task<(LifetimeScope, MainMenusLauncher)> LoadMainMenus()
    {
        // The bank is read while the backend is waited for.
        using var backdrop = _loadingFacade.GetLoadHandle(_globalAssetReferences.MenuBackdrop);
        if (_application.Facility<FirstMatch>().Choose is null)
        {
            _ = backdrop.LoadAssetAsync<BankTour>();
        }

        // The splash takes a second to go, which can pass unseen behind the loading screen.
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
        await Frame.Until(() => !_loadingPresenterManager.IsSplashShown, ending);
        await Frame.End(ending);
        _application.Facility<LoadTimes>().Report(step, start);
    }

    private async Task<Task<(LifetimeScope, MainMenusLauncher)>> LoadFirstState(BaseTaskProgress progress)
    {
        await _maintenanceMode.WrapWithMaintenanceModeCheck(progress.AddDependency("LOAD_COMMON", _loadCommon.Load));
        if (_application.Facility<FirstMatch>() is { Choose: { } choose } firstMatch)
        {
            firstMatch.Choose = null;
            var input = await progress.Wrap("AWAIT_PLAYERS", choose(_lifetimeScope.Container));
            var match = LoadFirstMatch(progress, input);
            await HasLaunched(match);
            return PlayFirstMatch(match);
        }

        if (IsTutorialDue)
        {
            var tutorial = LoadTutorial(progress);
            if (!await HasLaunched(tutorial))
            {
                return PlayFirstMatch(tutorial);
            }

            var (scope, launcher) = await tutorial;
            _simpleAnalyticsFacade.WriteBreadcrumbEvent("AWAIT_FTUE_COMPLETION");
            return AwaitFTUECompletion(launcher, scope);
        }

        var loading = progress.AddDependency<(LifetimeScope, MainMenusLauncher)>(
            "LOAD_MAIN_MENU",
            step =>
                LoadState<MainMenusLauncher, MainMenusOutput>(
                    _globalAssetReferences.MainMenusScope,
                    builder => builder.RegisterInstance(new MainMenusInput()),
                    step
                )
        );
        FadeStartupMusic();
        await _maintenanceMode.WrapWithMaintenanceModeCheck(loading);
        return loading;
    }

    private async Task<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)> LoadTutorial(BaseTaskProgress progress)
    {
        var matchInput = await _quickMatch.Alone(TutorialMatchmakingQueue, Difficulty.Tutorial);
        _simpleAnalyticsFacade.WriteBreadcrumbEvent("DOWNLOAD_TUTORIAL");
        FadeStartupMusic();
        await progress.AddDependency(
            "DOWNLOAD_TUTORIAL",
            step => _matchContent.PreloadMatchmakingQueue(step, TutorialMatchmakingQueue)
        );
        _simpleAnalyticsFacade.WriteBreadcrumbEvent("LOAD_MATCH");
        return await LoadFirstMatch(progress, matchInput);
    }

    private Task<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)> LoadFirstMatch(
        BaseTaskProgress progress,
        MatchInput matchInput
    )
    {
        FadeStartupMusic();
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
        catch (LaunchMatchException)
        {
            return false;
        }
    }

    private async Task<(LifetimeScope, MainMenusLauncher)> PlayFirstMatch(
        Task<(LifetimeScope, IGlobalStateLauncher<MatchOutput>)> loading
    )
    {
        var (scope, summary) = await PlayMatch(loading);
        _loadingPresenterManager.ToggleSplashScreen(true);
        return await ReturnToMainMenus(scope, summary);
    }

    private async Task<(LifetimeScope, MainMenusLauncher)> AwaitFTUECompletion(
        IGlobalStateLauncher<MatchOutput> matchLauncher,
        LifetimeScope matchScope
    )
    {
        var ending = _lifetimeScope.Container.Ending;
        MatchSummaryModel? summary = null;
        try
        {
            summary = (await matchLauncher.AwaitCompletionAsync()).MatchSummaryModel;
            _loadingPresenterManager.ToggleSplashScreen(true);
        }
        catch (Exception exception) when (!ending.IsCancellationRequested)
        {
            _logger.LogError(exception, "Caught exception during tutorial");
        }

        return await ReturnToMainMenus(matchScope, summary);
    }

    private void FadeStartupMusic() => _globalAudioSource.FadeMusic(0, MusicFadeSeconds);
}
