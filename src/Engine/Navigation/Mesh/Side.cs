namespace Engine.Navigation;

/// <summary>East is along x, north along z.</summary>
internal enum Side : byte
{
    East,
    North,
    West,
    South,
}
