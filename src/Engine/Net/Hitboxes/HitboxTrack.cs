using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Net;

/// <summary>
/// Where the hitboxes of one root were in the last ticks, and which of them could be hit. A figure moves in every
/// tick and is posed far less often, so a tick notes the root's pose and shares a posture with its neighbours.
/// </summary>
internal sealed class HitboxTrack
{
    // More than anything moves in a tick: it was put there, and never was in between.
    private const float LongestStep = 2;

    private readonly Transform _root;
    private readonly Hitbox[] _hitboxes;
    private readonly (Transform Bone, Pose LastSeen)[] _bones;
    private readonly Frame[] _frames;

    // For each posture the poses of all hitboxes as seen from the root, and how far they reach from it.
    private readonly Pose[] _poses;
    private readonly float[] _reaches;
    private int _posture;
    private int _firstTick;
    private int _lastTick;
    private bool _isEmpty = true;
    private bool _isToldOfPostures;
    private bool _hasNewPosture;

    public HitboxTrack(Transform root, Hitbox[] hitboxes, int length)
    {
        (_root, _hitboxes) = (root, hitboxes);
        _bones = [.. hitboxes.SelectMany(BonesOf).Distinct().Select(bone => (bone, default(Pose)))];
        (_frames, _poses, _reaches) = (new Frame[length], new Pose[length * hitboxes.Length], new float[length]);
    }

    public ReadOnlySpan<Hitbox> Hitboxes => _hitboxes;

    public int Length => _frames.Length;

    public void Clear() => _isEmpty = true;

    /// <summary>All hitboxes have been posed. From then on it relies on being told so.</summary>
    public void ExpectPosture() => _isToldOfPostures = _hasNewPosture = true;

    public void Capture(int tick, ulong switchedOn)
    {
        if (_isEmpty || (_isToldOfPostures ? _hasNewPosture : HasBonesMoved()))
        {
            NotePosture();
        }

        var active = 0UL;
        for (var index = 0; index < _hitboxes.Length; index++)
        {
            active |= (_hitboxes[index].IsActiveAndEnabled ? 1UL : 0) << index;
        }

        (_firstTick, _lastTick, _isEmpty) = (_isEmpty ? tick : Math.Max(_firstTick, tick - Length + 1), tick, false);
        _frames[tick % Length] = new Frame(_root.Pose, _posture, active & switchedOn);
    }

    /// <summary>The root at a moment; for one before its first tick or after its last, as it was then.</summary>
    public Moment At(double time)
    {
        time = Math.Clamp(time, _firstTick, _lastTick);
        var alpha = (float)(time - (int)time);
        ref readonly var from = ref _frames[(int)time % Length];
        ref readonly var to = ref _frames[((int)time + 1) % Length];
        var isBlended =
            alpha > 0 && Vector3.DistanceSquared(from.Root.Position, to.Root.Position) < LongestStep * LongestStep;
        return isBlended ? new Moment(this, in from, in to, alpha) : new Moment(this, in from, in from, 0);
    }

    private IEnumerable<Transform> BonesOf(Hitbox hitbox)
    {
        for (var bone = hitbox.SceneObject; bone is not null && bone.Transform != _root; bone = bone.Parent)
        {
            yield return bone.Transform;
        }
    }

    private bool HasBonesMoved()
    {
        var hasMoved = false;
        foreach (ref var seen in _bones.AsSpan())
        {
            if (seen.Bone.LocalPosition != seen.LastSeen.Position || seen.Bone.LocalRotation != seen.LastSeen.Rotation)
            {
                (seen.LastSeen, hasMoved) = (seen.Bone.LocalPose, true);
            }
        }

        return hasMoved;
    }

    private void NotePosture()
    {
        (_posture, _hasNewPosture) = ((_posture + 1) % Length, false);
        var (intoRoot, reach) = (_root.Pose.Inverse(), 0f);
        for (var index = 0; index < _hitboxes.Length; index++)
        {
            var pose = _poses[_posture * _hitboxes.Length + index] = intoRoot * _hitboxes[index].Transform.Pose;
            reach = Math.Max(reach, pose.Position.Length() + _hitboxes[index].Reach);
        }

        _reaches[_posture] = reach;
    }

    public readonly record struct Frame(Pose Root, int Posture, ulong ActiveBits);

    public readonly ref struct Moment(HitboxTrack track, ref readonly Frame from, ref readonly Frame to, float alpha)
    {
        private readonly ref readonly Frame _from = ref from;
        private readonly ref readonly Frame _to = ref to;

        public ulong ActiveBits => _from.ActiveBits;

        /// <summary>Of a sphere that holds all hitboxes.</summary>
        public Vector3 Center => Vector3.Lerp(_from.Root.Position, _to.Root.Position, alpha);

        public float Radius => Math.Max(track._reaches[_from.Posture], track._reaches[_to.Posture]);

        public Pose RootPose => alpha > 0 ? Pose.Lerp(_from.Root, _to.Root, alpha) : _from.Root;

        /// <summary>As seen from the root.</summary>
        public Pose PoseOf(int index)
        {
            var (poses, count) = (track._poses, track._hitboxes.Length);
            var first = poses[_from.Posture * count + index];
            return _from.Posture == _to.Posture ? first : Pose.Lerp(first, poses[_to.Posture * count + index], alpha);
        }
    }
}
