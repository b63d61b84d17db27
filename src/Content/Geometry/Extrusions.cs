/*
 * Turns flat outlines with holes into plates, slabs and single faces. Oriented first gives the
 * loops a known winding, Fill lays the flat faces, and Rim closes the sides one loop at a time.
 * ExtrudeAcross and ExtrudeUp only turn the placement and leave the rest to Extrude. Points must
 * keep their number and order from loops to faces to triangles, since indices alone tie them
 * together.
 */
namespace Content.Geometry;

/// <summary>Plates cut to an outline that is drawn in the x-y plane. Outlines and holes may run either way round.</summary>
internal static class Extrusions
{
    /// <summary>
    /// Edges that turn by less share a blended normal: a 12-sided circle, turning 30 degrees a
    /// corner, looks round, while an 8-sided one, turning 45, keeps hard edges.
    /// </summary>
    private const float SmoothBelowDegrees = 38;

    extension(MeshBuilder mesh)
    {
        /// <summary>A plate from z = -depth/2 to depth/2 whose rims are bevelled.</summary>
        public void Extrude(Vector2[] outline, float depth, float bevel = 0, params Vector2[][] holes)
        {
            // Leaves some straight side between the two bevels: at depth 0.1, a bevel of 0.08
            // becomes 0.049 and 0.002 remains.
            bevel = MathF.Min(bevel, depth * 0.49f);
            var loops = Oriented(outline, holes);
            var faces = Array.ConvertAll(loops, loop => Outlines.Inset(loop, bevel));
            // Inset keeps the count and order of points, so triangles found on the loops fit the
            // faces too.
            var triangles = Triangulation.Of(loops);
            Fill(mesh, faces, triangles, -depth / 2, -Vector3.UnitZ);
            Fill(mesh, faces, triangles, depth / 2, Vector3.UnitZ);
            for (var i = 0; i < loops.Length; i++)
                Rim(mesh, loops[i], faces[i], depth / 2, bevel);
        }

        /// <summary>A plate drawn as seen from the side: the outline's x runs forward (+z), its width along x.</summary>
        public void ExtrudeAcross(Vector2[] outline, float width, float bevel = 0, params Vector2[][] holes)
        {
            using var _ = mesh.At(Vector3.Zero, yaw: -90);
            mesh.Extrude(outline, width, bevel, holes);
        }

        /// <summary>A slab drawn as seen from above: the outline's y runs forward (+z).</summary>
        public void ExtrudeUp(Vector2[] outline, float bottom, float top, float bevel = 0, params Vector2[][] holes)
        {
            using var _ = mesh.At(new Vector3(0, (bottom + top) / 2, 0), pitch: 90);
            mesh.Extrude(outline, top - bottom, bevel, holes);
        }

        /// <summary>One face without thickness, seen from -z.</summary>
        public void Flat(Vector2[] outline, float z = 0, params Vector2[][] holes)
        {
            var loops = Oriented(outline, holes);
            Fill(mesh, loops, Triangulation.Of(loops), z, -Vector3.UnitZ);
        }
    }

    /// <summary>
    /// Rim takes the right of an edge as outwards and Inset moves edges left, into the material;
    /// both need this winding.
    /// </summary>
    private static Vector2[][] Oriented(Vector2[] outline, Vector2[][] holes) =>
        [Outlines.Wound(outline, counterClockwise: true), .. holes.Select(hole => Outlines.Wound(hole, false))];

    private static void Fill(MeshBuilder mesh, Vector2[][] loops, List<int> triangles, float z, Vector3 normal)
    {
        var first = mesh.VertexCount;
        foreach (var point in loops.SelectMany(loop => loop))
            mesh.Vertex(new Vector3(point, z), normal, point);
        for (var i = 0; i < triangles.Count; i += 3)
            mesh.Triangle(first + triangles[i], first + triangles[i + 1], first + triangles[i + 2]);
    }

    private static void Rim(MeshBuilder mesh, Vector2[] loop, Vector2[] face, float half, float bevel)
    {
        var limit = MathF.Cos(float.DegreesToRadians(SmoothBelowDegrees));
        var travelled = 0f;
        int[] start = [];
        for (var i = 0; i < loop.Length; i++)
        {
            var next = (i + 1) % loop.Length;
            var (before, own, after) = (Outwards(i + loop.Length - 1), Outwards(i), Outwards(next));
            var smoothStart = Vector2.Dot(before, own) > limit;
            // A smooth corner reuses the vertices of the previous end; a hard one needs its own,
            // with this edge's normal.
            if (i == 0 || !smoothStart)
                start = Section(i, smoothStart ? Blend(i + loop.Length - 1) : own);
            // Add reads this distance for the texture, so start has to be made before the step and
            // end after it.
            travelled += Vector2.Distance(loop[i], loop[next]);
            var end = Section(next, Vector2.Dot(own, after) > limit ? Blend(i) : own);
            for (var band = 1; band < end.Length; band++)
                mesh.Quad(start[band - 1], start[band], end[band], end[band - 1]);
            start = end;
        }

        Vector2 Edge(int from) => loop[(from + 1) % loop.Length] - loop[from % loop.Length];
        Vector2 Outwards(int from) => Outlines.RightOf(Edge(from));
        // The edges are summed before normalising, so the longer one pulls the normal further.
        Vector2 Blend(int from) => Outlines.RightOf(Edge(from) + Edge(from + 1));

        int[] Section(int at, Vector2 outwards)
        {
            int[] side = [Add(loop[at], bevel - half, new(outwards, 0)), Add(loop[at], half - bevel, new(outwards, 0))];
            return bevel > 0
                ? [Add(face[at], -half, -Vector3.UnitZ), .. side, Add(face[at], half, Vector3.UnitZ)]
                : side;
        }

        int Add(Vector2 point, float z, Vector3 normal) => mesh.Vertex(new(point, z), normal, new(travelled, z));
    }
}
