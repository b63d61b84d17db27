using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Which control the keyboard and gamepad work, and which modal confines them.</summary>
public sealed partial class Focus
{
    /// <summary>Within these a second press belongs to the first.</summary>
    public const float DoublePressSeconds = 0.35f;

    /// <summary>Half a second longer than a screen takes to come in.</summary>
    private const float PauseSeconds = 0.8f;

    private readonly UserInterface _ui;
    private readonly Application _application;
    private readonly List<Modal> _modals = [];

    private double _pausedUntil;

    /// <summary>In pixels, where the control was that has gone from under the focus.</summary>
    private Vector2? _lostAt;

    internal Focus(UserInterface ui, Application application) => (_ui, _application) = (ui, application);

    public event Action<Selectable?>? SelectedChanged;

    public Selectable? Selected
    {
        get => field.OrNull();
        set
        {
            var before = Selected;
            (_isStopgap, _lostAt) = (false, value is null ? before?.RectTransform.ScreenRect.Center : null);
            field = value;
            if (before == value)
            {
                return;
            }

            if (before?.HasGoneWithView == true)
            {
                Remember(before);
            }

            before?.OnFocusChanged();
            value?.OnFocusChanged();
            Reveal();
            SelectedChanged?.Invoke(Selected);
        }
    }

    /// <summary>Whether the focus is shown: from a navigation key, or with a gamepad at once, until the mouse is used again.</summary>
    public bool IsVisible
    {
        get;
        private set
        {
            if (field != value)
            {
                field = value;
                Selected?.RefreshState();
                Reveal();
            }
        }
    }

    /// <summary>Turn it off while keys mean something else, as when one is being rebound.</summary>
    public bool TakesKeys { get; set; } = true;

    public Modal? TopModal
    {
        get
        {
            Modal? top = null;
            foreach (var modal in _modals)
            {
                top = top is null || modal.SortingOrder >= top.SortingOrder ? modal : top;
            }

            return top;
        }
    }

    internal bool TakesPresses => _application.Clock.UnscaledTime >= _pausedUntil;

    internal HashSet<Selectable> Controls { get; } = [];

    internal List<ScrollView> ScrollViews { get; } = [];

    /// <summary>
    /// For when something that could be pressed goes by itself: the press that was meant for it works nothing that has taken
    /// its place.
    /// </summary>
    public void PausePresses() => _pausedUntil = _application.Clock.UnscaledTime + PauseSeconds;

    internal void Open(Modal modal)
    {
        _modals.Add(modal);
        (modal.SelectedBefore, modal.StopgapBefore) = (Selected, (_isStopgap, _lostAt));
        if (Selected is { } selected && !IsInReach(selected))
        {
            Selected = null;
        }

        _lostAt = null;
        _ui.MarkChanged();
    }

    internal void Close(Modal modal)
    {
        _modals.Remove(modal);
        if (Selected?.SceneObject.IsWithin(modal.SceneObject) != false)
        {
            var before = modal.SelectedBefore.OrNull();
            Selected = before is not null && IsInReach(before) ? before : null;
            if (before is not null && Selected is null)
            {
                // Some are put away until what they have asked for is done.
                Remember(before);
            }
            else if (before is not null)
            {
                (_isStopgap, _lostAt) = modal.StopgapBefore;
            }
        }

        _ui.MarkChanged();
    }

    internal void OnPointerDown(SceneObject? hit)
    {
        IsVisible = false;
        var control = hit?.GetInParents<Selectable>();
        Selected = control is { IsFocusable: true } && IsInReach(control) ? control : null;
        if (hit is null)
        {
            TopModal?.RaisePressedOutside();
        }
    }

    /// <summary>Whether the player could work it now: enabled, on show, and not behind a modal.</summary>
    public bool IsInReach(Selectable control) =>
        control is { IsActiveAndEnabled: true, IsInteractable: true, IsOnShow: true }
        && TopModal?.Admits(control.SceneObject) != false;

    private void Reveal()
    {
        for (var above = IsVisible ? Selected?.SceneObject.Parent : null; above is not null; above = above.Parent)
        {
            above.Get<ScrollView>()?.Reveal(Selected!.RectTransform);
        }
    }
}
