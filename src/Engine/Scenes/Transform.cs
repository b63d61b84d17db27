using Engine.Content;
using Engine.Mathematics;

namespace Engine.Scenes;

/// <summary>
/// Where an object is: left-handed, y up, z forward, in metres. The world pose is worked out when it is asked for.
/// Scales multiply axis by axis, so nothing is ever sheared.
/// </summary>
public class Transform : Component
{
    [Serialized]
    internal Vector3 _localPosition;

    [Serialized]
    internal Quaternion _localRotation = Quaternion.Identity;

    [Serialized]
    internal Vector3 _localScale = Vector3.One;

    private Pose _worldPose;
    private Vector3 _worldScale;
    private bool _isKnown;

    /// <summary>
    /// Raised when the world pose goes out of date, and not again until somebody has read it. A listener notes that
    /// down and reads later.
    /// </summary>
    public event Action? Moved;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition != value)
            {
                _localPosition = value;
                OnLocalPoseSet();
            }
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation != value)
            {
                _localRotation = value;
                OnLocalPoseSet();
            }
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale != value)
            {
                _localScale = value;
                OnLocalPoseSet();
            }
        }
    }

    public Pose LocalPose
    {
        get => new(_localPosition, _localRotation);
        set
        {
            if (LocalPose != value)
            {
                (_localPosition, _localRotation) = value;
                OnLocalPoseSet();
            }
        }
    }

    public Pose Pose
    {
        get => Known()._worldPose;
        set =>
            LocalPose = Parent is { } parent
                ? new Pose(
                    parent.InverseTransformPoint(value.Position),
                    Quaternion.Conjugate(parent.Rotation) * value.Rotation
                )
                : value;
    }

    public Vector3 Position
    {
        get => Known()._worldPose.Position;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Known()._worldPose.Rotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Conjugate(parent.Rotation) * value : value;
    }

    /// <summary>The product of its own scale and those above it.</summary>
    public Vector3 LossyScale
    {
        get => Known()._worldScale;
        set => LocalScale = Parent is { } parent ? Divide(value, parent.LossyScale) : value;
    }

    public Vector3 Forward => Pose.Forward;
    public Vector3 Right => Pose.Right;
    public Vector3 Up => Pose.Up;

    public Matrix4x4 LocalToWorld => Pose.ToMatrix(LossyScale);

    private Transform? Parent => SceneObject?.Parent?.Transform;

    public Vector3 TransformPoint(Vector3 local) => Pose.TransformPoint(local * LossyScale);

    public Vector3 InverseTransformPoint(Vector3 world) => Divide(Pose.InverseTransformPoint(world), LossyScale);

    public Vector3 TransformDirection(Vector3 local) => Pose.TransformDirection(local);

    public Vector3 InverseTransformDirection(Vector3 world) => Pose.InverseTransformDirection(world);

    public void LookAt(Vector3 target) => Rotation = Quaternion.LookRotation(target - Position);

    /// <summary>Goes to the parent's place, unturned and unscaled.</summary>
    public void ResetLocal()
    {
        _localScale = Vector3.One;
        LocalPose = Pose.Identity;
    }

    /// <summary>Its object has a new parent; a world pose that is to be kept has not been restored yet.</summary>
    internal virtual void OnRelinked() => Invalidate();

    private protected virtual void OnLocalPoseSet() => Invalidate();

    /// <summary>To be called after the local fields have been written directly.</summary>
    internal void Invalidate()
    {
        // What lies below an unknown pose is unknown already.
        if (!_isKnown)
        {
            return;
        }

        _isKnown = false;
        foreach (var child in SceneObject.Children)
        {
            child.Transform.Invalidate();
        }

        Moved?.Invoke();
    }

    /// <summary>An axis that is scaled to nothing has no way back; it gives 0.</summary>
    private static Vector3 Divide(Vector3 value, Vector3 scale) =>
        Vector3.ConditionalSelect(Vector3.Equals(scale, Vector3.Zero), Vector3.Zero, value / scale);

    private Transform Known()
    {
        if (!_isKnown)
        {
            WorkOutWorldPose();
        }

        return this;
    }

    private void WorkOutWorldPose()
    {
        if (Parent?.Known() is { } parent)
        {
            _worldPose = parent._worldPose * new Pose(_localPosition * parent._worldScale, _localRotation);
            _worldScale = parent._worldScale * _localScale;
        }
        else
        {
            (_worldPose, _worldScale) = (LocalPose, _localScale);
        }

        _isKnown = true;
    }
}
