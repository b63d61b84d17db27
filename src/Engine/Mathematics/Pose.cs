namespace Engine.Mathematics;

/// <summary>A place and a way of facing.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public Pose(Vector3 position)
        : this(position, Quaternion.Identity) { }

    public static Pose Identity => new(Vector3.Zero, Quaternion.Identity);

    public bool IsFinite => Position.IsAllFinite && float.IsFinite(Rotation.LengthSquared());

    public Vector3 Forward => TransformDirection(Vector3.UnitZ);
    public Vector3 Right => TransformDirection(Vector3.UnitX);
    public Vector3 Up => TransformDirection(Vector3.UnitY);

    /// <summary>Where <paramref name="local"/> is if it is given as seen from <paramref name="parent"/>.</summary>
    public static Pose operator *(Pose parent, Pose local) =>
        new(parent.TransformPoint(local.Position), parent.Rotation * local.Rotation);

    public static Pose Lerp(Pose from, Pose to, float amount) =>
        new(Vector3.Lerp(from.Position, to.Position, amount), Quaternion.Slerp(from.Rotation, to.Rotation, amount));

    public Pose Inverse() => new(InverseTransformDirection(-Position), Quaternion.Conjugate(Rotation));

    public Vector3 TransformPoint(Vector3 local) => Position + TransformDirection(local);

    public Vector3 InverseTransformPoint(Vector3 world) => InverseTransformDirection(world - Position);

    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    public Vector3 InverseTransformDirection(Vector3 world) => Vector3.Transform(world, Quaternion.Conjugate(Rotation));

    public Matrix4x4 ToMatrix() => ToMatrix(Vector3.One);

    public Matrix4x4 ToMatrix(Vector3 scale)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(Rotation);
        matrix.X *= scale.X;
        matrix.Y *= scale.Y;
        matrix.Z *= scale.Z;
        matrix.Translation = Position;
        return matrix;
    }
}
