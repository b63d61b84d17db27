using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Takes its object away where there is no touch screen.</summary>
public sealed class TouchOnly : Component
{
    protected override void Awake() => SceneObject.IsActive = Application.Device.HasTouchScreen;
}
