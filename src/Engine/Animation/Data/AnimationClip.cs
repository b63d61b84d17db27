using System.Runtime.CompilerServices;
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>The local poses of a skeleton's bones over time, in even frames. A bone that keeps still is stored once.</summary>
public sealed class AnimationClip : Motion
{
    private const float Stillness = 1e-5f;

    [Serialized]
    internal float _length;

    [Serialized]
    internal bool _isLooping;

    [Serialized]
    internal bool _isDifference;

    [Serialized]
    internal float _speed;

    [Serialized]
    internal AnimationEvent[] _events = [];

    [Serialized]
    internal Pose[] _first = [];

    [Serialized]
    internal int[] _movingBones = [];

    /// <summary>Frame after frame, the poses of the moving bones.</summary>
    [Serialized]
    internal Pose[] _frames = [];

    [Serialized]
    internal Pose[]? _reference;

    public AnimationClip() { }

    /// <summary>From frames that are spread evenly from 0 to <paramref name="length"/> seconds, both included.</summary>
    public AnimationClip(string name, float length, params IReadOnlyList<Pose[]> frames)
    {
        (Name, _length, _first) = (name, length, frames[0]);
        _movingBones =
        [
            .. Enumerable.Range(0, _first.Length).Where(bone => frames.Any(frame => Differ(frame[bone], _first[bone]))),
        ];
        _frames = [.. frames.SelectMany(frame => _movingBones.Select(bone => frame[bone]))];
    }

    public float Length => _length;

    /// <summary>Whether time wraps around; otherwise the clip holds its ends.</summary>
    public bool IsLooping
    {
        get => _isLooping;
        init => _isLooping = value;
    }

    /// <summary>Whether any layer on which it leads adds it, as an additive layer would.</summary>
    public bool IsDifference
    {
        get => _isDifference;
        init => _isDifference = value;
    }

    /// <summary>The metres a second at which its feet do not slide. Clips with a speed keep in step when blended.</summary>
    public float Speed
    {
        get => _speed;
        init => _speed = value;
    }

    /// <summary>In the order of time.</summary>
    public IReadOnlyList<AnimationEvent> Events
    {
        get => _events;
        init => _events = [.. value.OrderBy(moment => moment.Time)];
    }

    /// <summary>An additive layer adds what the clip differs from this pose by; the first frame unless it is set.</summary>
    public ReadOnlySpan<Pose> Reference
    {
        get => _reference ?? _first;
        init => _reference = value.ToArray();
    }

    public override AnimationState CreateState() => new ClipState(this);

    /// <summary>For each bone where its pose stands in a frame; -1 for one that keeps still.</summary>
    private int[] Tracks => field ??= [.. _first.Select((_, bone) => Array.IndexOf(_movingBones, bone))];

    /// <summary>The clip at a fraction of its length.</summary>
    internal Moment At(float fraction)
    {
        var count = _movingBones.Length;
        if (count == 0)
        {
            return new Moment(_first, Tracks, default, default, 0);
        }

        var lastFrame = _frames.Length / count - 1;
        var sound = float.IsFinite(fraction) ? fraction : 0;
        var place = Scalars.Clamp01(_isLooping ? Scalars.Repeat(sound, 1) : sound) * lastFrame;
        var frame = Math.Min((int)place, lastFrame - 1);
        var frames = _frames.AsSpan(frame * count, 2 * count);
        return new Moment(_first, Tracks, frames[..count], frames[count..], place - frame);
    }

    private static bool Differ(Pose one, Pose other) =>
        Vector3.Distance(one.Position, other.Position) > Stillness
        || Math.Min((one.Rotation - other.Rotation).Length(), (one.Rotation + other.Rotation).Length()) > Stillness;

    /// <summary>The local poses between two frames.</summary>
    internal readonly ref struct Moment(
        ReadOnlySpan<Pose> still,
        ReadOnlySpan<int> tracks,
        ReadOnlySpan<Pose> before,
        ReadOnlySpan<Pose> after,
        float share
    )
    {
        private readonly ReadOnlySpan<Pose> _still = still;
        private readonly ReadOnlySpan<int> _tracks = tracks;
        private readonly ReadOnlySpan<Pose> _before = before;
        private readonly ReadOnlySpan<Pose> _after = after;

        /// <summary>A bone's pose. Its rotation is a little short of a unit, and for whoever adds it up to make whole.</summary>
        public Pose this[int bone]
        {
            [MethodImpl(MethodImplOptions.AggressiveInlining)]
            get
            {
                var track = _tracks[bone];
                if (track < 0)
                {
                    return _still[bone];
                }

                ref readonly var from = ref _before[track];
                ref readonly var to = ref _after[track];
                var signed = Quaternion.Dot(from.Rotation, to.Rotation) < 0 ? -share : share;
                return new Pose(
                    from.Position + (to.Position - from.Position) * share,
                    from.Rotation * (1 - share) + to.Rotation * signed
                );
            }
        }
    }
}
