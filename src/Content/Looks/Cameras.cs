/*
 * Builds the camera rig that a manager holds, and gives scene objects virtual cameras with a
 * shared near plane. The main camera and the stacked one divide the layers between them, and the
 * manager's fields must point at both, as well as at its default and cached looks.
 */
using Content.Baking;
using Engine.Audio;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Looks;

[Package("Boot")]
internal static class Cameras
{
    public const float NearClip = 0.08f;

    public static Entry<CameraManager> Manager { get; } = new(Build);

    /// <summary>A virtual camera that is seen with the level's look.</summary>
    public static VirtualCamera AddVirtualCamera(this SceneObject owner, float fieldOfView)
    {
        owner.Add<VirtualCameraPostProcessingConfig>();
        return owner.Add(new VirtualCamera { FieldOfView = fieldOfView, NearClip = NearClip });
    }

    private static CameraManager Build()
    {
        var root = new SceneObject("Cameras");
        var (manager, main) = (root.Add<CameraManager>(), root.AddChild("Main"));
        // What is on the stacked layer is left out here because the second camera draws it;
        // otherwise it would appear twice.
        manager._mainCamera = main.Add(
            new Camera { CullingMask = LayerMask.All.Without(GameLayers.StackedCamera).Without(GameLayers.InTheWay) }
        );
        main.Add<AudioListener>();
        main.Add(new CameraBrainPostProcessing { _cameraManager = manager, _cameraBrain = main.Add<CameraBrain>() });

        var stacked = main.AddChild("Stacked");
        // Clearing depth alone keeps the main picture, and the higher order draws this one over
        // it, so near things aren't cut by walls.
        manager._stackedCamera = stacked.Add(
            new Camera
            {
                Clear = CameraClear.Depth,
                Order = 1,
                FieldOfView = 55,
                NearClip = 0.02f,
                CullingMask = LayerMask.Of(GameLayers.StackedCamera),
            }
        );
        stacked.Add(PictureLooks.Night());
        manager._defaultPostProcessConfig = root.AddChild("DefaultLook").Add(PictureLooks.Night());
        manager._cachedPostProcess = root.AddChild("CachedLook").Add(PictureLooks.Night());
        return manager;
    }
}
