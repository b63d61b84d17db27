using Engine.Content;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// While it is the foremost that is enabled, focus and pointer reach only what is below it, and it hears the back key.
/// Afterwards the focus goes back to where it was.
/// </summary>
public sealed class Modal : UiComponent
{
    /// <summary>Escape, or the east button of a gamepad.</summary>
    public event Action? BackPressed;

    public event Action? PressedOutside;

    /// <summary>Gets the focus first; without one, the first control in the hierarchy does.</summary>
    [field: Serialized]
    public Selectable? FirstSelected { get; set; }

    internal Selectable? SelectedBefore { get; set; }

    /// <summary>Whether that was for want of a better place, and where the focus was lost.</summary>
    internal (bool IsStopgap, Vector2? LostAt) StopgapBefore { get; set; }

    internal int SortingOrder => OrderOf(SceneObject);

    /// <summary>What is on a canvas in front of it stays in reach.</summary>
    internal bool Admits(SceneObject candidate) => candidate.IsWithin(SceneObject) || OrderOf(candidate) > SortingOrder;

    internal void RaiseBackPressed() => BackPressed?.Invoke();

    internal void RaisePressedOutside() => PressedOutside?.Invoke();

    protected override void OnEnable() => Ui.Focus.Open(this);

    protected override void OnDisable() => Ui.Focus.Close(this);

    private static int OrderOf(SceneObject sceneObject) => sceneObject.GetInParents<Canvas>()?.EffectiveOrder ?? 0;
}
