/*
 * Runs a popup from its template to its result. Both public methods lead to Show, which loads the
 * template, instantiates and injects it, places it on its canvas, configures it, queues it and
 * awaits the result. Whatever ends the wait, the finally block removes the popup and then brings
 * back the one that was set aside. The scope supplies the services and its Ending token cancels
 * both loading and waiting. Callers get FailedResult when a duplicate is refused or there is no
 * canvas, and exceptions for other failures.
 */
using System.Reactive.Disposables;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>
/// Shows popups and awaits their results. A template is found by the name of its class and injected from this
/// manager's scope; when that scope ends, the popup goes and the call is cancelled.
/// </summary>
public sealed class AsyncPopupManager(ILogger logger, LazyResolver lazyResolver, Scope resolver)
{
    private readonly Application _application = Application.Current;

    /// <param name="input">Configures the popup.</param>
    /// <param name="allowMultiples">If not, the result has no output when such a popup is on screen already.</param>
    public Task<AsyncUIPopup<TInput, TOutput>.Result> AddToQueue<TPopup, TInput, TOutput>(
        TInput input,
        bool allowMultiples = true
    )
        where TPopup : AsyncUIPopup<TInput, TOutput>
        where TInput : IHaveAnalyticsId => Show<TInput, TOutput>(typeof(TPopup), input, allowMultiples, isOnTop: false);

    /// <summary>Sets the popup on screen aside until this one has ended, in whatever way.</summary>
    public Task<AsyncUIPopup<TInput, TOutput>.Result> AddToTopOfQueue<TPopup, TInput, TOutput>(
        TInput input,
        bool allowMultiples = true
    )
        where TPopup : AsyncUIPopup<TInput, TOutput>
        where TInput : IHaveAnalyticsId => Show<TInput, TOutput>(typeof(TPopup), input, allowMultiples, isOnTop: true);

    /// <summary>
    /// The scene object may have been destroyed already, for instance together with its canvas, so
    /// both checks come before anything is touched.
    /// </summary>
    private static void Remove(Popup popup)
    {
        if (popup.IsAlive() && !popup.SceneObject.IsDoomed)
        {
            popup.Hide(isInstant: true);

            // Switched off first, so that what it has borrowed from pools goes back instead of being destroyed.
            popup.SceneObject.IsActive = false;
            popup.SceneObject.Destroy();
        }
    }

    private async Task<AsyncUIPopup<TInput, TOutput>.Result> Show<TInput, TOutput>(
        Type type,
        TInput input,
        bool allowMultiples,
        bool isOnTop
    )
        where TInput : IHaveAnalyticsId
    {
        // In batch mode nobody can press a button, so the wait would have no end; it fails at once
        // instead.
        if (_application.Device.IsBatchMode)
        {
            throw new InvalidOperationException("Impossible to click buttons in batch mode...");
        }

        resolver.Ending.ThrowIfCancellationRequested();
        // Only the popup now on screen is compared, by the class name that TryPlace stores in
        // PopupName. One still waiting in the queue does not count as a duplicate.
        if (!allowMultiples && _application.Popups.Current?.PopupName == type.Name)
        {
            return AsyncUIPopup<TInput, TOutput>.FailedResult;
        }

        var report = new PopupReport(type.Name, input, FindBreadcrumbs(input.Id), lazyResolver);
        report.Displayed();
        // Keeps the loaded asset for as long as the popup lives. It is disposed on leaving the
        // method, after the finally block has removed the instance made from it. For a built-in
        // template it stays empty.
        using var handle = new SingleAssignmentDisposable();
        var template =
            (await LoadTemplate(type.Name, handle)).Get<AsyncUIPopup<TInput, TOutput>>()
            ?? throw new NullReferenceException($"AddToQueue {type.Name} has no AsyncUIPopup Component");

        var dialog = template.Instantiate();
        IDisposable? setAside = null;
        try
        {
            // Injection comes before Configure, because popups use their injected services there.
            resolver.SmartInject(dialog.SceneObject);
            if (!TryPlace(dialog.Popup, type.Name))
            {
                return AsyncUIPopup<TInput, TOutput>.FailedResult;
            }

            dialog.Configure(input);
            // Configure may already have closed the popup. It is then never queued, and nothing on
            // screen is set aside for it.
            if (!dialog.GetResultAsync().IsCompleted)
            {
                // Must come before Enqueue, while Current is still the popup that has to make
                // room.
                setAside = isOnTop ? SetAside(_application.Popups.Current) : null;
                _application.Popups.Enqueue(dialog.Popup, atFront: isOnTop);
            }

            // The wait ends with the result or with the scope, in which case it throws a
            // cancellation and the finally block still cleans up.
            var result = await report.Follow(dialog.GetResultAsync().WaitAsync(resolver.Ending));
            logger.LogTrace("{0} popup complete with result: {1}", type, result);
            return result;
        }
        finally
        {
            // The popup goes first, so that the one set aside does not return while this one is
            // still there.
            Remove(dialog.Popup);
            setAside?.Dispose();
        }
    }

