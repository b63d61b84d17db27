/*
 * Builds two meshes from a room's charts: Whole is the room itself, StandIn the simpler one for
 * its mirror. Both group triangles into batches by material and hand them to Assemble, which
 * writes one submesh for each batch and returns the materials in the same order. Within a batch
 * the triangles are sorted into runs, and each run's cluster points at its stretch of the index
 * list, so indices must be appended in the order in which clusters are made.
 */
using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>Joins a room's triangles into one mesh with a submesh for each material, and into its stand-in for mirrors.</summary>
internal sealed class RoomBatches(
    RoomPlan room,
    List<Chart> charts,
    LevelGeometry geometry,
    SampleSet samples,
    LightmapAtlas atlas,
    BatchMaterials materials
)
{
    /// <summary>Square metres from which a level face is ground, which moving things shade.</summary>
    private const float SmallestGround = 0.25f;

    /// <summary>Square metres, and metres across, below which a face is lost in a mirror floor's blur.</summary>
    private const float SmallestMirrored = 0.02f;
    private const float NarrowestMirrored = 0.035f;

    public (Mesh Mesh, Material[] Materials) Whole()
    {
        // Small faces first: they stand before the walls and floors, which then have fewer pixels left to shade.
        var batches = charts
            .SelectMany(chart => chart.Triangles)
            .GroupBy(triangle => (Material: materials.Of(triangle, room), IsGround: IsGround(triangle)))
            .OrderBy(batch => batch.Key.IsGround)
            .ThenBy(batch => batch.Sum(triangle => geometry.Triangles[triangle].Area));
        // The ground flag only parts and orders the batches. A material on both ground and other
        // faces therefore comes twice in the result, once for each submesh.
        return Assemble(room.Name, [.. batches.Select(batch => (batch.Key.Material, batch.ToArray()))]);
    }

    public (Mesh Mesh, Material[] Materials) StandIn()
    {
        // Triangles that glow or are cut out keep their own material; the rest share Plain and so
        // fall into a single submesh.
        var batches = charts
            .SelectMany(chart => chart.Triangles)
            .Where(IsMirrored)
            .GroupBy(index =>
                geometry.Triangles[index] is var triangle
                && (triangle.Emission != Vector3.Zero || triangle.Material.Shader == Shaders.Cutout)
                    ? triangle.Material
                    : materials.Plain
            );
        return Assemble($"{room.Name} stand-in", [.. batches.Select(batch => (batch.Key, batch.ToArray()))]);
    }

    /// <summary>
    /// Size is taken from the whole chart, so a small triangle of a large floor counts, while a
    /// level board of 3 by 0.15 metres fails on breadth.
    /// </summary>
    private bool IsGround(int triangle) =>
        geometry.Triangles[triangle].Normal.Y > 0.9f
        && samples.ChartOf(triangle) is { Area: > SmallestGround, Breadth: > 0.2f };

    private bool IsMirrored(int index)
    {
        var (triangle, chart) = (geometry.Triangles[index], samples.ChartOf(index));
        // A mirror in the floor looks up, so faces that look up themselves are left out, as is
        // whatever ends within 2 cm above it or lower. In a room without a mirror height, the last
        // test passes for everything.
        var canBeSeen =
            !triangle.Material.IsSeeThrough
            && triangle.Normal.Y < 0.9f
            && geometry.BoundsOf(index).Max.Y > (room.MirrorHeight ?? float.MinValue) + 0.02f;
        return canBeSeen
            && (
                triangle.Emission != Vector3.Zero || chart is { Area: > SmallestMirrored, Breadth: > NarrowestMirrored }
            );
    }

    private (Mesh, Material[]) Assemble(string name, List<(Material Material, int[] Triangles)> batches)
    {
        var (vertices, lights, indices) = (new List<LevelVertex>(), new List<BakedVertex>(), new List<int>());
        // A corner gets one vertex for each chart with texels, as each has its own place in the
        // lightmap; charts without texels share one, under null.
        var known = new Dictionary<(int Vertex, Chart? Chart), int>();
        var (subMeshes, clusters) = (new List<SubMesh>(), new List<MeshCluster[]>());
        foreach (var (material, triangles) in batches)
        {
            subMeshes.Add(new SubMesh(indices.Count, triangles.Length * 3));
            // The spread runs AddRun at once, so the next batch finds its right start in
            // indices.Count. Runs reorders the array it is given.
            clusters.Add([.. Clustering.Runs(geometry.FaceOf, triangles).Select(run => AddRun(run, material))]);
        }

        var mesh = new Mesh
        {
            Name = name,
            Positions = [.. vertices.Select(vertex => vertex.Position)],
            Normals = [.. vertices.Select(vertex => vertex.Normal)],
            Uvs = [.. vertices.Select(vertex => vertex.Uv)],
            Colors = [.. vertices.Select(vertex => vertex.Color)],
            Finishes = [.. vertices.Select(vertex => vertex.Finish)],
            BakedLight = [.. lights],
            Indices = [.. indices],
            SubMeshes = [.. subMeshes],
            Clusters = [.. clusters],
        };
        return (mesh, [.. batches.Select(batch => batch.Material)]);

        MeshCluster AddRun(int[] run, Material material)
        {
            // Before the loop, because indices.Count is still the run's first index here.
            var cluster = Clustering.Describe(geometry.FaceOf, run, indices.Count, ViewRange.Anywhere);
            foreach (var index in run)
            {
                var (triangle, chart) = (geometry.Triangles[index], samples.ChartOf(index));
                foreach (var corner in (ReadOnlySpan<int>)[triangle.A, triangle.B, triangle.C])
                {
                    var key = (corner, chart.HasTexels ? chart : null);
                    if (known.TryAdd(key, vertices.Count))
                    {
                        var vertex = geometry.Vertices[corner];
                        vertices.Add(
                            material == materials.Plain
                                ? vertex with
                                {
                                    Color = Color.FromLinear(triangle.Albedo),
                                }
                                : vertex
                        );
                        lights.Add(atlas.LightOf(chart, corner, vertex.Position));
                    }

                    indices.Add(known[key]);
                }
            }

            return cluster;
        }
    }
}
