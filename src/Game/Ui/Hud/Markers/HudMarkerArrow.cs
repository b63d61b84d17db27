using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Points from a marker that is held on its circle to the target. Unturned, it points to the right.</summary>
[FrameOrder(ScreenTracker.Order + 1)]
public sealed class HudMarkerArrow : Component
{
    [AutoGet(AutoGetStrategy.Parents)]
    internal ScreenTracker _screenTracker = null!;

    [AutoGet]
    internal Image _arrowImage = null!;

    public bool Visible { get; set; } = true;

    public void SetColor(Color color) => _arrowImage.Color = color;

    protected override void LateUpdate()
    {
        var (isClamped, angle) = _screenTracker.GetRenderOutput();
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle);
        _arrowImage.Enabled = Visible && isClamped && _screenTracker.ClampToUnitCircle;
        if (_arrowImage.Enabled && turn != Transform.LocalRotation)
        {
            Transform.LocalRotation = turn;
        }
    }
}
