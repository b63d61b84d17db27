using Engine.Content;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>A note of the content tools.</summary>
public sealed class PointerToSceneObject : Component
{
    [Serialized]
    internal SceneObject? m_Pointer;
}
