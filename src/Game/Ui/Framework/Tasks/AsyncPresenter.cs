/*
 * Follows a bound task from the busy look to that of success or failure. BindInternal remembers
 * the task and starts Follow, which awaits it and passes exceptions to ShowFailure. As both go on
 * after the binding may have ended, they compare their task with _currentlyBoundTask before they
 * show its outcome. SetState can also be called from outside, as AsyncButton does to show the face
 * at rest.
 */
using System.Reactive.Disposables;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows a task by one of three looks. That of success is also a control's face at rest.</summary>
public class AsyncPresenter : ComponentPresenter<Task>
{
    public enum State
    {
        None = 0,
        InProgress = 1,
        Success = 2,
        Error = 3,
    }

    [Serialized]
    internal SceneObject? _successParent;

    [Serialized]
    internal SceneObject? _inProgressParent;

    [Serialized]
    internal SceneObject? _errorParent;

    /// <summary>Seconds for which a failure is shown; if negative, it stays.</summary>
    [Serialized]
    internal float _resetAfterErrorDelay;

    /// <summary>Seconds for which it stays busy after a success.</summary>
    [Serialized]
    internal float _resetAfterBusyDelay;

    [Inject]
    private Scope _scope = null!;

    /// <summary>
    /// Null while nothing is bound, so a task that was let go matches no longer.
    /// </summary>
    private Task? _currentlyBoundTask;

    /// <summary>
    /// An AsyncButton overwrites this in its Awake with its own setting.
    /// </summary>
    [field: Serialized]
    public bool DisplayErrorPopup { get; set; }

    [field: Serialized]
    public bool StayBusyWhenFinished { get; set; }

    public override IEnumerable<IDisposable> BindInternal(Task model)
    {
        _currentlyBoundTask = model;
        yield return Disposable.Create(() => _currentlyBoundTask = null);
        // Runs synchronously up to the first unfinished await: a task that has already succeeded,
        // with a busy delay of 0, shows success before this call returns.
        Follow(model).Forget();
    }

    public void SetState(State state)
    {
        // Callers may arrive here after an await, when the component is already destroyed.
        if (!IsDestroyed)
        {
            // None matches none of the three comparisons and so hides all looks.
            _successParent.OrNull()?.IsActive = state == State.Success;
            _inProgressParent.OrNull()?.IsActive = state == State.InProgress;
            _errorParent.OrNull()?.IsActive = state == State.Error;
        }
    }

    private static Task Pause(float seconds) =>
        seconds > 0 ? Frame.DelayUnscaled(TimeSpan.FromSeconds(seconds)) : Task.CompletedTask;

    private async Task Follow(Task task)
    {
        SetState(State.InProgress);
        try
        {
            await task;
        }
        catch (Exception exception)
        {
            await ShowFailure(task, exception);
            return;
        }

        await Pause(_resetAfterBusyDelay);
        // Checked after the pause, because the task may have been unbound or replaced during it.
        // With StayBusyWhenFinished the busy look remains until something else sets the state.
        if (task == _currentlyBoundTask && !StayBusyWhenFinished)
        {
            SetState(State.Success);
        }
    }

    private async Task ShowFailure(Task task, Exception exception)
    {
        if (exception is OperationCanceledException)
        {
            // Whoever unbinds a task usually calls it off as well.
            if (task == _currentlyBoundTask)
            {
                Application.Log.Warning(exception.Message, this);
            }
        }
        else
        {
            // Logged even if the task is no longer bound, as Follow has caught the exception and
            // nobody else would hear of it from here.
            Application.Log.Exception(exception, this);
        }

        if (task != _currentlyBoundTask)
        {
            return;
        }

        SetState(State.Error);
        if (DisplayErrorPopup)
        {
            // The popup is awaited, so the delay below counts from its closing and not from the
            // failure. It is resolved only when needed.
            await _scope.Resolve<IErrorPopup>().ShowErrorPopup(exception);
        }

        if (_resetAfterErrorDelay >= 0)
        {
            await Pause(_resetAfterErrorDelay);
            SetState(State.Success);
        }
    }
}
