using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Marks an object for the content tools.</summary>
public sealed class SectorComponent : Component;
