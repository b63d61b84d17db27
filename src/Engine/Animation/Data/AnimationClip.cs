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

    /// <summary>Writes the local poses at a fraction of the length.</summary>
    public void Sample(float fraction, Span<Pose> local)
    {
        _first.CopyTo(local);
        var count = _movingBones.Length;
        if (count == 0 || !float.IsFinite(fraction))
        {
            return;
        }

        var lastFrame = _frames.Length / count - 1;
        var place = Scalars.Clamp01(_isLooping ? Scalars.Repeat(fraction, 1) : fraction) * lastFrame;
        var frame = Math.Min((int)place, lastFrame - 1);
        var before = _frames.AsSpan(frame * count, count);
        var after = _frames.AsSpan((frame + 1) * count, count);
        for (var i = 0; i < count; i++)
        {
            local[_movingBones[i]] = PoseSum.Mix(before[i], after[i], place - frame);
        }
    }

    private static bool Differ(Pose one, Pose other) =>
        Vector3.Distance(one.Position, other.Position) > Stillness
        || Math.Min((one.Rotation - other.Rotation).Length(), (one.Rotation + other.Rotation).Length()) > Stillness;
}
