/*
 * Turns a batch of draw items into OpenGL draw calls in two steps. Prepare records what to draw,
 * as runs of indices or as quads, and answers a box that is empty if nothing is left; Draw then
 * sends matrices, probes and bones and issues the calls. Draw works from what the last Prepare
 * left in the run lists and the quad list, so the two must be called in turn with the same items.
 * A batch is either quads, instances of one mesh, or the parts of a figure, each kind with its own
 * path.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Rendering;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Hands the card the triangles of a draw call: instances, a posed mesh, the visible clusters of a room, or quads.</summary>
internal sealed unsafe class GeometryPainter(Gpu gpu, View view) : IDisposable
{
    public const int MostInstances = 64;

    /// <summary>Of all instances together.</summary>
    public const int MostBones = 340;

    /// <summary>
    /// Three rows of the matrix, then one vector for each term of the probe. SendInstances hides
    /// the main direction and the first bone in the W of the probe's vectors.
    /// </summary>
    private const int ValuesPerInstance = 3 + LightProbe.Length;
    /// <summary>
    /// As many as the fixed index buffer covers, which is 32768 vertices. DrawQuads splits longer
    /// lists.
    /// </summary>
    private const int MostQuads = 8192;

    private readonly StreamBuffer _instances = new(gpu.Gl, GLEnum.UniformBuffer);
    private readonly StreamBuffer _bones = new(gpu.Gl, GLEnum.UniformBuffer);
    private readonly StreamBuffer _quadVertices = new(gpu.Gl, GLEnum.ArrayBuffer);
    private readonly GpuMesh _quadIndices = new(gpu.Gl, new Mesh { Indices = QuadIndices() });
    /// <summary>
    /// Scratch space for instances and for bones, large enough for either. Both start at its
    /// beginning, so one must be handed to its buffer before the other is written.
    /// </summary>
    private readonly Vector4[] _values = new Vector4[Math.Max(MostInstances * ValuesPerInstance, MostBones * 3)];
    private readonly QuadList _quads = new();
    /// <summary>
    /// The three lists run in parallel, one entry for each run: its length in indices, its start in
    /// bytes and the vertex that its indices count from.
    /// </summary>
    private readonly List<uint> _runLengths = [];
    private readonly List<nint> _runStarts = [];
    private readonly List<int> _runVertices = [];

    /// <summary>Whether all that has been prepared is ground.</summary>
    public bool FacesUp { get; private set; }

    /// <summary>
    /// For a facing of unit length, this allows a tilt of about 45 degrees.
    /// </summary>
    public static bool IsGround(MeshCluster cluster) => cluster.Facing.Y > 0.7f;

    /// <summary>Whether one call can draw both as parts of a figure.</summary>
    public bool AreWornTogether(in DrawItem item, in DrawItem other) =>
        item.IsWornWith(other) && gpu.Assets.CopyOf(item.Mesh!).Layout == gpu.Assets.CopyOf(other.Mesh!).Layout;

    /// <summary>Works out what there is to draw and answers the box around it, which is empty if there is nothing.</summary>
    public Bounds Prepare(ReadOnlySpan<DrawItem> items, in PassSetup setup)
    {
        // There must be at least one item. The first stands for the whole batch wherever its items
        // agree.
        var (subject, mesh, subMeshes, _) = items[0];
        _runLengths.Clear();
        _runStarts.Clear();
        _runVertices.Clear();
        // Only clusters can lower this. For quads and for meshes drawn whole it stays true and
        // says nothing about their slope.
        FacesUp = true;
        if (mesh is null)
        {
            return WriteQuads(items, setup);
        }

        if (setup.Pretended is not null)
        {
            // One triangle is enough to make the card use the shader variant, so nothing is culled
            // here and the box is that of the whole subject.
            var (first, count) = mesh.GetSubMesh(subMeshes.First);
            AddRun(gpu.Assets.CopyOf(mesh), first, Math.Min(count, 3));
            FacesUp = mesh.Clusters.Length > 0 && Array.TrueForAll(mesh.Clusters[subMeshes.First], IsGround);
            return subject.Bounds;
        }

        // Clusters are tested against the frustum and the eye without being transformed, which
        // only works where mesh and world space are the same.
        if (mesh.Clusters.Length > 0 && subject.ToWorld.IsIdentity)
        {
            return ChooseClusters(items[0], setup);
        }

        // Instances share their mesh, so the runs of the first serve all of them. The parts of a
        // figure each add their own.
        foreach (var item in IsFigure(items) ? items : items[..1])
        foreach (var subMesh in item.SubMeshes)
        {
            var (first, count) = item.Mesh!.GetSubMesh(subMesh);
            AddRun(gpu.Assets.CopyOf(item.Mesh), first, count);
        }

        return BoundsOf(items);
    }

    /// <summary>Draws what has been prepared, with the program that is in use.</summary>
    public void Draw(ReadOnlySpan<DrawItem> items)
    {
        // A figure counts as one instance: the runs of its parts are drawn together, with the
        // matrix, probe and bones of its first part.
        items = IsFigure(items) ? items[..1] : items;
        SendInstances(items);
        if (items[0].Mesh is not { } mesh)
        {
            DrawQuads();
            return;
        }

        if (items[0].Subject.Skin is not null)
        {
            SendBones(items, mesh.BindPoses);
        }

        gpu.Gl.BindVertexArray(gpu.Assets.CopyOf(mesh).Layout);
        if (items.Length == 1)
        {
            DrawRuns();
            return;
        }

        // The multi-draw call used for single items takes no instance count, so instances need one
        // call for each run.
        for (var run = 0; run < _runStarts.Count; run++)
        {
            gpu.Gl.DrawElementsInstancedBaseVertex(
                GLEnum.Triangles,
                _runLengths[run],
                GLEnum.UnsignedInt,
                (void*)_runStarts[run],
                (uint)items.Length,
                _runVertices[run]
            );
            gpu.CountDraw((int)_runLengths[run] / 3 * items.Length);
        }
    }

    public void Dispose()
    {
        _instances.Dispose();
        _bones.Dispose();
        _quadVertices.Dispose();
        _quadIndices.Dispose();
    }

    /// <summary>Instances have a mesh in common, the parts of a figure have not.</summary>
    private static bool IsFigure(ReadOnlySpan<DrawItem> items) => items[^1].Mesh != items[0].Mesh;

    /// <summary>
    /// Two triangles for each quad. Index 7, for example, belongs to quad 1 and is its second
    /// corner: 7 / 6 * 4 + corners[1] = 5.
    /// </summary>
    private static int[] QuadIndices()
    {
        int[] corners = [0, 1, 2, 0, 2, 3];
        return [.. Enumerable.Range(0, MostQuads * 6).Select(i => i / 6 * 4 + corners[i % 6])];
    }

    /// <summary>
    /// Transposing brings the translation into the W of the three rows. The fourth would be 0, 0,
    /// 0, 1 for any affine matrix and is not sent.
    /// </summary>
    private static void WriteRows(in Matrix4x4 matrix, Span<Vector4> rows)
    {
        var turned = Matrix4x4.Transpose(matrix);
        (rows[0], rows[1], rows[2]) = (turned.X, turned.Y, turned.Z);
    }

    private static Bounds BoundsOf(ReadOnlySpan<DrawItem> items)
    {
        var bounds = Bounds.Empty;
        foreach (var item in items)
        {
            bounds = bounds.Including(item.Subject.Bounds);
        }

        return bounds;
    }

    private Bounds WriteQuads(ReadOnlySpan<DrawItem> items, in PassSetup setup)
    {
        // A mirror image is seen from the eye of its pass, with the view's direction flipped in
        // height: (0, -0.6, 0.8) becomes (0, 0.6, 0.8).
        var turned = Quaternion.LookRotation(view.Pose.Forward with { Y = -view.Pose.Forward.Y });
        _quads.Begin(setup.Purpose == SurfaceFeatures.Reflected ? new Pose(setup.Block.Eye, turned) : view.Pose);
        foreach (var item in items)
        {
            ((QuadRenderer)item.Subject.Renderer!).Write(_quads);
        }

        return _quads.Vertices.IsEmpty ? Bounds.Empty : BoundsOf(items);
    }

    private Bounds ChooseClusters(in DrawItem item, in PassSetup setup)
    {
        // A plain silhouette keeps the clusters that face away. The purpose is compared as a
        // whole, so further flags beside it bring the culling back.
        var cullsBacks = !item.Material.IsDoubleSided && setup.Purpose != SurfaceFeatures.Silhouette;
        var (frustum, bounds) = (setup.Sight.FrustumOf(item.Subject.FixedRoom), Bounds.Empty);
        var copy = gpu.Assets.CopyOf(item.Mesh!);
        foreach (var subMesh in item.SubMeshes)
        {
            foreach (ref readonly var cluster in item.Mesh!.Clusters[subMesh].AsSpan())
            {
                // The level of detail depends on the view and not on the pass, so a mirror image
                // picks from the same level as the picture.
                if (
                    cluster.Range.Holds(view.Camera.DetailedFrom, view.FinestPerMetre)
                    && frustum.Touches(cluster.Center, cluster.Extents)
                    && !(cullsBacks && cluster.FacesAwayFrom(setup.Block.Eye))
                )
                {
                    AddRun(copy, cluster.FirstIndex, cluster.IndexCount);
                    bounds = bounds.Including(
                        new Bounds(cluster.Center - cluster.Extents, cluster.Center + cluster.Extents)
                    );
                    // A single visible cluster that is no ground settles it for the whole draw.
                    FacesUp &= IsGround(cluster);
                }
            }
        }

        return bounds;
    }

    /// <summary>
    /// Lengthens the last run if the new indices follow it directly and count from the same vertex.
    /// After a run from index 100 with 30 indices, a start at 130 extends it, while one at 136
    /// opens another. Fewer runs make a shorter multi-draw.
    /// </summary>
    private void AddRun(GpuMesh mesh, int firstIndex, int count)
    {
        var start = mesh.FirstIndex + firstIndex;
        if (
            _runStarts.Count == 0
            || _runStarts[^1] / sizeof(int) + _runLengths[^1] != start
            || _runVertices[^1] != mesh.FirstVertex
        )
        {
            _runStarts.Add(start * sizeof(int));
            _runLengths.Add(0);
            _runVertices.Add(mesh.FirstVertex);
        }

        _runLengths[^1] += (uint)count;
    }

    private void DrawRuns()
    {
        // The pointers lead into the lists' own arrays, so nothing may be added to the lists
        // within this block.
        fixed (uint* lengths = CollectionsMarshal.AsSpan(_runLengths))
        fixed (nint* starts = CollectionsMarshal.AsSpan(_runStarts))
        fixed (int* vertices = CollectionsMarshal.AsSpan(_runVertices))
        {
            gpu.Gl.MultiDrawElementsBaseVertex(
                GLEnum.Triangles,
                lengths,
                GLEnum.UnsignedInt,
                (void**)starts,
                (uint)_runStarts.Count,
                vertices
            );
        }

        var indices = 0;
        foreach (var length in _runLengths)
        {
            indices += (int)length;
        }

        gpu.CountDraw(indices / 3);
    }

    private void DrawQuads()
    {
        var gl = gpu.Gl;
        gl.BindVertexArray(_quadIndices.Layout);
        for (var left = _quads.Vertices; !left.IsEmpty; )
        {
            // The limit is a multiple of four, so no quad is torn apart: 40000 vertices are drawn
            // as 32768 and 7232.
            var count = Math.Min(left.Length, MostQuads * 4);
            var start = _quadVertices.Append(left[..count]);
            // The attributes are pointed at the start of this portion, so that its indices can
            // begin at 0 each time.
            GpuMesh.Point(gl, VertexInput.Position, 3, GLEnum.Float, sizeof(QuadVertex), start);
            GpuMesh.Point(gl, VertexInput.Uv, 2, GLEnum.Float, sizeof(QuadVertex), start + sizeof(Vector3));
            GpuMesh.Point(
                gl,
                VertexInput.Color,
                4,
                GLEnum.UnsignedByte,
                sizeof(QuadVertex),
                start + sizeof(Vector3) + sizeof(Vector2)
            );
            gl.DrawElements(GLEnum.Triangles, (uint)(count / 4 * 6), GLEnum.UnsignedInt, null);
            // Four vertices make two triangles.
            gpu.CountDraw(count / 2);
            left = left[count..];
        }
    }

    private void SendInstances(ReadOnlySpan<DrawItem> items)
    {
        for (var i = 0; i < items.Length; i++)
        {
            var subject = items[i].Subject;
            var values = _values.AsSpan(i * ValuesPerInstance);
            WriteRows(subject.ToWorld, values);
            var direction = subject.Probe.MainDirection;
            for (var term = 0; term < LightProbe.Length; term++)
            {
                // The W of the first three terms carries the main direction, one coordinate in
                // each.
                values[3 + term] = new Vector4(subject.Probe[term], term < 3 ? direction[term] : 0);
            }

            // Where the bones of this instance begin. Instances of one mesh are taken to have
            // equally many, so with 20 bones the third begins at 40. SendBones writes them in the
            // same order.
            values[ValuesPerInstance - 1].W = i * (subject.Skin is { } skin ? skin.Bones.Length : 0);
        }

        _instances.Fill<Vector4>(UniformBlock.Instances, _values.AsSpan(0, items.Length * ValuesPerInstance));
    }

    /// <summary>
    /// Writes three vectors for each bone, item after item. Every item must have a skin, there must
    /// be a bind pose for each bone, and all bones together must fit into the scratch space, or
    /// slicing it throws.
    /// </summary>
    private void SendBones(ReadOnlySpan<DrawItem> items, Matrix4x4[] bindPoses)
    {
        var written = 0;
        foreach (var item in items)
        {
            var bones = item.Subject.Skin!.Bones;
            for (var i = 0; i < bones.Length; i++, written += 3)
            {
                // The bind pose comes first, as it takes a vertex into the space of the bone,
                // which the bone then moves.
                WriteRows(bindPoses[i] * bones[i], _values.AsSpan(written));
            }
        }

        _bones.Fill<Vector4>(UniformBlock.Bones, _values.AsSpan(0, written));
    }
}
