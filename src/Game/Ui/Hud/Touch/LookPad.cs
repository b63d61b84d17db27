using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;
using Axis = RadazUvodarIderezi.Scripts.Simulation.InputActionId.CustomController.PlayerController0.Axis;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Turns the view with the finger that slides over it.</summary>
public sealed class LookPad : UiComponent, IDragHandler
{
    /// <summary>For each unit of the canvas, so that a swipe across half a screen turns as far on any device.</summary>
    [Serialized]
    internal float _degrees = 0.16f;

    void IDragHandler.OnDrag(PointerEvent pointer) => Turn(pointer.Delta);

    /// <param name="pixels">By which the finger has moved.</param>
    public void Turn(Vector2 pixels)
    {
        var turn = pixels / RectTransform.Canvas!.ScaleFactor * _degrees;
        Application.Controls.OnScreen.Move(Axis.LookX, turn.X);
        Application.Controls.OnScreen.Move(Axis.LookY, turn.Y);
    }
}
