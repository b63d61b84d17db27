using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What a match does to the picture, and takes back when it ends.</summary>
public sealed class PostProcessingManager : Component
{
    [Serialized]
    internal BleedOutPostProcessing? _bleedOutPostProcessing;

    [Inject]
    private CameraManager _cameraManager = null!;

    public void SetBleedOutPostProcessingEnabled(bool enabled) => _bleedOutPostProcessing.OrNull()?.Enabled = enabled;

    public void ResetPostProcessing() => _cameraManager.ResetPostProcessToCached();

    protected override void OnDestroy()
    {
        SetBleedOutPostProcessingEnabled(false);

        // When the whole game closes, the cameras may have gone first.
        if (_cameraManager.IsAlive() && !_cameraManager.SceneObject.IsDoomed)
        {
            ResetPostProcessing();
        }
    }
}
