using Content.Characters;
using Content.Geometry;

namespace Content.Tests.Characters;

public sealed class SculptureTests
{
    [Fact]
    public void A_solid_becomes_a_closed_mesh_on_its_surface_within_its_budget()
    {
        var clay = Clay.Limb(new(0, 0, 0), 30, new(0, 100, 0), 20).Carve(Clay.Ball(new(30, 0, 0), 18), 8);
        var builder = new MeshBuilder();

        new Sculpture(clay, 4, 300).Draw(builder, Surfaces.Linen);

        var mesh = builder.Build("Bone").Mesh;
        var corners = mesh.Indices.Select(index => mesh.Positions[index]).Chunk(3).ToList();
        var edges = corners.SelectMany(at => new[] { (at[0], at[1]), (at[1], at[2]), (at[2], at[0]) }).ToHashSet();
        mesh.TriangleCount.ShouldBeInRange(290, 300);
        mesh.Positions.Max(point => Math.Abs(clay.DistanceTo(point))).ShouldBeLessThan(1.5f);
        edges.Count(edge => !edges.Contains((edge.Item2, edge.Item1))).ShouldBe(0);
    }
}
