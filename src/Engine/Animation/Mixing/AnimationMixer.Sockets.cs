using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Animation;

public sealed partial class AnimationMixer
{
    [Serialized]
    internal List<Socket> _sockets = [];

    /// <summary>The bodies of its ragdoll, if it has one. They are left alone until the bones are handed over.</summary>
    [Serialized]
    internal List<Socket> _bodies = [];

    private int[]? _mixedBones;

    /// <summary>Null unless the bones have been handed over.</summary>
    private Socket?[]? _bodyOfBone;

    /// <summary>
    /// For a rig that nobody sees: bones on which nothing hangs, such as the fingers, are not worked out. Set it before
    /// the first evaluation.
    /// </summary>
    public bool PosesSocketsAlone { get; set; }

    /// <summary>Makes the object follow a bone from the next evaluation on, until it is detached or destroyed.</summary>
    public void Attach(Transform target, int bone, Pose? offset = null)
    {
        Detach(target);
        _sockets.Add(new Socket(target, bone, offset));
        _mixedBones = null;
    }

    public void Detach(Transform target) => _sockets.RemoveAll(socket => socket._target == target);

    /// <summary>
    /// Puts the bodies of its ragdoll where the animation has their bones, and lets them lead from then on. A bone
    /// without a body keeps the pose that it had towards its parent.
    /// </summary>
    /// <param name="predecessor">A mixer whose place this one takes: the fall starts from its pose, if it has the same bones.</param>
    public void HandOver(AnimationMixer? predecessor = null)
    {
        Evaluate();
        if (predecessor is { _sum: not null } && predecessor._skeleton == _skeleton)
        {
            predecessor._model.CopyTo(_model, 0);
            _skeleton.ToLocal(_model, _local);
        }

        _bodyOfBone = new Socket?[_skeleton.Count];
        foreach (var body in _bodies.OrderBy(body => Array.IndexOf(_skeleton._order, body._bone)))
        {
            body.Place(Transform, _model);
            _bodyOfBone[body._bone] = body;
        }
    }

    /// <summary>The layers lead again.</summary>
    public void TakeBack() => _bodyOfBone = null;

    private int[] FindBonesOfSockets() =>
        [.. _skeleton._order.Where(bone => _sockets.Exists(socket => _skeleton.IsWithin(socket._bone, bone)))];

    private void FollowBodies(Socket?[] bodyOfBone)
    {
        foreach (var bone in _skeleton._order)
        {
            var parent = _skeleton.ParentOf(bone);
            var above = parent == Skeleton.NoParent ? Pose.Identity : _model[parent];
            if (bodyOfBone[bone] is { } body && body._target.IsAlive())
            {
                _local[bone] = above.Inverse() * body.BoneIn(Transform);
            }

            _model[bone] = above * _local[bone];
        }
    }

    private void PlaceSockets()
    {
        _sockets.RemoveAll(static socket => !socket._target.IsAlive());
        foreach (var socket in _sockets)
        {
            socket.Place(Transform, _model);
        }
    }
}
