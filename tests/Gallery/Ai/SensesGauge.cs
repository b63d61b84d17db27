/*
 * Shows a guard's senses in the scene: a fan on the floor for his field of view and a line to the
 * target. The fan is built once in Awake from the VolumeSensor, which must already be on the
 * object. Update then reads the perception entry in each frame and passes it on to the line and to
 * the guard's row.
 */
using Content.Geometry;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using Support;

namespace Gallery.Ai;

/// <summary>Draws what a guard can see on the floor, and a line to the one he notices, from yellow to red.</summary>
internal sealed class SensesGauge(WatchedPlace place, Perceived target, SensesRecord.Row row) : Component
{
    private static readonly Vector3 Head = new(0, 2, 0);

    private LineRenderer _line = null!;

    protected override void Awake()
    {
        // Each gauge makes its own material because Update recolours it; a shared one would tint
        // the lines of all guards alike.
        _line = SceneObject
            .AddChild("Line")
            .Add(
                new LineRenderer
                {
                    SharedMaterial = new Material("Notice", Shaders.Additive),
                    StartWidth = 0.09f,
                    EndWidth = 0.09f,
                }
            );
        AddView(SceneObject.Require<VolumeSensor>());
    }

    protected override void Update()
    {
        var entry = place.EntryOf(SceneObject.Require<Perceiver>(), target);
        // Gets the runner's simulation time, against which the row measures the age of stimuli.
        row.Show(entry, place.Perceptions.Runner.SimulationTime);
        _line.Enabled = entry.Awareness > 0.02f;
        _line.SetPoints(Transform.Position + Head, target.Transform.Position + Head);
        _line.SharedMaterial!.Color = Color.Lerp(Color.Hex(0xFFD040), Color.Hex(0xFF2010), entry.Awareness);
    }

    private void AddView(VolumeSensor sensor)
    {
        var view = new MeshBuilder().Use(
            new Material("View", Shaders.Additive) { Color = Color.Hex(0x2FE3C4, 0.11f), IsDoubleSided = true }
        );
        // Fades from full at the guard to nothing at the main radius: with a radius of 10, a point
        // 5 away gets 0.5. It stays in force until the method ends, so it covers all vertices.
        using var _ = view.Tinted(point => Color.White.WithAlpha(1 - point.Length() / sensor._mainFOV.Radius));
        var middle = view.Vertex(Vector3.Zero, Vector3.UnitY, default);
        var edge = sensor._secondMainFOV.Angle / 2;
        int? previous = null;
        // An angle of 120 runs from -60 to 60 and gives 41 corners and 40 triangles; the first
        // corner has no neighbour to join.
        for (var degrees = -edge; degrees <= edge; degrees += 3)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, degrees));
            var corner = view.Vertex(way * sensor.GetRadiusOfFOV(degrees), Vector3.UnitY, default);
            if (previous is { } last)
            {
                view.Triangle(middle, last, corner);
            }

            previous = corner;
        }

        var floor = SceneObject.AddChild("View");
        // Lifted slightly so that it doesn't flicker against the floor.
        floor.Transform.LocalPosition = new(0, 0.02f, 0);
        view.Build("View").AddTo(floor).CastsShadows = false;
    }
}
