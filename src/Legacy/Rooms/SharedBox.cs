using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Tells the content tools whose the things in a box are. It does nothing in a running level.</summary>
public sealed class SharedBox : Component
{
    [Serialized]
    internal Sector[] m_SharedForSectors = [];

    [Serialized]
    internal List<Renderer> m_MeshRenderers = [];

    /// <summary>Whether only who is inside one of the rooms sees them.</summary>
    [Serialized]
    internal bool m_ExclusiveForListedSectors = true;

    [Serialized]
    internal bool m_DrawGizmo = true;
}
