using Engine.Content;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// A modal dialog. Hidden, it stays active, so that its components go on working while it waits its turn. It takes
/// input only when fully visible.
/// </summary>
public sealed class Popup : Showable, IPressHandler
{
    private Modal? _modal;

    [field: Serialized]
    public string PopupName { get; set; } = "";

    /// <summary>The name of the canvas that it is meant for.</summary>
    [field: Serialized]
    public string CanvasName { get; set; } = "Popups";

    [field: Serialized]
    public bool HidesOnBack { get; set; }

    /// <summary>Whether a click beside its <see cref="Showable.Body"/> hides it.</summary>
    [field: Serialized]
    public bool HidesOnOverlayClick { get; set; }

    /// <summary>Gets the focus first; without one, its default or first control does.</summary>
    [field: Serialized]
    public Selectable? FirstSelected { get; set; }

    /// <summary>Raised by the back key while it is visible and foremost, whether or not that hides it.</summary>
    public event Action? BackPressed;

    /// <summary>The enabled canvas called <see cref="CanvasName"/>, if there is one.</summary>
    public Canvas? TargetCanvas => Ui.Canvases.Find(canvas => canvas.Name == CanvasName);

    private protected override bool TakesInput => IsVisible;

    /// <summary>One that still waits in the queue leaves it, and its hide counts as finished.</summary>
    public override void Hide(bool isInstant = false)
    {
        var wasWaiting = Application.Popups.Withdraw(this);
        if (IsHidden && wasWaiting)
        {
            RaiseHideFinished();
            return;
        }

        base.Hide(isInstant);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (
            HidesOnOverlayClick
            && pointer.Button == PointerButton.Left
            && Body?.Contains(pointer.PressPosition) != true
        )
        {
            Hide();
        }
    }

    protected override void Awake()
    {
        base.Awake();
        SceneObject.Get<Graphic>()?.RaycastTarget = true;
    }

    protected override void OnDestroy() => Hide(isInstant: true);

    private protected override void OnVisibilityChanged()
    {
        if (IsHidden)
        {
            _modal?.Enabled = false;
            Application.Popups.OnHidden(this);
            return;
        }

        SceneObject.IsActive = true;
        _modal ??= CreateModal();
        _modal.FirstSelected = FirstSelected;
        if (!_modal.Enabled)
        {
            SceneObject.SiblingIndex = int.MaxValue;
            _modal.Enabled = true;
        }
    }

    private Modal CreateModal()
    {
        var modal = SceneObject.Add(new Modal { Enabled = false });
        modal.BackPressed += OnBack;
        modal.PressedOutside += () => OnPointerClick(new PointerEvent { PressPosition = Vector2.NegativeInfinity });
        return modal;
    }

    private void OnBack()
    {
        if (!IsVisible)
        {
            return;
        }

        BackPressed?.Invoke();
        if (HidesOnBack && IsVisible)
        {
            Hide();
        }
    }
}