    /// <summary>
    /// A missing facade is logged but does not stop the popup; the report is then made without it.
    /// </summary>
    private SimpleAnalyticsFacade? FindBreadcrumbs(string id)
    {
        if (!resolver.TryResolve<SimpleAnalyticsFacade>(out var breadcrumbs))
        {
            logger.LogError("Failed to resolve SimpleAnalyticsFacade for popup: {0}", id);
        }

        return breadcrumbs;
    }

    /// <summary>
    /// Built-in popups are tried first, so they need neither a download nor the LoadingFacade.
    /// </summary>
    private async Task<SceneObject> LoadTemplate(string name, SingleAssignmentDisposable keeper)
    {
        if (resolver.Resolve<BuiltInPopups>().Find(name) is { } builtIn)
        {
            return builtIn;
        }

        if (!resolver.TryResolve<LoadingFacade>(out var loading))
        {
            throw new InvalidOperationException("LoadingFacade required");
        }

        var handle = loading.GetLoadHandle(name);
        // Handed over before the load is awaited, so the handle is released also when loading
        // fails or is cancelled.
        keeper.Disposable = handle;
        try
        {
            // A failure for want of a connection passes through unchanged, so that callers can
            // tell it from a missing template. Other content failures become an ArgumentException
            // that names the popup and keeps the cause.
            return await handle.LoadAssetAsync<SceneObject>(resolver.Ending);
        }
        catch (ContentException failure) when (!RequestUtils.IsInternetReachabilityException(failure))
        {
            throw new ArgumentException($"No popup prefab with  name: {name}", failure);
        }
    }

    private bool TryPlace(Popup popup, string name)
    {
        if (popup.TargetCanvas is not { } canvas)
        {
            logger.LogError("AddToQueue unable to configure due to uiPopupInstance canvas being null");
            return false;
        }

        // The parent comes first, then the pose is reset and the popup stretched, since both are
        // relative to the canvas.
        popup.SceneObject.SetParent(canvas.SceneObject, keepWorldPose: false);
        popup.Transform.ResetLocal();
        popup.RectTransform.Fill();
        popup.PopupName = name;
        return true;
    }

    /// <summary>Hides a popup until the result is disposed.</summary>
    private IDisposable? SetAside(Popup? popup)
    {
        // Such a popup handles stepping back itself: Background now, Surface when the result is
        // disposed.
        if (popup?.SceneObject.Get<IBackgroundablePopup>() is { } dialog)
        {
            dialog.Background();
            return Disposable.Create(dialog.Surface);
        }

        // With nothing on screen, or a popup that is already on its way out, there is nothing to
        // bring back later.
        if (popup is null or { IsHiding: true })
        {
            return null;
        }

        popup.Hide();
        return Disposable.Create(popup, _application.Popups.Restore);
    }
}
