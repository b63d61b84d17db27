/*
 * Rebuilds each room mesh so that it holds several forms of its contents, with clusters that tell
 * at which view range each form applies. The constructor prepares the forms as lists of points,
 * one for each deviation. Build then parts the mesh into solids, gathers those worth simplifying
 * into pieces of near neighbours, and writes the runs of each form, sub mesh by sub mesh, into one
 * list of indices. FindSolids must come first, because it also erases tiny solids from the coarse
 * forms, which later steps read. A triangle keeps its number in all forms.
 */
using Content.Lighting;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Content.Afar;

/// <summary>
/// Gives what stands in a baked room simpler forms, within the room's own mesh. Neighbours change their form together and
/// without the rest, so a large room is drawn finely only around the eye.
/// </summary>
internal sealed class RoomForms
{
    /// <summary>Of each form but the finest, in millimetres.</summary>
    private static readonly float[] Deviations = [3, 6, 11, 20, 36];

    /// <summary>A form has to save this share of the triangles of the one before.</summary>
    private const float LeastGain = 0.2f;

    /// <summary>Neighbours are parted beyond this many triangles, or metres from end to end.</summary>
    private const int LargestPiece = 400;
    private const float WidestPiece = 2.5f;

    private readonly Mesh _mesh;
    private readonly GluedMesh _glued;

    /// <summary>For each form, the finest first, the points of all corners.</summary>
    private readonly int[][] _forms;
    private readonly List<int> _indices = [];

    private RoomForms(Mesh mesh)
    {
        (_mesh, _glued) = (mesh, new GluedMesh(mesh));
        // Form 0 is a copy of the full mesh, and form n is thinned by Deviations[n - 1], so form 3
        // stands for 11 mm. Each is thinned from the full mesh and marks lost triangles with Gone,
        // so 3 * triangle finds the same triangle in each.
        _forms =
        [
            [.. _glued.Corners],
            .. Deviations.Select(_glued.Thin),
        ];
    }

    /// <param name="lighting">Of a level, as baked.</param>
    public static void AddTo(SceneObject lighting)
    {
        MeshRenderer[] rooms = [.. lighting.GetAllInChildren<MeshRenderer>(includeInactive: true)];
        // Every renderer here must have a mesh. AsOrdered keeps the results in the order of the
        // rooms, which Zip relies on to give each room its own.
        var finished = rooms.AsParallel().AsOrdered().Select(room => new RoomForms(room.Mesh!).Build()).ToList();
        foreach (var (room, mesh) in rooms.Zip(finished))
        {
            room.Mesh = mesh;
        }
    }

    private Mesh Build()
    {
        // Solids with no form worth having beyond the finest are kept out of the pieces and drawn
        // in form 0 from anywhere.
        var solids = FindSolids().ToLookup(solid => FormsOf(solid.Triangles).Count > 1);
        var pieces = Gather([.. solids[true]]).ToList();
        int[] plain = [.. solids[false].SelectMany(solid => solid.Triangles)];
        var (subMeshes, clusters) = (new List<SubMesh>(), new List<MeshCluster[]>());
        for (var i = 0; i < _mesh.SubMeshCount; i++)
        {
            var (start, (first, count)) = (_indices.Count, _mesh.GetSubMesh(i));
            var runs = new List<MeshCluster>();
            AddRuns(runs, 0, Array.FindAll(plain, IsInside), ViewRange.Anywhere);
            foreach (var piece in pieces)
            {
                // A piece may reach over several sub meshes. Each takes its own triangles but the
                // same ranges, so the whole piece still changes at once.
                var own = Array.FindAll(piece.Triangles, IsInside);
                foreach (var (form, range) in RangesOf(piece))
                {
                    AddRuns(runs, form, own, range);
                }
            }

            clusters.Add([.. runs]);
            subMeshes.Add(new SubMesh(start, _indices.Count - start));

            // Sub meshes count corners and this counts triangles: first 300 and count 60 mean
            // triangles 100 to 119.
            bool IsInside(int triangle) => triangle >= first / 3 && triangle < (first + count) / 3;
        }

        // Has to wait until all runs are added, since VertexAt collects the vertices as corners
        // ask for them.
        var room = _glued.ToMesh(_mesh.Name, _indices, subMeshes);
        room.Clusters = [.. clusters];
        return room;
    }

    /// <summary>Parts the room where nothing joins its triangles. What is too small for a form is not in that.</summary>
    private List<Solid> FindSolids()
    {
        // Joins points, not vertices, so triangles that touch at one place belong to one solid
        // even where their looks differ.
        var groups = new Groups(_glued.Corners.Count);
        foreach (var corners in _glued.Corners.Chunk(3))
        {
            groups.Join(corners);
        }

        var solids = Enumerable
            .Range(0, _glued.Corners.Count / 3)
            .GroupBy(triangle => groups.Of(_glued.Corners[3 * triangle]))
            .Select(solid => new Solid(
                [.. solid],
                solid.Aggregate(Bounds.Empty, (box, triangle) => box.Including(FaceOf(0, triangle).Box))
            ))
            .ToList();
        foreach (var (triangles, box) in solids)
        {
            for (var form = 1; form < _forms.Length; form++)
            {
                // Compares the longest side in millimetres: a solid of 8 mm stays in the forms of
                // 3 and 6 mm and is gone from those of 11, 20 and 36.
                if (Math.Max(box.Size.X, Math.Max(box.Size.Y, box.Size.Z)) * 1000 < Deviations[form - 1])
                {
                    foreach (var triangle in triangles)
                    {
                        _forms[form].AsSpan(3 * triangle, 3).Fill(GluedMesh.Gone);
                    }
                }
            }
        }

        return solids;
    }

