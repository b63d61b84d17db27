using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Marks a screen that stands in the scene, and so is not put on the menus' canvas.</summary>
public sealed class Is3DMenuTag : Component;
