using Engine.Mathematics;

namespace Engine.Physics;

/// <summary>A sphere, capsule, box or triangle at its place in the world: what queries ask with and what they meet.</summary>
public readonly partial struct Shape
{
    private readonly Form _form;

    // A capsule has the centres of its ends in A and B, a box its centre and half its size, a triangle its corners.
    private readonly Vector3 _a;
    private readonly Vector3 _b;
    private readonly Vector3 _c;
    private readonly Quaternion _rotation;
    private readonly float _radius;

    private Shape(Form form, Vector3 a, Vector3 b, Vector3 c, Quaternion rotation, float radius)
    {
        _form = form;
        _a = a;
        _b = b;
        _c = c;
        _rotation = rotation;
        _radius = radius;
    }

    private enum Form
    {
        Capsule,
        Box,
        Triangle,
    }

    public Bounds Bounds =>
        _form switch
        {
            Form.Capsule => new Bounds(Vector3.MinNative(_a, _b), Vector3.MaxNative(_a, _b)).Expanded(_radius),
            Form.Box => Bounds.Around(_a, 2 * Spread(_b, _rotation)),
            _ => new Bounds(
                Vector3.MinNative(Vector3.MinNative(_a, _b), _c),
                Vector3.MaxNative(Vector3.MaxNative(_a, _b), _c)
            ),
        };

    public static Shape Sphere(Vector3 center, float radius) => Capsule(center, center, radius);

    /// <summary>From the centre of one round end to that of the other.</summary>
    public static Shape Capsule(Vector3 from, Vector3 to, float radius) =>
        new(Form.Capsule, from, to, default, default, radius);

    public static Shape Box(Vector3 center, Vector3 size, Quaternion? rotation = null) =>
        new(Form.Box, center, Vector3.Abs(size) / 2, default, rotation ?? Quaternion.Identity, 0);

    /// <summary>Its front is the side from which the corners run clockwise.</summary>
    public static Shape Triangle(Vector3 a, Vector3 b, Vector3 c) => new(Form.Triangle, a, b, c, default, 0);

    public Shape MovedBy(Vector3 offset) =>
        new(_form, _a + offset, _form == Form.Box ? _b : _b + offset, _c + offset, _rotation, _radius);

    public bool Overlaps(in Shape other) => GapTo(other).Distance <= 0;

    /// <summary>The point itself if it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point) =>
        Sphere(point, 0).GapTo(this) is { Distance: > 0 } gap ? gap.Point : point;

    /// <summary>Half the size, along the axes of the world, of a turned box.</summary>
    internal static Vector3 Spread(Vector3 halfSize, Quaternion rotation) =>
        Vector3.Abs(Vector3.Transform(Vector3.UnitX, rotation)) * halfSize.X
        + Vector3.Abs(Vector3.Transform(Vector3.UnitY, rotation)) * halfSize.Y
        + Vector3.Abs(Vector3.Transform(Vector3.UnitZ, rotation)) * halfSize.Z;

    private Vector3 IntoBox(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(_rotation));

    private Vector3 OutOfBox(Vector3 direction) => Vector3.Transform(direction, _rotation);
}
