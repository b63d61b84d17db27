using System.Reactive.Disposables;
using Engine.Content;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A dialog that serves one showing, and whose answer is awaited through <see cref="AsyncPopupManager"/>.</summary>
public abstract class AsyncUIPopup<TInput, TOutput> : Component, IAsyncUIPopup<TInput, TOutput>, IBackgroundablePopup
{
    [AutoGet]
    internal Popup _uiPopup = null!;

    /// <summary>Set while something runs that will end in <see cref="ForceClose"/>, so that the dialog does not surface meanwhile.</summary>
    protected bool _forceClose;

    private readonly TaskCompletionSource<Result> _taskCompletionSource = new();
    private Result _outcome;
    private int _popupsOnTop;
    private bool _isAside;

    public static Result FailedResult => default;

    public Popup Popup => _uiPopup;

    /// <summary>What is disposed when the popup is no longer shown.</summary>
    protected CompositeDisposable Subscriptions { get; } = [];

    public void Configure(TInput input)
    {
        Popup.HideFinished += OnHideFinished;
        Popup.VisibilityChanged += OnVisibilityChanged;
        Popup.BackPressed += () => Application.UiSounds.Play(Popup.HidesOnBack ? UiSound.Back : UiSound.Error);
        OnConfigure(input);
    }

    public Task<Result> GetResultAsync() => _taskCompletionSource.Task;

    void IBackgroundablePopup.Background()
    {
        // One that is already on its way out goes on to its result.
        if (_popupsOnTop++ == 0 && !Popup.IsHiding)
        {
            _isAside = true;
            Popup.Hide();
        }
    }

    void IBackgroundablePopup.Surface()
    {
        if (--_popupsOnTop == 0 && _isAside && !_forceClose && !GetResultAsync().IsCompleted)
        {
            _isAside = false;
            Application.Popups.Restore(Popup);
        }
    }

    protected abstract void OnConfigure(TInput input);

    /// <summary>The player has decided; the result follows the closing animation. Ignored unless the dialog is fully visible.</summary>
    protected virtual void Close(TOutput output)
    {
        if (Popup.IsVisible)
        {
            _outcome = new Result(output);
            Popup.Hide();
        }
    }

    /// <summary>Ends with the output in any state; at once, unless the dialog is fully visible.</summary>
    protected virtual void ForceClose(TOutput output)
    {
        if (Popup.IsVisible)
        {
            Close(output);
            return;
        }

        // The screen is free before the caller resumes, who may want it for the next dialog.
        _outcome = new Result(output);
        Popup.Hide(isInstant: true);
        _taskCompletionSource.TrySetResult(_outcome);
    }

    /// <summary>For an answer that does not come from the player: it counts in any state, unless one has been given.</summary>
    protected void Finish(TOutput output)
    {
        if (!_outcome.HasOutput && !GetResultAsync().IsCompleted)
        {
            ForceClose(output);
        }
    }

    protected virtual void OnVisibilityChanged(Visibility visibility)
    {
        if (visibility == Visibility.Showing)
        {
            Application.Input.Mouse.IsLocked = false;
        }
    }

    protected override void OnDisable() => Subscriptions.Dispose();

    protected override void OnDestroy() => _taskCompletionSource.TrySetResult(_outcome);

    private void OnHideFinished(SceneObject popup)
    {
        if (!_isAside)
        {
            _taskCompletionSource.TrySetResult(_outcome);
        }
    }

    /// <summary>How a dialog ended. One that was dismissed or refused has no output.</summary>
    public readonly record struct Result(bool HasOutput, TOutput Output)
    {
        public Result(TOutput output)
            : this(true, output) { }

        public override string ToString() => $"HasOutput: {HasOutput}, Output: {Output}";
    }
}
