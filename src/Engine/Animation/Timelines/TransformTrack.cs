using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Moves, turns and scales an object along curves over the track's seconds. What has no curve is left alone.</summary>
public sealed class TransformTrack : TimelineTrack
{
    [Serialized]
    internal Transform _target = null!;

    [Serialized]
    internal Pose _from = Pose.Identity;

    [Serialized]
    internal Pose _to = Pose.Identity;

    /// <summary>0 at the one local pose, 1 at the other.</summary>
    [Serialized]
    internal Curve? _progress;

    [Serialized]
    internal Curve? _scale;

    public override void Show(float seconds)
    {
        if (_progress is not null)
        {
            _target.LocalPose = Pose.Lerp(_from, _to, _progress.Evaluate(seconds));
        }

        if (_scale is not null)
        {
            _target.LocalScale = new Vector3(_scale.Evaluate(seconds));
        }
    }
}
