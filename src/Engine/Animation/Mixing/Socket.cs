using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Ties a scene object to a bone: a hitbox, a firearm, a mask, a body of a ragdoll.</summary>
public sealed class Socket
{
    [Serialized]
    internal Transform _target = null!;

    [Serialized]
    internal int _bone;

    /// <summary>Where the object is as the bone sees it.</summary>
    [Serialized]
    internal Pose _offset = Pose.Identity;

    public Socket() { }

    public Socket(Transform target, int bone, Pose? offset = null) =>
        (_target, _bone, _offset) = (target, bone, offset ?? Pose.Identity);

    internal void Place(Transform model, ReadOnlySpan<Pose> bones)
    {
        var pose = bones[_bone] * _offset;
        if (_target.SceneObject.Parent == model.SceneObject)
        {
            _target.LocalPose = pose;
        }
        else
        {
            _target.Pose = new Pose(model.TransformPoint(pose.Position), model.Rotation * pose.Rotation);
        }
    }

    /// <summary>Where the bone has to be in the model for the object to be where it is.</summary>
    internal Pose BoneIn(Transform model) =>
        new Pose(model.InverseTransformPoint(_target.Position), Quaternion.Conjugate(model.Rotation) * _target.Rotation)
        * _offset.Inverse();
}
