using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Holds one of the game's on-screen controls while a finger lies on it. Sliding off it turns the view.</summary>
public sealed class TouchButton : UiComponent, IPressHandler, IDragHandler
{
    /// <summary>A number of <see cref="InputActionId.CustomController"/>.</summary>
    [Serialized]
    internal int _control;

    [Serialized]
    internal LookPad? _lookPad;

    void IPressHandler.OnPointerDown(PointerEvent pointer) => Application.Controls.OnScreen.Set(_control, 1);

    void IPressHandler.OnPointerUp(PointerEvent pointer) => Release();

    void IDragHandler.OnDrag(PointerEvent pointer) => _lookPad?.Turn(pointer.Delta);

    protected override void OnDisable() => Release();

    private void Release() => Application.Controls.OnScreen.Set(_control, 0);
}
