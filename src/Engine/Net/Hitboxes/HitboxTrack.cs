using Engine.Mathematics;

namespace Engine.Net;

/// <summary>Where the hitboxes of one root were in the last ticks, and which of them could be hit.</summary>
internal sealed class HitboxTrack(Hitbox[] hitboxes, int length)
{
    // More than anything moves in a tick: it was put there, and never was in between.
    private const float LongestStep = 2;

    private readonly Pose[] _poses = new Pose[length * hitboxes.Length];
    private readonly (Bounds Bounds, ulong ActiveBits)[] _frames = new (Bounds, ulong)[length];
    private readonly float _reach = hitboxes.Select(hitbox => hitbox.Reach).DefaultIfEmpty().Max();
    private int _firstTick;
    private int _lastTick;

    public ReadOnlySpan<Hitbox> Hitboxes => hitboxes;

    public bool IsEmpty { get; private set; } = true;

    public bool Fits(Hitbox[] others, int otherLength) => others == hitboxes && otherLength == length;

    public void Clear() => IsEmpty = true;

    public void Capture(int tick, ulong switchedOn)
    {
        (_firstTick, _lastTick, IsEmpty) = (IsEmpty ? tick : Math.Max(_firstTick, tick - length + 1), tick, false);
        var poses = _poses.AsSpan(tick % length * hitboxes.Length, hitboxes.Length);
        var (min, max, active) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0UL);
        for (var index = 0; index < poses.Length && switchedOn != 0; index++)
        {
            if ((switchedOn >> index & 1) != 0 && hitboxes[index] is { IsActiveAndEnabled: true } hitbox)
            {
                var position = (poses[index] = hitbox.Transform.Pose).Position;
                (min, max) = (Vector3.MinNative(min, position), Vector3.MaxNative(max, position));
                active |= 1UL << index;
            }
        }

        _frames[tick % length] = (new Bounds(min, max).Expanded(_reach), active);
    }

    /// <summary>The root at a moment; for one before its first tick or after its last, as it was then.</summary>
    public Moment At(double time)
    {
        time = Math.Clamp(time, _firstTick, _lastTick);
        var (from, alpha) = ((int)time % length, (float)(time - (int)time));
        var to = alpha > 0 ? ((int)time + 1) % length : from;
        var isBlended =
            _frames[to].ActiveBits == _frames[from].ActiveBits
            && Vector3.DistanceSquared(_frames[from].Bounds.Center, _frames[to].Bounds.Center)
                < LongestStep * LongestStep;
        return new Moment(this, from, isBlended ? to : from, alpha);
    }

    public readonly struct Moment(HitboxTrack track, int from, int to, float alpha)
    {
        public ulong ActiveBits => track._frames[from].ActiveBits;

        public Bounds Bounds => track._frames[from].Bounds.Including(track._frames[to].Bounds);

        public Pose PoseOf(int index)
        {
            var count = track.Hitboxes.Length;
            return from == to
                ? track._poses[from * count + index]
                : Pose.Lerp(track._poses[from * count + index], track._poses[to * count + index], alpha);
        }
    }
}