    /// <summary>Which forms are worth having, the finest first.</summary>
    private List<int> FormsOf(int[] triangles)
    {
        var (forms, last) = (new List<int> { 0 }, triangles.Length);
        for (var form = 1; form < _forms.Length; form++)
        {
            var left = triangles.Count(triangle => _forms[form][3 * triangle] != GluedMesh.Gone);
            // Compares with the last form kept, so small gains add up. With 100 triangles and 90,
            // 75, 70, 50 and 45 left, forms 0, 2 and 4 are kept. A form with nothing left passes
            // too, and so ends the range of the one before.
            if (left <= last * (1 - LeastGain))
            {
                forms.Add(form);
                last = left;
            }
        }

        return forms;
    }

    private static IEnumerable<Solid> Gather(Solid[] solids)
    {
        if (solids is [])
        {
            yield break;
        }

        var joined = new Solid(
            [.. solids.SelectMany(solid => solid.Triangles)],
            solids.Aggregate(Bounds.Empty, (box, solid) => box.Including(solid.Box))
        );
        var size = joined.Box.Size;
        var axis =
            size.X >= size.Y && size.X >= size.Z ? 0
            : size.Y >= size.Z ? 1
            : 2;
        // A single solid is never split, however large it is.
        if (solids.Length == 1 || (joined.Triangles.Length <= LargestPiece && size[axis] <= WidestPiece))
        {
            yield return joined;
            yield break;
        }

        // What is wide itself would have all that stands around it count as near.
        var wide = Array.FindAll(solids, solid => solid.Box.Size[axis] > WidestPiece);
        Solid[] ordered = [.. solids.Except(wide).OrderBy(solid => solid.Box.Center[axis])];
        // Each wide solid becomes a part of its own and the rest stay together; with none wide,
        // the solids are halved by number along the longest axis. Every part has fewer solids than
        // before, so the recursion ends, and an empty rest yields nothing.
        var parts = wide is []
            ? [ordered[..(ordered.Length / 2)], ordered[(ordered.Length / 2)..]]
            : wide.Select(solid => (Solid[])[solid]).Append(ordered);
        foreach (var piece in parts.SelectMany(Gather))
        {
            yield return piece;
        }
    }

    private IEnumerable<(int Form, ViewRange Range)> RangesOf(Solid piece)
    {
        // The forms are chosen anew for the piece as a whole. Each range ends where the next
        // begins, so no distance is left without a form: forms 0, 2 and 4 give 0 to 0.006, 0.006
        // to 0.02 and 0.02 to infinity, in metres.
        var forms = FormsOf(piece.Triangles);
        foreach (var (i, form) in forms.Index())
        {
            yield return (
                form,
                new ViewRange(
                    piece.Box.Center,
                    piece.Box.Extents,
                    From(form),
                    i + 1 < forms.Count ? From(forms[i + 1]) : float.PositiveInfinity
                )
            );
        }

        static float From(int form) => form == 0 ? 0 : Deviations[form - 1] / 1000;
    }

    private void AddRuns(List<MeshCluster> runs, int form, int[] triangles, ViewRange range)
    {
        var points = _forms[form];
        // Lost triangles must go before FaceOf is called, as Gone is no index of a point. Testing
        // one corner is enough, since a triangle's three corners go together.
        int[] left = [.. triangles.Where(triangle => points[3 * triangle] != GluedMesh.Gone)];
        if (left is [])
        {
            return;
        }

        foreach (var run in Clustering.Runs(triangle => FaceOf(form, triangle), left))
        {
            // The cluster is described before its corners are added, while the count of indices is
            // still the place where it starts.
            runs.Add(Clustering.Describe(triangle => FaceOf(form, triangle), run, _indices.Count, range));
            foreach (var corner in run.SelectMany(triangle => Enumerable.Range(3 * triangle, 3)))
            {
                _indices.Add(_glued.VertexAt(corner, points[corner]));
            }
        }
    }

    /// <summary>
    /// Measures the triangle as this form has it, with its corners moved, so boxes and normals fit
    /// what is drawn.
    /// </summary>
    private Face FaceOf(int form, int triangle)
    {
        var points = _forms[form].AsSpan(3 * triangle, 3);
        var (a, b, c) = (_glued.PlaceOf(points[0]), _glued.PlaceOf(points[1]), _glued.PlaceOf(points[2]));
        return new Face(
            Bounds.Empty.Including(a).Including(b).Including(c),
            (a + b + c) / 3,
            Vector3.Cross(b - a, c - a).Normalized
        );
    }

    /// <summary>Triangles that change their form together.</summary>
    private readonly record struct Solid(int[] Triangles, Bounds Box);
}
