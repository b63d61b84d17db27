using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Removes the camera that a level was authored with, and makes the level's look the game's.</summary>
public sealed class LevelCameraInitializer : Component
{
    [Serialized]
    internal Camera? _camera;

    [Serialized]
    internal PostProcess? _postProcess;

    protected override void Start()
    {
        _camera?.DestroyImmediate();
        if (_postProcess is not null)
        {
            Application.Scenes.FindFirst<CameraManager>()?.SetDefaultPostProcessValues(_postProcess);
        }
    }
}
