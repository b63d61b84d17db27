using System.Runtime.InteropServices;

namespace Engine.Navigation;

/// <summary>A tile in cells of its grid. The height of one corner is exact, and so is level ground.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 2)]
internal readonly struct StoredTile(Rectangle cells, int zone, int portalCount)
{
    private readonly ushort _column = checked((ushort)cells.Column);
    private readonly ushort _row = checked((ushort)cells.Row);
    private readonly ushort _width = checked((ushort)cells.Width);
    private readonly ushort _depth = checked((ushort)cells.Depth);
    private readonly float _southWest = cells.Heights.X;
    private readonly Half _toSouthEast = (Half)(cells.Heights.Y - cells.Heights.X);
    private readonly Half _toNorthWest = (Half)(cells.Heights.Z - cells.Heights.X);
    private readonly Half _toNorthEast = (Half)(cells.Heights.W - cells.Heights.X);
    private readonly ushort _zone = checked((ushort)zone);

    public ushort PortalCount { get; } = checked((ushort)portalCount);

    public Tile In(NavigationMesh mesh) =>
        new(
            new Vector2(mesh._grid.X(_column), mesh._grid.Z(_row)),
            new Vector2(mesh._grid.X(_column + _width), mesh._grid.Z(_row + _depth)),
            new Vector4(_southWest) + new Vector4(0, (float)_toSouthEast, (float)_toNorthWest, (float)_toNorthEast),
            mesh._zones[_zone].Penalty,
            mesh._zones[_zone].Tag
        );
}
