namespace Content.Geometry;

/// <summary>Surfaces stretched over rows of points. Edges sharper than <c>crease</c> degrees stay hard.</summary>
internal static class Lofts
{
    extension(MeshBuilder mesh)
    {
        /// <summary>A closed skin through rings of equally many points; it faces outwards however they run.</summary>
        public void Loft(IReadOnlyList<Vector3[]> rings, bool caps = true, float crease = 65)
        {
            var outwards = Volume(rings) >= 0;
            new PointGrid(rings, wraps: true, flipped: !outwards).AddTo(mesh, crease, crease);
            if (!caps)
                return;

            Cap(mesh, rings[0], outwards ? 1 : -1);
            Cap(mesh, rings[^1], outwards ? -1 : 1);
        }

        /// <summary>An open sheet, seen from where rows are stacked upwards and their points run to the right.</summary>
        public void Sheet(IReadOnlyList<Vector3[]> rows, bool twoSided = false, float crease = 65)
        {
            new PointGrid(rows, wraps: false, flipped: false).AddTo(mesh, crease, crease);
            if (twoSided)
                new PointGrid(rows, wraps: false, flipped: true).AddTo(mesh, crease, crease);
        }

        /// <summary>A sheet given as a function of (rightwards, upwards), both from 0 to 1.</summary>
        public void Sheet(int columns, int rows, Func<float, float, Vector3> point, bool twoSided = false) =>
            mesh.Sheet(Paths.Sample(rows, v => Paths.Sample(columns, u => point(u, v))), twoSided);
    }

    private static Vector3 Middle(Vector3[] ring) => ring.Aggregate(Vector3.Add) / ring.Length;

    private static float Volume(IReadOnlyList<Vector3[]> rings)
    {
        var volume = 0f;
        for (var row = 1; row < rings.Count; row++)
        {
            var (low, high) = (rings[row - 1], rings[row]);
            var middle = (Middle(low) + Middle(high)) / 2;
            for (var i = 0; i < low.Length; i++)
            {
                var next = (i + 1) % low.Length;
                volume += Vector3.Dot(low[i] + high[next] - 2 * middle, PointGrid.Area(low, high, i, next));
            }
        }

        return volume;
    }

    private static void Cap(MeshBuilder mesh, Vector3[] ring, int side)
    {
        var middle = Middle(ring);
        var area = ring.Select((point, i) => Vector3.Cross(point - middle, ring[(i + 1) % ring.Length] - middle))
            .Aggregate(Vector3.Add);
        if (area.Length() < 1e-12f)
            return;

        var normal = Vector3.Normalize(area) * side;
        var hub = mesh.Vertex(middle, normal, Boxes.Projected(middle, normal));
        foreach (var point in ring)
            mesh.Vertex(point, normal, Boxes.Projected(point, normal));
        for (var i = 0; i < ring.Length; i++)
            mesh.Triangle(hub, hub + 1 + i, hub + 1 + (i + 1) % ring.Length);
    }
}
