using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>Adds up the weighted clips of one layer, and lays the result over the layers below.</summary>
internal sealed class PoseSum(int bones)
{
    private readonly Pose[] _sum = new Pose[bones];
    private float _total;
    private bool _isAdditive;
    private BoneMask? _mask;
    private int[] _bones = [];

    /// <summary>Cheaper than a spherical blend, and as good between poses that are near each other.</summary>
    public static Pose Mix(in Pose from, in Pose to, float amount) =>
        new(Vector3.Lerp(from.Position, to.Position, amount), Quaternion.Lerp(from.Rotation, to.Rotation, amount));

    /// <summary>For those of the bones that the mask lets move; all of them if it is null.</summary>
    public void Begin(int[] bones, bool isAdditive, BoneMask? mask)
    {
        Array.Clear(_sum);
        (_total, _bones, _isAdditive, _mask) = (0, bones, isAdditive, mask);
    }

    public void Add(AnimationClip clip, float fraction, float weight)
    {
        var reference = clip.Reference;
        if (reference.Length != bones)
        {
            throw new InvalidOperationException(
                $"The clip {clip.Name} moves {reference.Length} bones, but the skeleton that plays it has {bones}."
            );
        }

        var moment = clip.At(fraction);
        _total += weight;
        foreach (var bone in _bones)
        {
            if (_mask?[bone] <= 0)
            {
                continue;
            }

            var (position, rotation) = moment[bone];
            if (_isAdditive)
            {
                position -= reference[bone].Position;
                rotation = Quaternion.Conjugate(reference[bone].Rotation) * rotation;
            }

            // A rotation and its negative are the same turn; only the nearer of the two can be averaged.
            ref var sum = ref _sum[bone];
            var signed = Quaternion.Dot(sum.Rotation, rotation) < 0 ? -weight : weight;
            sum = new Pose(sum.Position + position * weight, sum.Rotation + rotation * signed);
        }
    }

    /// <summary>Clips whose weights add up to less than 1 let that much of <paramref name="local"/> through.</summary>
    public void LayOver(Span<Pose> local, float weight)
    {
        weight = Math.Min(weight, 1) * Math.Min(_total, 1);
        foreach (var bone in _bones)
        {
            var share = weight * (_mask?[bone] ?? 1);
            if (share <= 0)
            {
                continue;
            }

            var pose = new Pose(_sum[bone].Position / _total, Quaternion.Normalize(_sum[bone].Rotation));
            if (_isAdditive)
            {
                pose = new Pose(local[bone].Position + pose.Position, local[bone].Rotation * pose.Rotation);
            }

            local[bone] = share >= 1 ? pose : Mix(local[bone], pose, share);
        }
    }
}
