using Engine.Content;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>Notes the part of a level that an object belongs to.</summary>
public sealed class StreamingObject : Component
{
    [Serialized]
    public StreamingManager.StreamingSector m_Sector;
}
