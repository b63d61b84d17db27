/*
 * Subscribes to the camera brain in Awake and, at each activation, switches the stacked camera's
 * post-process on or off by whether the incoming camera has a config beside it.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Gives the picture the look that the leading virtual camera asks for, or none.</summary>
public sealed class CameraBrainPostProcessing : Component
{
    [Serialized]
    internal CameraManager _cameraManager = null!;

    [Serialized]
    internal CameraBrain _cameraBrain = null!;

    protected override void Awake() => _cameraBrain.CameraActivated += OnNewCameraActivated;

    private void OnNewCameraActivated(VirtualCamera incoming, VirtualCamera? outgoing)
    {
        var config = incoming.SceneObject.Get<VirtualCameraPostProcessingConfig>();
        _cameraManager.CameraPostProcess.Enabled = config is not null;
        if (config is not null)
        {
            // The reset copies from the cache, so the cache has to be filled first.
            _cameraManager.CachePostProcessValues(config.DesiredPostProcess);
            _cameraManager.ResetPostProcessToCached();
        }
    }
}
