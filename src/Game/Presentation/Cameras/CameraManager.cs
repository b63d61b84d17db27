using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// The cameras that live as long as the game, and three looks: the level's default, the one to return to, and the
/// live one on the stacked camera. Scenes bring virtual cameras only.
/// </summary>
public sealed class CameraManager : Component, IValidated
{
    [Serialized]
    internal Camera _mainCamera = null!;

    [Serialized]
    internal Camera _stackedCamera = null!;

    [Serialized]
    internal PostProcess _defaultPostProcessConfig = null!;

    [Serialized]
    internal PostProcess _cachedPostProcess = null!;

    private LayerMask _hands;

    public Camera MainCamera => _mainCamera;

    /// <summary>Draws the hands and the firearm over the world, with a field of view of its own.</summary>
    public Camera StackedCamera => _stackedCamera;

    /// <summary>Whether something is shown in which the player has no part, and so no hands.</summary>
    public bool IsCutAway
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            (_hands, _stackedCamera.CullingMask) = value
                ? (_stackedCamera.CullingMask, LayerMask.None)
                : (LayerMask.None, _hands);
        }
    }

    public PostProcess DefaultPostProcessConfig => _defaultPostProcessConfig;

    public PostProcess CachedPostProcess => _cachedPostProcess;

    public PostProcess CameraPostProcess => _stackedCamera.SceneObject.Require<PostProcess>();

    /// <summary>Shows at the next reset or change of camera.</summary>
    public void SetDefaultPostProcessValues(PostProcess config)
    {
        _defaultPostProcessConfig.SetValuesFromTemplate(config);
        CachePostProcessValues(config);
    }

    public void CachePostProcessValues(PostProcess config) => _cachedPostProcess.SetValuesFromTemplate(config);

    public void ResetPostProcessToCached() => CameraPostProcess.SetValuesFromTemplate(_cachedPostProcess);

    public void OnValidate()
    {
        var problem =
            _mainCamera is null ? "CameraManager needs to have a valid MainCamera assigned to it"
            : _stackedCamera is null ? "CameraManager needs to have a valid StackedCamera assigned to it"
            : _stackedCamera.SceneObject.Get<PostProcess>() is null
                ? "CameraManager: StackedCamera must have a PostProcess component."
            : _defaultPostProcessConfig is null ? "CameraManager needs to have a valid DefaultPostProcess Config"
            : _cachedPostProcess is null ? "CameraManager needs to have a valid CachedPostProcess Config"
            : null;
        if (problem is not null)
        {
            throw new ContentException(problem);
        }
    }

    protected override void Start() => CachePostProcessValues(_defaultPostProcessConfig);
}
