/*
 * Runs the visibility states shared by views and popups. Show and Hide go through Enter, which
 * sets the state, poses the object, registers it with the interface's animations and then tells
 * the subclass and the listeners. Each frame Advance moves the progress and enters the end state
 * once it is reached.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Time;

namespace Engine.Ui;

public enum Visibility
{
    Visible,
    NotVisible,
    Hiding,
    Showing,
}

/// <summary>How something comes and goes: it fades, and moves from an offset and a scale to its place.</summary>
public readonly record struct Transition(
    float ShowSeconds,
    float HideSeconds,
    Vector2 Offset = default,
    float Scale = 1
);

/// <summary>A view or a popup: hidden until it is shown, and animated in unscaled time through its canvas group.</summary>
public abstract class Showable : UiComponent, IAnimated
{
    /// <summary>
    /// From 0, hidden, to 1, in place. A reversed transition goes on from here instead of jumping.
    /// </summary>
    private float _progress;
    /// <summary>
    /// The part of the body's position that the last Pose added, kept so that the next can take it
    /// back.
    /// </summary>
    private Vector2 _appliedOffset;

    public event Action<Visibility>? VisibilityChanged;

    /// <summary>Raised with its object when a hide has ended. Handlers may be added and removed meanwhile.</summary>
    public event Action<SceneObject>? HideFinished;

    [field: Serialized]
    public Transition Transition { get; set; } = new(0.32f, 0.12f);

    /// <summary>What the transition moves and scales; without one, it only fades.</summary>
    [field: Serialized]
    public RectTransform? Body { get; set; }

    /// <summary>
    /// Visible is the enum's zero value, so this initialiser is what makes everything begin hidden.
    /// </summary>
    public Visibility Visibility { get; private set; } = Visibility.NotVisible;

    public bool IsVisible => Visibility == Visibility.Visible;
    public bool IsHidden => Visibility == Visibility.NotVisible;
    public bool IsShowing => Visibility == Visibility.Showing;
    public bool IsHiding => Visibility == Visibility.Hiding;

    private protected CanvasGroup Group => field ??= SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>();

    public void Show(bool isInstant = false)
    {
        if (!IsVisible && !IsDestroyed)
        {
            Enter(isInstant ? Visibility.Visible : Visibility.Showing);
        }
    }

    public virtual void Hide(bool isInstant = false)
    {
        if (!IsHidden)
        {
            // A component that is inactive or disabled skips the fade and is hidden at once.
            Enter(isInstant || !IsActiveAndEnabled ? Visibility.NotVisible : Visibility.Hiding);
        }
    }

    public void Toggle(bool isInstant = false)
    {
        if (IsVisible || IsShowing)
        {
            Hide(isInstant);
        }
        else
        {
            Show(isInstant);
        }
    }

    bool IAnimated.Advance(Clock clock)
    {
        if ((IsShowing || IsHiding) && !IsDestroyed)
        {
            var seconds = IsShowing ? Transition.ShowSeconds : Transition.HideSeconds;
            // With 0.32 seconds to show, a frame of 0.08 adds 0.25; a duration of zero finishes in
            // one step.
            var step = seconds > 0 ? clock.UnscaledDeltaTime / seconds : 1;
            Pose(_progress + (IsShowing ? step : -step));
            if (IsShowing ? _progress >= 1 : _progress <= 0)
            {
                Enter(IsShowing ? Visibility.Visible : Visibility.NotVisible);
            }
        }

        // Asked afresh, because a handler called by Enter may have started another transition,
        // which must stay in the list.
        return (IsShowing || IsHiding) && !IsDestroyed;
    }

    protected override void Awake()
    {
        Pose(_progress);
        Group.BlocksRaycasts = TakesInput;
    }

    private protected virtual bool TakesInput => IsVisible || IsShowing;

    /// <summary>Comes before anybody else hears of the new visibility.</summary>
    private protected abstract void OnVisibilityChanged();

    private protected void RaiseHideFinished() => Raise(HideFinished, SceneObject);

    private void Enter(Visibility visibility)
    {
        if (visibility == Visibility)
        {
            return;
        }

        Visibility = visibility;
        // A doomed object is no longer posed or animated, but its listeners still hear of the
        // change.
        if (!SceneObject.IsDoomed)
        {
            Pose(
                IsVisible ? 1
                : IsHidden ? 0
                : _progress
            );
            Group.BlocksRaycasts = TakesInput;
            Ui.Animate(this);
        }

        OnVisibilityChanged();
        Raise(VisibilityChanged, visibility);
        // Tests the argument, since a handler may have changed the property by now.
        if (visibility == Visibility.NotVisible)
        {
            RaiseHideFinished();
        }
    }

    private void Pose(float progress)
    {
        _progress = Math.Clamp(progress, 0, 1);
        // Halfway, 0.125 remains and alpha is 0.875. An offset of -100 has then shrunk to -12.5,
        // so the body has moved by 87.5; adding only differences preserves moves made by others.
        var remaining = MathF.Pow(1 - _progress, 3);
        Group.Alpha = 1 - remaining;
        Body?.AnchoredPosition += Transition.Offset * remaining - _appliedOffset;
        Body?.LocalScale = new Vector3(float.Lerp(1, Transition.Scale, remaining));
        _appliedOffset = Transition.Offset * remaining;
    }

    private void Raise<T>(Action<T>? handlers, T value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            Application.Log.Guard(() => handler(value), this);
        }
    }
}
