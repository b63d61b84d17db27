namespace Content.Materials;

/// <summary>Where a point lies in a wall of blocks: how far from the nearest joint, and its block's own chance of 0 to 1.</summary>
internal readonly record struct Bond(float FromJoint, float Chance, Vector2 Within)
{
    /// <summary>Blocks in rows, every second of which is shifted by a share of a block.</summary>
    public static Bond At(Vector2 at, int columns, int rows, float shift = 0)
    {
        var row = (int)(at.Y * rows);
        var along = at.X * columns + row % 2 * shift;
        var within = new Vector2(Texel.Fraction(along), Texel.Fraction(at.Y * rows));
        var margin = Vector2.Min(within, Vector2.One - within) / new Vector2(columns, rows);
        return new Bond(MathF.Min(margin.X, margin.Y), Noise.Hash((int)along % columns, row, 5), within);
    }
}
