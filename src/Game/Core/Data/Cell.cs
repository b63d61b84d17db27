namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A cube of a uniform grid, or a step from one to another.</summary>
public readonly record struct Cell(int X, int Y, int Z)
{
    public static Cell operator +(Cell cell, Cell offset) =>
        new(cell.X + offset.X, cell.Y + offset.Y, cell.Z + offset.Z);

    /// <summary>Cells are centred on the multiples of their edge; a point between two belongs to the even one.</summary>
    internal static Cell Of(Vector3 position, float edge)
    {
        var rounded = Vector3.Round(position / edge, MidpointRounding.ToEven);
        return new Cell((int)rounded.X, (int)rounded.Y, (int)rounded.Z);
    }
}
