/*
 * Turns the finger's distance from where it came down into the MoveX and MoveY controls. Pressing
 * puts the stick under the finger, dragging tilts it, and Release hides it and lets go. Each of
 * these ends in Push, which keeps the knob and both axes in step.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;
using Axis = RadazUvodarIderezi.Scripts.Simulation.InputActionId.CustomController.PlayerController0.Axis;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A stick that stands wherever a finger comes down in its region.</summary>
public sealed class MoveStick : UiComponent, IPressHandler, IDragHandler
{
    [Serialized]
    internal CanvasGroup _stick = null!;

    [Serialized]
    internal Image _knob = null!;

    /// <summary>How far the knob goes from the middle, in units of the canvas.</summary>
    [Serialized]
    internal float _radius = 90;

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        _stick.Transform.Position = new Vector3(pointer.Position, 0);
        _stick.Alpha = 1;
        Push(Vector2.Zero);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer) => Release();

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        // Measured from the press, not added up from single moves. At a scale of 2 and a radius of
        // 90, 90 pixels tilt by 0.5, while 270 would give 1.5 and are cut to length 1.
        var way = (pointer.Position - pointer.PressPosition) / (RectTransform.Canvas!.ScaleFactor * _radius);
        Push(way.LengthSquared() > 1 ? Vector2.Normalize(way) : way);
    }

    protected override void Start() => Release();

    /// <summary>
    /// Otherwise a stick disabled under a finger would leave its last tilt set.
    /// </summary>
    protected override void OnDisable() => Release();

    private void Release()
    {
        _stick.Alpha = 0;
        Push(Vector2.Zero);
    }

    private void Push(Vector2 tilt)
    {
        _knob.RectTransform.AnchoredPosition = tilt * _radius;
        Application.Controls.OnScreen.Set(Axis.MoveX, tilt.X);
        Application.Controls.OnScreen.Set(Axis.MoveY, tilt.Y);
    }
}
