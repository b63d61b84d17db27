/*
 * Clips the collected triangles against a plane, material by material. Clipped walks round a
 * triangle and keeps the corners on the wanted side, Between adds vertices where edges cross, and
 * Fan splits the result into triangles again. Dropped corners stay in the vertex list, so existing
 * indices remain valid, and the cut is left open.
 */
namespace Content.Geometry;

internal partial class MeshBuilder
{
    /// <summary>Keeps of all that was drawn only what lies on one side of a plane; triangles that cross it are cut.</summary>
    /// <param name="point">On the plane.</param>
    /// <param name="towards">The side that stays.</param>
    protected void Cut(Vector3 point, Vector3 towards)
    {
        // The keys are copied because the loop removes entries.
        foreach (var material in _indices.Keys.ToList())
        {
            var kept = _indices[material].Chunk(3).SelectMany(corners => Fan(Clipped(corners, HeightOf))).ToList();
            if (kept is [])
                _indices.Remove(material);
            else
                _indices[material] = kept;
        }

        // Corners are stored in the mesh's space, so the plane must be given there too, whatever
        // the current placement.
        float HeightOf(int corner) => Vector3.Dot(_corners[corner].Position - point, towards);
    }

    private static IEnumerable<int> Fan(List<int> corners)
    {
        for (var i = 2; i < corners.Count; i++)
        {
            yield return corners[0];
            yield return corners[i - 1];
            yield return corners[i];
        }
    }

    private List<int> Clipped(int[] corners, Func<int, float> heightOf)
    {
        var kept = new List<int>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            var (low, high) = (heightOf(from), heightOf(to));
            if (low >= 0)
                kept.Add(from);
            // Heights of 3 and -1 cross at 3 / 4 of the way; a corner exactly on the plane is kept
            // and needs no crossing.
            if (low * high < 0)
                kept.Add(Between(from, to, low / (low - high)));
        }

        return kept;
    }

    private int Between(int from, int to, float way)
    {
        var (first, second) = (_corners[from], _corners[to]);
        _corners.Add(
            first with
            {
                Position = Vector3.Lerp(first.Position, second.Position, way),
                Normal = Vector3.Normalize(Vector3.Lerp(first.Normal, second.Normal, way)),
                Uv = Vector2.Lerp(first.Uv, second.Uv, way),
            }
        );
        return _corners.Count - 1;
    }
}
