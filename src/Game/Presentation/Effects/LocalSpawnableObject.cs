using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Marks a template that each peer takes from the pool for itself, outside the simulation.</summary>
public sealed class LocalSpawnableObject : Component;
