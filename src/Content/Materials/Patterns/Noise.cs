/*
 * Makes noise in three steps: Hash turns whole coordinates into a number, Blotches blends the
 * hashes of the four surrounding grid points, and Clouds averages several Blotches.
 */
namespace Content.Materials;

/// <summary>Repeatable randomness of 0 to 1 over the unit square; it tiles.</summary>
internal static class Noise
{
    public static float Hash(int x, int y, int seed = 0)
    {
        // Adding 1 to the seed keeps (0, 0, 0) from hashing to 0, which the later steps would
        // leave at 0.
        var bits = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u ^ (uint)(seed + 1) * 0xC2B2AE3Du;
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6Du;
        bits = (bits ^ (bits >> 12)) * 0x297A2D39u;
        // The 24 bits kept fit a float exactly, so the result stays below 1.
        return (bits >> 8) / (float)0x1000000;
    }

    /// <summary>Soft blotches, this many across and down.</summary>
    public static float Blotches(Vector2 at, int across, int down, int seed = 0)
    {
        // Dropping the whole part lets callers pass coordinates outside the square.
        var scaled = (at - new Vector2(MathF.Floor(at.X), MathF.Floor(at.Y))) * new Vector2(across, down);
        var (x, y) = ((int)scaled.X, (int)scaled.Y);
        var within = scaled - new Vector2(x, y);
        var ease = within * within * (new Vector2(3) - 2 * within);
        return float.Lerp(
            float.Lerp(Knot(x, y), Knot(x + 1, y), ease.X),
            float.Lerp(Knot(x, y + 1), Knot(x + 1, y + 1), ease.X),
            ease.Y
        );

        // The remainder joins the last column and row to the first.
        float Knot(int column, int row) => Hash(column % across, row % down, seed);
    }

    /// <summary>Blotches with ever finer ones laid over them.</summary>
    public static float Clouds(Vector2 at, int across, int layers = 4, int seed = 0, int? down = null)
    {
        var (sum, total) = (0f, 0f);
        for (var layer = 0; layer < layers; layer++)
        {
            var weight = 1f / (1 << layer);
            sum +=
                weight
                * Blotches(
                    at + new Vector2(0.137f * layer),
                    across << layer,
                    (down ?? across) << layer,
                    seed + 17 * layer
                );
            total += weight;
        }

        // Dividing by the weights keeps the range; it needs at least one layer.
        return sum / total;
    }
}
