using Engine.Rendering;

namespace Legacy.Rooms;

/// <summary>Counts the rooms that show it, and also the rooms that show it only to who is inside.</summary>
public sealed class SharedRenderer(Renderer inRenderer) : SharedBehavior<Renderer>(inRenderer)
{
    public Renderer GetMeshRenderer => GetObject;
}
