using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Geometry;

internal partial class MeshBuilder
{
    private State _state = new(Matrix4x4.Identity, Matrix4x4.Identity, 1, default, null, null, null);

    /// <summary>From the current placement into the mesh's space.</summary>
    public Matrix4x4 Matrix => _state.Matrix;

    /// <summary>Metres for each unit of the current placement.</summary>
    public float Scale => _state.Scale;

    public Paint Paint => _state.Paint;

    /// <summary>Chooses the paint until the next call or the end of the innermost scope.</summary>
    public virtual MeshBuilder Use(Paint paint)
    {
        _state = _state with { Paint = _state.Repaint?.Invoke(paint) ?? paint };
        return this;
    }

    /// <summary>Until the scope is disposed, shapes are drawn in this frame within the current one.</summary>
    public Scope Placed(Matrix4x4 local)
    {
        var matrix = local * _state.Matrix;
        Matrix4x4.Invert(matrix, out var inverse);
        return Enter(
            _state with
            {
                Matrix = matrix,
                NormalMatrix = Matrix4x4.Transpose(inverse),
                Scale = MathF.Cbrt(MathF.Abs(matrix.GetDeterminant())),
            }
        );
    }

    public Scope At(Pose pose) => Placed(pose.ToMatrix());

    public Scope At(Vector3 position, float yaw = 0, float pitch = 0, float roll = 0) =>
        At(new Pose(position, Quaternion.Euler(pitch, yaw, roll)));

    public Scope At(float x, float y, float z, float yaw = 0, float pitch = 0, float roll = 0) =>
        At(new Vector3(x, y, z), yaw, pitch, roll);

    public Scope Scaled(float factor) => Scaled(new Vector3(factor));

    public Scope Scaled(Vector3 factors) => Placed(Matrix4x4.CreateScale(factors));

    /// <summary>Runs a loop's body as written (side 1) and once more mirrored in x (side -1).</summary>
    public IEnumerable<int> BothSides()
    {
        foreach (var side in (int[])[1, -1])
        {
            using var _ = Scaled(new Vector3(side, 1, 1));
            yield return side;
        }
    }

    /// <summary>Runs a loop's body this many times, turned evenly about an axis (y unless given).</summary>
    public IEnumerable<int> Around(int count, Vector3? axis = null)
    {
        for (var i = 0; i < count; i++)
        {
            using var _ = At(new Pose(Vector3.Zero, Quaternion.AngleAxis(360f * i / count, axis ?? Vector3.UnitY)));
            yield return i;
        }
    }

    /// <summary>Within the scope, each vertex's tint is multiplied by a colour chosen by its place in the mesh.</summary>
    public Scope Tinted(Func<Vector3, Color> tint) => Enter(_state with { Tint = tint });

    /// <summary>Within the scope, whatever is drawn has another paint in place of its own.</summary>
    public Scope Repainted(Func<Paint, Paint> paint) => Enter(_state with { Repaint = paint });

    /// <summary>Within the scope, each vertex is tied to bones by its place in the mesh.</summary>
    public Scope Skinned(Func<Vector3, BoneWeights> skin) => Enter(_state with { Skin = skin });

    public Scope OnBone(int bone) => Skinned(_ => BoneWeights.Rigid(bone));

    private Scope Enter(State state)
    {
        var scope = new Scope(this, _state);
        _state = state;
        return scope;
    }

    /// <summary>Puts placement, paints, tint and skin back as they were when it began.</summary>
    internal readonly struct Scope(MeshBuilder builder, State outer) : IDisposable
    {
        public void Dispose() => builder._state = outer;
    }

    internal readonly record struct State(
        Matrix4x4 Matrix,
        Matrix4x4 NormalMatrix,
        float Scale,
        Paint Paint,
        Func<Vector3, Color>? Tint,
        Func<Vector3, BoneWeights>? Skin,
        Func<Paint, Paint>? Repaint
    );
}
