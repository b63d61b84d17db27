namespace Engine.Navigation;

/// <summary>Cells that become one node, row by row from the south-west, with the heights of the corners as in a tile.</summary>
internal sealed record Rectangle(int Column, int Row, int Width, int Depth, Vector4 Heights, int[] Cells)
{
    public int LengthOf(Side side) => side is Side.East or Side.West ? Depth : Width;

    /// <summary>The cell at a place along one side, counted eastwards or northwards.</summary>
    public int CellAt(Side side, int place) =>
        side switch
        {
            Side.East => Cells[place * Width + Width - 1],
            Side.North => Cells[(Depth - 1) * Width + place],
            Side.West => Cells[place * Width],
            _ => Cells[place],
        };
}
