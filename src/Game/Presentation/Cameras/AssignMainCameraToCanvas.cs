using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Lets a canvas that stands in the world be seen through the game's camera.</summary>
public sealed class AssignMainCameraToCanvas : Component
{
    [AutoGet]
    internal Canvas _canvas = null!;

    [Inject]
    private void Inject(CameraManager cameraManager) => _canvas.WorldCamera = cameraManager.MainCamera;
}
