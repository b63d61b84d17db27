using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Lets a canvas that stands in the world be seen through the game's camera.</summary>
public sealed class SetCanvasWorldCamera : Component
{
    [AutoGet]
    internal Canvas _canvas = null!;

    [Inject]
    private void Inject(CameraManager cameraManager) => _canvas.WorldCamera = cameraManager.MainCamera;
}
