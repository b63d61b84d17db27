using Engine.Content;

namespace Engine.Navigation;

/// <summary>The baked ground of a level, in the world's space. A <see cref="NavigationSurface"/> puts it to use.</summary>
public sealed class NavigationMesh : DataAsset
{
    [Serialized]
    internal CellGrid _grid;

    /// <summary>The first is that of ground in no area.</summary>
    [Serialized]
    internal (uint Penalty, int Tag)[] _zones = [];

    [Serialized]
    internal StoredTile[] _tiles = [];

    /// <summary>Those of the first tile, then those of the second, and so on.</summary>
    [Serialized]
    internal Portal[] _portals = [];
}
