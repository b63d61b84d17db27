using System.Diagnostics;
using System.Reactive.Disposables;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <param name="MatchSummaryModel">Of the match just played, if it came to its end.</param>
/// <param name="SearchesOn">Whether the player still wants a match, since the host of the last could not be reached.</param>
public readonly record struct MainMenusInput(MatchSummaryModel? MatchSummaryModel, bool SearchesOn = false);

/// <param name="MatchInput">Without one the game ends.</param>
public readonly record struct MainMenusOutput(MatchInput? MatchInput);

/// <summary>Opens the menus, and ends their state for a match or a restart.</summary>
public sealed class MainMenusLauncher(
    MainMenusInput input,
    MenuScreens screens,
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
    PartyModel partyModel,
    MatchmakingFacade matchmaking,
    AsyncPopupUtils popups,
    Scope scope
) : IGlobalStateLauncher<MainMenusOutput>, IRestartGame
{
    private const int PixelLights = 3;
    private const double SecondsToSearchOn = 5;

    /// <summary>What takes longer may have to be downloaded first, and comes when it comes.</summary>
    private static readonly TimeSpan LongestGap = TimeSpan.FromSeconds(0.5);

    private readonly RenderWorld _rendering = Application.Current.Rendering;
    private readonly TaskCompletionSource<MainMenusOutput> _exit = new();

    public async Task LoadAsync(TaskProgress taskProgress)
    {
        scope.Own(graphicsSetter.ReactToQualityLevelSettingChanges(PixelLights));
        IReadOnlyCollection<string> first = input.MatchSummaryModel is null
            ? uiGraphRoot.GraphController.Graph.Nodes[0].Views
            : screens.Names;
        await Task.WhenAll(
            taskProgress.AddDependency("LOAD_UI", step => screens.PutUp(first, step)),
            taskProgress.Wrap("PRELOAD_LOADOUT", preloader.DownloadCurrentLoadout())
        );
        blocker.Transform.SetParentWithLocalIdentity(uiGraphRoot.UIViewsParent);
        GatherParty();
        preloader.BeginPreloading();
        await postMatchPresentations.RunAsync();
        await CompletePicture();
        CompleteMenus().Forget();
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
    }

    /// <summary>What the first screens show, such as the contract, is being read. It should not come bit by bit.</summary>
    private async Task CompletePicture()
    {
        var (content, start) = (Application.Current.Content, Stopwatch.GetTimestamp());
        await Frame.Until(
            () => content.PendingLoads == 0 || Stopwatch.GetElapsedTime(start) > LongestGap,
            scope.Ending
        );
    }

    /// <summary>
    /// Once the player sees the menus: the search for the party's match, the bank and the other screens.
    /// After a match any screen may follow at once, so all are there.
    /// </summary>
    private async Task CompleteMenus()
    {
        await Frame.Until(() => !_rendering.IsScreenCovered, scope.Ending);
        await Frame.Next(scope.Ending);
        if (input.SearchesOn)
        {
            SearchOn().Forget();
        }

        matchmaking.StartCheckingMatchmaking();
        scope.Own(Disposable.Create(matchmaking.StopCheckingMatchmaking));
        await Frame.Next(scope.Ending);
        backdrop.Show().Forget();
        await screens.PutUpOthers();
    }

    /// <summary>
    /// As soon as the menus have made sure again that the player has the contract's price and its content. If that takes long
    /// he may have turned to something else, and is only told why he is back.
    /// </summary>
    private async Task SearchOn()
    {
        var (clock, status) = (Application.Current.Clock, partyModel.LocalPlayer.Value?.PartyStatusModel);
        var end = clock.UnscaledTime + SecondsToSearchOn;
        await Frame.Until(() => CanSearch() || clock.UnscaledTime > end, scope.Ending);
        var searches = CanSearch();
        if (searches)
        {
            party.SetLocalPlayerIsReady(true, "The search goes on");
        }

        // It does not wait until this has been read.
        var words = searches ? "MATCH_SEARCH_GOES_ON" : "DISCONNECTED_DESCRIPTION";
        await popups.ShowNotice("MATCH_LAUNCH_FAILURE_TITLE", words.Localise());

        bool CanSearch() => status is { IsDownloaded.Value: true, HasEnoughCash.Value: true };
    }
}
