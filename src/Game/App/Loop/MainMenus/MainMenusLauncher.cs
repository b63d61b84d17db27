using System.Reactive.Disposables;
using Engine;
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
    MainMenusInput input,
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

    private readonly ViewRegistry _registry = Application.Current.Views;

    /// <summary>Each lies over those before it, whichever is put up first.</summary>
    private readonly List<string> _order = [];

    /// <summary>Those that are not put up yet.</summary>
    private readonly OrderedDictionary<string, UiView> _waitingViews = [];

    private readonly TaskCompletionSource<MainMenusOutput> _exit = new();

    public async Task LoadAsync(TaskProgress taskProgress)
    {
        scope.Own(graphicsSetter.ReactToQualityLevelSettingChanges(PixelLights));
        await Task.WhenAll(
            taskProgress.AddDependency("LOAD_UI", views.PreloadEveryAsset),
            taskProgress.AddDependency("LOAD_BACKDROP", backdrop.Load)
        );
        await taskProgress.Wrap("PRELOAD_LOADOUT", preloader.DownloadCurrentLoadout());
        await taskProgress.AddDependency("LOAD_UI", PutUpFirstViews);
        blocker.Transform.SetParentWithLocalIdentity(uiGraphRoot.UIViewsParent);
        backdrop.Show();
        GatherParty();
        postMatchPresentations.RunAsync();
        preloader.BeginPreloading();
        PutUpOtherViews().Forget();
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

    /// <summary>Those that the player sees first; after a match, when any may follow at once, all.</summary>
    private async Task PutUpFirstViews(TaskProgress progress)
    {
        foreach (var template in views.AllAssets)
        {
            _order.Add(template.ViewName);
            _waitingViews.Add(template.ViewName, template);
        }

        _registry.Missed += PutUp;
        scope.Own(Disposable.Create(() => _registry.Missed -= PutUp));
        var first = uiGraphRoot.GraphController.Graph.Nodes[0].Views;
        var names = input.MatchSummaryModel is null ? first : [.. _waitingViews.Keys];
        foreach (var (done, name) in names.Index())
        {
            progress.Report(new((float)done / names.Length, 0, 0));
            PutUp(name);
            await Frame.Next(scope.Ending);
        }

        progress.ReportComplete();
    }

    /// <summary>One a frame, while the player looks round; one that he wants sooner is put up as he asks for it.</summary>
    private async Task PutUpOtherViews()
    {
        await Frame.Until(() => !loadingPresenterManager.IsSplashShown, scope.Ending);
        while (_waitingViews.Count > 0)
        {
            await Frame.Next(scope.Ending);
            if (_waitingViews.Count > 0)
            {
                PutUp(_waitingViews.GetAt(0).Key);
            }
        }
    }

    private void PutUp(string name)
    {
        if (_waitingViews.Remove(name, out var template))
        {
            PutUp(template);
        }
    }

    private void PutUp(UiView template)
    {
        UiView? view = null;
        try
        {
            view = template.Instantiate();
            uiGraphRoot.RegisterUIView(view);
            if (view.SceneObject.Get<Is3DMenuTag>() is null)
            {
                var below = CountBelow(view.ViewName);
                view.Transform.SetParentWithLocalIdentity(uiGraphRoot.UIViewsParent);
                view.SceneObject.SiblingIndex = below;
            }
            else
            {
                view.Transform.SetParentWithLocalIdentity(uiGraphRoot.Transform);
            }

            scope.SmartInject(view.SceneObject);
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "Caught exception while instantiating: {0}", template.Name);
            view?.SceneObject.Destroy();
        }
    }

    private int CountBelow(string name)
    {
        var (count, place) = (0, _order.IndexOf(name));
        foreach (var child in uiGraphRoot.UIViewsParent.SceneObject.Children)
        {
            count += child.Get<UiView>() is { } view && _order.IndexOf(view.ViewName) < place ? 1 : 0;
        }

        return count;
    }
}
