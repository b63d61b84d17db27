namespace Legacy.Rooms;

/// <summary>What an effect wants to know of the picture besides its colours.</summary>
public enum DepthTextureMode
{
    None = 0,
    Depth = 1,
    DepthNormals = 2,
}
