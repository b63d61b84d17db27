using Engine.Async;
using Engine.Content;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// A button whose click starts a task and whose face follows it. Clicks meanwhile are ignored, and so is the second half of a
/// double click.
/// </summary>
public sealed class AsyncButton : Component
{
    /// <summary>
    /// For so long after a task has ended, a click in the same place was still meant for what stood there before. The button
    /// may have another price by now, or be another one.
    /// </summary>
    internal const double GraceSeconds = 0.5;

    /// <summary>After a longer task, such as one that has shown a dialog, nobody is in the midst of a double click.</summary>
    private const double LongestAnswerSeconds = 2;

    /// <summary>In pixels. Whoever has moved the pointer farther since the button appeared has seen it.</summary>
    private const float Stillness = 8;

    private static readonly TimeSpan StartPatience = TimeSpan.FromSeconds(1);

    [AutoGet]
    internal AsyncPresenter _asyncPresenter = null!;

    [AutoGet(AutoGetStrategy.Children)]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal bool _displayErrorPopup = true;

    private Task? _ongoingTask;
    private bool _isBusy;
    private double _appearedAt;
    private Vector2 _pointerThen;

    public SmartButton Button => _smartButton;

    /// <summary>With a dialog that a click has opened, under a pointer that has not moved since.</summary>
    private bool HasJustAppeared =>
        IsRecent(_appearedAt)
        && Vector2.Distance(Application.Input.Mouse.Position, _pointerThen) < Stillness
        && SceneObject.GetInParents<Popup>() is not null;

    private bool IsRunning => _ongoingTask?.Status == TaskStatus.Running;

    /// <summary>Disposing the result stops the listening, not a task that is under way.</summary>
    public IDisposable BindClick(Func<Task> taskFunc)
    {
        _asyncPresenter.SetState(AsyncPresenter.State.Success);
        return _smartButton.OnClickAsObservable().Subscribe(_ => OnClicked(taskFunc));
    }

    /// <summary>Whether a click's task came to occupy a thread within a second. One that only awaits never does.</summary>
    public async Task<bool> WaitForTaskToStart()
    {
        var (clock, start) = (Clock, Clock.GetUtcNow());
        await Frame.Until(() => IsRunning || clock.GetUtcNow() - start >= StartPatience);
        return IsRunning;
    }

    /// <summary>The task of the last click that was accepted, with its failure.</summary>
    public Task WaitForTaskToComplete() => _ongoingTask ?? Task.CompletedTask;

    protected override void Awake() => _asyncPresenter.DisplayErrorPopup = _displayErrorPopup;

    protected override void OnEnable() =>
        (_appearedAt, _pointerThen) = (Clock.UnscaledTime, Application.Input.Mouse.Position);

    private bool IsRecent(double time) => Clock.UnscaledTime - time < GraceSeconds;

    private void OnClicked(Func<Task> taskFunc)
    {
        var (last, place) = (Application.Facility<LastDone>(), _smartButton.SceneObject.RectTransform.ScreenRect);
        if (_isBusy || HasJustAppeared || (IsRecent(last.Time) && last.Place.Overlaps(place)))
        {
            return;
        }

        try
        {
            _ongoingTask = taskFunc();
        }
        catch (Exception exception)
        {
            _ongoingTask = Task.FromException(exception);
        }

        _asyncPresenter.Bind(_ongoingTask);
        NoteEnd(_ongoingTask, last, place).Forget();
    }

    private async Task NoteEnd(Task task, LastDone last, Rect place)
    {
        var start = Clock.UnscaledTime;
        _isBusy = true;
        await task.ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        _isBusy = false;
        if (Clock.UnscaledTime - start < LongestAnswerSeconds)
        {
            (last.Time, last.Place) = (Clock.UnscaledTime, place);
        }
    }

    /// <summary>When and where the task of any such button ended last.</summary>
    private sealed class LastDone
    {
        public double Time { get; set; } = double.NegativeInfinity;
        public Rect Place { get; set; }
    }
}
