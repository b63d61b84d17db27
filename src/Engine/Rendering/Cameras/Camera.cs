using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>What a camera does with the picture of the cameras before it.</summary>
public enum CameraClear
{
    /// <summary>Starts anew with the level's sky, or its background colour where there is no level.</summary>
    Sky,
    Color,

    /// <summary>Is stacked: draws in front of all that is there.</summary>
    Depth,
}

/// <summary>Draws what it sees along its forward axis. Cameras with the same target share a picture, by rising order.</summary>
public sealed class Camera : RigMember
{
    private const float SmallestNearClip = 0.01f;

    /// <summary>Vertical, in degrees.</summary>
    [field: Serialized]
    public float FieldOfView { get; set; } = 60;

    [field: Serialized]
    public float NearClip { get; set; } = 0.1f;

    [field: Serialized]
    public float FarClip { get; set; } = 500;

    [field: Serialized]
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees, in metres.</summary>
    [field: Serialized]
    public float OrthographicSize { get; set; } = 5;

    [field: Serialized]
    public LayerMask CullingMask { get; set; } = LayerMask.All;

    [field: Serialized]
    public CameraClear Clear { get; set; }

    /// <summary>Shown as it is; a render texture keeps its opacity.</summary>
    [field: Serialized]
    public Color Background { get; set; } = Color.Black;

    [field: Serialized]
    public int Order { get; set; }

    /// <summary>Null for the screen.</summary>
    [field: Serialized]
    public RenderTexture? Target { get; set; }

    /// <summary>Width over height; 0 takes that of the target.</summary>
    [field: Serialized]
    public float FixedAspect { get; set; }

    /// <summary>If set, it draws only these, as opaque shapes on nothing: without sky, light or effects.</summary>
    public IReadOnlyList<Renderer>? Silhouettes { get; set; }

    /// <summary>A place near by, from which it is judged how finely rooms are drawn.</summary>
    internal Vector3 DetailedFrom { get; set; }

    public Vector2 PixelSize =>
        Target.IsAlive() ? new Vector2(Target.Width, Target.Height) : Application.Rendering.ScreenSize;

    public float Aspect => FixedAspect > 0 ? FixedAspect : PixelSize.X / Math.Max(1, PixelSize.Y);

    /// <summary>Into a space with x to the right, y up and z ahead.</summary>
    public Matrix4x4 WorldToCamera => Transform.Pose.Inverse().ToMatrix();

    /// <summary>Depth comes out from -1 to 1. A lens that could show nothing is taken as the nearest one that can.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var near = Math.Max(NearClip, SmallestNearClip);
            var far = Math.Max(FarClip, near + SmallestNearClip);
            var scale = 1 / HalfHeight;
            var matrix = new Matrix4x4 { M11 = scale / Aspect, M22 = scale };
            (matrix.M33, matrix.M43, matrix.M34, matrix.M44) = IsOrthographic
                ? (2 / (far - near), (near + far) / (near - far), 0, 1)
                : ((far + near) / (far - near), 2 * far * near / (near - far), 1, 0);
            return matrix;
        }
    }

    /// <summary>Of the view a metre ahead.</summary>
    private float HalfHeight =>
        IsOrthographic
            ? Math.Max(OrthographicSize, 1e-4f)
            : MathF.Tan(float.DegreesToRadians(Math.Clamp(FieldOfView, 1, 179)) / 2);

    /// <summary>x and y from 0 to 1, from the bottom left; z is metres ahead, negative behind.</summary>
    public Vector3 WorldToViewportPoint(Vector3 world)
    {
        var local = Transform.Pose.InverseTransformPoint(world);
        var height = 2 * HalfHeight * (IsOrthographic ? 1 : local.Z);
        return height == 0
            ? new Vector3(0.5f, 0.5f, 0)
            : new Vector3(local.X / (height * Aspect) + 0.5f, local.Y / height + 0.5f, local.Z);
    }

    /// <summary>x and y in pixels from the bottom left; z is metres ahead, negative behind.</summary>
    public Vector3 WorldToScreenPoint(Vector3 world) => WorldToViewportPoint(world) * new Vector3(PixelSize, 1);

    public Ray ViewportPointToRay(Vector2 point)
    {
        var across = (point * 2 - Vector2.One) * new Vector2(Aspect, 1) * HalfHeight;
        var pose = Transform.Pose;
        return IsOrthographic
            ? new Ray(pose.TransformPoint(new Vector3(across, 0)), pose.Forward)
            : new Ray(pose.Position, pose.TransformDirection(new Vector3(across, 1).Normalized));
    }

    public Ray ScreenPointToRay(Vector2 pixel) => ViewportPointToRay(pixel / PixelSize);

    /// <summary>Has it draw in this frame, or else the next, even if it is disabled.</summary>
    public void RenderOnce() => Application.Rendering.RequestedCameras.Add(this);

    protected override void OnEnable() => Application.Rendering.Cameras.Add(this);

    protected override void OnDisable() => Application.Rendering.Cameras.Remove(this);
}
