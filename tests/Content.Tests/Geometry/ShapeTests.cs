using Content.Geometry;
using Engine.Rendering;

namespace Content.Tests.Geometry;

public sealed class ShapeTests
{
    private static readonly Vector2[] Square = Outlines.Rectangle(1, 1);

    private static readonly Dictionary<string, (float Volume, Action<MeshBuilder> Draw)> Solids = new()
    {
        ["bevelled box"] = (5.99f, mesh => mesh.Box(Vector3.One, new(1, 2, 3), 0.02f)),
        ["cylinder"] = (MathF.PI * 2, mesh => mesh.Cylinder(default, new(0, -2, 0), 1, 64, 0.01f)),
        ["ellipsoid"] = (MathF.PI * 8, mesh => mesh.Ellipsoid(default, new(1, 2, 3), 64)),
        ["torus"] = (MathF.PI * MathF.PI, mesh => mesh.Torus(default, 2, 0.5f, 64, 64)),
        ["loft upwards"] = (2, mesh => mesh.Loft([Outlines.Lying(Square, 0), Outlines.Lying(Square, 2)])),
        ["loft downwards"] = (2, mesh => mesh.Loft([Outlines.Lying(Square, 2), Outlines.Lying(Square, 0)])),
        ["upright tube"] = (MathF.PI * 3, mesh => mesh.Tube(Paths.Through(0, 0, 0, 0, 1, 0, 0, 3, 0), 1, 64)),
        ["mitred frame"] = (
            16,
            mesh => mesh.Moulding(Square, Outlines.Lying(Outlines.Rectangle(4, 4), 0), Vector3.UnitY, true)
        ),
        ["notched plate with holes"] = (
            19,
            mesh =>
                mesh.Extrude(
                    Outlines.Of(0, 0, 0, 4, 2, 4, 2, 3, 4, 3, 4, 4, 6, 4, 6, 0),
                    1,
                    0.005f,
                    [.. new[] { 1, 3, 5 }.Select(x => Outlines.Moved(Square, x, 1))]
                )
        ),
    };

    public static TheoryData<string> Names => [.. Solids.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_solid_is_closed_and_faces_outwards_also_in_a_mirror(string name)
    {
        var builder = new MeshBuilder().Use(new Material());
        foreach (var _ in builder.BothSides())
            using (builder.At(5, 6, 7, yaw: 30))
                Solids[name].Draw(builder);

        var mesh = builder.Build(name).Mesh;

        // Far from the origin, any gap or any face turned inwards changes the sum by a lot.
        var volume = mesh
            .Indices.Chunk(3)
            .Sum(t => Vector3.Dot(mesh.Positions[t[0]], Vector3.Cross(mesh.Positions[t[1]], mesh.Positions[t[2]])) / 6);
        (volume / 2).ShouldBe(Solids[name].Volume, Solids[name].Volume * 0.01f);
    }
}
