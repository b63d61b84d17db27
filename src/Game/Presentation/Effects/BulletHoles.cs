using Engine.Mathematics;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The marks of the latest bullets. The oldest is used again, and one goes when its solid moves or goes.</summary>
public sealed class BulletHoles : Component
{
    private const int Capacity = 160;

    /// <summary>Metres off the surface.</summary>
    private const float Lift = 0.003f;

    private Hole[] _holes = [];
    private int _next;

    /// <summary>It shows after <paramref name="delay"/> seconds, turned and sized at random.</summary>
    public void Add(MeshRenderer look, Collider solid, Vector3 position, Vector3 normal, float delay)
    {
        if (_holes is [])
        {
            _holes = [.. Enumerable.Range(0, Capacity).Select(_ => new Hole(CreateMark()))];
        }

        var mark = _holes[_next].Mark;
        var roll = Quaternion.Euler(0, 0, Application.Random.Range(0f, 360f));
        (mark.Mesh, mark.SharedMaterials, mark.Enabled) = (look.Mesh, look.SharedMaterials, false);
        mark.Transform.Pose = new Pose(position + Lift * normal, Quaternion.FromTo(Vector3.UnitZ, normal) * roll);
        mark.Transform.LocalScale = new Vector3(Application.Random.Range(0.75f, 1.2f));
        _holes[_next] = new(mark, solid, solid.Transform.Pose, Clock.ExactTime + delay);
        _next = (_next + 1) % Capacity;
    }

    protected override void LateUpdate()
    {
        foreach (ref var hole in _holes.AsSpan())
        {
            if (hole.Solid is not { } solid)
            {
                continue;
            }

            var stays = solid.IsAlive() && solid.IsActiveAndEnabled && solid.Transform.Pose == hole.SolidPose;
            hole.Mark.Enabled = stays && Clock.ExactTime >= hole.ShownFrom;
            if (!stays)
            {
                hole = hole with { Solid = null };
            }
        }
    }

    private MeshRenderer CreateMark() =>
        SceneObject.AddChild("Hole").Add(new MeshRenderer { CastsShadows = false, Enabled = false });

    private readonly record struct Hole(
        MeshRenderer Mark,
        Collider? Solid = null,
        Pose SolidPose = default,
        double ShownFrom = 0
    );
}
