using System.Runtime.CompilerServices;
using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>A box along the axes on a straight way: the coarse form of a ray (no size), an overlap (no way) and a sweep.</summary>
internal readonly struct Probe
{
    private readonly Vector3 _direction;
    private readonly Vector3 _low;
    private readonly Vector3 _high;
    private readonly Vector3 _inverse;

    public Probe(in Bounds bounds, Vector3 direction)
    {
        _low = bounds.Min;
        _high = bounds.Max;
        _direction = direction;
        _inverse = Invert(direction);
    }

    /// <summary>One over each part, with a huge number in place of infinity, which would turn into NaN times zero.</summary>
    public static Vector3 Invert(Vector3 direction) =>
        Vector3.ClampNative(Vector3.One / direction, new Vector3(-1e20f), new Vector3(1e20f));

    /// <summary>How far it goes until it touches <paramref name="bounds"/>; infinity if it never does.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float DistanceTo(in Bounds bounds)
    {
        var (one, other) = ((bounds.Min - _high) * _inverse, (bounds.Max - _low) * _inverse);
        var (entries, exits) = (Vector3.MinNative(one, other), Vector3.MaxNative(one, other));
        var entry = float.MaxNative(float.MaxNative(entries.X, entries.Y), float.MaxNative(entries.Z, 0));
        var exit = float.MinNative(float.MinNative(exits.X, exits.Y), exits.Z);
        return entry <= exit ? entry : float.PositiveInfinity;
    }

    public Probe SeenFrom(in Pose pose)
    {
        var center = pose.InverseTransformPoint((_low + _high) / 2);
        var size = Shape.Spread(_high - _low, Quaternion.Conjugate(pose.Rotation));
        return new Probe(Bounds.Around(center, size), pose.InverseTransformDirection(_direction));
    }
}
