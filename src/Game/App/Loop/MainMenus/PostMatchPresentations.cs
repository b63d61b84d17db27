using Engine;
using Engine.Async;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Shows what the last match brought, if there was one, and leads to the main menu whatever fails.</summary>
public sealed class PostMatchPresentations(
    UiGraphRoot uiGraphRoot,
    MainMenusInput input,
    PlayFabInventoryFacade inventory,
    GlobalTweenQueue tweenQueue,
    Scope scope,
    ILogger logger
)
{
    private const string MainMenu = "MainMenu";
    private const string MatchSummary = "MatchSummary";
    private const string SideJobProgress = "SideJobProgress";

    /// <summary>The player hears how his match went, even if nobody tells what it has brought.</summary>
    private static readonly TimeSpan PatienceWithInventory = TimeSpan.FromSeconds(5);

    private readonly CancellationToken _ending = scope.Ending;

    /// <summary>Whether there are changes that no screen has got to show.</summary>
    private bool _isBehind;

    /// <summary>Gives the moment when the first of it has taken the place of the menus, or they are what is to be seen.</summary>
    public Task RunAsync()
    {
        var run = Run();
        run.Forget();
        return input.MatchSummaryModel is null
            ? Task.CompletedTask
            : Frame.Until(() => run.IsCompleted || !IsMenuInSight(), _ending);
    }

    private async Task Run()
    {
        try
        {
            await (input.MatchSummaryModel is { } summary ? Present(summary) : Refresh());
        }
        finally
        {
            _ending.ThrowIfCancellationRequested();

            // Without a match the player has had the menus all along, and a slow backend must not pull him off a screen.
            if (input.MatchSummaryModel is not null)
            {
                uiGraphRoot.SafeGoToNode(MainMenu);
            }

            await uiGraphRoot.WaitForActiveNode(MainMenu);
            MainMenuPopupPresenter.ShowPopupWhenMainMenuReady(uiGraphRoot.GetUIView(MainMenu));
            if (_isBehind)
            {
                CatchUp().Forget();
            }
        }
    }

    private bool IsMenuInSight() =>
        uiGraphRoot.GraphController.ActiveNode == uiGraphRoot.GetNode(MainMenu)
        || !uiGraphRoot.GetUIView(MainMenu).IsHidden;

    private async Task Refresh() => tweenQueue.AddToQueue(await inventory.RefreshInventory().WaitAsync(_ending));

    private async Task CatchUp()
    {
        while (_isBehind)
        {
            try
            {
                await Refresh();
                _isBehind = false;
            }
            catch (Exception exception) when (exception is PlayFabErrorException or AggregateException)
            {
                // Of a backend that has said several times that it is busy, all those answers come at once.
                logger.LogWarning("What the match has brought shows later: {0}", exception.Message);
                await Frame.DelayUnscaled(PatienceWithInventory, _ending);
            }
        }
    }

    private async Task Present(MatchSummaryModel summary)
    {
        await RunMatchSummaryPresentation(new(summary, (await FetchUpdate()).Others));

        // The player may have read for minutes, in which side jobs have run out and been replaced.
        await RunSideJobProgressPresentation(new(summary, (await FetchUpdate()).SideJobs));
    }

    private async Task<(InventoryUpdate SideJobs, InventoryUpdate Others)> FetchUpdate()
    {
        var update = InventoryUpdate.Create();
        try
        {
            update = await inventory
                .GetInventoryUpdate()
                .WaitAsync(PatienceWithInventory, Application.Current.Clock, _ending);
        }
        catch (Exception exception) when (exception is PlayFabErrorException or AggregateException or TimeoutException)
        {
            logger.LogWarning("The summary comes without what the match has brought: {0}", exception.Message);
            _isBehind = true;
        }

        return update.Split([typeof(SideJobInventoryConfig)], withCurrency: false, withRemovedIds: false);
    }

    private Task RunMatchSummaryPresentation(PostMatchPresentationModel model)
    {
        uiGraphRoot.SafeGoToNode(MatchSummary);
        return Present(MatchSummary, model);
    }

    /// <summary>Its presenter goes to its node by itself, if one of the side jobs has advanced.</summary>
    private Task RunSideJobProgressPresentation(PostMatchPresentationModel model)
    {
        if (model.InventoryUpdate.IsEmpty)
        {
            return Task.CompletedTask;
        }

        if (uiGraphRoot.TryGetUIView(SideJobProgress, out _))
        {
            return Present(SideJobProgress, model);
        }

        tweenQueue.AddToQueue(inventory.UpsertInventoryUpdate(model.InventoryUpdate));
        return Task.CompletedTask;
    }

    /// <summary>The screen stays as it was until the next one has taken its place, for which the backend is asked first.</summary>
    private async Task Release(IDisposable binding, UiView view)
    {
        using (binding)
        {
            await Frame.Until(() => view.IsHidden, _ending);
        }
    }

    private async Task Present(string viewName, PostMatchPresentationModel model)
    {
        try
        {
            var view = uiGraphRoot.GetUIView(viewName);
            var presenter = view.SceneObject.Require<IPostMatchPresenter>();
            var binding = presenter.Bind(model);
            try
            {
                await presenter.WaitForContinue().WaitAsync(_ending);
            }
            finally
            {
                Release(binding, view).Forget();
            }
        }
        catch (Exception exception) when (!_ending.IsCancellationRequested)
        {
            logger.LogError(exception, "Caught exception running {0}Presentation", viewName);
        }
    }
}
