using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>Puts the camera beside it where the leading virtual camera is, after all else has moved. It cuts, never blends.</summary>
[FrameOrder(1000)]
public sealed class CameraBrain : Component
{
    private Camera _camera = null!;

    /// <summary>The incoming camera and the outgoing one, which is null for the first and may have been destroyed.</summary>
    public event Action<VirtualCamera, VirtualCamera?>? CameraActivated;

    public VirtualCamera? ActiveCamera { get; private set; }

    protected override void Awake() => _camera = SceneObject.Require<Camera>();

    protected override void LateUpdate()
    {
        var (outgoing, leader) = (ActiveCamera, FindLeader());
        ActiveCamera = leader;
        if (leader is null)
        {
            return;
        }

        Transform.Pose = leader.Noise is { } noise
            ? leader.Transform.Pose * noise.Advance(Clock.DeltaTime)
            : leader.Transform.Pose;
        (_camera.FieldOfView, _camera.NearClip, _camera.FarClip) = (
            leader.FieldOfView,
            leader.NearClip,
            leader.FarClip
        );
        if (leader != outgoing)
        {
            CameraActivated?.Invoke(leader, outgoing);
        }
    }

    private VirtualCamera? FindLeader()
    {
        VirtualCamera? leader = null;
        foreach (var camera in Application.Rendering.VirtualCameras.All)
        {
            if (leader is null || (camera.Priority, camera.Turn).CompareTo((leader.Priority, leader.Turn)) > 0)
            {
                leader = camera;
            }
        }

        return leader;
    }
}
