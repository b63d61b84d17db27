using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The marks of the latest bullets. Each lies on what is drawn and moves with it; the oldest is used again.</summary>
public sealed class BulletHoles : Component
{
    private const int Capacity = 160;

    /// <summary>Metres off the surface.</summary>
    private const float Lift = 0.003f;

    // Panelling stands before its wall's collider, and the back of a shelf lies deep inside its own.
    private const float SearchBefore = 0.2f;
    private const float SearchBehind = 0.7f;

    /// <summary>Of what a mark lies on, at its rim.</summary>
    private const float Unevenness = 0.02f;

    private Hole[] _holes = [];
    private int _next;
    private int _used;

    /// <summary>
    /// It shows after <paramref name="delay"/> seconds, unless what is drawn near the point of impact is smaller than it.
    /// </summary>
    public void Add(MeshRenderer look, Vector3 position, Vector3 heading, float delay)
    {
        var (from, to) = (position - SearchBefore * heading, position + SearchBehind * heading);
        var size = Application.Rendering.Random.Range(0.75f, 1.2f);
        if (
            Application.Rendering.FindSurface(from, to) is not var (surface, point, normal)
            || !HasRoom(point, normal, size * look.Mesh!.Bounds.Size.X / 2)
        )
        {
            return;
        }

        var mark = _holes[_next].Mark;
        var roll = Quaternion.Euler(0, 0, Application.Rendering.Random.Range(0f, 360f));
        var pose = new Pose(point + Lift * normal, Quaternion.FromTo(Vector3.UnitZ, normal) * roll);
        (mark.Mesh, mark.SharedMaterials, mark.Enabled) = (look.Mesh, look.SharedMaterials, false);
        mark.Transform.LocalScale = new Vector3(size);
        _holes[_next] = new(mark, surface, surface.Transform.Pose.Inverse() * pose, Clock.ExactTime + delay);
        (_next, _used) = ((_next + 1) % Capacity, Math.Max(_used, _next + 1));
    }

    protected override void Awake() => _holes = [.. Enumerable.Range(0, Capacity).Select(_ => new Hole(CreateMark()))];

    protected override void LateUpdate()
    {
        foreach (ref var hole in _holes.AsSpan(0, _used))
        {
            if (hole.Surface is not { } surface)
            {
                continue;
            }

            if (!surface.IsActiveAndEnabled)
            {
                hole.Mark.Enabled = false;
                hole = new(hole.Mark);
                continue;
            }

            // Hardly any of them is on something that moves.
            if (surface.Transform.Pose is var pose && pose != hole.SurfacePose)
            {
                hole.Mark.Transform.Pose = pose * hole.OnSurface;
                hole = hole with { SurfacePose = pose };
            }

            if (!hole.IsShown && Clock.ExactTime >= hole.ShownFrom)
            {
                hole.Mark.Enabled = true;
                hole = hole with { IsShown = true };
            }
        }
    }

    /// <summary>On a bar, or over an edge, a mark would hang in the air.</summary>
    private bool HasRoom(Vector3 point, Vector3 normal, float radius)
    {
        // Its picture fades out towards the rim.
        var corner = new Vector3(radius / 2, radius / 2, 0);
        var aside = Vector3.Transform(corner, Quaternion.FromTo(Vector3.UnitZ, normal));
        return IsDrawnAt(point + aside) && IsDrawnAt(point - aside);

        bool IsDrawnAt(Vector3 place) =>
            Application.Rendering.FindSurface(place + Unevenness * normal, place - Unevenness * normal) is not null;
    }

    private MeshRenderer CreateMark() =>
        SceneObject.AddChild("Hole").Add(new MeshRenderer { CastsShadows = false, Enabled = false });

    private readonly record struct Hole(
        MeshRenderer Mark,
        MeshRenderer? Surface = null,
        Pose OnSurface = default,
        double ShownFrom = 0,
        Pose SurfacePose = default,
        bool IsShown = false
    );
}
