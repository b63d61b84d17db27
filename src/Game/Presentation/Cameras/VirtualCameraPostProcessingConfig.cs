using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Beside a virtual camera: its own look, or else the level's.</summary>
public sealed class VirtualCameraPostProcessingConfig : Component
{
    [Serialized]
    internal PostProcess? _overridePostProcess;

    [Inject]
    private CameraManager _cameraManager = null!;

    public PostProcess DesiredPostProcess => _overridePostProcess.OrNull() ?? _cameraManager.DefaultPostProcessConfig;
}
