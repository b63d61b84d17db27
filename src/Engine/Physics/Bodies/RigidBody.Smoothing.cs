using Engine.Content;
using Engine.Mathematics;

namespace Engine.Physics;

// Local poses are blended, so that the bones of a ragdoll stay on each other.
public sealed partial class RigidBody
{
    private Pose _localBefore;
    private Pose _localAfter;
    private Pose _localShown;
    private bool _isBetweenTicks;

    /// <summary>
    /// Whether frames show it between its last two ticks, as displays faster than those need. Not for a body that a
    /// networked transform shows already.
    /// </summary>
    [field: Serialized]
    public bool IsSmoothed { get; set; }

    internal void ShowBetweenTicks(float alpha)
    {
        // Whoever has moved it since wants it there.
        _isBetweenTicks = _isBetweenTicks && Transform.LocalPose == _localShown;
        if (_isBetweenTicks)
        {
            Transform.LocalPose = Pose.Lerp(_localBefore, _localAfter, alpha);
            _localShown = Transform.LocalPose;
        }
    }

    internal void ReturnToTick()
    {
        if (_isBetweenTicks && Transform.LocalPose == _localShown)
        {
            Transform.LocalPose = _localAfter;
        }

        _isBetweenTicks = false;
    }

    private void MoveTo(Pose pose)
    {
        _localBefore = Transform.LocalPose;
        Transform.Pose = pose;
        _localShown = _localAfter = Transform.LocalPose;
        _isBetweenTicks = IsSmoothed;
    }
}
