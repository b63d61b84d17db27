/*
 * Chains simpler copies behind a mesh through FromAfar, each thinned from the full mesh by a
 * larger deviation than the one before. AddTo asks the bake cache for the steps, with StepsOf as
 * the work to do, and links them afterwards on the mesh it was given. StepsOf drops steps that
 * save too little, and Simplify has GluedMesh thin the triangles before it collects the corners
 * that are left.
 */
using Content.Baking;
using Engine.Rendering;

namespace Content.Afar;

/// <summary>Makes what takes the place of a thing that can move where it is small in the picture.</summary>
internal static class FarSolid
{
    /// <summary>Fewer triangles, or a smaller share of them, are not worth the memory.</summary>
    private const int LeastTriangles = 200;
    private const float LeastGain = 0.2f;

    /// <summary>Of each step, in millimetres.</summary>
    private static readonly float[] Deviations = [3, 10, 30];

    public static Mesh AddTo(Mesh thing)
    {
        if (thing.TriangleCount >= LeastTriangles)
        {
            var steps = BakeCache.Shared.Get("FarSolid", ["src/Content/Afar"], thing, () => StepsOf(thing));
            // The assignment yields the mesh assigned, so each step hangs on the one before and
            // not on the thing itself.
            steps.Aggregate(thing, (last, next) => last.FromAfar = next);
        }

        return thing;
    }

    private static Mesh[] StepsOf(Mesh mesh)
    {
        var (steps, triangles) = (new List<Mesh>(), mesh.TriangleCount);
        foreach (var deviation in Deviations)
        {
            var simpler = Simplify(mesh, deviation);
            // The gain counts from the last step kept: after 1000 triangles a step may have about
            // 800, and after one of 700 about 560.
            if (simpler.TriangleCount <= triangles * (1 - LeastGain))
            {
                steps.Add(simpler);
                triangles = simpler.TriangleCount;
            }
        }

        return [.. steps];
    }

    private static Mesh Simplify(Mesh mesh, float deviation)
    {
        var (glued, indices, subMeshes) = (new GluedMesh(mesh), new List<int>(), new List<SubMesh>());
        var points = glued.Thin(deviation);
        for (var i = 0; i < mesh.SubMeshCount; i++)
        {
            var (start, (first, count)) = (indices.Count, mesh.GetSubMesh(i));
            for (var corner = first; corner < first + count; corner++)
            {
                if (points[corner] != GluedMesh.Gone)
                {
                    indices.Add(glued.VertexAt(corner, points[corner]));
                }
            }

            // A sub mesh that lost all its triangles still gets an entry, with a count of 0, so
            // the others keep their numbers.
            subMeshes.Add(new SubMesh(start, indices.Count - start));
        }

        var simpler = glued.ToMesh($"{mesh.Name} from afar", indices, subMeshes);
        simpler.Deviation = deviation / 1000;
        return simpler;
    }
}
