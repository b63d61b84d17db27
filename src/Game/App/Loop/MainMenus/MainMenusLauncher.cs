using System.Reactive.Disposables;
using Engine.Async;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

/// <param name="MatchSummaryModel">Of the match just played, if it came to its end.</param>
public readonly record struct MainMenusInput(MatchSummaryModel? MatchSummaryModel);

/// <param name="MatchInput">Without one the game ends.</param>
public readonly record struct MainMenusOutput(MatchInput? MatchInput);

/// <summary>Puts up the screens of the menus, and ends their state for a match or a restart.</summary>
public sealed class MainMenusLauncher(
    AssetCache<UiView> views,
    UiGraphRoot uiGraphRoot,
    MenuBackdrop backdrop,
    FullScreenBlocker blocker,
    LoadingPresenterManager loadingPresenterManager,
    PostMatchPresentations postMatchPresentations,
    GraphicsSetter graphicsSetter,
    MatchAssetsPreloader preloader,
    GlobalAudioSource globalAudioSource,
    ChatFacade chat,
    PartyFacade party,
    MatchmakingFacade matchmaking,
    Scope scope,
    ILogger logger
) : IGlobalStateLauncher<MainMenusOutput>, IRestartGame
{
    private const int PixelLights = 3;

    private readonly TaskCompletionSource<MainMenusOutput> _exit = new();

    public async Task LoadAsync(TaskProgress taskProgress)
    {
        scope.Own(graphicsSetter.ReactToQualityLevelSettingChanges(PixelLights));
        await Task.WhenAll(
            taskProgress.AddDependency("LOAD_UI", views.PreloadEveryAsset),
            taskProgress.AddDependency("LOAD_BACKDROP", backdrop.Load)
        );
        await taskProgress.Wrap("PRELOAD_LOADOUT", preloader.DownloadCurrentLoadout());
        await taskProgress.AddDependency("LOAD_UI", PutUpViews);
        blocker.Transform.SetParentWithLocalIdentity(uiGraphRoot.UIViewsParent);
        backdrop.Show();
        GatherParty();
        postMatchPresentations.RunAsync();
        preloader.BeginPreloading();
        taskProgress.ReportComplete();
    }

    public async Task<MainMenusOutput> AwaitCompletionAsync()
    {
        var output = await _exit.Task;
        globalAudioSource.StopMenuSFX();
        return output;
    }

    public Task DisposeAsync(TaskProgress taskProgress)
    {
        taskProgress.ReportComplete();
        return Task.CompletedTask;
    }

    /// <summary>Leaves the menus for a match. Only the first call counts.</summary>
    public void LaunchMatch(MatchInput matchInput)
    {
        loadingPresenterManager.ToggleSplashScreen(true);
        _exit.TrySetResult(new(matchInput));
    }

    /// <summary>Boots the game anew, as after a change of account.</summary>
    public void RestartGame(string message) => _exit.TrySetException(new ForceRestartException(message));

    /// <summary>From now on the party's match is looked for as soon as all are ready.</summary>
    private void GatherParty()
    {
        scope.Own(matchmaking.LaunchMatchCommand.Subscribe(LaunchMatch));
        chat.SetLocalPlayerOnlineStatus(OnlineStatus.InMainMenu);
        party.SetLocalPlayerIsAway(false);
        party.SetLocalPlayerIsReady(false, "Load MainMenus");
        party.SetLocalPlayerMatchmakingTicketId(null);
        matchmaking.StartCheckingMatchmaking();
        scope.Own(Disposable.Create(matchmaking.StopCheckingMatchmaking));
    }

    private async Task PutUpViews(TaskProgress progress)
    {
        var templates = views.AllAssets.ToArray();
        foreach (var (done, template) in templates.Index())
        {
            progress.Report(new((float)done / templates.Length, 0, 0));
            PutUp(template);
            await Frame.Next(scope.Ending);
        }

        progress.ReportComplete();
    }

    private void PutUp(UiView template)
    {
        UiView? view = null;
        try
        {
            view = template.Instantiate();
            uiGraphRoot.RegisterUIView(view);
            view.Transform.SetParentWithLocalIdentity(
                view.SceneObject.Get<Is3DMenuTag>() is null ? uiGraphRoot.UIViewsParent : uiGraphRoot.Transform
            );
            scope.SmartInject(view.SceneObject);
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "Caught exception while instantiating: {0}", template.Name);
            view?.SceneObject.Destroy();
        }
    }
}
