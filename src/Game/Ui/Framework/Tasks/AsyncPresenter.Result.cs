/*
 * Binds one task twice: as a plain Task to the base class, which shows its looks, and as a Task
 * with a result, which goes to the sub-presenter once it is there. The result arrives after
 * BindInternal has returned, so a disposable slot is handed out beforehand and filled later.
 */
using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a task's looks and then, on a sub-presenter, its result. A result that comes too late is dropped.</summary>
public class AsyncPresenter<TResult, TSubPresenter> : AsyncPresenter, IPresenter<Task<TResult>>
    where TSubPresenter : Component, IPresenter<TResult>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal TSubPresenter _subPresenter = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Kept apart from the base's own binding, since both are alive at the same time.
    /// </summary>
    CompositeDisposable? IPresenter<Task<TResult>>.BindingDisposable { get; set; }

    IEnumerable<IDisposable> IPresenter<Task<TResult>>.BindInternal(Task<TResult> model)
    {
        // Disposing the slot early marks it as disposed, which is how the waiting method learns
        // that its result is no longer wanted.
        var result = new SingleAssignmentDisposable();
        yield return result;
        // The explicit type argument selects the base's binding for Task, not this one again.
        yield return this.Bind<Task>(model);
        BindSubPresenterAsync(model, result).Forget();
    }

    private async Task BindSubPresenterAsync(Task<TResult> task, SingleAssignmentDisposable result)
    {
        // The looks show and log a failure.
        await ((Task)task).ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        if (!task.IsCompletedSuccessfully || result.IsDisposed)
        {
            return;
        }

        try
        {
            // The task has completed successfully by now, so reading Result neither blocks nor
            // throws.
            result.Disposable = _subPresenter.Bind(task.Result);
        }
        catch (ArgumentNullException exception)
        {
            _logger.LogError(
                exception,
                "AsyncPresenter null argument in {Presenter} {Message}",
                this,
                exception.Message
            );
            throw;
        }
    }
}
