using Engine.Mathematics;

namespace Engine.Navigation;

/// <summary>The columns into which a level is divided, seen from above.</summary>
internal readonly record struct CellGrid(Vector3 Origin, float CellSize, int Width, int Depth)
{
    public static CellGrid Over(Bounds bounds, float cellSize)
    {
        // By an odd part of a cell, so that walls at round numbers do not lie exactly between two.
        var origin = bounds.Min - new Vector3(1.37f * cellSize);
        var cells = (bounds.Max - origin) / cellSize;
        return new CellGrid(origin, cellSize, (int)cells.X + 2, (int)cells.Z + 2);
    }

    public float X(float column) => Origin.X + column * CellSize;

    public float Z(float row) => Origin.Z + row * CellSize;

    public int ColumnAt(float x) => Math.Clamp((int)((x - Origin.X) / CellSize), 0, Width - 1);

    public int RowAt(float z) => Math.Clamp((int)((z - Origin.Z) / CellSize), 0, Depth - 1);
}
